import Check from 'lucide/dist/esm/icons/check.mjs';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing, white } from '@/ui/theme';
import type { Step } from './useRegistration';

/** The steps in their order. */
export const stepLabels: Record<Step, MessageKey> = {
  phone: 'auth.registration.step.phone',
  materials: 'auth.registration.step.materials',
  confirm: 'auth.registration.step.confirm',
  status: 'auth.registration.step.status',
};

const steps = Object.keys(stepLabels) as Step[];

/** Shows how far the applicant has come; it takes no taps. */
export function StepBar({ current }: { current: Step }) {
  const { t } = useI18n();
  const currentIndex = steps.indexOf(current);
  return (
    <View style={styles.bar}>
      {steps.map((step, index) => {
        const reached = index <= currentIndex;
        return (
          <View key={step} style={[styles.cell, !reached && styles.later]}>
            <View style={[styles.dot, reached && styles.reached]}>
              {index < currentIndex ? (
                <IconDrawing of={Check} color={white} size={14} strokeWidth={3} />
              ) : (
                <AppText size="xs" weight="bold" style={{ color: white }}>
                  {index + 1}
                </AppText>
              )}
            </View>
            <AppText
              size="xs"
              weight="semibold"
              align="center"
              color={reached ? 'accent' : 'secondary'}
              maxFontSizeMultiplier={1.4}
            >
              {t(stepLabels[step])}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: Spacing.two },
  cell: { flex: 1, alignItems: 'center', gap: Spacing.one },
  later: { opacity: 0.65 },
  dot: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: Colors.light.textTertiary,
  },
  reached: { backgroundColor: Colors.light.accent },
});
