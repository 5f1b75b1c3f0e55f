/*
 * Builds the request body from the form on each render, and on submit checks the form, asks for
 * confirmation and then starts the write. A problem ends the attempt in a dialog before the
 * question is asked. The order id chooses between update and create, and with it where the user is
 * told to look.
 */
import { useRouter } from 'expo-router';
import { orderApi } from '@/frame/api/orders/calls';
import type { OrderSaveBody } from '@/frame/api/orders/orders';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ask, notify } from '@/ui/dialogs';
import { useWrite } from '@/ui/useWrite';
import type { OrderForm } from './orderFormDraft';
import { orderProblem, saveBodyOf } from './orderFormSave';

/** Checks, confirms and sends the order. What it tells, it tells in dialogs: the form is longer than the screen. */
export function useOrderSave(orderId: number | undefined, form: OrderForm) {
  const { t } = useI18n();
  const router = useRouter();
  const body = saveBodyOf(form);

  // A new order has no id, so its body goes into the name instead; an update is named by its id.
  const save = useWrite({
    name: orderId ? ['order', orderId, 'update'] : ['order', 'create', body],
    // The id is tested for truth, so 0 creates an order just as undefined does.
    run: (sent: OrderSaveBody) => (orderId ? orderApi.update(orderId, sent) : orderApi.create(sent)),
    refresh: [['orders'], ['order-detail']],
    success: (reply) => ({
      title: t('orders.form.message.savedTitle'),
      message: t('orders.form.message.saved', { orderNo: display(reply?.orderNo, '') }),
    }),
    whereToLook: orderId
      ? { place: t('details.order.title.detail'), address: { pathname: '/(app)/order/[id]', params: { id: orderId } } }
      : {
          place: t('orders.title.orders'),
          address: { pathname: '/(app)/order-queue/[queue]', params: { queue: 'orders' } },
        },
    finish: () => ({
      label: t('orders.form.action.viewList'),
      go: () => router.dismissTo('/(app)/(tabs)/orders'),
    }),
    failureInDialog: true,
  });

  const submit = async () => {
    const problem = orderProblem(form, t);
    if (problem) return notify(problem);
    const confirmed = await ask({
      title: t(orderId ? 'orders.form.action.saveChanges' : 'orders.form.action.createOrder'),
      message: t('orders.form.confirm.saveDescription'),
      confirmLabel: t('orders.form.action.confirmSave'),
      cancelLabel: t('orders.form.action.review'),
    });
    // Body and form come from the same render, so what is sent is what orderProblem checked, even
    // if the form changed while the question was open.
    if (confirmed) save.start(body);
  };

  return { submit: () => void submit(), saving: save.running, sent: save.sent };
}
