/*
 * Keeps the product catalogue: products with their SKUs, approval, pictures, blocked customers and
 * comments. A product is written through save, which has productFields and skusSent check the
 * whole request before it touches stored data, then marks dropped SKUs as removed and hands the
 * kept ones to fileSkus. A new product is made by create, filled by save and only then added to
 * the list; if its author may not approve it, it waits for decide. The read routes build their
 * records from the same live objects that the write routes change.
 */
import { contains, equal, mapPage, nextId, pageOf, rowWith } from '../collection';
import type { Company } from '../company';
import { blockedCustomersOf } from '../data/blockedCustomers';
import { commentsOf, type ProductComment } from '../data/comments';
import { customersOf } from '../data/customers';
import { masterDataOf, type MasterRecord } from '../data/masterData';
import {
  currentSkusOf,
  fileSkus,
  productsOf,
  skusOf,
  skusOfProduct,
  skuTexts,
  type Product,
  type Sku,
} from '../data/products';
import { stockQuantity } from '../data/stock';
import { suppliersOf, type Supplier } from '../data/suppliers';
import { del, get, post, put, refuse } from '../router';
import { mayCall, type Account } from '../staff';
import { now, numberOf, optionalText, round, sum, textOf } from '../values';
import { appText, sameText, savedText, withValues } from '../words';

type Body = Record<string, unknown>;

/**
 * The {code} in each language is filled in by refuseTaken, so a translation must keep it as it is.
 */
const refusals = {
  codeTaken: {
    'zh-CN': '编码 {code} 已被使用。',
    'zh-TW': '編號 {code} 已被使用。',
    'en-US': 'The code {code} is taken already.',
    'id-ID': 'Kode {code} sudah dipakai.',
    'ja-JP': 'コード{code}はすでに使われています。',
    'de-DE': 'Der Code {code} ist schon vergeben.',
  },
  decided: {
    'zh-CN': '该商品已由他人审核。',
    'zh-TW': '此商品已由他人審核。',
    'en-US': 'Somebody else has already decided on this product.',
    'id-ID': 'Produk ini sudah diputuskan orang lain.',
    'ja-JP': 'この商品は別の担当者が審査済みです。',
    'de-DE': 'Über dieses Produkt hat schon jemand anderes entschieden.',
  },
};

const productWith = (company: Company, id: unknown): Product => rowWith(productsOf(company), id);

const commentWith = (company: Company, id: unknown): ProductComment => rowWith(commentsOf(company), id);

/** What can be ordered of it: what the warehouses have, unless somebody has set another quantity. */
const availableQuantity = (company: Company, { id, saleQuantity }: Sku) =>
  saleQuantity === undefined ? stockQuantity(company, id) : saleQuantity;

/**
 * Only 0 means off the shelf; a SKU without a status counts as on it.
 */
const shelfText = (status: number | undefined) =>
  appText(`operations.product.status.${status === 0 ? 'offShelf' : 'onShelf'}`);

/**
 * Whether stock is followed automatically isn't stored but read from saleQuantity: undefined gives
 * 1, and a set quantity gives 0, even if it is null. The routes that write SKUs translate
 * autoStockEnabled back in the same way.
 */
const skuRecord = (company: Company, sku: Sku) => ({
  id: sku.id,
  skuId: sku.id,
  productId: sku.product.id,
  productName: sku.product.name,
  skuName: sku.skuName,
  skuCode: sku.skuCode,
  barcode: sku.barcode,
  specValue: sku.specValue,
  unitName: sku.unit.name,
  categoryName: sku.product.category.name || undefined,
  mainImage: sku.product.image,
  salePrice: sku.price,
  marketPrice: sku.marketPrice,
  costPrice: sku.purchasePrice,
  minOrderQuantity: sku.minOrderQuantity,
  availableQuantity: availableQuantity(company, sku),
  autoStockEnabled: sku.saleQuantity === undefined ? 1 : 0,
  isWeight: sku.isWeight,
  sort: sku.sort,
  status: sku.status,
  statusText: shelfText(sku.status),
});

/** A product in a list. One that waits for approval is neither on the shelf nor off it. */
function productRow(company: Company, product: Product) {
  const { id, code, name, image, category, status, auditStatus, updatedAt } = product;
  // The first SKU gives the unit and the cheapest gives the price, so SKUs at 12 and 15 show 12.
  // The minimum needs at least one SKU, which skusSent demands on each save.
  const skus = skusOfProduct(company, product);
  // A pending or rejected product with status 1 is sent without a status, while a status of 0 is
  // passed on. The text beside it then tells the approval state instead of the shelf.
  return {
    id,
    code,
    name,
    mainImage: image,
    categoryId: category.id || undefined,
    categoryName: category.name || undefined,
    unitName: skus[0]?.unit.name,
    salePrice: Math.min(...skus.map(({ price }) => price)),
    status: auditStatus === 'approved' || !status ? status : undefined,
    statusText: auditStatus === 'approved' ? shelfText(status) : appText(`operations.comment.status.${auditStatus}`),
    auditStatus,
    skuCount: skus.length,
    updatedAt,
  };
}

/**
 * Adds to productRow what only the form needs. A SKU whose quantity is null counts as 0 in the
 * sum.
 */
const productDetail = (company: Company, product: Product) => {
  const skus = skusOfProduct(company, product);
  return {
    ...productRow(company, product),
    alias: product.alias,
    barcode: product.barcode,
    unit: product.baseUnit,
    stockUnitName: product.baseUnit,
    taxRate: product.taxRate,
    sort: product.sort,
    isTimePrice: product.isTimePrice ? 1 : 0,
    isPackage: product.isPackage,
    isBom: product.isBom,
    description: product.description,
    availableQuantity: sum(skus, (sku) => availableQuantity(company, sku) ?? 0),
    skus: skus.map((sku) => skuRecord(company, sku)),
  };
};

/**
 * Gallery entries without an address stay in the list but aren't counted: three entries with one
 * of them empty give a galleryCount of 2.
 */
const imageRecord = ({ id, name, code, category, image, gallery }: Product) => ({
  productId: id,
  productName: name,
  productCode: code,
  categoryName: category.name || undefined,
  mainImage: image,
  galleryImages: gallery,
  galleryCount: gallery.filter(({ imageUrl }) => imageUrl).length,
});

/**
 * Takes the product object out of the comment and sends three of its fields in its place, so the
 * answer doesn't carry the whole product.
 */
const commentRecord = ({ product, ...comment }: ProductComment) => ({
  ...comment,
  productName: product.name,
  productCode: product.code,
  productImage: product.image,
});

const productTexts = ({ name, code, alias, barcode }: Product) => [name, code, alias, barcode];

/**
 * Whatever numberOf doesn't read as 1 becomes 0, so a status of 2 is stored as 0.
 */
const flag = (value: unknown) => (numberOf(value) === 1 ? 1 : 0);
/**
 * Callers use the result as a text without a further check, which works because refuse ends the
 * request instead of returning.
 */
const required = (value: unknown, name: string) => textOf(value) || refuse(`The ${name} is missing.`);
const refuseTaken = (code: string) => refuse(withValues(refusals.codeTaken, { code }));

/** Stands for a category that nobody has chosen yet. */
const nothing: MasterRecord = { id: 0, code: '', name: '', sort: 0, status: 0 };
/**
 * Takes the supplier's place in create when a company has none, so that code reading supplier.name
 * still finds a text.
 */
const nobody: Supplier = { ...nothing, name: '', contactName: '', phone: '', status: 'inactive', buyerIds: [] };

/** A unit that nobody has used yet joins the others. */
function unitOf(company: Company, name: string): MasterRecord {
  const units = masterDataOf(company).productUnits;
  const known = units.find((unit) => sameText(unit.name, name));
  if (known) return known;
  const id = nextId(units);
  // The number of units so far becomes the sort value, which puts the new one behind others
  // numbered from 0: with 8 units it gets 8.
  const unit: MasterRecord = { id, code: `UNIT-${id}`, name, sort: units.length, status: 1 };
  // Added at once, so a second SKU with the same new unit in one request finds this record instead
  // of making another.
  units.push(unit);
  return unit;
}

/** The product's own fields. An optional one that isn't sent is cleared; pictures, approval and block list stay. */
function productFields(company: Company, body: Body, { id, baseUnit }: Product) {
  const code = required(body.code, 'product code');
  // The product's own id is left out of the comparison, or saving it with an unchanged code would
  // be refused.
  if (productsOf(company).some((other) => other.code === code && other.id !== id)) refuseTaken(code);
  // Fields that weren't sent are listed as undefined on purpose: Object.assign in save copies
  // undefined as well, and that is what clears the old value.
  return {
    code,
    name: required(body.name, 'product name'),
    alias: optionalText(body.alias),
    barcode: optionalText(body.barcode),
    baseUnit: savedText(baseUnit, textOf(body.unit)) || undefined,
    description: optionalText(body.description),
    image: textOf(body.mainImage),
    category:
      masterDataOf(company).productCategories.find((category) => category.id === numberOf(body.categoryId)) ?? nothing,
    taxRate: numberOf(body.taxRate),
    sort: numberOf(body.sort),
    status: flag(body.status),
    isTimePrice: flag(body.isTimePrice) === 1,
    isPackage: flag(body.isPackage),
    isBom: flag(body.isBom),
    updatedAt: now(),
  } satisfies Partial<Product>;
}

/** The SKUs as they were sent: known ones with what only the server knows of them, and new ones. */
function skusSent(company: Company, product: Product, body: Body) {
  // Anything but a list counts as empty and is refused, so a product can't be saved without SKUs.
  const sent = Array.isArray(body.skus) ? (body.skus as Body[]) : [];
  if (!sent.length) refuse(appText('details.productForm.empty.skuRequired'));
  const all = currentSkusOf(company);
  // Earlier documents still have the ones that were taken out.
  const firstNewId = nextId([...all, ...skusOf(company)]);
  return sent.map((line, index) => {
    // The id counts only if the SKU belongs to this very product. The id of another product's SKU
    // is treated as new, so a request can't take that SKU over.
    const known = all.find((sku) => sku.id === numberOf(line.id) && sku.product === product);
    const skuCode = required(line.skuCode, 'SKU code');
    const others = all.filter((sku) => sku.product !== product).map((sku) => sku.skuCode);
    if ([...others, ...sent.slice(0, index).map((other) => textOf(other.skuCode))].includes(skuCode)) {
      refuseTaken(skuCode);
    }
    // Rounded before the test; a price of 0 is allowed.
    const price = round(numberOf(line.salePrice));
    if (price < 0) refuse('A price is below 0.');
    const minOrderQuantity = numberOf(line.minOrderQuantity);
    // Has no startStock, because these facts are later written over a known SKU and its opening
    // stock must survive. New ids go by position: if firstNewId is 41, new SKUs on the first and
    // third line get 41 and 43. A new SKU priced at 10 gets a purchase price of 7.2, and its step
    // is 1 for a minimum of 5 but 0.5 for a minimum of 0.5; known SKUs keep both.
    const facts: Omit<Sku, 'startStock'> = {
      id: known?.id ?? firstNewId + index,
      product,
      skuName: savedText(known?.skuName, required(line.skuName, 'SKU name')),
      skuCode,
      unit: unitOf(company, required(line.unitName, 'unit')),
      price,
      purchasePrice: known?.purchasePrice ?? round(price * 0.72),
      marketPrice: line.marketPrice === undefined ? undefined : numberOf(line.marketPrice),
      minOrderQuantity,
      stepQuantity: known?.stepQuantity ?? (Number.isInteger(minOrderQuantity) ? 1 : minOrderQuantity),
      specValue: savedText(known?.specValue, textOf(line.specValue)) || undefined,
      barcode: optionalText(line.barcode),
      sort: numberOf(line.sort),
      status: flag(line.status),
      isWeight: flag(line.isWeight),
      saleQuantity: flag(line.autoStockEnabled) ? undefined : numberOf(line.availableQuantity),
    };
    // A known SKU is handed on as the stored object, still unchanged, because others refer to it;
    // save writes the facts into it later.
    return { sku: known ?? { ...facts, startStock: {} }, facts };
  });
}

/** All or nothing: a refused SKU leaves the product as it was. */
function save(company: Company, product: Product, body: Body) {
  // This and the next call can refuse, so both have to come before the first change to the product
  // or its SKUs.
  const fields = productFields(company, body, product);
  const lines = skusSent(company, product, body);
  const kept = lines.map(({ sku }) => sku);
  // Dropped SKUs are only marked, since earlier documents still point to them. The comparison is
  // by object, which works because skusSent returns the stored SKU for a known id.
  for (const sku of skusOfProduct(company, product)) if (!kept.includes(sku)) sku.removed = true;
  Object.assign(product, fields);
  for (const { sku, facts } of lines) Object.assign(sku, facts);
  // Comes last, when the SKUs and their product already hold the new values.
  fileSkus(company, kept);
}

/** What somebody proposes who mustn't approve it waits for a colleague who may. */
const create = (company: Company, account: Account): Product => ({
  id: nextId(productsOf(company), 300),
  code: '',
  name: '',
  image: '',
  gallery: [],
  category: nothing,
  supplier: suppliersOf(company)[0] ?? nobody,
  buyerName: account.nickname,
  isTimePrice: false,
  isPackage: 0,
  isBom: 0,
  taxRate: 0,
  sort: 0,
  status: 1,
  auditStatus: mayCall(account, 'erp:product-pending:audit') ? 'approved' : 'pending',
  updatedAt: now(),
});

function decide(company: Company, id: string, decision: Pick<Product, 'auditStatus' | 'rejectReason'>) {
  const product = productWith(company, id);
  // Only a pending product can be decided, so the second of two colleagues is refused instead of
  // overturning the first decision.
  if (product.auditStatus !== 'pending') refuse(refusals.decided);
  Object.assign(product, decision, { updatedAt: now() });
  // Runs after the new auditStatus is in place, in the same order as in save: first the values,
  // then the filing.
  fileSkus(company, skusOfProduct(company, product));
}

export const routes = [
  get('/product/categories', 'staff', ({ company }) =>
    masterDataOf(company).productCategories.filter(({ status }) => status === 1),
  ),
  get('/product/list', 'erp:product:view', ({ query, company }) =>
    mapPage(pageOf(productsOf(company), query, { keyword: contains(productTexts) }), (product) =>
      productRow(company, product),
    ),
  ),
  get('/product/pending', 'erp:product-pending:view', ({ query, company }) =>
    mapPage(
      pageOf(
        productsOf(company).filter(({ auditStatus }) => auditStatus === 'pending'),
        query,
        { keyword: contains(productTexts) },
      ),
      (product) => productRow(company, product),
    ),
  ),
  post('/product', 'erp:product:create', ({ body, company, account }) => {
    const product = create(company, account);
    save(company, product, body);
    // Added only after save has accepted it, so a refused request leaves no empty product in the
    // list.
    productsOf(company).push(product);
    return { id: product.id };
  }),
  get('/product/:id', 'erp:product:view', ({ params, company }) =>
    productDetail(company, productWith(company, params.id)),
  ),
  put('/product/:id', 'erp:product:update', ({ params, body, company }) =>
    save(company, productWith(company, params.id), body),
  ),
  post('/product/:id/approve', 'erp:product-pending:audit', ({ params, company }) =>
    decide(company, params.id, { auditStatus: 'approved' }),
  ),
  post('/product/:id/reject', 'erp:product-pending:audit', ({ params, body, company }) =>
    decide(company, params.id, { auditStatus: 'rejected', rejectReason: required(body.rejectReason, 'reason') }),
  ),

  get('/product/:id/blocked-customers', 'erp:product:view', ({ params, query, company }) => {
    const ids = blockedCustomersOf(company).get(productWith(company, params.id).id) ?? [];
    // Only ids are stored, so names and phone numbers are current, and an id without a customer
    // drops out.
    const blocked = customersOf(company).filter(({ id }) => ids.includes(id));
    return mapPage(pageOf(blocked, query), ({ id, name, code, contactName, phone }) => ({
      customerId: id,
      customerName: name,
      customerCode: code,
      contactName,
      phone,
    }));
  }),
  put('/product/:id/blocked-customers', 'erp:product:block-customer', ({ params, body, company }) => {
    // Replaces the whole list, so an empty one unblocks everybody. The ids are turned into numbers
    // because includes compares strictly and would not find 5 in a list holding the text 5.
    const sent = Array.isArray(body.customerIds) ? body.customerIds.map(Number) : refuse('The list is missing.');
    blockedCustomersOf(company).set(productWith(company, params.id).id, sent);
  }),

  get('/product/skus', 'erp:product-sku:view', ({ query, company }) => {
    return mapPage(
      pageOf(currentSkusOf(company), query, { id: equal(({ id }) => id), keyword: contains(skuTexts) }),
      (sku) => skuRecord(company, sku),
    );
  }),
  put('/product/skus/:id/setting', 'erp:product-sku:update', ({ params, body, company }) => {
    const sku = rowWith(currentSkusOf(company), params.id);
    // Undefined makes the SKU follow the warehouse stock. With that switched off and no quantity
    // sent, null is stored, which availableQuantity passes on as it is.
    Object.assign(sku, {
      price: numberOf(body.salePrice),
      status: flag(body.status),
      saleQuantity: flag(body.autoStockEnabled) ? undefined : (body.availableQuantity ?? null),
    });
    // The SKU points to the product object itself, so the product list shows the new time as well.
    sku.product.updatedAt = now();
  }),

  get('/product/images', 'erp:product-image:view', ({ query, company }) =>
    mapPage(
      pageOf(productsOf(company), query, { productId: equal(({ id }) => id), keyword: contains(productTexts) }),
      imageRecord,
    ),
  ),
  put('/product/:id/main-image', 'erp:product-image:update', ({ params, body, company }) => {
    productWith(company, params.id).image = textOf(body.imageUrl);
  }),
  put('/product/:id/gallery-images', 'erp:product-image:update', ({ params, body, company }) => {
    if (!Array.isArray(body.images)) refuse('The pictures are missing.');
    // The list sent takes the place of the old gallery; pictures missing from it are gone.
    productWith(company, params.id).gallery = body.images as Product['gallery'];
  }),
  post('/product/images/quick-associate', 'erp:product-image:update', ({ company }) => {
    let associatedCount = 0;
    for (const product of productsOf(company)) {
      const first = product.gallery.find(({ imageUrl }) => imageUrl)?.imageUrl;
      // A main picture that is already there is kept, and only products that change are counted,
      // so a second run straight after the first returns 0.
      if (product.image || !first) continue;
      product.image = first;
      associatedCount++;
    }
    return { associatedCount };
  }),

  get('/product/comments', 'erp:product-comment:view', ({ query, company }) =>
    mapPage(
      pageOf(commentsOf(company), query, {
        status: equal(({ status }) => status),
        keyword: contains(({ product, customerName, content }) => [product.name, product.code, customerName, content]),
      }),
      commentRecord,
    ),
  ),
  post('/product/comments/:id/review', 'erp:product-comment:audit', ({ params, body, company }) => {
    // Searching the fixed list also narrows the type to these three values. Pending isn't among
    // them, so a reviewed comment can't be put back in the queue.
    const status = (['approved', 'hidden', 'rejected'] as const).find((known) => known === body.status);
    if (!status) refuse('A comment is approved, hidden or rejected.');
    // The reason is written each time, so approving a rejected comment without sending one clears
    // the old reason.
    Object.assign(commentWith(company, params.id), { status, rejectReason: optionalText(body.rejectReason) });
  }),
  del('/product/comments/:id', 'erp:product-comment:delete', ({ params, company }) => {
    const comments = commentsOf(company);
    // The comment is looked up and cut out of the same live array, so indexOf finds the very
    // object. Filtering into a new array would leave the stored list unchanged.
    comments.splice(comments.indexOf(commentWith(company, params.id)), 1);
  }),
];
