import type { UseQueryResult } from '@tanstack/react-query';
import Package from 'lucide/dist/esm/icons/package.mjs';
import { memo } from 'react';
import { productNameOf, skuIdOf } from '@/frame/api/products/skus';
import type { PurchaseProductRecord } from '@/frame/api/purchase/products';
import { display, money, quantity, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CandidateCard } from '@/ui/CandidateCard';
import { CandidateSearch } from '@/ui/CandidateSearch';
import { notify } from '@/ui/dialogs';
import { addProduct, codeOf, supplierItemOf, supplierPriceOf, type ChangeItems, type Items } from './operationLines';

type Props = {
  keyword: string;
  onKeyword: (keyword: string) => void;
  query: UseQueryResult<PagedResult<PurchaseProductRecord>>;
  empty: string;
  chosen: { supplierId?: number; buyerId?: number };
  items: Items;
  changeItems: ChangeItems;
};

/** Finds what can be purchased, at the chosen supplier's prices. */
export function PurchaseProducts({ keyword, onKeyword, query, empty, chosen, items, changeItems }: Props) {
  const { t } = useI18n();
  return (
    <CandidateSearch
      placeholder={t('details.warehouseOperation.placeholder.searchProductSkuBarcode')}
      keyword={keyword}
      onKeyword={onKeyword}
      query={query}
      empty={empty}
    >
      {(product, index) => {
        const skuId = skuIdOf(product);
        return (
          <FoundProduct
            key={`${skuId}-${index}`}
            product={product}
            chosen={chosen}
            added={items.some((item) => item.key === skuId)}
            changeItems={changeItems}
          />
        );
      }}
    </CandidateSearch>
  );
}

type FoundProps = Pick<Props, 'chosen' | 'changeItems'> & { product: PurchaseProductRecord; added: boolean };

/** Memoised: typing in the lines doesn't render it again. */
const FoundProduct = memo(function FoundProduct({ product, chosen, added, changeItems }: FoundProps) {
  const { t } = useI18n();
  const terms = supplierItemOf(product, chosen.supplierId);
  const add = () => {
    if (skuIdOf(product)) return changeItems((all) => addProduct(all, product, chosen));
    void notify({
      title: t('details.purchaseOperation.alert.cannotSelectTitle'),
      message: t('details.purchaseOperation.alert.incompleteProduct'),
    });
  };
  return (
    <CandidateCard
      Icon={Package}
      title={productNameOf(product)}
      line={`${t('details.warehouseOperation.field.sku')}: ${codeOf(product)}`}
      facts={[
        [t('details.product.field.unit'), display(product.unitName)],
        [t('details.purchaseOperation.field.defaultBuyer'), display(product.defaultBuyerName)],
        [t('details.purchaseOperation.field.supplierCount'), quantity(product.supplierCount)],
        [t('details.purchaseOperation.field.supplierPrice'), terms ? money(supplierPriceOf(terms)) : '-'],
      ]}
      note={display(product.supplierSummary, t('details.purchaseOperation.empty.noSupplierSummary'))}
      added={added}
      onAdd={add}
    />
  );
});
