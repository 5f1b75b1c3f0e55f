import type { Words } from '../words';

/** What customers and this server say to the staff. */
export const customerTexts = {
  secondBranch: {
    'zh-CN': '“{name}”的第二家分店',
    'zh-TW': '「{name}」的第二家分店',
    'en-US': 'Second branch of {name}',
    'id-ID': 'Cabang kedua {name}',
    'ja-JP': '「{name}」の2号店',
    'de-DE': 'Zweite Filiale von {name}',
  },
  knownCreditCode: {
    'zh-CN': '信用代码 {code} 已由“{name}”注册。',
    'zh-TW': '信用代碼 {code} 已由「{name}」註冊。',
    'en-US': 'Credit code {code} is already registered by {name}.',
    'id-ID': 'Kode kredit {code} sudah terdaftar atas nama {name}.',
    'ja-JP': '信用コード{code}は「{name}」が登録済みです。',
    'de-DE': 'Der Sozialkreditcode {code} ist bereits für {name} registriert.',
  },
  decided: {
    'zh-CN': '该申请已由他人处理。',
    'zh-TW': '此申請已由他人處理。',
    'en-US': 'Somebody else has already decided on this application.',
    'id-ID': 'Pengajuan ini sudah diputuskan orang lain.',
    'ja-JP': 'この申請は別の担当者が審査済みです。',
    'de-DE': 'Über diesen Antrag hat schon jemand anderes entschieden.',
  },
  processed: {
    'zh-CN': '该反馈已由他人处理。',
    'zh-TW': '此回饋已由他人處理。',
    'en-US': 'Somebody else has already processed this feedback.',
    'id-ID': 'Masukan ini sudah diproses orang lain.',
    'ja-JP': 'このフィードバックは別の担当者が処理済みです。',
    'de-DE': 'Dieses Feedback hat schon jemand anderes bearbeitet.',
  },
  reopened: {
    'zh-CN': '该反馈已恢复为待处理。',
    'zh-TW': '此回饋已恢復為待處理。',
    'en-US': 'This feedback is already pending again.',
    'id-ID': 'Masukan ini sudah kembali tertunda.',
    'ja-JP': 'このフィードバックはすでに未処理に戻されています。',
    'de-DE': 'Dieses Feedback ist bereits wieder offen.',
  },
} satisfies Record<string, Words>;

type FeedbackText = { type: 'order' | 'complaint' | 'new_product' | 'suggestion'; content: Words; answer: Words };

/** What customers write after a delivery, each in their own language, and what the staff notes about it. */
export const feedbackTexts: FeedbackText[] = [
  {
    type: 'complaint',
    content: {
      'zh-CN': '订单 {order} 里的 {product} 有一部分坏了，没法给客人用。请尽快补货，或者从账单里扣掉。',
      'zh-TW': '訂單 {order} 裡的 {product} 有一部分壞了，沒法給客人用。請盡快補貨，或者從帳單裡扣掉。',
      'en-US':
        'Part of the {product} in {order} was spoiled and of no use to our kitchen. Please replace it soon, or take it off the bill.',
      'id-ID':
        'Sebagian {product} di {order} sudah rusak dan tidak bisa dipakai dapur kami. Mohon segera diganti atau dipotong dari tagihan.',
      'ja-JP':
        '{order}の{product}の一部が傷んでいて、使えませんでした。早めの交換か、請求からの差し引きをお願いします。',
      'de-DE':
        'Ein Teil der Ware „{product}“ aus {order} war verdorben und für unsere Küche unbrauchbar. Bitte bald ersetzen oder von der Rechnung abziehen.',
    },
    answer: {
      'zh-CN': '已致电道歉，明天随车补货。',
      'zh-TW': '已致電道歉，明天隨車補貨。',
      'en-US': 'Called and apologised. Replacement goes out with tomorrow’s tour.',
      'id-ID': 'Sudah ditelepon dan meminta maaf. Pengganti ikut pengiriman besok.',
      'ja-JP': '電話でお詫び済み。明日の便で代替品をお届けします。',
      'de-DE': 'Angerufen und entschuldigt. Ersatz kommt mit der Tour von morgen.',
    },
  },
  {
    type: 'order',
    content: {
      'zh-CN': '请把订单 {order} 的送货单再发一份，我们的会计找不到了。',
      'zh-TW': '請把訂單 {order} 的送貨單再發一份，我們的會計找不到了。',
      'en-US': 'Please send the delivery note for {order} once more. Our bookkeeper can’t find it.',
      'id-ID': 'Tolong kirim ulang surat jalan {order}. Bagian pembukuan kami tidak menemukannya.',
      'ja-JP': '{order}の納品書を再送してください。経理で見当たらないそうです。',
      'de-DE': 'Bitte schicken Sie den Lieferschein zu {order} noch einmal. Unsere Buchhaltung findet ihn nicht.',
    },
    answer: {
      'zh-CN': '已重新发送送货单。',
      'zh-TW': '已重新發送送貨單。',
      'en-US': 'Delivery note sent again.',
      'id-ID': 'Surat jalan sudah dikirim ulang.',
      'ja-JP': '納品書を再送しました。',
      'de-DE': 'Lieferschein erneut verschickt.',
    },
  },
  {
    type: 'complaint',
    content: {
      'zh-CN': '订单 {order} 晚到了一个小时，厨房只好先去菜市场买 {product}。',
      'zh-TW': '訂單 {order} 晚到了一個小時，廚房只好先去菜市場買 {product}。',
      'en-US': '{order} came an hour late. We had to buy {product} around the corner to open in time.',
      'id-ID': '{order} terlambat satu jam. Kami terpaksa membeli {product} di pasar supaya bisa buka tepat waktu.',
      'ja-JP': '{order}が1時間遅れて届き、開店に間に合わせるため{product}を近所で買いました。',
      'de-DE': '{order} kam eine Stunde zu spät. „{product}“ mussten wir um die Ecke kaufen, um pünktlich zu öffnen.',
    },
    answer: {
      'zh-CN': '已和司机沟通，以后最先送这家。',
      'zh-TW': '已和司機溝通，以後最先送這家。',
      'en-US': 'Talked to the driver. They are the first stop from now on.',
      'id-ID': 'Sudah dibicarakan dengan driver. Mulai sekarang mereka diantar pertama.',
      'ja-JP': 'ドライバーと相談し、今後は最初にお届けします。',
      'de-DE': 'Mit dem Fahrer gesprochen. Ab jetzt wird dort zuerst geliefert.',
    },
  },
  {
    type: 'new_product',
    content: {
      'zh-CN': '除了 {product}，你们有没有紫色胡萝卜？我们每周要一箱。',
      'zh-TW': '除了 {product}，你們有沒有紫色胡蘿蔔？我們每週要一箱。',
      'en-US': 'Do you also carry purple carrots, besides {product}? We’d take a case a week.',
      'id-ID': 'Selain {product}, apakah ada wortel ungu? Kami butuh satu kotak per minggu.',
      'ja-JP': '{product}のほかに、紫にんじんはありますか。毎週1箱ほしいです。',
      'de-DE': 'Haben Sie neben „{product}“ auch violette Möhren? Wir nähmen eine Kiste pro Woche.',
    },
    answer: {
      'zh-CN': '已请采购询价。',
      'zh-TW': '已請採購詢價。',
      'en-US': 'Asked purchasing for an offer.',
      'id-ID': 'Sudah meminta bagian pembelian mencari penawaran.',
      'ja-JP': '仕入担当に見積を依頼しました。',
      'de-DE': 'Einkauf um ein Angebot gebeten.',
    },
  },
  {
    type: 'suggestion',
    content: {
      'zh-CN': '司机出发时能发条消息就好了，这样厨房有人开门。',
      'zh-TW': '司機出發時能發條訊息就好了，這樣廚房有人開門。',
      'en-US': 'A message when the driver sets off would help, so that somebody opens the gate.',
      'id-ID': 'Akan sangat membantu kalau ada pesan saat driver berangkat, supaya ada yang membukakan pintu.',
      'ja-JP': 'ドライバーの出発時に連絡をもらえると、門を開けておけるので助かります。',
      'de-DE': 'Eine Nachricht bei Abfahrt des Fahrers wäre gut, damit jemand das Tor öffnet.',
    },
    answer: {
      'zh-CN': '好主意，已转给配送组。',
      'zh-TW': '好主意，已轉給配送組。',
      'en-US': 'Good idea, passed on to dispatch.',
      'id-ID': 'Ide bagus, sudah diteruskan ke bagian pengiriman.',
      'ja-JP': '良い提案なので、配車担当に伝えました。',
      'de-DE': 'Gute Idee, an die Disposition weitergegeben.',
    },
  },
];
