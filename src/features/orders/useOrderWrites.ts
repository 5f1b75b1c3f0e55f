import { useState } from 'react';
import { orderDetail } from '@/frame/api/orders';
import { useI18n } from '@/i18n/i18n';
import { useGoBack } from '@/ui/useGoBack';
import { useWrite, type Write } from '@/ui/useWrite';
import { orderActions, type OrderWrite } from './orderActions';

/** The writes on one order. At most one of them is being confirmed; whichever succeeds closes the confirmation. */
export function useOrderWrites(orderId: number): Record<OrderWrite, Write> {
  const { t } = useI18n();
  const [pending, setPending] = useState<OrderWrite>();
  const leave = useGoBack('/(app)/(tabs)/orders');

  const optionsOf = (name: OrderWrite) => {
    const { run, changes, success } = orderActions[name];
    const order = orderDetail(orderId).queryKey;
    return {
      name: ['order', name, orderId],
      run: () => run(orderId),
      sheet: { visible: pending === name, open: () => setPending(name), close: () => setPending(undefined) },
      ...(success
        ? {
            refresh: [['orders'], order, ...(changes ? [changes(orderId)] : [])],
            success: { title: t('details.common.done'), message: t(success) },
          }
        : { refresh: [['orders']], outdate: [order], leave }),
    };
  };

  return {
    approve: useWrite(optionsOf('approve')),
    settlement: useWrite(optionsOf('settlement')),
    'sync-price': useWrite(optionsOf('sync-price')),
    print: useWrite(optionsOf('print')),
    cancel: useWrite(optionsOf('cancel')),
  };
}
