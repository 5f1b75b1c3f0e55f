// Texts that this server writes in the language of the app. They lie in records and refusals as they stand here, in
// all languages, and the reply takes the one of its reader.

export type Words = Record<'zh-CN' | 'zh-TW' | 'en-US' | 'id-ID' | 'ja-JP' | 'de-DE', string>;
export type Text = string | Words;

const isWords = (value: unknown): value is Words => typeof value === 'object' && value !== null && 'en-US' in value;

export const inLanguage = (text: Text, locale: string): string =>
  typeof text === 'string' ? text : locale in text ? text[locale as keyof Words] : text['en-US'];

/** A reply as JSON, with its texts in this language. */
export const written = (reply: unknown, locale: string): string =>
  JSON.stringify(reply, (_, value: unknown) => (isWords(value) ? inLanguage(value, locale) : value));

/** Puts values into the "{name}" of a text; a value may be a text in all languages itself. */
export const withValues = (words: Words, values: Record<string, Text | number>): Words =>
  Object.fromEntries(
    Object.entries(words).map(([locale, text]) => [
      locale,
      text.replace(/\{(\w+)\}/g, (_, name: string) => inLanguage(toText(values[name]), locale)),
    ]),
  ) as Words;

const toText = (value: Text | number | undefined): Text => (typeof value === 'object' ? value : String(value ?? ''));

export const statusWords = {
  pending: {
    'zh-CN': '待处理',
    'zh-TW': '待處理',
    'en-US': 'Pending',
    'id-ID': 'Tertunda',
    'ja-JP': '未処理',
    'de-DE': 'Offen',
  },
  confirmed: {
    'zh-CN': '待发货',
    'zh-TW': '待出貨',
    'en-US': 'To Ship',
    'id-ID': 'Menunggu Kirim',
    'ja-JP': '出荷待ち',
    'de-DE': 'Zu versenden',
  },
  picking: {
    'zh-CN': '分拣中',
    'zh-TW': '揀貨中',
    'en-US': 'Picking',
    'id-ID': 'Picking',
    'ja-JP': 'ピッキング中',
    'de-DE': 'Im Picking',
  },
  shipped: {
    'zh-CN': '配送中',
    'zh-TW': '配送中',
    'en-US': 'Shipped',
    'id-ID': 'Dalam Pengiriman',
    'ja-JP': '配送中',
    'de-DE': 'In Zustellung',
  },
  completed: {
    'zh-CN': '已完成',
    'zh-TW': '已完成',
    'en-US': 'Completed',
    'id-ID': 'Selesai',
    'ja-JP': '完了',
    'de-DE': 'Abgeschlossen',
  },
  cancelled: {
    'zh-CN': '已取消',
    'zh-TW': '已取消',
    'en-US': 'Cancelled',
    'id-ID': 'Dibatalkan',
    'ja-JP': 'キャンセル済み',
    'de-DE': 'Storniert',
  },
  approved: {
    'zh-CN': '已通过',
    'zh-TW': '已核准',
    'en-US': 'Approved',
    'id-ID': 'Disetujui',
    'ja-JP': '承認済み',
    'de-DE': 'Genehmigt',
  },
  rejected: {
    'zh-CN': '已驳回',
    'zh-TW': '已駁回',
    'en-US': 'Rejected',
    'id-ID': 'Ditolak',
    'ja-JP': '却下済み',
    'de-DE': 'Abgelehnt',
  },
} satisfies Record<string, Words>;

export const exceptionWords = {
  late: {
    'zh-CN': '已过配送日期仍未出库',
    'zh-TW': '已過配送日期仍未出庫',
    'en-US': 'Due, but not shipped',
    'id-ID': 'Jatuh tempo, belum dikirim',
    'ja-JP': '配送日を過ぎても未出庫',
    'de-DE': 'Fällig, aber nicht versendet',
  },
  noPhone: {
    'zh-CN': '缺少收货电话',
    'zh-TW': '缺少收貨電話',
    'en-US': 'No phone number for the delivery',
    'id-ID': 'Tanpa nomor telepon penerima',
    'ja-JP': '納品先の電話番号なし',
    'de-DE': 'Keine Telefonnummer für die Lieferung',
  },
  credit: {
    'zh-CN': '超出客户信用额度',
    'zh-TW': '超出客戶信用額度',
    'en-US': 'Above the credit limit',
    'id-ID': 'Melebihi batas kredit',
    'ja-JP': '与信限度額を超過',
    'de-DE': 'Über dem Kreditlimit',
  },
} satisfies Record<string, Words>;
