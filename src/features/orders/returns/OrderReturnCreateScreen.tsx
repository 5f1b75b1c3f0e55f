import { useQuery } from '@tanstack/react-query';
import { router, type Href } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { orderApi } from '@/frame/api/orders/calls';
import { orderDetail } from '@/frame/api/orders/orders';
import type { OrderReturnRequest, OrderReturnType } from '@/frame/api/orders/returns';
import { withoutNoise } from '@/frame/numbers';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDate, money, quantity, recordIdOf } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { ask, notify } from '@/ui/dialogs';
import { EmptyState } from '@/ui/EmptyState';
import { FactsCard } from '@/ui/FactsCard';
import { PageScreen, useRecordRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { RecordHero } from '@/ui/RecordHero';
import { SectionHeader } from '@/ui/SectionHeader';
import { SegmentedControl } from '@/ui/SegmentedControl';
import { SentFields } from '@/ui/SentFields';
import { settlesOffline } from '@/ui/settlesOffline';
import { StatusBadge } from '@/ui/StatusBadge';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useDraft } from '@/ui/useDraft';
import { useGoBack } from '@/ui/useGoBack';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { useWrite } from '@/ui/useWrite';
import { customerNameOf, returnTypes } from '../orderRecord';
import { emptyReturn, isReturnBegun, returnableLines, returnRequest, validateDrafts } from './returnDraft';
import { ReturnLineForm } from './ReturnLineForm';

/** Enters what of an order comes back. `orderId` is 0 where the address names no order. */
export function OrderReturnCreateScreen({ orderId }: { orderId: number }) {
  const { t } = useI18n();
  const canViewOrder = useCanAccess([Permissions.orderView]);
  const canCreate = useCanAccess([Permissions.orderReturnCreate]) && canViewOrder;
  const refusal = useRecordRefusal(canCreate, orderId, {
    noRight: 'details.returnCreate.permission.create',
    noRecord: 'details.returnCreate.empty.invalidId',
  });
  const detail = useQuery({ ...orderDetail(orderId), enabled: !refusal });
  const order = detail.data ?? {};
  const cancelled = String(order.status ?? '').toLowerCase() === 'cancelled';
  const lines = returnableLines(order);

  const parent: Href = { pathname: '/(app)/order/[id]', params: { id: orderId } };
  const goBack = useGoBack(parent);
  const draft = useDraft(emptyReturn);
  const create = useWrite({
    name: ['order-return-create', orderId],
    run: (body: OrderReturnRequest) => orderApi.createReturn(body),
    refresh: [['orders'], orderDetail(orderId).queryKey],
    success: {
      title: t('details.returnCreate.message.created'),
      message: t('details.returnCreate.message.pendingApproval'),
    },
    whereToLook: {
      place: t('orders.title.returns'),
      address: { pathname: '/(app)/order-queue/[queue]', params: { queue: 'returns' } },
    },
    finish: (created) => {
      const id = recordIdOf(created);
      const go = () => (id ? router.replace({ pathname: '/(app)/order-return/[id]', params: { id } }) : goBack());
      return { label: t('details.returnCreate.action.viewReturn'), go };
    },
  });
  const editable = !create.running;
  useUnsavedChangesGuard(isReturnBegun(draft.values) && editable);

  const submitReturn = async () => {
    const problem = validateDrafts(lines, draft.values);
    if (problem) {
      await notify({ title: t('details.returnCreate.validation.cannotSubmit'), message: t(problem) });
      return;
    }
    const body = returnRequest(orderId, lines, draft.values);
    const total = withoutNoise(body.items.reduce((sum, item) => sum + item.quantity, 0));
    const confirmed = await ask({
      title: t('details.returnCreate.title.confirm'),
      message: t('details.returnCreate.confirm.message', { items: body.items.length, quantity: quantity(total) }),
      confirmLabel: t('details.returnCreate.confirm.submit'),
      cancelLabel: t('details.common.review'),
    });
    if (confirmed) create.start(body);
  };

  return (
    <PageScreen
      title={t('details.returnCreate.title.create')}
      parent={parent}
      refusal={refusal}
      onRefresh={() => settlesOffline(detail.refetch())}
      footer={
        !cancelled && lines.length > 0 ? (
          <SubmitBar
            label={t('details.returnCreate.action.submit')}
            write={create}
            failure={t('details.returnCreate.error.createFailed')}
            tone="secondary"
            disabled={detail.isFetching}
            onPress={() => void submitReturn()}
          />
        ) : null
      }
    >
      <QueryState {...loadStateOf(detail)}>
        <RecordHero
          title={customerNameOf(order)}
          number={display(order.orderNo)}
          badge={<StatusBadge status={order.status} label={display(order.statusText ?? order.status)} />}
        />
        <FactsCard
          facts={[
            [t('details.field.warehouse'), display(order.warehouseName)],
            [t('details.order.field.deliveryDate'), formatDate(order.deliveryDate)],
            [t('details.order.field.totalAmount'), money(order.totalAmount)],
            [t('details.returnCreate.field.returnableItems'), `${lines.length} / ${asArray(order.items).length}`],
          ]}
        />
        {cancelled ? (
          <EmptyState description={t('details.returnCreate.empty.cancelled')} />
        ) : lines.length === 0 ? (
          <EmptyState description={t('details.returnCreate.empty.noReturnable')} />
        ) : (
          <SentFields sent={create.running}>
            <SurfaceCard>
              <AppText weight="bold">{t('details.returnCreate.field.returnType')}</AppText>
              <SegmentedControl
                label={t('details.returnCreate.field.returnType')}
                options={(Object.keys(returnTypes) as OrderReturnType[]).map((type) => ({
                  value: type,
                  label: t(returnTypes[type]),
                }))}
                value={draft.values.returnType}
                disabled={!editable}
                onChange={(returnType) => draft.change({ returnType })}
              />
              <TextField
                label={t('details.returnCreate.field.reason')}
                required
                placeholder={t('details.returnCreate.placeholder.reason')}
                editable={editable}
                value={draft.values.reason}
                onChangeText={(reason) => draft.change({ reason })}
              />
              <TextField
                label={t('details.returnCreate.field.orderRemark')}
                optional
                placeholder={t('details.returnCreate.placeholder.remark')}
                multiline
                style={styles.remark}
                editable={editable}
                value={draft.values.remark}
                onChangeText={(remark) => draft.change({ remark })}
              />
            </SurfaceCard>
            <SectionHeader title={t('details.returnCreate.section.items')} />
            {lines.map((line) => (
              <ReturnLineForm
                key={line.id}
                line={line}
                draft={draft.values.lines[line.id]}
                editable={editable}
                onChange={(next) => {
                  const others = draft.values.lines;
                  draft.change({ lines: { ...others, [line.id]: { ...others[line.id], ...next } } });
                }}
              />
            ))}
          </SentFields>
        )}
      </QueryState>
    </PageScreen>
  );
}

const styles = StyleSheet.create({ remark: { minHeight: 96 } });
