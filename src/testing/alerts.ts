import { act } from '@testing-library/react-native';
// eslint-disable-next-line no-restricted-imports -- Here one reads what the phone's system shows.
import { Alert, type AlertButton } from 'react-native';
import { pass } from './openApp';

type OpenAlert = { title: string; message?: string; buttons: AlertButton[] };

let open: OpenAlert[] = [];

/** The titles and messages of the system's alerts that nobody has answered yet. */
export const alerts = () => open.map(({ title, message }) => [title, message]);

/** Presses a button of the first one, and lets the app go on. */
export async function answer(label: string): Promise<void> {
  const [first, ...others] = open;
  const button = first?.buttons.find(({ text }) => text === label);
  if (!button) throw new Error(`No alert has a button "${label}": ${JSON.stringify(open)}`);
  open = others;
  await act(async () => button.onPress?.());
  await pass(100);
}

beforeEach(() => {
  open = [];
  jest
    .spyOn(Alert, 'alert')
    .mockImplementation((title, message, buttons = []) => void open.push({ title, message, buttons }));
});
