import type { ReactNode } from 'react';
import { ListScreen } from '@/ui/ListScreen';
import type { ListDefinition } from '@/ui/WorkList';

type Props<Row extends object> = {
  /** The task whose page this is. */
  task: 'sku' | 'image';
  list: Omit<ListDefinition<Row, { keyword: string; page: number }>, 'empty'>;
  children?: ReactNode;
};

/** SKUs or pictures, in the place of their task's usual page. */
export function CatalogueListScreen<Row extends object>({ task, list, children }: Props<Row>) {
  return (
    <ListScreen
      list={{ ...list, empty: 'details.productMaintenance.empty.noMatchingRecords' }}
      path={['product', task]}
      noRight="details.productMaintenance.permission.genericView"
      search="details.productMaintenance.placeholder.searchProductSku"
      parent="/(app)/(tabs)/operations"
    >
      {children}
    </ListScreen>
  );
}
