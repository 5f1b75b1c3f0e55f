/*
 * Lays out a product record as a card with picture and key figures, a list of facts and the lines
 * of its SKUs. Several values may stand under more than one field name, so they are looked up
 * through lists of names whose order sets the preference. Status, price and stock are worked out
 * once and used in both the card and the facts, which keeps the two from differing. The SKUs pass
 * through saleLine to fit the shared list of detail lines.
 */
import Package from 'lucide/dist/esm/icons/package.mjs';
import { salePriceOf, skusOf, type ProductRecord } from '@/frame/api/products/products';
import type { SkuRecord } from '@/frame/api/products/skus';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { DetailItems, type DetailLineItem } from '@/ui/DetailItems';
import { FactsCard } from '@/ui/FactsCard';
import { Metric, Metrics } from '@/ui/Metric';
import { ProductPicture } from '@/ui/ProductPicture';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';

/** An SKU as a line: its own name, its sale price and the quantity that can be sold. */
const saleLine = (sku: SkuRecord & DetailLineItem): DetailLineItem => ({
  ...sku,
  productName: sku.skuName ?? sku.productName,
  unitPrice: salePriceOf(sku) ?? sku.unitPrice,
  quantity: sku.availableQuantity ?? sku.quantity,
});

/** What there is to know of a product, and what can be sold of it. */
export function ProductFacts({ record }: { record: ProductRecord }) {
  const { t } = useI18n();
  // Serves twice: as the lines at the bottom, and as the count when the record brings none.
  const skus = skusOf(record);
  // Readable texts go before the bare status. The badge also gets the raw status, so with the text
  // "On sale" and status 1 it shows the text and is given the 1.
  const status = display(firstPresent(record, 'statusText', 'auditStatusText', 'status'));
  const price = money(salePriceOf(record));
  // The order decides which figure is shown: with 8 available and a total stock of 20 it is 8.
  const stock = quantity(firstPresent(record, 'availableQuantity', 'currentQuantity', 'stockQuantity', 'totalStock'));
  // Without a count on the record, the SKUs it carries are counted, so three of them show as 3. A
  // product with no time of change shows when it was created.
  return (
    <>
      <SurfaceCard>
        <ProductPicture wide="banner" uri={firstPresent(record, 'mainImage', 'imageUrl', 'coverUrl')} Icon={Package} />
        <CardHead
          large
          title={display(firstPresent(record, 'name', 'productName'))}
          lines={[display(firstPresent(record, 'code', 'productCode'))]}
          end={<StatusBadge status={firstPresent(record, 'status', 'auditStatus')} label={status} />}
        />
        <Metrics>
          <Metric label={t('details.product.field.salePrice')} value={price} />
          <Metric label="SKU" value={quantity(firstPresent(record, 'skuCount', 'skuTotal') ?? skus.length)} />
          <Metric label={t('details.product.field.stock')} value={stock} />
        </Metrics>
      </SurfaceCard>
      <FactsCard
        facts={[
          [t('details.product.field.category'), display(record.categoryName)],
          [t('details.product.field.unit'), display(record.unitName)],
          [t('details.product.field.salePrice'), price],
          [t('details.product.field.stockQuantity'), stock],
          [t('details.product.field.stockUnit'), display(firstPresent(record, 'stockUnitName', 'unitName'))],
          [t('details.product.field.productStatus'), status],
          [t('details.product.field.updatedAt'), formatDateTime(firstPresent(record, 'updatedAt', 'createdAt'))],
        ]}
      />
      <DetailItems title="SKU" items={skus.map(saleLine)} emptyText={t('details.product.emptySku')} optionalAmount />
    </>
  );
}
