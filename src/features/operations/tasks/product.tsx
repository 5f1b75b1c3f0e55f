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
import type { ListTask, ModulePartProps, ModuleRows, TaskFilter } from '../moduleTask';
import { QuickActions } from '../QuickActions';

type Paging = { page: number; pageSize: number };
const searched = ({ keyword }: TaskFilter, paging: Paging) => ({ keyword: keyword.trim(), ...paging });

const pending: ListTask<ProductRecord> = {
  view: Permissions.productPendingView,
  tab: 'operations.product.tab.pending',
  title: 'operations.product.tab.pending',
  description: 'operations.taskDescription.product.pending',
  empty: 'operations.empty.product.pending',
  request: (filter, paging) => productApi.pending(searched(filter, paging)),
  keyOf: (record) => firstPresent(record, 'id', 'productId'),
  card: (record) => <ProductCard record={record} />,
};

const products: ListTask<ProductRecord> = {
  ...pending,
  view: Permissions.productView,
  tab: 'operations.product.tab.product',
  title: 'operations.product.tab.product',
  description: 'operations.taskDescription.product.product',
  empty: 'operations.empty.product.default',
  request: (filter, paging) => productApi.list(searched(filter, paging)),
};

const skus: ListTask<SkuRecord> = {
  view: Permissions.productSkuView,
  tab: 'operations.priceAudit.field.sku',
  title: 'operations.priceAudit.field.sku',
  description: 'operations.taskDescription.product.sku',
  empty: 'operations.empty.product.default',
  request: (filter, paging) => productApi.skus(searched(filter, paging)),
  keyOf: (record) => firstPresent(record, 'id', 'skuId', 'productId'),
  card: (record) => <SkuSummaryCard record={record} />,
};

const prices: ListTask<PriceRuleRecord> = {
  view: Permissions.priceView,
  tab: 'operations.product.tab.price',
  title: 'operations.product.tab.price',
  description: 'operations.taskDescription.product.price',
  empty: 'operations.empty.product.price',
  // The server can't search them.
  request: (_, paging) => priceApi.rules({ ...paging, status: 1 }),
  keyOf: (record) => firstPresent(record, 'id', 'ruleId'),
  card: (record) => <PriceRuleCard record={record} />,
};

const quoteHistory: ListTask<QuoteHistoryRecord> = {
  view: Permissions.quoteHistoryView,
  tab: 'operations.product.tab.quoteHistory',
  title: 'operations.product.tab.quoteHistory',
  description: 'operations.taskDescription.product.quoteHistory',
  empty: 'operations.empty.product.quoteHistory',
  request: (filter, paging) => priceApi.quoteHistory(searched(filter, paging)),
  keyOf: (record) => record.id,
  card: (record) => <QuoteHistoryCard record={record} />,
};

const quoteSummary: ListTask<QuoteSummaryRecord> = {
  view: Permissions.quoteSummaryView,
  tab: 'operations.product.tab.quoteSummary',
  title: 'operations.product.tab.quoteSummary',
  description: 'operations.taskDescription.product.quoteSummary',
  empty: 'operations.empty.product.quoteSummary',
  request: (filter, paging) => priceApi.quoteSummary(searched(filter, paging)),
  keyOf: (record) => firstPresent(record, 'id', 'skuId', 'productId'),
  card: (record) => <QuoteSummaryCard record={record} />,
};

const images: ListTask<ProductImageRecord> = {
  view: Permissions.productImageView,
  tab: 'operations.product.tab.image',
  title: 'operations.product.tab.image',
  description: 'operations.taskDescription.product.image',
  empty: 'operations.empty.product.default',
  request: (filter, paging) => productApi.images(searched(filter, paging)),
  keyOf: (record) => firstPresent(record, 'id', 'productId'),
  card: (record) => <ProductImagesCard record={record} />,
};

const comments: ListTask<ProductCommentRecord> = {
  view: Permissions.productCommentView,
  tab: 'operations.product.tab.comment',
  title: 'operations.product.tab.comment',
  description: 'operations.taskDescription.product.comment',
  empty: 'operations.empty.product.comment',
  request: (filter, paging) => productApi.comments({ ...searched(filter, paging), status: 'pending' }),
  keyOf: (record) => record.id,
  card: (record) => {
    const id = positiveId(record);
    return (
      <ProductCommentCard
        record={record}
        detail={id ? { pathname: '/(app)/business/product/comment/[id]', params: { id } } : undefined}
      />
    );
  },
};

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
