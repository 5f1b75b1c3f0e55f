/*
 * Describes each order action as data: its label, icon, look and required permission, and then
 * either a write to run or a page to open. OrderWrite decides the shape: its five names need a
 * call and a confirmation, the remaining actions an address. Labels and messages are kept as
 * message keys, so the table can be built once without knowing the language. Whether the state of
 * an order permits an action is answered in orderActionRules, under the same names.
 */
import type { QueryKey } from '@tanstack/react-query';
import type { Href } from 'expo-router';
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
import { priceChangeLogs } from '@/frame/api/orders/priceChangeLogs';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { ButtonTone } from '@/ui/Button';
import type { IconShape } from '@/ui/IconDrawing';
import type { OrderAction } from './orderActionRules';

/**
 * A name listed here needs a WriteRow below; an action of the rules that isn't listed needs a
 * LinkRow. An action added to orderActionRules therefore doesn't compile until it has a row.
 */
export type OrderWrite = 'approve' | 'settlement' | 'sync-price' | 'print' | 'cancel';

/**
 * Approve and cancel name each other in waitsFor, and return names both. The reverse can't be
 * written: return opens a page, and the type takes writes only.
 */
type ActionRow = {
  label: MessageKey;
  /** Its name where it has been done before and may be done again. */
  againLabel?: MessageKey;
  Icon: IconShape;
  /**
   * Names a look rather than a tone, because a button and a row take different values for the same
   * one: danger is dangerOutline on a button and danger as text.
   */
  variant: keyof typeof actionVariants;
  right: PermissionCode;
  /** The writes that it doesn't run beside. */
  waitsFor?: OrderWrite[];
};

type WriteRow = ActionRow & {
  /**
   * Takes the order id and nothing else, so the API calls can be handed over as they are. The
   * unknown keeps callers from relying on the reply.
   */
  run: (orderId: number) => Promise<unknown>;
  /** What it changes besides the order and the queues. */
  changes?: (orderId: number) => QueryKey;
  /**
   * Not optional, so a write can't be declared without the texts of its question.
   */
  confirmation: {
    title: MessageKey;
    description: MessageKey;
    confirmLabel: MessageKey;
    cancelLabel: MessageKey;
    tone: ButtonTone;
  };
  /** Told once it is done. Without it the order is at its end, and its detail closes. */
  success?: MessageKey;
};

/**
 * Opens a page instead of writing, so it has neither a confirmation nor a success message.
 */
type LinkRow = ActionRow & { addressOf: (orderId: number) => Href };

/** How an action looks as a button, and as a row among others. */
export const actionVariants = {
  primary: { button: 'primary', text: 'accent' },
  outline: { button: 'ghost', text: 'accent' },
  success: { button: 'successOutline', text: 'success' },
  danger: { button: 'dangerOutline', text: 'danger' },
} satisfies Record<string, { button: ButtonTone; text: 'accent' | 'success' | 'danger' }>;

/** One of them as it can be taken now. */
export type OrderActionItem = {
  id: OrderAction;
  /**
   * Finished text, where the row holds a message key.
   */
  label: string;
  Icon: IconShape;
  variant: keyof typeof actionVariants;
  disabled: boolean;
  loading: boolean;
  /**
   * Takes no order id, so the item must already be bound to its order.
   */
  onPress: () => void;
};

/** What can be done with an order, the most urgent first. */
export const orderActions: Record<OrderWrite, WriteRow> & Record<Exclude<OrderAction, OrderWrite>, LinkRow> = {
  approve: {
    label: 'details.order.action.approve',
    Icon: Check,
    variant: 'primary',
    right: Permissions.orderAudit,
    waitsFor: ['cancel'],
    run: orderApi.approve,
    confirmation: {
      title: 'details.order.title.approve',
      description: 'details.order.confirm.approveDescription',
      confirmLabel: 'details.order.action.confirmApprove',
      cancelLabel: 'details.common.review',
      tone: 'success',
    },
    success: 'details.order.message.approved',
  },
  outbound: {
    label: 'details.order.action.outbound',
    Icon: Truck,
    variant: 'primary',
    right: Permissions.stockOutboundCreate,
    // The key in params has to match the name in brackets in the path, here id.
    addressOf: (id) => ({ pathname: '/(app)/order/[id]/outbound', params: { id } }),
  },
  settlement: {
    label: 'details.order.action.confirmSettlement',
    Icon: WalletCards,
    variant: 'success',
    right: Permissions.orderPay,
    run: orderApi.confirmSettlement,
    confirmation: {
      title: 'details.order.title.settlement',
      description: 'details.order.confirm.settlementDescription',
      confirmLabel: 'details.order.action.confirmSettlement',
      cancelLabel: 'details.common.review',
      tone: 'success',
    },
    success: 'details.order.message.settlementConfirmed',
  },
  edit: {
    label: 'details.order.action.edit',
    Icon: PenLine,
    variant: 'primary',
    right: Permissions.orderUpdate,
    addressOf: (id) => ({ pathname: '/(app)/order/edit/[id]', params: { id } }),
  },
  return: {
    label: 'details.order.action.createReturn',
    Icon: CircleDollarSign,
    variant: 'outline',
    right: Permissions.orderReturnCreate,
    waitsFor: ['approve', 'cancel'],
    // This route names its segment orderId, so the id goes under that key and not under id as in
    // the other links.
    addressOf: (orderId) => ({ pathname: '/(app)/order-return/create/[orderId]', params: { orderId } }),
  },
  address: {
    label: 'details.order.action.updateAddress',
    Icon: MapPin,
    variant: 'outline',
    right: Permissions.orderUpdateAddress,
    addressOf: (id) => ({ pathname: '/(app)/order/[id]/address', params: { id } }),
  },
  'sync-price': {
    label: 'details.order.action.syncPrice',
    Icon: RotateCw,
    variant: 'outline',
    right: Permissions.orderSyncPrice,
    run: orderApi.syncLatestPrice,
    changes: priceChangeLogs,
    confirmation: {
      title: 'details.order.title.syncPrice',
      description: 'details.order.confirm.syncPriceDescription',
      confirmLabel: 'details.order.action.confirmSync',
      cancelLabel: 'details.common.review',
      tone: 'primary',
    },
    success: 'details.order.message.pricesSynced',
  },
  print: {
    label: 'details.action.markPrinted',
    againLabel: 'details.order.action.markPrintedAgain',
    Icon: Printer,
    variant: 'outline',
    right: Permissions.orderPrint,
    run: orderApi.markPrinted,
    confirmation: {
      title: 'details.action.markPrinted',
      description: 'details.order.confirm.printDescription',
      confirmLabel: 'details.action.confirmMark',
      cancelLabel: 'details.common.review',
      tone: 'primary',
    },
    success: 'details.order.message.printed',
  },
  cancel: {
    label: 'details.order.action.cancel',
    Icon: Trash,
    variant: 'danger',
    right: Permissions.orderCancel,
    waitsFor: ['approve'],
    run: orderApi.cancel,
    confirmation: {
      title: 'details.order.title.cancel',
      description: 'details.order.confirm.cancelDescription',
      confirmLabel: 'details.order.action.confirmCancel',
      cancelLabel: 'details.action.keepOrder',
      tone: 'danger',
    },
  },
};
