import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { ChoiceCard } from './ChoiceCard';
import { EmptyState } from './EmptyState';
import type { SelectOption } from './SelectField';
import { Spacing, touchSize, widthForText } from './theme';

type Props<Value> = {
  /** Read out to those who don't see the title above. */
  label: string;
  options: readonly SelectOption<Value>[];
  value: Value | undefined;
  onChange: (value: Value) => void;
  columns?: 2 | 3;
  emptyText?: string;
};

/** One out of several, all of them in sight. */
export function ChoiceTiles<Value extends string | number>(props: Props<Value>) {
  const { label, options, value, onChange, columns = 2, emptyText } = props;
  const { t } = useI18n();
  if (options.length === 0) return <EmptyState description={emptyText ?? t('common.noOptions', { label })} />;

  // On a small phone or in large type there are fewer in a row.
  const width = { flexBasis: `${90 / columns}%`, minWidth: widthForText(260 / columns) } as const;
  return (
    <View role="radiogroup" aria-label={label} style={styles.grid}>
      {options.map((option) => {
        const selected = option.value === value;
        const align = option.description ? undefined : 'center';
        return (
          <ChoiceCard
            key={option.value}
            role="radio"
            checked={selected}
            onPress={() => onChange(option.value)}
            style={[styles.tile, width]}
          >
            <AppText
              size="sm"
              weight="semibold"
              color={selected ? 'accent' : 'primary'}
              align={align}
              numberOfLines={3}
            >
              {option.label}
            </AppText>
            {option.description ? (
              <AppText size="xs" color="secondary" numberOfLines={2}>
                {option.description}
              </AppText>
            ) : null}
          </ChoiceCard>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  tile: {
    flexGrow: 1,
    minHeight: touchSize,
    justifyContent: 'center',
    gap: Spacing.half,
    padding: Spacing.two,
  },
});
