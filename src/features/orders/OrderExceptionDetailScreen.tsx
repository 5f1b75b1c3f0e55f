import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { orderExceptionDetail, type OrderExceptionRecord } from '@/frame/api/orders/exceptions';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDate, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { FactPairs } from '@/ui/FactPairs';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { LineQuantity, ProductLineCard, ProductLines } from '@/ui/ProductLines';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { SectionHeader } from '@/ui/SectionHeader';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Spacing } from '@/ui/theme';
import { contactOf, orderSourceLabel, payStatusLabel, settlementMethodLabel } from './orderRecord';

/** Why an order needs attention. It is put right in the order itself. `id` is 0 where the address names none. */
export function OrderExceptionDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.orderExceptionView]);
  const refusal = useRecordRefusal(canView, id, {
    noRight: 'details.exception.permission.view',
    noRecord: 'details.exception.empty.invalidId',
  });
  const detail = useQuery({ ...orderExceptionDetail(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('details.exception.title.detail')}
      parent={{ pathname: '/(app)/(tabs)/orders', params: { queue: 'exception' } }}
      refusal={refusal}
      query={detail}
    >
      {(order) => (
        <>
          <RecordHero
            title={display(order.customerName ?? order.orderNo)}
            number={display(order.orderNo)}
            badge={<StatusBadge status={order.status} label={display(order.statusText ?? order.status)} />}
            iconColor={Colors.light.danger}
          />
          <ExceptionReasons order={order} />
          <SurfaceCard style={styles.attention}>
            <SectionHeader title={t('details.exception.section.resolution')} />
            <AppText size="sm" color="secondary">
              {t('details.exception.description.resolution')}
            </AppText>
            <Button tone="secondary" onPress={() => router.push({ pathname: '/(app)/order/[id]', params: { id } })}>
              {t('details.exception.action.viewSourceOrder')}
            </Button>
          </SurfaceCard>
          <FactsCard
            facts={[
              [t('details.exception.field.customerGroup'), display(order.customerGroupName)],
              [t('details.field.warehouse'), display(order.warehouseName)],
              [t('details.order.field.deliveryDate'), formatDate(order.deliveryDate)],
              [t('details.order.field.settlement'), settlementMethodLabel(order.settlementMethod, t)],
              [t('details.returnDetail.field.payStatus'), payStatusLabel(order, t)],
              [t('details.order.timeline.source'), orderSourceLabel(order.orderSource, t)],
              [t('details.exception.field.orderAmount'), money(order.subtotalAmount)],
              [t('details.exception.field.deliveryAmount'), money(order.totalAmount)],
              [t('details.exception.field.returnAmount'), money(order.returnAmount)],
              [t('details.exception.field.settledAmount'), money(order.paidAmount)],
              [t('details.exception.field.unsettledAmount'), money(order.unpaidAmount)],
              [t('details.order.field.contact'), contactOf(order)],
              [t('details.delivery.field.address'), display(order.deliveryAddress)],
              [t('details.field.remark'), display(order.remark)],
            ]}
          />
          <ProductLines
            title={t('details.exception.section.items')}
            empty={t('details.exception.empty.items')}
            lines={asArray(order.items)}
          >
            {(line) => (
              <ProductLineCard line={line} corner={<LineQuantity value={line.quantity} />}>
                <FactPairs
                  facts={[
                    [t('details.returnCreate.item.returned'), quantity(line.returnedQuantity)],
                    [t('details.order.field.subtotal'), money(line.amount)],
                  ]}
                />
              </ProductLineCard>
            )}
          </ProductLines>
        </>
      )}
    </RecordScreen>
  );
}

function ExceptionReasons({ order }: { order: OrderExceptionRecord }) {
  const { t } = useI18n();
  const told = asArray(order.exceptionReasons).flatMap((reason) => display(reason, '') || []);
  const reasons = told.length ? told : [display(order.exceptionReason, t('details.exception.fallback.reason'))];
  return (
    <SurfaceCard style={styles.attention}>
      <AppText size="sm" weight="bold" color="danger" role="heading">
        {t('details.exception.section.reasons')}
      </AppText>
      <View style={styles.reasons}>
        {reasons.map((reason, index) => (
          <StatusBadge key={index} status="rejected" label={reason} />
        ))}
      </View>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  attention: { borderWidth: 1, borderColor: Colors.light.dangerSoft },
  reasons: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
});
