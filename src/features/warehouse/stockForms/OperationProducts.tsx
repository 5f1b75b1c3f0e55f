import type { UseQueryResult } from '@tanstack/react-query';
import Package from 'lucide/dist/esm/icons/package.mjs';
import { memo } from 'react';
import { productNameOf, skuIdOf } from '@/frame/api/products/skus';
import type { WarehouseOperationKind } from '@/frame/api/warehouse/stockDocuments';
import type { StockOperationProduct } from '@/frame/api/warehouse/stockOperations';
import type { ChangeLines } from '@/frame/draftLines';
import { firstPresent } from '@/frame/firstPresent';
import { display, exactQuantity, money, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CandidateCard } from '@/ui/CandidateCard';
import { CandidateSearch } from '@/ui/CandidateSearch';
import { notify } from '@/ui/dialogs';
import {
  addItem,
  availableOf,
  codeOf,
  knownCostOf,
  type Items,
  type WarehouseOperationDraftItem,
} from './operationLines';
import { stockForms } from './stockForms';

type Props = {
  kind: WarehouseOperationKind;
  keyword: string;
  onKeyword: (keyword: string) => void;
  query: UseQueryResult<PagedResult<StockOperationProduct>>;
  empty: string;
  items: Items;
  changeItems: ChangeLines<WarehouseOperationDraftItem>;
};

/** Finds products for the document's lines. */
export function OperationProducts({ kind, keyword, onKeyword, query, empty, items, changeItems }: Props) {
  const { t } = useI18n();
  return (
    <CandidateSearch
      placeholder={t(stockForms[kind].search)}
      keyword={keyword}
      onKeyword={onKeyword}
      query={query}
      empty={empty}
    >
      {(record, index) => {
        const skuId = skuIdOf(record);
        return (
          <FoundProduct
            // An SKU has a row for each of its batches.
            key={`${skuId}-${index}`}
            kind={kind}
            record={record}
            added={items.some((item) => item.key === skuId)}
            changeItems={changeItems}
          />
        );
      }}
    </CandidateSearch>
  );
}

type FoundProps = Pick<Props, 'kind' | 'changeItems'> & { record: StockOperationProduct; added: boolean };

/** Memoised: typing in the lines doesn't render it again. */
const FoundProduct = memo(function FoundProduct({ kind, record, added, changeItems }: FoundProps) {
  const { t } = useI18n();
  const add = () => {
    if (skuIdOf(record)) return changeItems((all) => addItem(all, record));
    void notify({
      title: t('details.warehouseOperation.alert.cannotSelectTitle'),
      message: t('details.warehouseOperation.alert.incompleteProduct'),
    });
  };
  return (
    <CandidateCard
      Icon={Package}
      title={productNameOf(record)}
      line={`${t('details.warehouseOperation.field.sku')}: ${display(codeOf(record))}`}
      facts={[
        [
          t('details.stock.field.availableQuantity'),
          stockForms[kind].takesNewProducts
            ? display(firstPresent(record, 'statusText', 'status'))
            : exactQuantity(availableOf(record)),
        ],
        [t('details.product.field.unit'), display(record.unitName)],
        [t('details.stock.field.batch'), display(record.batchNo)],
        [t('details.stock.field.cost'), money(knownCostOf(record))],
      ]}
      added={added}
      onAdd={add}
    />
  );
});
