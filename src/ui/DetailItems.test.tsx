import { render, screen } from '@testing-library/react-native';
import { AppText } from './AppText';
import { DetailItems, type DetailLineItem } from './DetailItems';
import { StatusBadge } from './StatusBadge';

it.each<[DetailLineItem, string[]]>([
  [
    { productName: 'Okra', name: 'Other', skuCode: 'P1', quantity: 0, orderQuantity: 5, unitPrice: '2.5', amount: 0 },
    ['Okra', 'P1', 'x0', 'Price: ¥\u00A02.50', 'Amount: ¥\u00A00.00'],
  ],
  [
    { skuName: 'Saffron', productCode: 'P2', inboundQuantity: 2.5, purchasePrice: 8, totalAmount: 20 },
    ['Saffron', 'P2', 'x2.50', 'Price: ¥\u00A08.00', 'Amount: ¥\u00A020.00'],
  ],
  [{ title: 'Crate' }, ['Crate', '-', 'x0', 'Price: ¥\u00A00.00', 'Amount: ¥\u00A00.00']],
])('the line %j shows %j, by whichever names its record has for things', (item, texts) => {
  render(<DetailItems title="Items" emptyText="No items" items={[item]} />);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('No items')).toBeNull();
});

it('draws the page all the same where the server sent a record in place of a text', () => {
  const text = { name: 'Okra' } as unknown as string;
  render(
    <>
      <DetailItems title="Items" emptyText="No items" items={[{ productName: text, skuCode: 'P1' }]} />
      <StatusBadge status={text} label={text} />
      <AppText>{text}</AppText>
    </>,
  );
  expect(screen.getByText('P1')).toBeVisible();
  expect(screen.getAllByText('-')).toHaveLength(3);
});
