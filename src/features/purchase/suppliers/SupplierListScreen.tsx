import { ListScreen } from '@/ui/ListScreen';
import { supplierList } from '../lists';

export function SupplierListScreen() {
  return (
    <ListScreen
      list={{ ...supplierList, title: 'purchase.supplier.title.list', empty: 'purchase.supplier.empty.list' }}
      cacheKey={['purchase', 'supplier']}
      noRight="purchase.supplier.permission.view"
      search="purchase.supplier.placeholder.search"
      parent="/(app)/business/purchase"
    />
  );
}
