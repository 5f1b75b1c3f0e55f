import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import type { PurchaseInquiryRecord } from '@/frame/api/purchase/inquiries';
import type { SupplierItemRecord } from '@/frame/api/purchase/products';
import type { SupplierRecord } from '@/frame/api/purchase/suppliers';
import type { CustomerSupplyRecord, RegionSupplyAreaRecord } from '@/frame/api/purchase/supplies';
import { isYes, labelOf, usageTexts } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { display, formatDateTime, joined, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { knownFact } from '@/ui/FactsCard';
import { IconTile } from '@/ui/IconTile';
import { Metric, Metrics } from '@/ui/Metric';
import { PressableCard } from '@/ui/PressableCard';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { knownPrice } from './knownPrice';
import { SupplierStatus } from './SupplierStatus';

function SupplyStatus({ status }: { status: string | null | undefined }) {
  const { t } = useI18n();
  return <StatusBadge status={status} label={labelOf(usageTexts, status, t)} />;
}

/** Who delivers an SKU, and at what price. */
export function SupplierItemCard({ record }: { record: SupplierItemRecord }) {
  const { t } = useI18n();
  const standing = isYes(record.isDefaultSupplier) ? 'defaultSupplier' : 'notDefaultSupplier';
  const isDirect = isYes(record.isDefaultDirect);
  const regions = display(record.directRegions, isDirect ? t('operations.purchase.field.allDefault') : '');
  return (
    <SurfaceCard>
      <CardHead
        title={display(record.productName)}
        lines={[joined(record.skuName, record.skuCode)]}
        end={<SupplyStatus status={record.status} />}
      />
      <Metrics>
        <Metric large label={t('operations.purchase.field.supplierPrice')} value={money(record.supplierPrice)} />
        <Metric
          large
          label={t('operations.purchase.field.inquiry')}
          value={knownPrice(record.marketInquiryPrice, '—')}
        />
      </Metrics>
      <FactPairs
        facts={[
          [t('operations.purchase.field.supplier'), display(record.supplierName)],
          [t('operations.purchase.field.unit'), display(record.unitName)],
          [t('operations.purchase.field.purchaseRatio'), `${display(record.purchasePercent, '0')}%`],
          ['', t(`operations.purchase.field.${standing}`)],
          ...knownFact(t('operations.purchase.field.directRegions'), regions),
          ...knownFact(t('operations.purchase.field.remark'), record.remark),
        ]}
      />
    </SurfaceCard>
  );
}

/** Who delivers an SKU to a customer. */
export function CustomerSupplyCard({ record }: { record: CustomerSupplyRecord }) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <CardHead
        title={display(record.customerName)}
        lines={[joined(record.customerCode, record.customerRegion)]}
        end={<SupplyStatus status={record.status} />}
      />
      <CardHead
        start={<IconTile small Icon={PackageSearch} />}
        title={display(record.productName)}
        lines={[joined(record.skuName, record.skuCode, record.unitName)]}
      />
      <FactPairs
        facts={[
          [t('operations.purchase.field.supplier'), display(record.supplierName)],
          [t('operations.purchase.field.buyer'), display(record.buyerName)],
          ...knownFact(t('operations.purchase.field.remark'), record.remark),
        ]}
      />
    </SurfaceCard>
  );
}

/** How the customers of a region are served. */
export function RegionSupplyCard({ record }: { record: RegionSupplyAreaRecord }) {
  const { t } = useI18n();
  const names = Array.isArray(record.customerGroupNames) ? record.customerGroupNames : [];
  const groups = names.filter((name) => typeof name === 'string').join('、');
  return (
    <SurfaceCard>
      <CardHead
        title={display(record.regionName)}
        lines={[display(record.warehouseName, t('operations.purchase.field.noWarehouse'))]}
        end={<SupplyStatus status={record.status} />}
      />
      <Metrics>
        <Metric large label={t('operations.purchase.field.customers')} value={quantity(record.customerCount)} />
        <Metric large label={t('operations.purchase.field.items')} value={quantity(record.configuredItemCount)} />
      </Metrics>
      <FactPairs
        facts={[
          [
            t('operations.purchase.field.customerGroups'),
            display(groups, t('operations.purchase.field.notConfigured')),
          ],
        ]}
      />
    </SurfaceCard>
  );
}

export function SupplierCard({ record }: { record: SupplierRecord }) {
  const { t } = useI18n();
  const id = positiveId(record);
  return (
    <PressableCard
      detail={id ? { pathname: '/(app)/business/purchase/supplier/[id]', params: { id } } : undefined}
      detailLabel={t('operations.purchase.action.viewSupplierDetail')}
    >
      <CardHead
        title={display(record.name)}
        lines={[
          joined(record.code, record.categoryName),
          `${t('operations.purchase.field.contact')}: ${joined(record.contactName, record.phone)}`,
        ]}
        end={<SupplierStatus status={record.status} />}
      />
    </PressableCard>
  );
}

/** What an SKU costs at present. */
export function InquiryCard({ record }: { record: PurchaseInquiryRecord }) {
  const { t } = useI18n();
  const skuId = positiveId(record.skuId);
  return (
    <PressableCard
      detail={skuId ? { pathname: '/(app)/business/purchase/inquiry/[skuId]', params: { skuId } } : undefined}
      detailLabel={t('operations.purchase.action.viewInquiryDetail')}
    >
      <CardHead
        title={display(record.productName)}
        lines={[
          joined(record.skuName, record.skuCode),
          `${t('operations.purchase.field.lastInquiry')}: ${formatDateTime(record.lastInquiryAt)}`,
        ]}
        end={<AppText weight="bold">{knownPrice(record.marketInquiryPrice)}</AppText>}
      />
    </PressableCard>
  );
}
