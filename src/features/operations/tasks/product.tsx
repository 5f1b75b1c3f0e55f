/*
 * Defines the product module as a set of list tasks, each joining its texts and view right to an
 * API call, a row key and a card. The screens pass search and paging to `request` and hand the
 * returned records to `keyOf` and `card`. A shortcut for creating a product is supplied as the
 * part before the rows.
 */
import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import { priceApi, productApi } from '@/frame/api/products/calls';
import type { ProductCommentRecord } from '@/frame/api/products/comments';
import type { ProductImageRecord } from '@/frame/api/products/images';
import type { PriceRuleRecord, QuoteHistoryRecord, QuoteSummaryRecord } from '@/frame/api/products/prices';
import type { ProductRecord } from '@/frame/api/products/products';
import type { SkuRecord } from '@/frame/api/products/skus';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { ProductCard, ProductImagesCard, SkuSummaryCard } from '../../products/CatalogueCard';
import { PriceRuleCard, QuoteHistoryCard, QuoteSummaryCard } from '../../products/PriceCards';
import { ProductCommentCard } from '../../products/ProductCommentCard';
import type { ListTask, ModulePartProps, ModuleRows } from '../moduleTask';
import { QuickActions } from '../QuickActions';

/**
 * SKUs are absent because their list takes its title from the price audit texts.
 */
type TextName = 'pending' | 'product' | 'price' | 'quoteHistory' | 'quoteSummary' | 'image' | 'comment';

/**
 * The type parameter and `as const` keep the exact keys, so the compiler can check them against
 * the messages. The tab text serves as title too. The text for an empty list is left to each task,
 * because products, SKUs and images share one.
 */
const textsOf = <Name extends TextName>(name: Name) =>
  ({
    tab: `operations.product.tab.${name}`,
    title: `operations.product.tab.${name}`,
    description: `operations.taskDescription.product.${name}`,
  }) as const;

const pending: ListTask<ProductRecord> = {
  ...textsOf('pending'),
  view: Permissions.productPendingView,
  empty: 'operations.empty.product.pending',
  // Surrounding blanks are cut off before the call, so ` figs ` searches for `figs`.
  request: ({ keyword }, paging) => productApi.pending({ keyword: keyword.trim(), ...paging }),
  // `productId` stands in when a record has no `id`.
  keyOf: (record) => firstPresent(record, 'id', 'productId'),
  card: (record) => <ProductCard record={record} />,
};

/**
 * Takes the row key and the card from `pending` and replaces the rest. That spread has to come
 * first, or its texts, right and request would overwrite the ones given here. A field added to
 * `pending` later is inherited as well.
 */
const products: ListTask<ProductRecord> = {
  ...pending,
  ...textsOf('product'),
  view: Permissions.productView,
  empty: 'operations.empty.product.default',
  request: ({ keyword }, paging) => productApi.list({ keyword: keyword.trim(), ...paging }),
};

const skus: ListTask<SkuRecord> = {
  view: Permissions.productSkuView,
  tab: 'operations.priceAudit.field.sku',
  title: 'operations.priceAudit.field.sku',
  description: 'operations.taskDescription.product.sku',
  empty: 'operations.empty.product.default',
  request: ({ keyword }, paging) => productApi.skus({ keyword: keyword.trim(), ...paging }),
  // `productId` is the last resort, since several SKUs can belong to one product.
  keyOf: (record) => firstPresent(record, 'id', 'skuId', 'productId'),
  card: (record) => <SkuSummaryCard record={record} />,
};

/**
 * The fixed status follows the paging in the request, so a field of the same name in the paging
 * couldn't replace it.
 */
const prices: ListTask<PriceRuleRecord> = {
  ...textsOf('price'),
  view: Permissions.priceView,
  empty: 'operations.empty.product.price',
  // The server has no search for prices.
  request: (_, paging) => priceApi.rules({ ...paging, status: 1 }),
  keyOf: (record) => firstPresent(record, 'id', 'ruleId'),
  card: (record) => <PriceRuleCard record={record} />,
};

const quoteHistory: ListTask<QuoteHistoryRecord> = {
  ...textsOf('quoteHistory'),
  view: Permissions.quoteHistoryView,
  empty: 'operations.empty.product.quoteHistory',
  request: ({ keyword }, paging) => priceApi.quoteHistory({ keyword: keyword.trim(), ...paging }),
  // Uses the record's own `id` with no substitute, unlike the lists that go through
  // `firstPresent`.
  keyOf: (record) => record.id,
  card: (record) => <QuoteHistoryCard record={record} />,
};

const quoteSummary: ListTask<QuoteSummaryRecord> = {
  ...textsOf('quoteSummary'),
  view: Permissions.quoteSummaryView,
  empty: 'operations.empty.product.quoteSummary',
  request: ({ keyword }, paging) => priceApi.quoteSummary({ keyword: keyword.trim(), ...paging }),
  // Same order as for the SKUs: the more specific `skuId` is tried before `productId`.
  keyOf: (record) => firstPresent(record, 'id', 'skuId', 'productId'),
  card: (record) => <QuoteSummaryCard record={record} />,
};

const images: ListTask<ProductImageRecord> = {
  ...textsOf('image'),
  view: Permissions.productImageView,
  empty: 'operations.empty.product.default',
  request: ({ keyword }, paging) => productApi.images({ keyword: keyword.trim(), ...paging }),
  keyOf: (record) => firstPresent(record, 'id', 'productId'),
  card: (record) => <ProductImagesCard record={record} />,
};

const comments: ListTask<ProductCommentRecord> = {
  ...textsOf('comment'),
  view: Permissions.productCommentView,
  empty: 'operations.empty.product.comment',
  // The status is written last and always sent, so the list asks for pending comments whatever the
  // search says.
  request: ({ keyword }, paging) => productApi.comments({ keyword: keyword.trim(), ...paging, status: 'pending' }),
  keyOf: (record) => record.id,
  card: (record) => {
    // The comment page needs a usable id in its address. When `positiveId` finds none, the card is
    // still drawn but gets no `detail` to open.
    const id = positiveId(record);
    return (
      <ProductCommentCard
        record={record}
        detail={id ? { pathname: '/(app)/business/product/comment/[id]', params: { id } } : undefined}
      />
    );
  },
};

/**
 * The keys are the task names from the tab order, which differ from the constants in places:
 * `quote-history` leads to `quoteHistory`.
 */
export const product: ModuleRows<'product'> = {
  tasks: {
    pending,
    product: products,
    sku: skus,
    price: prices,
    'quote-history': quoteHistory,
    'quote-summary': quoteSummary,
    image: images,
    comment: comments,
  },
  BeforeRows: NewProduct,
};

/**
 * Shows nothing when `pinned` is set. The shortcut carries the right to create products, which is
 * separate from the right to view them: a viewer without it isn't offered New Product.
 */
function NewProduct({ pinned }: ModulePartProps) {
  const { t } = useI18n();
  if (pinned) return null;
  return (
    <QuickActions
      title={t('operations.product.action.title')}
      description={t('operations.product.action.description')}
      actions={[
        {
          Icon: PackageSearch,
          label: t('operations.product.action.newProduct'),
          description: t('operations.product.action.newProductDescription'),
          right: Permissions.productCreate,
          href: '/(app)/business/product/create',
        },
      ]}
    />
  );
}
