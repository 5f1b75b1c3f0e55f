/*
 * Fits an inventory balance into the shared `StockCard`, with the stock figure in place of a line
 * count and a link worked out from the record itself.
 */
import Box from 'lucide/dist/esm/icons/box.mjs';
import type { InventoryBalanceRecord } from '@/frame/api/warehouse/inventory';
import { firstPresent } from '@/frame/firstPresent';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ProductPicture } from '@/ui/ProductPicture';
import { inventoryAddress } from './inventoryAddress';
import { StockCard } from './StockCard';

/** What a warehouse has of a product. */
export function InventoryCard({ record }: { record: InventoryBalanceRecord }) {
  const { t } = useI18n();
  // The current quantity steps in only when the record has no available one, so the same label can
  // stand before either figure.
  const available = firstPresent(record, 'availableQuantity', 'currentQuantity');
  return (
    <StockCard
      record={record}
      picture={<ProductPicture uri={firstPresent(record, 'mainImage', 'imageUrl')} Icon={Box} />}
      title={display(record.productName)}
      code={display(record.skuCode)}
      figure={`${t('operations.warehouse.field.stock')} ${quantity(available)}`}
      detail={inventoryAddress(record)}
      detailLabel={t('operations.warehouse.action.viewInventory')}
    />
  );
}
