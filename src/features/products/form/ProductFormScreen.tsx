import { useQuery } from '@tanstack/react-query';
import { productCategories } from '@/frame/api/products/categories';
import { productDetail } from '@/frame/api/products/products';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { PageScreen } from '@/ui/PageScreen';
import { firstLoadOf, QueryState } from '@/ui/QueryState';
import { refetchAll } from '@/ui/settlesOffline';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { ProductForm } from './ProductForm';

const modes = {
  create: {
    rights: [Permissions.productCreate],
    title: 'details.productForm.title.newProduct',
    noRight: 'details.productForm.permission.create',
  },
  edit: {
    rights: [Permissions.productView, Permissions.productUpdate],
    title: 'details.productForm.title.editProduct',
    noRight: 'details.productForm.permission.edit',
  },
} as const;

const list = { pathname: '/(app)/business/product/[task]', params: { task: 'product' } } as const;

/** Creates a product, or changes the one that the address names, with all its SKUs. */
export function ProductFormScreen({ productId }: { productId?: string }) {
  const { t } = useI18n();
  const id = positiveId(productId);
  const { rights, title, noRight } = modes[id ? 'edit' : 'create'];
  const { enabled, screen, filled } = useRecordToChange({
    id,
    read: productDetail(id ?? 0),
    writes: ['product', id],
    rights,
    texts: { noRight },
    page: id ? { pathname: '/(app)/business/product-detail/[id]', params: { id } } : list,
    list,
  });
  const categories = useQuery({ ...productCategories, enabled });

  return (
    <PageScreen
      title={t(title)}
      parent={screen.parent}
      refusal={screen.refusal}
      onRefresh={() => refetchAll(categories, screen.query)}
    >
      <QueryState {...firstLoadOf(categories, screen.query)}>
        {id && !filled ? (
          <EmptyState description={t('operations.empty.product.default')} />
        ) : (
          <ProductForm productId={id} product={filled ?? undefined} categories={asArray(categories.data)} />
        )}
      </QueryState>
    </PageScreen>
  );
}
