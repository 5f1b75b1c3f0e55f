import type { Words } from '../words';

export const registrationTexts = {
  reviewTime: {
    'zh-CN': '1 个工作日内',
    'zh-TW': '1 個工作天內',
    'en-US': '1 working day',
    'id-ID': '1 hari kerja',
    'ja-JP': '1営業日',
    'de-DE': '1 Werktag',
  },
  privacyPolicy: {
    'zh-CN': '本服务是虚构的，仅供试用。您填写的内容只保存在这台电脑的内存中，演示服务停止后即被清除。',
    'zh-TW': '本服務是虛構的，僅供試用。您填寫的內容只保存在這台電腦的記憶體中，示範服務停止後即清除。',
    'en-US':
      'This service is made up, for trying the app. What you enter stays in the memory of this computer and is gone when the demo server ends.',
    'id-ID':
      'Layanan ini fiktif, hanya untuk mencoba aplikasi. Data yang Anda isi hanya tersimpan di memori komputer ini dan hilang saat server demo berhenti.',
    'ja-JP':
      'このサービスは架空のもので、アプリをお試しいただくためのものです。入力内容はこのコンピューターのメモリにのみ保存され、デモサーバーの終了とともに消えます。',
    'de-DE':
      'Diesen Dienst gibt es nur zum Ausprobieren der App. Die Angaben bleiben im Speicher dieses Rechners und verschwinden, sobald der Demo-Server endet.',
  },
  truthStatement: {
    'zh-CN': '本人确认所填信息及上传的证件真实、完整、有效。',
    'zh-TW': '本人確認所填資訊及上傳的證件真實、完整、有效。',
    'en-US': 'I confirm that the information and the certificates that I hand in are true, complete and valid.',
    'id-ID': 'Saya menyatakan bahwa informasi dan dokumen yang saya serahkan benar, lengkap, dan berlaku.',
    'ja-JP': '入力した情報および提出した証明書類が、真正かつ完全で有効なものであることを誓約します。',
    'de-DE': 'Ich bestätige, dass die Angaben und die eingereichten Dokumente wahr, vollständig und gültig sind.',
  },
  blurred: {
    'zh-CN': '营业执照图片不清晰，请重新上传。',
    'zh-TW': '營業執照圖片不清晰，請重新上傳。',
    'en-US': 'The picture of the business license is blurred. Please upload a sharp one.',
    'id-ID': 'Gambar izin usaha buram. Silakan unggah yang jelas.',
    'ja-JP': '営業許可証の画像が不鮮明です。鮮明な画像をアップロードしてください。',
    'de-DE': 'Das Bild der Geschäftslizenz ist unscharf. Bitte ein scharfes hochladen.',
  },
  unverified: {
    'zh-CN': '手机验证已失效，请重新验证。',
    'zh-TW': '手機驗證已失效，請重新驗證。',
    'en-US': 'The phone has to be verified again.',
    'id-ID': 'Nomor ponsel perlu diverifikasi ulang.',
    'ja-JP': '携帯電話番号をもう一度認証してください。',
    'de-DE': 'Die Mobilnummer muss erneut bestätigt werden.',
  },
  notNow: {
    'zh-CN': '申请的当前状态不允许此操作，请刷新审核状态。',
    'zh-TW': '申請的目前狀態不允許此操作，請重新整理審核狀態。',
    'en-US': 'The application has moved on, and this is no longer possible. Please refresh its status.',
    'id-ID': 'Status pengajuan sudah berubah, tindakan ini tidak lagi bisa dilakukan. Silakan refresh statusnya.',
    'ja-JP': '申請の状況が変わったため、この操作はできません。審査状況を更新してください。',
    'de-DE': 'Der Antrag ist inzwischen weiter, das geht nun nicht mehr. Bitte den Prüfstatus aktualisieren.',
  },
} satisfies Record<string, Words>;
