import { appText } from '../words';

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
  account_period: appText('finance.receiptForm.field.payChannel.accountPeriod'),
};

export const refusalTexts = {
  amount: appText('finance.customerCapital.validation.invalidAmountDescription'),
  exceeded: appText('finance.receiptForm.alert.amountExceededDescription'),
  channel: appText('finance.receiptForm.alert.paymentChannelRequired'),
  balance: {
    'zh-CN': '余额不足：{balance}。',
    'zh-TW': '餘額不足：{balance}。',
    'en-US': 'The balance is too low: {balance}.',
    'id-ID': 'Saldo tidak cukup: {balance}.',
    'ja-JP': '残高が不足しています：{balance}。',
    'de-DE': 'Der Saldo reicht nicht aus: {balance}.',
  },
  oneCustomer: appText('finance.invoice.confirm.oneCustomerDescription'),
  chooseOrders: appText('finance.invoice.validation.chooseOrdersDescription'),
  notEligible: {
    'zh-CN': '{order} 不能开票，或已在其他申请中。',
    'zh-TW': '{order} 無法開票，或已在其他申請中。',
    'en-US': '{order} can’t be invoiced, or another request has it.',
    'id-ID': '{order} tidak dapat difakturkan, atau sudah ada di permintaan lain.',
    'ja-JP': '{order}はインボイスを発行できないか、別の申請に含まれています。',
    'de-DE': '{order} ist nicht fakturierbar oder gehört zu einer anderen Anforderung.',
  },
  closed: {
    'zh-CN': '该申请已处理完毕。',
    'zh-TW': '該申請已處理完畢。',
    'en-US': 'This request is already closed.',
    'id-ID': 'Permintaan ini sudah selesai.',
    'ja-JP': 'この申請は処理済みです。',
    'de-DE': 'Diese Anforderung ist bereits abgeschlossen.',
  },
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
