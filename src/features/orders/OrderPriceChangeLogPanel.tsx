import type { UseQueryResult } from '@tanstack/react-query';
import RefreshCw from 'lucide/dist/esm/icons/refresh-cw.mjs';
import { StyleSheet } from 'react-native';
import { priceLogPageSize, type PriceChangeLogRecord } from '@/frame/api/orders/priceChangeLogs';
import { display, formatDateTime, money, quantity, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { DetailPanel } from '@/ui/DetailPanel';
import { InlineRow } from '@/ui/InlineRow';
import { InsetPanel } from '@/ui/InsetPanel';
import { LabelledValue } from '@/ui/LabelledValue';
import { PagedList } from '@/ui/PagedList';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = {
  query: UseQueryResult<PagedResult<PriceChangeLogRecord>>;
  page: number;
  onPage: (page: number) => void;
};

export function OrderPriceChangeLogPanel({ query, page, onPage }: Props) {
  const { t } = useI18n();
  return (
    <DetailPanel Icon={RefreshCw} title={t('details.order.section.priceLogs')}>
      <PagedList
        query={query}
        page={page}
        pageSize={priceLogPageSize}
        onPage={onPage}
        empty={t('details.order.empty.priceLogs')}
        keyOf={(change) => change.id}
      >
        {(change) => <PriceChange change={change} />}
      </PagedList>
    </DetailPanel>
  );
}

function PriceChange({ change }: { change: PriceChangeLogRecord }) {
  const { t } = useI18n();
  const remark = display(change.remark, '');
  return (
    <InsetPanel outlined>
      <CardHead
        title={display(change.productName)}
        lines={[display(change.skuName, t('details.order.item.defaultSku'))]}
        end={
          <AppText size="xs" color="secondary">
            {formatDateTime(change.createdAt)}
          </AppText>
        }
      />
      <InlineRow style={styles.prices}>
        <LabelledValue label={t('details.order.priceLog.oldPrice')} value={money(change.oldUnitPrice)} />
        <AppText weight="bold" color="secondary">
          →
        </AppText>
        <LabelledValue label={t('details.order.priceLog.newPrice')} value={money(change.newUnitPrice)} color="accent" />
      </InlineRow>
      <InlineRow>
        <AppText size="xs" color="secondary">
          {t('details.order.priceLog.quantity')} {quantity(change.quantity)}
        </AppText>
        <AppText size="xs" color="secondary">
          {money(change.oldAmount)} → {money(change.newAmount)}
        </AppText>
      </InlineRow>
      {remark ? (
        <AppText size="xs" color="secondary" numberOfLines={2}>
          {t('details.field.remark')}: {remark}
        </AppText>
      ) : null}
    </InsetPanel>
  );
}

const styles = StyleSheet.create({
  prices: { padding: Spacing.three, borderRadius: Radius.sm, backgroundColor: Colors.light.backgroundMuted },
});
