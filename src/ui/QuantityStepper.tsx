import Minus from 'lucide/dist/esm/icons/minus.mjs';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import { StyleSheet, TextInput, View } from 'react-native';
import { readNumber, steppedQuantity } from '@/frame/numbers';
import { useI18n } from '@/i18n/i18n';
import { RoundButton } from './RoundButton';
import { FieldError, FieldLabel, numberInput } from './TextField';
import { Colors, mostTextGrowth, Radius, Spacing } from './theme';

type Props = {
  label: string;
  /** The quantity as it is typed. */
  value: string;
  onChangeText: (text: string) => void;
  onBlur?: () => void;
  onDecrease: () => void;
  onIncrease: () => void;
  onRemove?: () => void;
  /** The quantity can't stay as it is. */
  invalid?: boolean;
};

/** The quantity of a document's line, for gloves and for one thumb. */
export function QuantityStepper(props: Props) {
  const { label, value, onChangeText, onBlur, onDecrease, onIncrease, onRemove, invalid } = props;
  const { t } = useI18n();
  // React Native's types don't know it; the browser's screen readers do.
  const state = { 'aria-invalid': invalid };
  return (
    <View style={styles.stepper}>
      <RoundButton
        Icon={Minus}
        tone="plain"
        label={t('orders.form.accessibility.decreaseQuantity')}
        onPress={onDecrease}
      />
      <TextInput
        maxFontSizeMultiplier={mostTextGrowth}
        {...numberInput}
        {...state}
        accessibilityLabel={label}
        placeholder="0"
        placeholderTextColor={Colors.light.textTertiary}
        value={value}
        onChangeText={onChangeText}
        onBlur={onBlur}
        style={[styles.quantity, invalid && styles.invalid]}
      />
      <RoundButton
        Icon={Plus}
        tone="accent"
        label={t('orders.form.accessibility.increaseQuantity')}
        onPress={onIncrease}
      />
      {onRemove ? <RemoveLineButton onPress={onRemove} /> : null}
    </View>
  );
}

export type QuantityFieldProps = Pick<Props, 'label' | 'value' | 'onChangeText'> & {
  /** The exact quantity, where it has more decimals than the field shows; NaN where somebody has to count first. */
  exact?: number;
  /** The minimum of the buttons. Where it is 0, an emptied field means 0, and says so once it is left. */
  least: number;
  /** The maximum of the buttons. */
  most?: number;
  error?: string;
};

/** The same with its name above it, for whole steps. */
export function QuantityField({ label, value, onChangeText, exact, least, most, error }: QuantityFieldProps) {
  const typed = exact ?? readNumber(value);
  const step = (by: number) => {
    const next = steppedQuantity(typed, by, least, most);
    // What was typed may lie beyond the limits, such as the last 0.1 of something: less of it isn't more.
    const turnsBack = (next - (typed ?? least)) * by < 0;
    if (!turnsBack) onChangeText(String(next));
  };
  return (
    <View style={styles.field}>
      <FieldLabel label={label} required />
      <QuantityStepper
        label={label}
        value={value}
        onChangeText={onChangeText}
        onBlur={() => {
          if (least === 0 && !value.trim() && !Number.isNaN(exact)) onChangeText('0');
        }}
        onDecrease={() => step(-1)}
        onIncrease={() => step(1)}
        invalid={Boolean(error)}
      />
      <FieldError error={error} />
    </View>
  );
}

export function RemoveLineButton({ onPress }: { onPress: () => void }) {
  const { t } = useI18n();
  return (
    <RoundButton Icon={Trash} tone="danger" label={t('orders.form.accessibility.removeProduct')} onPress={onPress} />
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  quantity: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: Spacing.two,
    paddingVertical: 0,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
    color: Colors.light.text,
    fontSize: 18,
    fontWeight: '700',
    textAlign: 'center',
  },
  invalid: { borderColor: Colors.light.danger },
});
