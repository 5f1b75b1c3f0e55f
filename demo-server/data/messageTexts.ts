import type { Words } from '../words';

type Kind = {
  /** As the notification centre names it. */
  type: 'activity' | 'order' | 'payment' | 'system' | 'todo';
  /** What the message is about, as the app's links name it. */
  bizType?: string;
  /** Only people with this right get the message. */
  right?: `erp:${string}`;
  title: Words;
  content: Words;
};

const kinds = {
  orderCreated: {
    type: 'order',
    bizType: 'order',
    right: 'erp:order:view',
    title: {
      'zh-CN': '新订单 {no}',
      'zh-TW': '新訂單 {no}',
      'en-US': 'New order {no}',
      'id-ID': 'Pesanan baru {no}',
      'ja-JP': '新規受注 {no}',
      'de-DE': 'Neuer Auftrag {no}',
    },
    content: {
      'zh-CN': '{customer}已下单，送货日期 {date}。',
      'zh-TW': '{customer}已下單，送貨日期 {date}。',
      'en-US': '{customer} has ordered for delivery on {date}.',
      'id-ID': '{customer} memesan untuk dikirim pada {date}.',
      'ja-JP': '{customer}から注文がありました。配送日は{date}です。',
      'de-DE': '{customer} hat bestellt, Lieferung am {date}.',
    },
  },
  orderWaits: {
    type: 'todo',
    bizType: 'order',
    right: 'erp:order:audit',
    title: {
      'zh-CN': '订单 {no} 待审核',
      'zh-TW': '訂單 {no} 待審核',
      'en-US': 'Order {no} is waiting for approval',
      'id-ID': 'Pesanan {no} menunggu persetujuan',
      'ja-JP': '受注 {no} が審査待ちです',
      'de-DE': 'Auftrag {no} wartet auf Genehmigung',
    },
    content: {
      'zh-CN': '{customer}的订单应在 {date} 送达。',
      'zh-TW': '{customer}的訂單應在 {date} 送達。',
      'en-US': '{customer} expects the goods on {date}.',
      'id-ID': '{customer} menunggu barangnya pada {date}.',
      'ja-JP': '{customer}への配送日は{date}です。',
      'de-DE': '{customer} erwartet die Ware am {date}.',
    },
  },
  orderApproved: {
    type: 'order',
    bizType: 'order',
    right: 'erp:order:view',
    title: {
      'zh-CN': '订单 {no} 已通过审核',
      'zh-TW': '訂單 {no} 已核准',
      'en-US': 'Order {no} approved',
      'id-ID': 'Pesanan {no} disetujui',
      'ja-JP': '受注 {no} が承認されました',
      'de-DE': 'Auftrag {no} genehmigt',
    },
    content: {
      'zh-CN': '{who}已审核通过{customer}的订单。',
      'zh-TW': '{who}已核准{customer}的訂單。',
      'en-US': '{who} has approved the order of {customer}.',
      'id-ID': '{who} menyetujui pesanan {customer}.',
      'ja-JP': '{who}さんが{customer}の受注を承認しました。',
      'de-DE': '{who} hat den Auftrag von {customer} genehmigt.',
    },
  },
  orderCancelled: {
    type: 'order',
    bizType: 'order',
    right: 'erp:order:view',
    title: {
      'zh-CN': '订单 {no} 已取消',
      'zh-TW': '訂單 {no} 已取消',
      'en-US': 'Order {no} cancelled',
      'id-ID': 'Pesanan {no} dibatalkan',
      'ja-JP': '受注 {no} がキャンセルされました',
      'de-DE': 'Auftrag {no} storniert',
    },
    content: {
      'zh-CN': '{who}已取消{customer}的订单。',
      'zh-TW': '{who}已取消{customer}的訂單。',
      'en-US': '{who} has cancelled the order of {customer}.',
      'id-ID': '{who} membatalkan pesanan {customer}.',
      'ja-JP': '{who}さんが{customer}の受注をキャンセルしました。',
      'de-DE': '{who} hat den Auftrag von {customer} storniert.',
    },
  },
  orderPaid: {
    type: 'payment',
    bizType: 'order',
    right: 'erp:order:view',
    title: {
      'zh-CN': '订单 {no} 已收款',
      'zh-TW': '訂單 {no} 已收款',
      'en-US': 'Order {no} is paid',
      'id-ID': 'Pesanan {no} sudah dibayar',
      'ja-JP': '受注 {no} の入金を確認しました',
      'de-DE': 'Auftrag {no} ist bezahlt',
    },
    content: {
      'zh-CN': '{who}已确认{customer}的付款。',
      'zh-TW': '{who}已確認{customer}的付款。',
      'en-US': '{who} has confirmed the payment of {customer}.',
      'id-ID': '{who} mengonfirmasi pembayaran {customer}.',
      'ja-JP': '{who}さんが{customer}の入金を確認しました。',
      'de-DE': '{who} hat die Zahlung von {customer} bestätigt.',
    },
  },
  returnCreated: {
    type: 'todo',
    bizType: 'order_return',
    right: 'erp:order-return:view',
    title: {
      'zh-CN': '退货单 {no} 待审核',
      'zh-TW': '退貨單 {no} 待審核',
      'en-US': 'Return {no} is waiting for approval',
      'id-ID': 'Retur {no} menunggu persetujuan',
      'ja-JP': '返品伝票 {no} が審査待ちです',
      'de-DE': 'Retoure {no} wartet auf Genehmigung',
    },
    content: {
      'zh-CN': '{customer}申请退回订单 {order} 的部分商品。',
      'zh-TW': '{customer}申請退回訂單 {order} 的部分商品。',
      'en-US': '{customer} sends back goods of order {order}.',
      'id-ID': '{customer} mengembalikan barang dari pesanan {order}.',
      'ja-JP': '{customer}から受注 {order} の商品が返品されます。',
      'de-DE': '{customer} schickt Ware aus Auftrag {order} zurück.',
    },
  },
  purchaseTask: {
    type: 'todo',
    bizType: 'purchase_task',
    right: 'erp:purchase-task:view',
    title: {
      'zh-CN': '采购任务 {no}',
      'zh-TW': '採購任務 {no}',
      'en-US': 'Purchase task {no}',
      'id-ID': 'Tugas pembelian {no}',
      'ja-JP': '仕入タスク {no}',
      'de-DE': 'Einkaufsaufgabe {no}',
    },
    content: {
      'zh-CN': '需采购 {product} 等 {count} 种商品。',
      'zh-TW': '需採購 {product} 等 {count} 種商品。',
      'en-US': 'Products to purchase: {count}, the first is {product}.',
      'id-ID': 'Produk yang harus dibeli: {count}, yang pertama {product}.',
      'ja-JP': '{product}など{count}品目の仕入が必要です。',
      'de-DE': 'Einzukaufende Produkte: {count}, zuerst {product}.',
    },
  },
  purchaseOrder: {
    type: 'order',
    bizType: 'purchase_order',
    right: 'erp:purchase-order:view',
    title: {
      'zh-CN': '新采购单 {no}',
      'zh-TW': '新採購單 {no}',
      'en-US': 'New purchase order {no}',
      'id-ID': 'Pesanan pembelian baru {no}',
      'ja-JP': '新規発注書 {no}',
      'de-DE': 'Neue Bestellung {no}',
    },
    content: {
      'zh-CN': '{who}已向{supplier}下单采购。',
      'zh-TW': '{who}已向{supplier}下單採購。',
      'en-US': '{who} has ordered from {supplier}.',
      'id-ID': '{who} memesan dari {supplier}.',
      'ja-JP': '{who}さんが{supplier}に発注しました。',
      'de-DE': '{who} hat bei {supplier} bestellt.',
    },
  },
  stockCheck: {
    type: 'system',
    title: {
      'zh-CN': '本周日盘点',
      'zh-TW': '本週日盤點',
      'en-US': 'Stock check on Sunday',
      'id-ID': 'Stok opname hari Minggu',
      'ja-JP': '日曜日に棚卸を行います',
      'de-DE': 'Inventur am Sonntag',
    },
    content: {
      'zh-CN': '周日全天仓库不收货也不发货。请在周六 18:00 前完成所有未结单据。',
      'zh-TW': '週日全天倉庫不收貨也不出貨。請在週六 18:00 前完成所有未結單據。',
      'en-US':
        'The warehouses neither receive nor send goods on Sunday. Please complete all open documents by Saturday, 18:00.',
      'id-ID':
        'Gudang tidak menerima atau mengirim barang pada hari Minggu. Selesaikan semua dokumen terbuka paling lambat Sabtu pukul 18.00.',
      'ja-JP': '日曜日は終日、入出庫を停止します。未完了の伝票は土曜日の18時までに処理してください。',
      'de-DE':
        'Am Sonntag nehmen die Lager keine Ware an und geben keine aus. Bitte alle offenen Belege bis Samstag, 18 Uhr, abschließen.',
    },
  },
} satisfies Record<string, Kind>;

export type MessageKind = keyof typeof kinds;
export const messageKinds: Record<MessageKind, Kind> = kinds;
