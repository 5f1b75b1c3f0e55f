import { useQuery } from '@tanstack/react-query';
import TrendingUp from 'lucide/dist/esm/icons/trending-up.mjs';
import TriangleExclamationPoint from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  purchaseOverview,
  type PurchaseDay,
  type PurchaseOverviewRecord,
  type PurchaseShare,
} from '@/frame/api/purchase/overview';
import { firstPresent } from '@/frame/firstPresent';
import { asArray, display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AmountBars } from '@/ui/AmountBars';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { IconTile } from '@/ui/IconTile';
import { ListTitle } from '@/ui/ListTitle';
import { Metric, Metrics } from '@/ui/Metric';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SectionHeader } from '@/ui/SectionHeader';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Radius, white, widthForText } from '@/ui/theme';
import { figureText } from './overviewRules';

/** The figures of purchasing over some days. */
export function PurchaseOverview({ below }: { below: ReactNode }) {
  const { t } = useI18n();
  const overview = useQuery(purchaseOverview);
  return (
    <QueryState {...loadStateOf(overview)}>
      <ListTitle title={t('operations.purchase.title.overview')} query={overview} />
      <OverviewCards record={overview.data ?? {}} />
      {below}
    </QueryState>
  );
}

function OverviewCards({ record }: { record: PurchaseOverviewRecord }) {
  const { t } = useI18n();
  const { dateRange, abnormal } = record;
  const hasExceptions = Number(abnormal?.count ?? 0) > 0;
  const products = asArray(record.productTop5);
  return (
    <>
      <SurfaceCard>
        <CardHead
          large
          start={<IconTile Icon={TrendingUp} color={white} fill={Colors.light.accent} />}
          title={t('operations.purchase.overview.title')}
          lines={[`${display(dateRange?.dateFrom)} - ${display(dateRange?.dateTo)}`]}
          end={
            <StatusBadge
              status={hasExceptions ? 'pending' : 'active'}
              label={`${t('operations.purchase.overview.abnormal')} ${quantity(abnormal?.count)}`}
            />
          }
        />
        <Metrics>
          {asArray(record.metrics).map((figure, index) => (
            <Metric key={index} label={display(figure.label)} value={figureText(figure)} />
          ))}
        </Metrics>
      </SurfaceCard>

      <SurfaceCard>
        <CardHead
          large
          start={
            <IconTile
              Icon={TriangleExclamationPoint}
              color={hasExceptions ? Colors.light.amber : Colors.light.success}
            />
          }
          title={t('operations.purchase.overview.exceptions')}
        />
        <Metrics>
          <Metric
            large
            label={t('operations.purchase.overview.overdueTasks')}
            value={quantity(abnormal?.overdueTaskCount)}
          />
          <Metric
            large
            label={t('operations.purchase.overview.cancelledOrders')}
            value={quantity(abnormal?.cancelledOrderCount)}
          />
        </Metrics>
      </SurfaceCard>

      <Trend days={asArray(record.trend)} />
      <Ranking
        title={t('operations.purchase.overview.topProducts')}
        empty={t('operations.purchase.overview.emptyProductRank')}
        entries={products.map((product) => ({
          name: product.productName,
          meta: `${t('operations.purchase.field.quantity')} ${quantity(product.quantity)} · SKU ${quantity(product.skuCount)}`,
          amount: product.amount,
        }))}
      />
      <Shares
        title={t('operations.purchase.overview.supplierDistribution')}
        empty={t('operations.purchase.overview.emptySupplierData')}
        shares={asArray(record.supplierRatio)}
      />
      <Shares
        title={t('operations.purchase.overview.buyerDistribution')}
        empty={t('operations.purchase.overview.emptyBuyerData')}
        shares={asArray(record.purchaserRatio)}
      />
    </>
  );
}

function Trend({ days }: { days: PurchaseDay[] }) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <SectionHeader title={t('operations.purchase.overview.recent7DayTrend')} />
      {days.length === 0 ? <Nothing>{t('operations.purchase.overview.emptyTrend')}</Nothing> : null}
      <AmountBars
        least={6}
        rows={days.slice(-7).map((day) => ({
          label: display(day.date),
          amount: firstPresent(day, 'payableAmount', 'purchaseAmount'),
          note: `${t('operations.purchase.field.orders')} ${quantity(day.purchaseCount)} · ${t('operations.purchase.field.return')} ${money(day.returnAmount)}`,
        }))}
      />
    </SurfaceCard>
  );
}

type SharesProps = { title: string; empty: string; shares: PurchaseShare[] };

/** The suppliers or the buyers with the largest shares. */
function Shares({ shares, ...texts }: SharesProps) {
  const { t } = useI18n();
  const entries = shares.slice(0, 5).map(({ name, count, amount }) => ({
    name,
    meta: `${t('operations.purchase.field.orders')} ${quantity(count)}`,
    amount,
  }));
  return <Ranking {...texts} entries={entries} />;
}

type Entry = { name: unknown; meta: string; amount: unknown };

function Ranking({ title, empty, entries }: { title: string; empty: string; entries: Entry[] }) {
  return (
    <SurfaceCard>
      <SectionHeader title={title} />
      {entries.length === 0 ? <Nothing>{empty}</Nothing> : null}
      {entries.map(({ name, meta, amount }, index) => (
        <Fragment key={index}>
          {index > 0 ? <View style={styles.line} /> : null}
          <CardHead
            start={
              <View style={[styles.rank, { width: widthForText(28) }]}>
                <AppText size="sm" weight="bold" color="accent">
                  {index + 1}
                </AppText>
              </View>
            }
            title={display(name)}
            lines={[meta]}
            end={
              <AppText size="sm" weight="bold">
                {money(amount)}
              </AppText>
            }
          />
        </Fragment>
      ))}
    </SurfaceCard>
  );
}

function Nothing({ children }: { children: string }) {
  return (
    <AppText size="sm" color="secondary">
      {children}
    </AppText>
  );
}

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.light.border },
  rank: {
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.accentSoft,
  },
});
