import { useQuery } from '@tanstack/react-query';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import type { OrderOptions } from '@/frame/api/orders/options';
import { orderSelectProducts } from '@/frame/api/orders/selectProducts';
import { Permissions } from '@/frame/permissions';
import { asArray, display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CandidateSearch } from '@/ui/CandidateSearch';
import { EmptyState, NoPermissionState } from '@/ui/EmptyState';
import { ListTitle } from '@/ui/ListTitle';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { uniqueKeys } from '@/ui/uniqueKeys';
import { skuIdOf, type ChangeItems, type Items } from './orderFormItems';
import { ProductSelectCard } from './ProductSelectCard';
import { SelectedItemCard } from './SelectedItemCard';

type Props = {
  customerId?: number;
  warehouseId?: number;
  options: OrderOptions | null;
  items: Items;
  changeItems: ChangeItems;
};

const mostCategories = 12;

// A key press changes one card of hundreds. The React Compiler spares the others most work, `memo` the whole call.
const OtherItem = memo(SelectedItemCard);
const FoundProduct = memo(
  ProductSelectCard,
  (last, next) =>
    last.record === next.record &&
    last.changeItems === next.changeItems &&
    last.selectedItems.length === next.selectedItems.length &&
    last.selectedItems.every((item, index) => item === next.selectedItems[index]),
);

/** Finds products at the customer's prices; the lines of all others stay in sight below. */
export function OrderProducts({ customerId, warehouseId, options, items, changeItems }: Props) {
  const { t } = useI18n();
  const canSelect = useCanAccess([Permissions.orderCreate]);
  const [keyword, setKeyword] = useState('');
  const [category, setCategory] = useState('0');
  const enabled = canSelect && customerId !== undefined;
  const search = { customerId, warehouseId, categoryId: Number(category) || undefined, keyword };
  const products = useQuery({ ...orderSelectProducts(search), enabled });

  const found = enabled ? asArray(products.data) : [];
  const keys = uniqueKeys(found, skuIdOf);
  const foundSkus = new Set(found.map(skuIdOf));
  const otherItems = items.filter((item) => !foundSkus.has(item.skuId));
  const itemsOf = (skuId: number) => items.filter((item) => item.skuId === skuId);
  const categories = asArray(options?.productCategories)
    .slice(0, mostCategories)
    .map(({ id, value, name, label }) => ({ value: display(id ?? value, ''), label: display(name ?? label) }));

  const title = t('orders.form.section.selectProducts');
  const content = () => {
    if (customerId === undefined) return <EmptyState description={t('orders.form.empty.selectCustomerFirst')} />;
    if (!canSelect) return <NoPermissionState description={t('orders.form.permission.selectProducts')} />;
    return (
      <CandidateSearch
        placeholder={t('orders.form.placeholder.searchProducts')}
        keyword={keyword}
        onKeyword={setKeyword}
        filters={
          <UnderlineTabs
            options={[{ value: '0', label: t('orders.label.all') }, ...categories]}
            value={category}
            onChange={setCategory}
          />
        }
        query={products}
        empty={t('orders.form.empty.noSelectableProducts')}
      >
        {(record, index) => (
          <FoundProduct
            key={keys[index]}
            record={record}
            selectedItems={itemsOf(skuIdOf(record))}
            changeItems={changeItems}
          />
        )}
      </CandidateSearch>
    );
  };

  return (
    <>
      <SurfaceCard>
        {enabled ? <ListTitle title={title} query={products} /> : <SectionHeader title={title} />}
        {content()}
      </SurfaceCard>
      {otherItems.length > 0 ? (
        <View style={styles.items}>
          <SectionHeader
            title={t(enabled ? 'orders.form.section.selectedOutsideFilter' : 'orders.form.section.selectedProducts')}
          />
          {otherItems.map((item) => (
            <OtherItem key={item.key} item={item} changeItems={changeItems} />
          ))}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ items: { gap: Spacing.three } });
