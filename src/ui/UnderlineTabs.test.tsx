import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { UnderlineTabs } from './UnderlineTabs';

const options = ['Orders', 'Returns', 'Suppliers', 'Price audits'].map((label) => ({ value: label, label }));
const strip = (value: string) => <UnderlineTabs options={options} value={value} onChange={() => {}} />;
const width = 200;
/** The tabs that the strip has scrolled to; a little of the one before peeks in. */
const shown = () => {
  const { scrollTo }: { scrollTo: jest.Mock } = screen.UNSAFE_getByType(ScrollView).instance;
  return scrollTo.mock.calls.map(([{ x }]) => options[Math.ceil(x / width)]?.label);
};

it('shows the chosen tab when it opens and when a link chooses another, and stays where it is at a tap', async () => {
  render(strip('Returns'));
  screen.getAllByRole('tab').forEach((tab, index) => {
    fireEvent(tab, 'layout', { nativeEvent: { layout: { x: index * width } } });
  });
  expect(shown()).toEqual(['Returns']);

  await userEvent.press(screen.getByRole('tab', { name: 'Suppliers' }));
  screen.rerender(strip('Suppliers'));
  expect(shown()).toEqual(['Returns']);

  screen.rerender(strip('Price audits'));
  expect(shown()).toEqual(['Returns', 'Price audits']);
});
