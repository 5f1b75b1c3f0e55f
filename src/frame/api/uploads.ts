/*
 * Sends a picked file to one of the upload endpoints. The exported functions fix the endpoint, the
 * prefix for made-up names and the Kind of file allowed; upload then checks size and type, builds
 * a name whose ending fits the type, and posts the file in a form. The check comes first, so a
 * refused file costs no request. A failed check and a reply without url both throw an error with
 * translated text, ready to show.
 */
import { translateApp } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { appendFile } from '@/platform/appendFile';
import { apiRequest } from '../restClient';

/** What a picker gives; the browser's pickers give a `file` besides. */
export type PickedAsset = {
  uri: string;
  mimeType?: string | null;
  fileName?: string | null;
  fileSize?: number | null;
  file?: File | null;
};

export type UploadResult = { url: string; key: string; name?: string; mimeType?: string; size?: number };

/**
 * image is declared further down, which works because it is read only when the function is called.
 */
export const uploadCommonImage = (asset: PickedAsset) => upload('common-image', 'avatar', asset, image);
export const uploadProductImage = (asset: PickedAsset) => upload('product-image', 'product', asset, image);
export const uploadFinanceReceiptAttachment = (asset: PickedAsset) =>
  upload('finance-receipt-attachment', 'receipt', asset, businessFile);
export const uploadFinancePaymentAttachment = (asset: PickedAsset) =>
  upload('finance-payment-attachment', 'payment', asset, businessFile);
export const uploadSupplierQualification = (asset: PickedAsset) =>
  upload('supplier-qualification', 'supplier-qualification', asset, businessFile);

type Kind = { types: string[]; maxMegabytes: number; tooLarge: MessageKey; unsupported: MessageKey };

const image: Kind = {
  types: ['image/jpeg', 'image/png', 'image/webp', 'image/gif'],
  maxMegabytes: 10,
  tooLarge: 'upload.imageTooLarge',
  unsupported: 'upload.imageUnsupported',
};

const businessFile: Kind = {
  types: [...image.types, 'application/pdf'],
  maxMegabytes: 20,
  tooLarge: 'upload.businessFileTooLarge',
  unsupported: 'upload.businessFileUnsupported',
};

/**
 * The HEIC endings count as JPEG here as well, so a photo gets the same type by name as by
 * declaration.
 */
const typesByExtension = new Map([
  ['gif', 'image/gif'],
  ['heic', 'image/jpeg'],
  ['heif', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['jpg', 'image/jpeg'],
  ['pdf', 'application/pdf'],
  ['png', 'image/png'],
  ['webp', 'image/webp'],
]);

async function upload(endpoint: string, namePrefix: string, asset: PickedAsset, kind: Kind): Promise<UploadResult> {
  const type = checkedType(asset, kind);
  const form = new FormData();
  appendFile(form, 'file', { uri: asset.uri, file: asset.file, name: partName(asset, type, namePrefix), type });
  const uploaded = await apiRequest<UploadResult | null>(`/business-upload/${endpoint}`, { body: form });
  // A reply without an address counts as a failure even though the request went through.
  if (!uploaded?.url) throw new Error(translateApp('common.operationFailed'));
  return uploaded;
}

/** The content type to declare; fails with the text to show. */
function checkedType(asset: PickedAsset, kind: Kind): string {
  // A size nobody gives counts as 0 and passes. The limit itself passes too: 10 megabytes are
  // 10485760 bytes.
  const size = asset.fileSize ?? asset.file?.size ?? 0;
  if (size > kind.maxMegabytes * 1024 * 1024) {
    throw new Error(translateApp(kind.tooLarge, { max: kind.maxMegabytes }));
  }
  const type = inferMimeType(asset);
  if (!kind.types.includes(type)) throw new Error(translateApp(kind.unsupported));
  return type;
}

function inferMimeType(asset: PickedAsset): string {
  // A browser File of unknown type has an empty one, so || is used to move on where ?? would stop.
  const declared = (asset.mimeType || asset.file?.type || '').toLowerCase();
  // The phone's picker hands such photos out as JPEG.
  if (declared === 'image/heic' || declared === 'image/heif') return 'image/jpeg';
  if (declared) return declared;
  const byName = typesByExtension.get(extensionOf(asset.fileName ?? asset.file?.name ?? asset.uri));
  if (byName) return byName;
  // The last resort: an address with one of these schemes counts as a JPEG, anything else gets an
  // empty type, which no Kind lists, so checkedType refuses it.
  return /^(assets-library|content|file|ph):\/\//i.test(asset.uri) ? 'image/jpeg' : '';
}

/** The picked name with an ending that fits the type, else one of our own. */
function partName(asset: PickedAsset, type: string, prefix: string): string {
  const extension = type === 'image/jpeg' ? 'jpg' : type.replace(/^(image|application)\//, '');
  const name = asset.fileName || asset.file?.name;
  if (!name) {
    const own = extensionOf(asset.uri);
    const fits = own !== 'jpeg' && typesByExtension.get(own) === type;
    return `${prefix}-${Date.now()}.${fits ? own : extension}`;
  }
  // me.png declared as image/jpeg fails this test, loses .png below and becomes me.jpg; A.HEIC
  // passes, since heic maps to image/jpeg.
  if (typesByExtension.get(extensionOf(name)) === type) return name;
  return `${name.replace(/\.[A-Za-z0-9]+$/, '')}.${extension}`;
}

function extensionOf(name: string): string {
  // The query goes first: a.PNG?size=2 is cut to a.PNG and gives png. A name without an ending
  // gives an empty string.
  const [path = ''] = name.split(/[?#]/);
  return /\.([A-Za-z0-9]+)$/.exec(path)?.[1]?.toLowerCase() ?? '';
}
