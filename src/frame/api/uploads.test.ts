/*
 * Checks what the upload calls put on the wire and what they refuse before sending. Jest's
 * FormData is swapped for React Native's with Expo's patch, the asset goes through the real upload
 * code, and sentForm turns the recorded body into the multipart text that the patterns read. The
 * cases count on requests() being empty when they begin: sentForm takes the first entry, and the
 * refusals expect none.
 */
import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import { requests, respond } from '@/testing/server';
import { uploadRegistrationAttachment } from './registration';
import {
  uploadCommonImage,
  uploadFinancePaymentAttachment,
  uploadFinanceReceiptAttachment,
  uploadProductImage,
  uploadSupplierQualification,
  type PickedAsset,
} from './uploads';

jest.mock('expo-file-system', () => ({
  File: class {
    bytes = async () => new TextEncoder().encode('picture');
  },
}));

// Jest's own form is the browser's.
const browserForm = globalThis.FormData;
beforeAll(() => {
  // requireActual gets the real class even where a mock is in place, and the patch goes onto that
  // class before it becomes the global one.
  const phoneForm = jest.requireActual<{ default: typeof FormData }>('react-native/Libraries/Network/FormData').default;
  jest
    .requireActual<typeof import('expo/src/winter/FormData')>('expo/src/winter/FormData')
    .installFormDataPatch(phoneForm);
  globalThis.FormData = phoneForm;
});
afterAll(() => {
  globalThis.FormData = browserForm;
});

/** What the server gets, as the phone's own network code writes it. */
async function sentForm(): Promise<string> {
  const [upload] = requests();
  const { body } = await convertFormDataAsync(upload?.body as FormData);
  return new TextDecoder().decode(body);
}

// The reply stands ready for the refused files too, so an empty request list there means the check
// stopped them.
beforeEach(() => respond('POST /business-upload/common-image', { url: 'https://files.invalid/1.png', key: '1' }));

// The name is used as a pattern, so \d+ can stand for the time in a made-up name. 10485760 is 10 ×
// 1024 × 1024 and still passes, as only more than that is refused.
it.each<[string, Partial<PickedAsset>, string, string]>([
  ['a named picture', { fileName: 'me.png' }, 'me.png', 'image/png'],
  ['a photo in the phone’s own format', { fileName: 'A.HEIC', mimeType: 'image/heic' }, 'A.HEIC', 'image/jpeg'],
  ['a name that lies', { fileName: 'me.png', mimeType: 'image/jpeg' }, 'me.jpg', 'image/jpeg'],
  ['an address that says nothing', { uri: 'content://media/7' }, 'avatar-\\d+.jpg', 'image/jpeg'],
  ['the largest size', { fileName: 'me.gif', fileSize: 10485760 }, 'me.gif', 'image/gif'],
])('sends %s', async (_, asset, name, type) => {
  expect(await uploadCommonImage({ uri: 'file:///picked', ...asset })).toMatchObject({ key: '1' });
  expect(await sentForm()).toMatch(
    new RegExp(`name="file"; filename="${name}"\\r\\ncontent-type: ${type}\\r\\n\\r\\npicture`),
  );
});

// One byte over the limit is enough. The bill has no declared type, so its ending makes it a PDF,
// which pictures do not allow.
it.each<[Partial<PickedAsset>, string]>([
  [{ fileName: 'me.png', fileSize: 10485761 }, 'Image size cannot exceed 10MB'],
  [{ fileName: 'bill.pdf' }, 'Only JPG, PNG, WEBP, and GIF images are supported'],
])('refuses %j before anything is sent', async (asset, message) => {
  await expect(uploadCommonImage({ uri: 'file:///picked', ...asset })).rejects.toThrow(message);
  expect(requests()).toEqual([]);
});

// A blob address has no ending, so the declared type supplies it: application/pdf for a receipt
// gives receipt-, the time and .pdf.
it.each([
  ['product-image', uploadProductImage, 'product', 'image/png', 'png'],
  ['finance-receipt-attachment', uploadFinanceReceiptAttachment, 'receipt', 'application/pdf', 'pdf'],
  ['finance-payment-attachment', uploadFinancePaymentAttachment, 'payment', 'application/pdf', 'pdf'],
  ['supplier-qualification', uploadSupplierQualification, 'supplier-qualification', 'application/pdf', 'pdf'],
])('names a file without a name after its purpose: %s', async (endpoint, upload, name, mimeType, extension) => {
  respond(`POST /business-upload/${endpoint}`, { url: 'https://files.invalid/2', key: '2' });
  expect(await upload({ uri: 'blob:picked', mimeType })).toMatchObject({ key: '2' });
  expect(await sentForm()).toMatch(
    new RegExp(`filename="${name}-\\d+.${extension}"\\r\\ncontent-type: ${mimeType}\\r\\n`),
  );
});

// 20971521 is one byte more than 20 × 1024 × 1024.
it.each<[Partial<PickedAsset>, string]>([
  [{ fileName: 'bill.pdf', fileSize: 20971521 }, 'File size cannot exceed 20MB'],
  [{ mimeType: 'application/msword' }, 'Only JPG, PNG, WEBP, GIF, and PDF files are supported'],
])('refuses the document %j before anything is sent', async (asset, message) => {
  await expect(uploadFinanceReceiptAttachment({ uri: 'file:///picked', ...asset })).rejects.toThrow(message);
  expect(requests()).toEqual([]);
});

describe('a certificate of a company that applies', () => {
  const upload = (asset: Partial<PickedAsset>) =>
    uploadRegistrationAttachment('LEGAL_ID_BACK', { uri: 'file:///picked', ...asset }, 'token-a', '');
  // A null reply is enough here, while the uploads above would fail without a url.
  beforeEach(() => respond('POST /commerce/registration/attachments/LEGAL_ID_BACK', null));

  // In the first name the four Chinese characters, the inner space and the opening bracket become
  // six dashes and the closing bracket a seventh; the leading space leaves none. back.jpeg comes
  // without a declared type and loses its name, which uploadCommonImage would keep.
  it.each<[Partial<PickedAsset>, string, string]>([
    [{ mimeType: 'IMAGE/JPG', fileName: ' 证件照片 (1).jpg' }, '------1-.jpg', 'image/jpeg'],
    [{ mimeType: 'image/heic', fileName: 'A.JPG', fileSize: 10485760 }, 'A.JPG', 'image/jpeg'],
    [{ fileName: 'back.jpeg' }, 'legal_id_back-\\d+.jpg', 'image/jpeg'],
    [{ uri: 'https://x.invalid/a.PNG?size=2' }, 'legal_id_back-\\d+.png', 'image/png'],
  ])('goes out: %j', async (asset, name, type) => {
    await upload(asset);
    expect(await sentForm()).toMatch(new RegExp(`name="file"; filename="${name}"\\r\\ncontent-type: ${type}\\r\\n`));
    expect(requests()[0]?.headers.get('X-Registration-Token')).toBe('token-a');
  });

  // At 10485761 bytes the HEIC photo is refused for its type, the PNG for its size. The last
  // ending counts in a.png.webp, and WEBP is not accepted here.
  it.each<[Partial<PickedAsset>, string]>([
    [{ mimeType: 'image/heic', fileName: 'a.heic', fileSize: 10485761 }, 'REGISTRATION_ATTACHMENT_UNSUPPORTED_TYPE'],
    [{ uri: 'file:///a.png.webp' }, 'REGISTRATION_ATTACHMENT_UNSUPPORTED_TYPE'],
    [{ fileName: 'a.png', fileSize: 10485761 }, 'REGISTRATION_ATTACHMENT_TOO_LARGE'],
  ])('stays here: %j', async (asset, code) => {
    await expect(upload(asset)).rejects.toThrow(code);
    expect(requests()).toEqual([]);
  });
});
