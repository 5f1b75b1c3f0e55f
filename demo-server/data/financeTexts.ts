import { appText } from '../words';

/** How far something is settled. */
export const settlementTexts = {
  pending: appText('finance.metric.unprocessed'),
  partial: {
    'zh-CN': '部分结算',
    'zh-TW': '部分結算',
    'en-US': 'Partly Settled',
    'id-ID': 'Lunas Sebagian',
    'ja-JP': '一部精算',
    'de-DE': 'Teilweise abgerechnet',
  },
  paid: appText('details.order.pay.settled'),
};

export const channelTexts = {
  cash: appText('details.order.method.cash'),
  bank_transfer: appText('details.order.method.bankTransfer'),
  balance: appText('details.order.method.balance'),
};

export const paymentTexts = {
  order: {
    'zh-CN': '订单收款',
    'zh-TW': '訂單收款',
    'en-US': 'Order Payment',
    'id-ID': 'Pembayaran Pesanan',
    'ja-JP': '受注入金',
    'de-DE': 'Auftragszahlung',
  },
  driver: appText('finance.title.driver'),
  recharge: appText('finance.customerCapital.title.recharge'),
  deduction: appText('finance.customerCapital.title.deduct'),
  refund: {
    'zh-CN': '退货退款',
    'zh-TW': '退貨退款',
    'en-US': 'Refund for a Return',
    'id-ID': 'Pengembalian Dana Retur',
    'ja-JP': '返品返金',
    'de-DE': 'Erstattung für Retoure',
  },
  supplier: appText('finance.title.supplier'),
};

export const salaryTexts = {
  salary: {
    'zh-CN': '工资入账',
    'zh-TW': '薪資入帳',
    'en-US': 'Salary',
    'id-ID': 'Gaji',
    'ja-JP': '給与',
    'de-DE': 'Gehalt',
  },
  withdraw_approved: {
    'zh-CN': '提现',
    'zh-TW': '提領',
    'en-US': 'Withdrawal',
    'id-ID': 'Penarikan',
    'ja-JP': '出金',
    'de-DE': 'Auszahlung',
  },
};
