import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Image, Text } from 'react-native';
import { Colors } from '@/ui/theme';
import { OrderCard } from './OrderCard';
import { OrderProductSummaryCard } from './OrderProductSummaryCard';

test('the button opens the order', async () => {
  const app = renderRouter({
    index: () => <OrderCard mode="orders" record={{ orderId: 57 }} />,
    '(app)/order/[id]': () => <Text>The order</Text>,
  });
  await userEvent.press(screen.getByRole('button', { name: 'Order Detail' }));
  expect(await screen.findByText('The order')).toBeVisible();
  expect(app.getPathname()).toBe('/order/57');
});

test('a row that belongs to no order has no button', () => {
  render(<OrderCard mode="orders" record={{}} />);
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByText('No product preview')).toBeVisible();
});

test.each([
  ['completed', 'Completed', Colors.light.success],
  ['Shipped', 'Delivering', Colors.light.accent],
  // Only the words forgive the blanks.
  [' completed ', 'Completed', Colors.light.amber],
  ['cancelled', 'Canceled', Colors.light.amber],
])('the status "%s" reads "%s" in its colour', (status, label, color) => {
  render(<OrderCard mode="orders" record={{ status }} />);
  expect(screen.getByText(label)).toHaveStyle({ color });
});

test('every line is drawn, and a picture that fails gives way to the words for it until another comes', () => {
  const record = (productImage: string) => ({
    items: Array.from({ length: 30 }, (_, index) => ({ id: 1, productName: `Tea ${index + 1}`, productImage })),
  });
  render(<OrderCard mode="orders" record={record('https://pictures.invalid/1.png')} />);
  expect(screen.getByText('Tea 30')).toBeVisible();
  expect(screen.queryByText('No Image')).toBeNull();

  fireEvent(screen.UNSAFE_getAllByType(Image)[0]!, 'error');
  expect(screen.getAllByText('No Image')).toHaveLength(1);
  screen.rerender(<OrderCard mode="orders" record={record('https://pictures.invalid/2.png')} />);
  expect(screen.queryByText('No Image')).toBeNull();
});

test('a product that was given an empty name has none', () => {
  render(<OrderProductSummaryCard record={{ productName: '', skuName: 'Crate' }} />);
  expect(screen.getByText('-')).toBeVisible();
});
