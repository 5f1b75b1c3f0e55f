import { useState } from 'react';
import { orderExceptionDetail } from '@/frame/api/orders/exceptions';
import { orderDetail } from '@/frame/api/orders/orders';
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
    // What made the order an exception is put right here, and the page that tells of it may lie underneath.
    const refresh = [['orders'], orderExceptionDetail(orderId).queryKey];
    return {
      name: ['order', orderId, name],
      run: () => run(orderId),
      sheet: { visible: pending === name, open: () => setPending(name), close: () => setPending(undefined) },
      ...(success
        ? {
            refresh: [...refresh, order, ...(changes ? [changes(orderId)] : [])],
            success: { title: t('details.common.done'), message: t(success) },
          }
        : { refresh, outdate: [order], leave }),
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
