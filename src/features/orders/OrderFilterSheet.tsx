import { useEffect, useState, type ComponentProps } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { BottomSheet, SheetHeader, sheetStyles } from '@/ui/BottomSheet';
import { Button } from '@/ui/Button';
import { ChoiceTiles } from '@/ui/ChoiceTiles';
import { Colors } from '@/ui/theme';
import { noSheetFilter, sheetFilterCount, type FilterOptions, type SheetFilter } from './orderFilter';

type Props = {
  applied: SheetFilter;
  options: FilterOptions;
  /** The company's warehouses and payment methods are on their way. */
  loading: boolean;
  onApply: (filter: SheetFilter) => void;
  onClose: () => void;
};

/** How long the other filters wait for the company's options, which come with all of its customers. */
const patienceMs = 2000;

/** Four filters of the order list on a draft: nothing changes before "Show Results", and closing drops it. */
export function OrderFilterSheet({ applied, options, loading, onApply, onClose }: Props) {
  const { t } = useI18n();
  const [draft, setDraft] = useState(applied);
  const count = sheetFilterCount(draft);
  // The sheet is as tall from the beginning as it will be with all options, and its buttons stay where they are.
  const { height } = useWindowDimensions();
  const [waited, setWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaited(true), patienceMs);
    return () => clearTimeout(timer);
  }, []);
  const gridOf = (name: keyof SheetFilter) => ({
    options: options[name],
    value: draft[name],
    onChange: (value: string) => setDraft({ ...draft, [name]: value }),
  });

  return (
    <BottomSheet visible label={t('orders.filter.title')} maxHeight={0.68} onClose={onClose}>
      <SheetHeader
        title={t('orders.filter.title')}
        description={count > 0 ? t('orders.filter.selectedCount', { count }) : t('orders.filter.hint')}
        closeLabel={t('orders.filter.close')}
        onClose={onClose}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={[sheetStyles.scroll, loading && { height }]}
        contentContainerStyle={sheetStyles.content}
      >
        <OrderFilterGrid title={t('orders.filter.warehouse')} loading={loading} {...gridOf('warehouseId')} />
        <OrderFilterGrid title={t('orders.filter.paymentMethod')} loading={loading} {...gridOf('payment')} />
        {/* The company's own options would push these away from the finger. */}
        {loading && !waited ? null : (
          <>
            <OrderFilterGrid title={t('orders.filter.printStatus')} columns={3} {...gridOf('print')} />
            <OrderFilterGrid title={t('orders.filter.deliveryDate')} {...gridOf('delivery')} />
          </>
        )}
      </ScrollView>
      <View style={sheetStyles.buttons}>
        <Button tone="ghost" onPress={() => setDraft(noSheetFilter)}>
          {t('orders.action.reset')}
        </Button>
        <Button onPress={() => onApply(draft)} style={sheetStyles.button}>
          {t('orders.action.showResults')}
        </Button>
      </View>
    </BottomSheet>
  );
}

type GridProps = Omit<ComponentProps<typeof ChoiceTiles<string>>, 'label'> & { title: string; loading?: boolean };

function OrderFilterGrid({ title, loading, ...choice }: GridProps) {
  return (
    <View>
      <View style={styles.header}>
        <AppText size="sm" weight="medium" color="secondary">
          {title}
        </AppText>
        {loading ? <ActivityIndicator size="small" color={Colors.light.accent} /> : null}
      </View>
      <ChoiceTiles label={title} {...choice} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
