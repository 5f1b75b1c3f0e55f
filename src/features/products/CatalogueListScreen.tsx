import type { ReactNode } from 'react';
import { ListScreen } from '@/ui/ListScreen';
import type { ListDefinition } from '@/ui/WorkList';

type Props<Row extends object> = {
  /** The task that this page shows. */
  task: 'sku' | 'image';
  list: Omit<ListDefinition<Row, { keyword: string; page: number }>, 'empty'>;
  children?: ReactNode;
};

/** A page for the list of SKUs or of pictures, in place of the usual page of a task. */
export function CatalogueListScreen<Row extends object>({ task, list, children }: Props<Row>) {
  return (
    <ListScreen
      list={{ ...list, empty: 'details.productMaintenance.empty.noMatchingRecords' }}
      cacheKey={['product', task]}
      noRight="details.productMaintenance.permission.genericView"
      search="details.productMaintenance.placeholder.searchProductSku"
      parent="/(app)/(tabs)/operations"
    >
      {children}
    </ListScreen>
  );
}
