import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import type { Href } from 'expo-router';
import type { ProductImageRecord } from '@/frame/api/products/images';
import { salePriceOf, type ProductRecord } from '@/frame/api/products/products';
import type { SkuRecord } from '@/frame/api/products/skus';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { InlineRow } from '@/ui/InlineRow';
import { PressableCard } from '@/ui/PressableCard';
import { ProductPicture } from '@/ui/ProductPicture';
import { StatusBadge } from '@/ui/StatusBadge';

type DetailPath =
  '/(app)/business/product-detail/[id]' | '/(app)/business/product/sku/[id]' | '/(app)/business/product/images/[id]';

/** The address of a record's page; none without an id. */
const opens = (pathname: DetailPath, id: ProductRecord['id']): Href | undefined => {
  const recordId = positiveId(id);
  return recordId ? { pathname, params: { id: recordId } } : undefined;
};

export function ProductCard({ record }: { record: ProductRecord }) {
  const { t } = useI18n();
  return (
    <CatalogueCard
      record={record}
      title={record.name}
      code={firstPresent(record, 'productCode', 'code')}
      fact={money(salePriceOf(record))}
      detailLabel={t('operations.product.action.viewDetail')}
      detail={opens('/(app)/business/product-detail/[id]', firstPresent(record, 'productId', 'id'))}
    />
  );
}

export function SkuSummaryCard({ record }: { record: SkuRecord }) {
  const { t } = useI18n();
  return (
    <CatalogueCard
      record={record}
      title={record.productName}
      code={record.skuCode}
      fact={money(salePriceOf(record))}
      detailLabel={t('operations.product.action.viewAndEditSku')}
      detail={opens('/(app)/business/product/sku/[id]', firstPresent(record, 'skuId', 'id'))}
    />
  );
}

export function ProductImagesCard({ record }: { record: ProductImageRecord }) {
  const { t } = useI18n();
  return (
    <CatalogueCard
      record={record}
      title={record.productName}
      code={firstPresent(record, 'productCode', 'code')}
      fact={`${t('operations.product.field.gallery')}: ${quantity(record.galleryCount)}`}
      detailLabel={t('operations.product.action.manageImages')}
      detail={opens('/(app)/business/product/images/[id]', firstPresent(record, 'productId', 'id'))}
    />
  );
}

type Props = {
  record: ProductRecord | SkuRecord | ProductImageRecord;
  title: string | null | undefined;
  code: string | null | undefined;
  fact: string;
  detail: Href | undefined;
  detailLabel: string;
};

/** A card for a product, an SKU or a product's pictures. */
function CatalogueCard({ record, title, code, fact, detail, detailLabel }: Props) {
  const { t } = useI18n();
  const status = firstPresent(record, 'status', 'auditStatus');
  const statusText = firstPresent(record, 'statusText', 'auditStatusText', 'status');
  return (
    <PressableCard detail={detail} detailLabel={detailLabel}>
      <CardHead
        start={<ProductPicture uri={firstPresent(record, 'mainImage', 'imageUrl', 'url')} Icon={PackageSearch} />}
        title={display(title)}
        lines={[`${t('operations.product.field.code')}: ${display(code)}`]}
        end={
          // A product's pictures have no status.
          status === undefined && statusText === undefined ? undefined : (
            <StatusBadge status={status} label={display(statusText)} />
          )
        }
      />
      <InlineRow>
        <AppText size="sm" color="secondary">
          {display(firstPresent(record, 'categoryName', 'unitName'))}
        </AppText>
        <AppText size="sm" weight="bold">
          {fact}
        </AppText>
      </InlineRow>
    </PressableCard>
  );
}
