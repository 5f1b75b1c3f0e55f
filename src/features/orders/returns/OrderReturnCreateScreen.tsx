/*
 * Lets a user enter a return for one order and sends it after a confirmation. `useOrderToChange`
 * supplies the order and the state of the screen; the lines that may still come back are worked
 * out from the latest order on each render. `useForm` holds the draft, and its check, its question
 * and its request all start from those same lines and that draft. A cancelled order, or one with
 * nothing left to return, gets an explanation in place of the form and no submit bar. After
 * success the screen gives way to the new return.
 */
import { router } from 'expo-router';
import { orderApi } from '@/frame/api/orders/calls';
import { outdatedByOrder } from '@/frame/api/orders/orders';
import type { OrderReturnType } from '@/frame/api/orders/returns';
import { sumOf } from '@/frame/numbers';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, formatDate, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { FactsCard } from '@/ui/FactsCard';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { SectionHeader } from '@/ui/SectionHeader';
import { SegmentedControl } from '@/ui/SegmentedControl';
import { SentFields } from '@/ui/SentFields';
import { StatusBadge } from '@/ui/StatusBadge';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { customerNameOf, returnTypes } from '../orderRecord';
import { useOrderToChange } from '../useOrderToChange';
import {
  emptyReturn,
  isReturnBegun,
  returnableLines,
  returnProblem,
  returnRequest,
  type ReturnLineDraft,
} from './returnDraft';
import { ReturnLineForm } from './ReturnLineForm';

/** Enters a return for an order. `orderId` is 0 where the address names no order. */
export function OrderReturnCreateScreen({ orderId }: { orderId: number }) {
  const { t } = useI18n();
  const { screen, latest, reading, back } = useOrderToChange(orderId, Permissions.orderReturnCreate, {
    noRight: 'details.returnCreate.permission.create',
    noRecord: 'details.returnCreate.empty.invalidId',
  });
  // The form has to be set up before the order is there, since hooks run on every render; until
  // then an empty order stands in.
  const lines = returnableLines(latest ?? {});
  // Compared in lower case, with a missing status read as an empty text, so an order that isn't
  // loaded yet doesn't count as cancelled.
  const cancelled = String(latest?.status ?? '').toLowerCase() === 'cancelled';

  const form = useForm({
    filled: emptyReturn,
    // A cancelled order shows no fields, so its draft doesn't count as begun, whatever it holds.
    begun: (draft) => !cancelled && isReturnBegun(draft),
    check: (draft) => returnProblem(lines, draft, t),
    question: (draft) => {
      // Built by the same call as the body, so the numbers in the question are those of the
      // request. Two items with quantities 2 and 1.5 are announced as 2 items and a total of 3.5.
      const { items } = returnRequest(orderId, lines, draft);
      const total = sumOf(items, (item) => item.quantity);
      return {
        title: t('details.returnCreate.title.confirm'),
        message: t('details.returnCreate.confirm.message', { items: items.length, quantity: quantity(total) }),
        confirmLabel: t('details.returnCreate.confirm.submit'),
        cancelLabel: t('details.common.review'),
      };
    },
    body: (draft) => returnRequest(orderId, lines, draft),
    name: ['order-return-create', orderId],
    run: orderApi.createReturn,
    refresh: outdatedByOrder,
    success: {
      title: t('details.returnCreate.message.created'),
      message: t('details.returnCreate.message.pendingApproval'),
    },
    about: [t('details.returnCreate.title.create'), latest?.orderNo],
    whereToLook: {
      title: t('orders.title.returns'),
      address: { pathname: '/(app)/order-queue/[queue]', params: { queue: 'returns' } },
    },
    finish: (created) => {
      // The answer to the request should be the id of the new return. If it isn't a usable id, the
      // button leads back instead of to a page that can't be opened.
      const id = positiveId(created);
      // `replace` takes the form out of the history, so going back from the new return doesn't
      // land on a form that was already sent.
      const go = () => (id ? router.replace({ pathname: '/(app)/order-return/[id]', params: { id } }) : back());
      return { label: t('details.returnCreate.action.viewReturn'), go };
    },
  });
  const { change, values } = form;
  // Works from the current draft that `change` passes in, not from `values` of this render, so two
  // edits in quick succession don't undo each other. The other lines are carried over, and so are
  // the fields of this line that `next` doesn't name. A line without a draft yet starts from
  // nothing, because spreading undefined adds no fields.
  const changeLine = (id: number, next: ReturnLineDraft) =>
    change(({ lines: others }) => ({ lines: { ...others, [id]: { ...others[id], ...next } } }));

  // The footer and the content test the same two conditions and have to stay in step, or a submit
  // bar would stand below an explanation without a form. Cancellation is tested first, so a
  // cancelled order that also has no lines left is explained as cancelled. The fact on returnable
  // items sets the lines that may come back against all lines of the order, for example 2 / 5.
  // `notFound` and `footer` come after the spread of `screen`, so they win over values of the same
  // name in it.
  return (
    <RecordScreen
      title={t('details.returnCreate.title.create')}
      {...screen}
      notFound={t('details.returnCreate.empty.noReturnable')}
      footer={() =>
        !cancelled && lines.length > 0 ? (
          <SubmitBar
            form={form}
            label={t('details.returnCreate.action.submit')}
            failure={t('details.returnCreate.error.createFailed')}
            tone="secondary"
            reading={reading}
          />
        ) : null
      }
    >
      {(order) => (
        <>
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
            <SentFields sent={form.sent}>
              <SurfaceCard>
                <SegmentedControl
                  {...form.choice('returnType')}
                  titled
                  label={t('details.returnCreate.field.returnType')}
                  options={(Object.keys(returnTypes) as OrderReturnType[]).map((type) => ({
                    value: type,
                    label: t(returnTypes[type]),
                  }))}
                />
                <TextField
                  {...form.field('reason')}
                  label={t('details.returnCreate.field.reason')}
                  required
                  placeholder={t('details.returnCreate.placeholder.reason')}
                />
                <TextField
                  {...form.field('remark')}
                  label={t('details.returnCreate.field.orderRemark')}
                  optional
                  placeholder={t('details.returnCreate.placeholder.remark')}
                  multiline
                />
              </SurfaceCard>
              <SectionHeader title={t('details.returnCreate.section.items')} />
              {lines.map((line) => (
                <ReturnLineForm key={line.id} line={line} draft={values.lines[line.id]} onChange={changeLine} />
              ))}
            </SentFields>
          )}
        </>
      )}
    </RecordScreen>
  );
}
