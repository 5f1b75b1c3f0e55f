import { useIsFocused, useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { orderApi, type OrderSaveBody } from '@/frame/api/orders';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ask, notify } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';
import { useWrite } from '@/ui/useWrite';
import type { OrderForm } from './orderFormDraft';
import { orderProblem, saveBodyOf } from './orderFormSave';

/** Checks, confirms and sends the order. What it tells, it tells in dialogs: the form is longer than the screen. */
export function useOrderSave(orderId: number | undefined, form: OrderForm) {
  const { t } = useI18n();
  const router = useRouter();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [end, setEnd] = useState<'stored' | 'reported'>();
  const body = saveBodyOf(form);

  const save = useWrite({
    name: orderId ? ['order', 'update', orderId] : ['order', 'create', body],
    run: async (sent: OrderSaveBody) => {
      const reply = await (orderId ? orderApi.update(orderId, sent) : orderApi.create(sent));
      setEnd('stored');
      return reply;
    },
    refresh: [['orders'], ['order-detail']],
    success: (reply) => ({
      title: t('orders.form.message.savedTitle'),
      message: t('orders.form.message.saved', { orderNo: display(reply?.orderNo, '') }),
      confirmLabel: t('orders.form.action.viewList'),
    }),
    afterwards: () => setEnd('reported'),
  });

  // A form that was left under another screen ends when the person comes back to it.
  useEffect(() => {
    if (end === 'reported' && isFocused) router.dismissTo('/(app)/(tabs)/orders');
  }, [end, isFocused, router]);

  const tellFailure = useEffectEvent((error: unknown) => {
    // Elsewhere the write tells it by itself.
    if (!navigation.isFocused()) return;
    const title = t('common.operationFailed');
    void notify({ title, message: errorText(error, '') || undefined });
  });
  useEffect(() => {
    if (save.error) tellFailure(save.error);
  }, [save.error]);

  const submit = async () => {
    const problem = orderProblem(form, t);
    if (problem) return notify(problem);
    const confirmed = await ask({
      title: t(orderId ? 'orders.form.action.saveChanges' : 'orders.form.action.createOrder'),
      message: t('orders.form.confirm.saveDescription'),
      confirmLabel: t('orders.form.action.confirmSave'),
      cancelLabel: t('orders.form.action.review'),
    });
    if (confirmed) save.start(body);
  };

  return {
    submit: () => void submit(),
    saving: save.running,
    /** The order is the server's now; nothing that is typed after it would be kept. */
    stored: end !== undefined,
  };
}
