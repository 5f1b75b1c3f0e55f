/*
 * Lists SKUs with a keyword search, each on a card that leads to the page of that SKU. The
 * definition tells the shared ListScreen which right, texts, request, key and card to use, and the
 * screen adds the path and the search text. ListScreen works with the definition and draws records
 * through its card function.
 */
import { productApi } from '@/frame/api/products/calls';
import { skuIdOf, type SkuRecord } from '@/frame/api/products/skus';
import { Permissions } from '@/frame/permissions';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { ListScreen } from '@/ui/ListScreen';
import { PressableCard } from '@/ui/PressableCard';
import type { ListDefinition } from '@/ui/WorkList';
import { salePriceOf } from './skuRules';

/**
 * Lies outside the component, so it stays the same object between renders. No hook can run here,
 * which is why the texts are keys and not translated words.
 */
const skus: ListDefinition<SkuRecord, { keyword: string; page: number }> = {
  view: Permissions.productSkuView,
  title: 'operations.priceAudit.field.sku',
  empty: 'details.productMaintenance.empty.noMatchingRecords',
  // Spaces around the keyword are cut for the request alone: " A7 " asks for "A7".
  request: ({ keyword }, paging) => productApi.skus({ keyword: keyword.trim(), ...paging }),
  keyOf: skuIdOf,
  // Rendered as an element and not called as a function, so that SkuCard may use hooks.
  card: (record) => <SkuCard record={record} />,
};

export function SkuListScreen() {
  return (
    <ListScreen
      list={skus}
      path={['product', 'sku']}
      noRight="details.productMaintenance.permission.genericView"
      search="details.productMaintenance.placeholder.searchProductSku"
      parent="/(app)/(tabs)/operations"
    />
  );
}

function SkuCard({ record }: { record: SkuRecord }) {
  const { t } = useI18n();
  // Without an id the card gets no link and also loses the line that invites to open it.
  const id = skuIdOf(record);
  return (
    <PressableCard detail={id ? { pathname: '/(app)/business/product/sku/[id]', params: { id } } : undefined}>
      <CardHead
        title={display(record.productName)}
        lines={[
          `${display(record.skuName)} · ${display(record.skuCode)}`,
          `${t('details.productMaintenance.label.available')} ${quantity(record.availableQuantity)}`,
        ]}
        end={<AppText weight="bold">{money(salePriceOf(record))}</AppText>}
      />
      {id ? (
        <AppText size="sm" weight="semibold" color="accent">
          {t('details.productMaintenance.action.viewDetail')}
        </AppText>
      ) : null}
    </PressableCard>
  );
}
