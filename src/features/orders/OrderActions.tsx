import Check from 'lucide/dist/esm/icons/check.mjs';
import CircleDollarSign from 'lucide/dist/esm/icons/circle-dollar-sign.mjs';
import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import PenLine from 'lucide/dist/esm/icons/pen-line.mjs';
import Printer from 'lucide/dist/esm/icons/printer.mjs';
import RotateCw from 'lucide/dist/esm/icons/rotate-cw.mjs';
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import Truck from 'lucide/dist/esm/icons/truck.mjs';
import WalletCards from 'lucide/dist/esm/icons/wallet-cards.mjs';
import { orderApi } from '@/frame/api/orders/calls';
import { orderDetail, outdatedByOrder, type OrderRecord } from '@/frame/api/orders/orders';
import { isYes } from '@/frame/codes';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { RecordActions } from '@/ui/RecordActions';
import { useGoBack } from '@/ui/useGoBack';
import { orderActionRules } from './orderActionRules';

type Props = {
  id: number;
  order: OrderRecord;
  /** The order is being read again and may not allow the same afterwards. */
  refreshing: boolean;
};

export function OrderActions({ id, order, refreshing }: Props) {
  const { t } = useI18n();
  const leave = useGoBack('/(app)/(tabs)/orders');

  return (
    <RecordActions
      record={['order', id]}
      recordName={order.orderNo}
      refresh={outdatedByOrder}
      refreshing={refreshing}
      moreTitle={t('details.order.section.moreActions')}
      actions={{
        approve: {
          label: t('details.order.action.approve'),
          Icon: Check,
          right: Permissions.orderAudit,
          offered: orderActionRules.approve(order),
          waitsFor: ['cancel'],
          sheet: {
            title: t('details.order.title.approve'),
            description: t('details.order.confirm.approveDescription'),
            confirmLabel: t('details.order.action.confirmApprove'),
            cancelLabel: t('details.common.review'),
            tone: 'success',
          },
          write: { run: () => orderApi.approve(id), success: t('details.order.message.approved') },
        },
        outbound: {
          label: t('details.order.action.outbound'),
          shortLabel: t('details.order.action.shortOutbound'),
          Icon: Truck,
          right: Permissions.stockOutboundCreate,
          offered: orderActionRules.outbound(order),
          href: { pathname: '/(app)/order/[id]/outbound', params: { id } },
        },
        settlement: {
          label: t('details.order.action.confirmSettlement'),
          Icon: WalletCards,
          tone: 'successOutline',
          underMore: true,
          right: Permissions.orderPay,
          offered: orderActionRules.settlement(order),
          waitsFor: [],
          sheet: {
            title: t('details.order.title.settlement'),
            description: t('details.order.confirm.settlementDescription'),
            confirmLabel: t('details.order.action.confirmSettlement'),
            cancelLabel: t('details.common.review'),
            tone: 'success',
          },
          write: { run: () => orderApi.confirmSettlement(id), success: t('details.order.message.settlementConfirmed') },
        },
        edit: {
          label: t('details.order.action.edit'),
          Icon: PenLine,
          underMore: true,
          right: Permissions.orderUpdate,
          offered: orderActionRules.edit(order),
          href: { pathname: '/(app)/order/edit/[id]', params: { id } },
        },
        return: {
          label: t('details.order.action.createReturn'),
          shortLabel: t('details.order.action.shortReturn'),
          Icon: CircleDollarSign,
          tone: 'ghost',
          right: Permissions.orderReturnCreate,
          offered: orderActionRules.return(order),
          waitsFor: ['approve', 'cancel'],
          href: { pathname: '/(app)/order-return/create/[orderId]', params: { orderId: id } },
        },
        address: {
          label: t('details.order.action.updateAddress'),
          shortLabel: t('details.order.action.shortAddress'),
          Icon: MapPin,
          tone: 'ghost',
          right: Permissions.orderUpdateAddress,
          offered: orderActionRules.address(order),
          href: { pathname: '/(app)/order/[id]/address', params: { id } },
        },
        'sync-price': {
          label: t('details.order.action.syncPrice'),
          Icon: RotateCw,
          tone: 'ghost',
          underMore: true,
          right: Permissions.orderSyncPrice,
          offered: orderActionRules['sync-price'](order),
          waitsFor: [],
          sheet: {
            title: t('details.order.title.syncPrice'),
            description: t('details.order.confirm.syncPriceDescription'),
            confirmLabel: t('details.order.action.confirmSync'),
            cancelLabel: t('details.common.review'),
          },
          write: {
            run: () => orderApi.syncLatestPrice(id),
            success: t('details.order.message.pricesSynced'),
          },
        },
        print: {
          label: t(isYes(order.isPrinted) ? 'details.order.action.markPrintedAgain' : 'details.action.markPrinted'),
          Icon: Printer,
          tone: 'ghost',
          underMore: true,
          right: Permissions.orderPrint,
          offered: orderActionRules.print(),
          waitsFor: [],
          sheet: {
            title: t('details.action.markPrinted'),
            description: t('details.order.confirm.printDescription'),
            confirmLabel: t('details.action.confirmMark'),
            cancelLabel: t('details.common.review'),
          },
          write: { run: () => orderApi.markPrinted(id), success: t('details.order.message.printed') },
        },
        cancel: {
          label: t('details.order.action.cancel'),
          Icon: Trash,
          tone: 'dangerOutline',
          underMore: true,
          right: Permissions.orderCancel,
          offered: orderActionRules.cancel(order),
          waitsFor: ['approve'],
          sheet: {
            title: t('details.order.title.cancel'),
            description: t('details.order.confirm.cancelDescription'),
            confirmLabel: t('details.order.action.confirmCancel'),
            cancelLabel: t('details.action.keepOrder'),
            tone: 'danger',
          },
          // Ends the order, and its page closes.
          write: {
            run: () => orderApi.cancel(id),
            outdate: [orderDetail(id).queryKey],
            leave,
          },
        },
      }}
    />
  );
}
