// Refusals that people read in the app, in its languages. What the app's own forms rule out needs no translation.

import { refuse } from '../router';
import { withValues } from '../words';

const changed = {
  'zh-CN': '{no} 的状态已变更，无法再执行此操作。',
  'zh-TW': '{no} 的狀態已變更，無法再執行此操作。',
  'en-US': '{no} has changed in the meantime, so this is no longer possible.',
  'id-ID': 'Status {no} sudah berubah, sehingga ini tidak bisa dilakukan lagi.',
  'ja-JP': '{no}の状態が変わったため、この操作はできません。',
  'de-DE': '{no} hat sich inzwischen geändert und lässt das nicht mehr zu.',
};

/** Somebody else was faster, or the page is old. */
export const refuseChanged = (no: string): never => refuse(withValues(changed, { no }));

export const orderRefusals = {
  hasReturn: {
    'zh-CN': '{no} 已有退货单，无法再修改。',
    'zh-TW': '{no} 已有退貨單，無法再修改。',
    'en-US': '{no} has a return and can no longer be changed.',
    'id-ID': '{no} sudah memiliki retur dan tidak bisa diubah lagi.',
    'ja-JP': '{no}には返品があるため、変更できません。',
    'de-DE': 'Zu {no} gibt es eine Retoure, darum lässt es sich nicht mehr ändern.',
  },
  tooSmall: {
    'zh-CN': '{product}的起订量为 {least} {unit}。',
    'zh-TW': '{product}的最低訂購量為 {least} {unit}。',
    'en-US': 'The minimum order for {product} is {least} {unit}.',
    'id-ID': '{product} dijual mulai dari {least} {unit}.',
    'ja-JP': '{product}の最小注文数は{least} {unit}です。',
    'de-DE': '{product} gibt es ab {least} {unit}.',
  },
  discount: {
    'zh-CN': '优惠金额超过了订单金额。',
    'zh-TW': '優惠金額超過了訂單金額。',
    'en-US': 'The discount is larger than the order.',
    'id-ID': 'Diskon lebih besar daripada nilai pesanan.',
    'ja-JP': '割引額が受注金額を超えています。',
    'de-DE': 'Der Rabatt ist höher als der Auftragswert.',
  },
  credit: {
    'zh-CN': '{customer}尚欠 {owed}，再加 {total} 将超出账期限额 {limit}。',
    'zh-TW': '{customer}尚欠 {owed}，再加 {total} 將超出信用額度 {limit}。',
    'en-US': '{customer} owes {owed}. {total} more is above its credit limit of {limit}.',
    'id-ID': '{customer} masih berutang {owed}. Tambahan {total} melebihi batas kredit {limit}.',
    'ja-JP': '{customer}の未収金は{owed}です。{total}を加えると与信限度額{limit}を超えます。',
    'de-DE': '{customer} schuldet {owed}. Weitere {total} überschreiten das Kreditlimit von {limit}.',
  },
  settleFirst: {
    'zh-CN': '请先结清 {orders}。',
    'zh-TW': '請先結清 {orders}。',
    'en-US': 'Settle {orders} first.',
    'id-ID': 'Lunasi {orders} dulu.',
    'ja-JP': '先に{orders}を精算してください。',
    'de-DE': 'Bitte zuerst {orders} begleichen.',
  },
  makeSmaller: {
    'zh-CN': '请减少订单金额。',
    'zh-TW': '請減少訂單金額。',
    'en-US': 'Make the order smaller.',
    'id-ID': 'Kurangi nilai pesanan.',
    'ja-JP': '受注金額を減らしてください。',
    'de-DE': 'Bitte den Auftrag verkleinern.',
  },
};

/** For returns to a supplier and for those of customers. */
export const returnTooMuch = {
  'zh-CN': '{product}最多还能退 {left}。',
  'zh-TW': '{product}最多還能退 {left}。',
  'en-US': 'No more than {left} of {product} can be returned.',
  'id-ID': '{product} hanya bisa diretur paling banyak {left}.',
  'ja-JP': '{product}はあと{left}まで返品できます。',
  'de-DE': 'Von {product} können höchstens noch {left} zurückgehen.',
};
