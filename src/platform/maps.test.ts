import { Linking, Platform } from 'react-native';
import { webMapLink } from './mapPlace';
import { mapsTo } from './maps';

const place = { address: 'Hafenstr. 1', label: 'Café (Süd)', point: { latitude: 31.2, longitude: 121.47 } };
const withoutPoint = { address: 'Hafenstr. 1', label: 'Café (Süd)' };
const webMap = 'https://uri.amap.com/search?keyword=Hafenstr.%201&callnative=1';
const baidu = (destination: string) =>
  `baidumap://map/direction?destination=${destination}&mode=driving&coord_type=gcj02`;
const baiduPoint = baidu('latlng%3A31.2%2C121.47%7Cname%3ACaf%C3%A9%20(S%C3%BCd)');
const amapPoint = 'navi?sourceApplication=zentrova&poiname=Caf%C3%A9%20(S%C3%BCd)&lat=31.2&lon=121.47&dev=0&style=2';

test.each([
  [
    'android',
    place,
    [`androidamap://${amapPoint}`, baiduPoint, 'geo:31.2,121.47?q=31.2,121.47(Caf%C3%A9%20(S%C3%BCd))'],
  ],
  ['android', withoutPoint, [webMap, baidu('Hafenstr.%201'), 'geo:0,0?q=Hafenstr.%201']],
  ['ios', place, [`iosamap://${amapPoint}`, baiduPoint, 'maps:?daddr=31.2,121.47']],
  ['ios', withoutPoint, [webMap, baidu('Hafenstr.%201'), 'maps:?daddr=Hafenstr.%201']],
] as const)('each map gets a link that it understands (%s)', async (system, target, urls) => {
  jest.replaceProperty(Platform, 'OS', system);
  const canOpen = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  expect((await mapsTo(target)).map(({ url }) => url)).toEqual(urls);

  canOpen.mockRejectedValue(new Error('The system refuses to say.'));
  expect((await mapsTo(target)).map(({ map }) => map)).toEqual(['system']);
});

test('a browser opens the customer’s point, not a search, where the point is known', () => {
  expect(webMapLink(place)).toBe(
    'https://uri.amap.com/marker?position=121.47,31.2&name=Caf%C3%A9%20(S%C3%BCd)&callnative=1',
  );
});
