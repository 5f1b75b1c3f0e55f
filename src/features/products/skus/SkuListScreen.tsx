/*
 * Shows a searchable list of SKUs and turns each record into a card that can open its detail page.
 * The screen only configures CatalogueListScreen, which is given the permission, the request, the
 * key and the card renderer. skuIdOf serves twice, as the list key and as the id in the card's
 * link.
 */
import { productApi } from '@/frame/api/products/calls';
import { salePriceOf } from '@/frame/api/products/products';
import { skuIdOf, type SkuRecord } from '@/frame/api/products/skus';
import { Permissions } from '@/frame/permissions';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { PressableCard } from '@/ui/PressableCard';
import { CatalogueListScreen } from '../CatalogueListScreen';

export function SkuListScreen() {
  return (
    <CatalogueListScreen
      task="sku"
      list={{
        view: Permissions.productSkuView,
        title: 'operations.priceAudit.field.sku',
        // The keyword is trimmed here, so "  tea " is sent as "tea". Paging is spread last, so its
        // fields would win over a keyword of the same name.
        request: ({ keyword }, paging) => productApi.skus({ keyword: keyword.trim(), ...paging }),
        keyOf: skuIdOf,
        card: (record) => <SkuCard record={record} />,
      }}
    />
  );
}

function SkuCard({ record }: { record: SkuRecord }) {
  const { t } = useI18n();
  // Without a usable id, detail stays undefined, so the card gets no route with an empty id in it.
  const id = skuIdOf(record);
  return (
    <PressableCard
      detail={id ? { pathname: '/(app)/business/product/sku/[id]', params: { id } } : undefined}
      detailLabel={t('details.productMaintenance.action.viewDetail')}
    >
      <CardHead
        title={display(record.productName)}
        lines={[
          `${display(record.skuName)} · ${display(record.skuCode)}`,
          `${t('details.productMaintenance.label.available')} ${quantity(record.availableQuantity)}`,
        ]}
        end={<AppText weight="bold">{money(salePriceOf(record))}</AppText>}
      />
    </PressableCard>
  );
}
