import { router } from 'expo-router';
import { Fragment, useState } from 'react';
import { productApi } from '@/frame/api/products/calls';
import type { ProductCategoryRecord } from '@/frame/api/products/categories';
import { outdatedByProduct, type ProductRecord, type ProductSaveBody } from '@/frame/api/products/products';
import { positiveId } from '@/frame/positiveId';
import { uploadProductImage } from '@/frame/api/uploads';
import { useI18n } from '@/i18n/i18n';
import { notify } from '@/ui/dialogs';
import { NewPart } from '@/ui/NewPart';
import { SectionHeader } from '@/ui/SectionHeader';
import { SentFields } from '@/ui/SentFields';
import { useForm } from '@/ui/useForm';
import { usePhotoUpload } from '@/ui/usePhotoUpload';
import { addSku, changeSku, productBody, productDraft, productProblem, removeSku, type SkuDraft } from './productDraft';
import { ProductMasterCard } from './ProductMasterCard';
import { ProductSummaryCard } from './ProductSummaryCard';
import { SkuDraftCard } from './SkuDraftCard';

type Props = { productId?: number; product?: ProductRecord; categories: ProductCategoryRecord[] };

const productList = { pathname: '/(app)/business/product/[task]', params: { task: 'product' } } as const;
const detailOf = (id: number) => ({ pathname: '/(app)/business/product-detail/[id]', params: { id } }) as const;

/** A product being written. Its fields are filled once: no later read changes them. */
export function ProductForm({ productId, product, categories: offered }: Props) {
  const { t } = useI18n();
  // A category that is no longer in use stays the product's until somebody chooses another.
  const categories = [...offered, { id: product?.categoryId, name: product?.categoryName }];
  const draftOf = (record: ProductRecord) => productDraft(record, t('details.productForm.placeholder.defaultSkuName'));
  const [filled] = useState(() => draftOf(product ?? { categoryId: categories[0]?.id }));
  const form = useForm({
    filled,
    check: (values) => productProblem(values, t),
    question: {
      title: t(`details.productForm.confirm.${productId ? 'saveTitle' : 'createTitle'}`),
      message: t('details.productForm.confirm.saveDescription'),
      confirmLabel: t('details.productForm.action.confirmSave'),
      cancelLabel: t('details.common.review'),
    },
    latest: async () => {
      const latest = productId ? await productApi.detail(productId) : null;
      return latest && draftOf(latest);
    },
    body: productBody,
    name: (body) => (productId ? ['product', productId, 'update'] : ['product', 'create', body]),
    run: async (body: ProductSaveBody) => {
      if (!productId) return positiveId((await productApi.create(body)) ?? undefined);
      await productApi.update(productId, body);
      return productId;
    },
    refresh: outdatedByProduct,
    success: { title: t('details.common.saved'), message: t('details.productForm.message.productSaved') },
    failure: { title: t('details.productForm.title.cannotSave') },
    about: ({ name }) => [t(`details.productForm.confirm.${productId ? 'saveTitle' : 'createTitle'}`), name],
    whereToLook: productId
      ? { title: t('details.title.product'), address: detailOf(productId) }
      : { title: t('operations.product.tab.product'), address: productList },
    finish: (id) =>
      id
        ? { label: t('details.productForm.action.viewProduct'), go: () => router.dismissTo(detailOf(id)) }
        : { label: t('details.productForm.action.backToProducts'), go: () => router.dismissTo(productList) },
  });
  const { change, values } = form;
  const changeOne = (key: number, next: Partial<SkuDraft>) =>
    change(({ skus }) => ({ skus: changeSku(skus, key, next) }));
  const removeOne = (key: number) => change(({ skus }) => ({ skus: removeSku(skus, key) }));

  const upload = usePhotoUpload({
    upload: uploadProductImage,
    quality: 0.86,
    square: true,
    texts: {
      chooseFailed: t('details.productMaintenance.error.uploadFailed'),
      uploadFailed: t('details.productMaintenance.error.uploadFailed'),
    },
    onUploaded: ({ url }) => {
      change({ mainImage: url });
      void notify({
        title: t('details.productForm.message.uploadedTitle'),
        message: t('details.productForm.message.uploadedDescription'),
      });
    },
  });

  return (
    <>
      <SentFields sent={form.sent}>
        <SectionHeader title={t('details.productForm.section.productMaster')} />
        <ProductMasterCard form={form} categories={categories} upload={upload} />
        <SectionHeader
          title="SKU"
          action={t('details.productForm.action.addSku')}
          onPress={() => change(({ skus }) => ({ skus: addSku(skus) }))}
        />
        {values.skus.map((sku, index) => {
          const isAdded = filled.skus.every(({ key }) => key !== sku.key);
          const Part = isAdded ? NewPart : Fragment;
          return (
            <Part key={sku.key}>
              <SkuDraftCard
                sku={sku}
                index={index}
                onChange={changeOne}
                onRemove={values.skus.length > 1 ? removeOne : undefined}
              />
            </Part>
          );
        })}
      </SentFields>
      <ProductSummaryCard
        draft={values}
        category={categories.find((category) => positiveId(category) === values.categoryId)}
        save={{
          label: t(`details.productForm.action.${productId ? 'saveProduct' : 'createProduct'}`),
          // The picture that is being uploaded belongs to the product.
          disabled: upload.waiting.length > 0,
          loading: form.running,
          onPress: form.submit,
        }}
      />
    </>
  );
}
