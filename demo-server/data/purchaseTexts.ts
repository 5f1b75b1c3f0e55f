import { appText } from '../words';

export const taskSources = {
  order_summary: {
    'zh-CN': '订单汇总',
    'zh-TW': '訂單彙總',
    'en-US': 'Customer Orders',
    'id-ID': 'Pesanan Pelanggan',
    'ja-JP': '受注集計',
    'de-DE': 'Kundenaufträge',
  },
  low_stock: {
    'zh-CN': '库存不足',
    'zh-TW': '庫存不足',
    'en-US': 'Low Stock',
    'id-ID': 'Stok Menipis',
    'ja-JP': '在庫不足',
    'de-DE': 'Niedriger Bestand',
  },
  manual: appText('operations.purchase.action.manualTask'),
};

export const auditStatuses = {
  pending: appText('operations.comment.status.pending'),
  approved: appText('operations.comment.status.approved'),
  rejected: appText('operations.comment.status.rejected'),
};

export const priceReasons = [
  {
    'zh-CN': '产地连日降雨，到货减少。',
    'zh-TW': '產地連日降雨，到貨減少。',
    'en-US': 'Less has arrived after a week of rain.',
    'id-ID': 'Pasokan berkurang setelah seminggu hujan.',
    'ja-JP': '長雨で入荷が減っています。',
    'de-DE': 'Nach einer Woche Regen ist weniger da.',
  },
  {
    'zh-CN': '运费上涨。',
    'zh-TW': '運費上漲。',
    'en-US': 'Freight costs more.',
    'id-ID': 'Ongkos angkut naik.',
    'ja-JP': '運賃が上がりました。',
    'de-DE': 'Die Fracht ist teurer geworden.',
  },
  {
    'zh-CN': '当季大量上市。',
    'zh-TW': '當季大量上市。',
    'en-US': 'It is in full season.',
    'id-ID': 'Sedang musim panen.',
    'ja-JP': '旬で入荷が多くなっています。',
    'de-DE': 'Jetzt ist Hauptsaison.',
  },
];

export const rejectReason = {
  'zh-CN': '其他供应商报价更低。',
  'zh-TW': '其他供應商報價更低。',
  'en-US': 'Another supplier asks less.',
  'id-ID': 'Pemasok lain lebih murah.',
  'ja-JP': '他の仕入先のほうが安いためです。',
  'de-DE': 'Ein anderer Lieferant verlangt weniger.',
};

export const purchaseRefusals = {
  priceTooHigh: {
    'zh-CN': '新价格比上次价格（¥{price}）高出三分之一以上，请先与供应商议价。',
    'zh-TW': '新價格比上次價格（¥{price}）高出三分之一以上，請先與供應商議價。',
    'en-US': 'This is more than a third above the last price of ¥{price}. Talk to the supplier first.',
    'id-ID': 'Ini lebih dari sepertiga di atas harga terakhir ¥{price}. Bicarakan dulu dengan pemasok.',
    'ja-JP': '前回の価格（¥{price}）を3分の1以上上回っています。先に仕入先と交渉してください。',
    'de-DE':
      'Das ist mehr als ein Drittel über dem letzten Preis von ¥{price}. Bitte erst mit dem Lieferanten sprechen.',
  },
  decided: {
    'zh-CN': '该价格已由他人审核。',
    'zh-TW': '此價格已由他人審核。',
    'en-US': 'Somebody else has already decided on this price.',
    'id-ID': 'Harga ini sudah diputuskan orang lain.',
    'ja-JP': 'この価格は別の担当者が審査済みです。',
    'de-DE': 'Über diesen Preis hat schon jemand anderes entschieden.',
  },
  timeFormat: {
    'zh-CN': '请按 YYYY-MM-DD HH:mm:ss 填写时间。',
    'zh-TW': '請依 YYYY-MM-DD HH:mm:ss 格式填寫時間。',
    'en-US': 'Write the time as YYYY-MM-DD HH:mm:ss.',
    'id-ID': 'Tulis waktu sebagai YYYY-MM-DD HH:mm:ss.',
    'ja-JP': '日時は YYYY-MM-DD HH:mm:ss の形式で入力してください。',
    'de-DE': 'Bitte die Zeit als YYYY-MM-DD HH:mm:ss schreiben.',
  },
  arrived: {
    'zh-CN': '{order} 已有到货或已取消，不能再取消。',
    'zh-TW': '{order} 已有到貨或已取消，不能再取消。',
    'en-US': 'Goods for {order} have already arrived, or it has been cancelled.',
    'id-ID': 'Barang {order} sudah tiba, atau pesanan ini sudah dibatalkan.',
    'ja-JP': '{order}は入荷済みか、すでにキャンセルされています。',
    'de-DE': 'Von {order} ist schon Ware da, oder sie ist bereits storniert.',
  },
  codeTaken: {
    'zh-CN': '编码 {code} 已用于其他供应商。',
    'zh-TW': '編號 {code} 已用於其他供應商。',
    'en-US': 'Another supplier has the code {code}.',
    'id-ID': 'Kode {code} sudah dipakai pemasok lain.',
    'ja-JP': 'コード{code}は別の仕入先で使用されています。',
    'de-DE': 'Den Code {code} hat schon ein anderer Lieferant.',
  },
  taskClosed: {
    'zh-CN': '{task} 已完成。',
    'zh-TW': '{task} 已完成。',
    'en-US': '{task} has been completed already.',
    'id-ID': '{task} sudah selesai.',
    'ja-JP': '{task}は完了済みです。',
    'de-DE': '{task} ist bereits erledigt.',
  },
  taskChanged: {
    'zh-CN': '{product}只剩 {left} 待采购。',
    'zh-TW': '{product}只剩 {left} 待採購。',
    'en-US': 'Of {product}, only {left} is left to purchase.',
    'id-ID': 'Sisa {product} yang perlu dibeli hanya {left}.',
    'ja-JP': '{product}の未発注数は{left}だけです。',
    'de-DE': 'Von {product} ist nur noch {left} einzukaufen.',
  },
};

export const overviewTexts = {
  amount: {
    'zh-CN': '采购金额',
    'zh-TW': '採購金額',
    'en-US': 'Purchased',
    'id-ID': 'Pembelian',
    'ja-JP': '仕入金額',
    'de-DE': 'Eingekauft',
  },
  returned: appText('details.purchase.field.returnAmount'),
  orders: appText('operations.purchase.title.order'),
  awaited: appText('operations.purchase.status.pendingInbound'),
  tasks: appText('workbench.task.purchasePending'),
};
