/*
 * Shows a date and time as a button that opens a picker, with a second button beside it that takes
 * the current moment. The value belongs to the parent: the picker and the second button both hand
 * a new Date to onChange, and the text changes when the parent passes that Date back in. The open
 * flag of the picker is the one piece of state kept here.
 */
import CalendarClock from 'lucide/dist/esm/icons/calendar-clock.mjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { formatDateTimeDisplay } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DateTimePicker } from '@/platform/DateTimePicker';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { IconDrawing } from '@/ui/IconDrawing';
import { FieldLabel } from '@/ui/TextField';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = { label: string; value: Date; onChange: (value: Date) => void; required?: boolean };

/** A moment to the second, chosen or taken from the clock. */
export function DateTimeField({ label, value, onChange, required }: Props) {
  const { t } = useI18n();
  // Nothing is drawn for the picker while this is false, so the picker is mounted afresh at each
  // opening and starts from the value of that time.
  const [open, setOpen] = useState(false);
  // The same text is shown in the box and read out after the label, so a screen reader gets the
  // current moment too.
  const text = formatDateTimeDisplay(value);
  return (
    <View style={styles.field}>
      <FieldLabel label={label} required={required} />
      <View style={styles.row}>
        <Pressable
          role="button"
          aria-label={`${label} ${text}`}
          aria-expanded={open}
          onPress={() => setOpen(!open)}
          style={({ pressed }) => [styles.box, pressed && styles.pressed]}
        >
          <IconDrawing of={CalendarClock} color={Colors.light.textTertiary} size={19} />
          <AppText style={styles.text}>{text}</AppText>
        </Pressable>
        <Button
          tone="secondary"
          size="sm"
          onPress={() => {
            // The picker is closed along with the change, so it doesn't stay open beside a moment
            // that was set without it.
            setOpen(false);
            onChange(new Date());
          }}
        >
          {t('finance.receiptForm.action.now')}
        </Button>
      </View>
      {open ? <DateTimePicker label={label} value={value} onChange={onChange} onClose={() => setOpen(false)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  box: {
    flex: 1,
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.two,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  text: { flexShrink: 1, fontVariant: ['tabular-nums'] },
  pressed: { opacity: 0.76 },
});
