import { getCurrentPositionAsync, requestForegroundPermissionsAsync, type LocationObject } from 'expo-location';
import { currentPosition } from './position';

jest.mock('expo-location');

const answer = (granted: boolean, canAskAgain: boolean) =>
  jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue({ granted, canAskAgain } as never);

it.each([
  ['refused', true],
  ['blocked', false],
] as const)('a position is %s where the system would ask again: %s', async (outcome, canAskAgain) => {
  answer(false, canAskAgain);
  expect(await currentPosition()).toEqual({ outcome });
});

it('asks the satellites only for a precise position', async () => {
  answer(true, true);
  jest.mocked(getCurrentPositionAsync).mockResolvedValue({ coords: {}, timestamp: 1 } as LocationObject);
  await currentPosition();
  await currentPosition({ precise: true });
  const [near, precise] = jest.mocked(getCurrentPositionAsync).mock.calls.map(([options]) => options?.accuracy);
  expect([near, precise]).toEqual([3, 4]);
});
