import { router } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { InlineRow } from '@/ui/InlineRow';
import { Colors, Radius, Shadow, Spacing, touchSize, white, widthForText } from '@/ui/theme';
import type { WorkbenchContent } from './content';

export function OverviewCard({ metrics }: Pick<WorkbenchContent, 'metrics'>) {
  const { t } = useI18n();
  return (
    <View style={styles.card}>
      <InlineRow style={styles.head}>
        <AppText weight="bold" role="heading" style={styles.text}>
          {t('workbench.overview.today')}
        </AppText>
        <AppText size="sm" style={styles.text}>
          {t('workbench.greeting')}
        </AppText>
      </InlineRow>
      <View style={styles.metrics}>
        {metrics.map(({ label, value, href }) => (
          <Pressable
            key={label}
            role="button"
            disabled={!href}
            onPress={() => href && router.push(href)}
            style={({ pressed }) => [
              styles.metric,
              { minWidth: widthForText(60) },
              !href && styles.disabled,
              pressed && styles.pressed,
            ]}
          >
            <AppText size="xl" weight="bold" align="center" style={styles.text}>
              {value}
            </AppText>
            <AppText size="xs" align="center" style={styles.text}>
              {t(label)}
            </AppText>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Spacing.three,
    paddingVertical: Spacing.four,
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.accent,
    overflow: 'hidden',
    ...Shadow.fab,
  },
  head: { paddingHorizontal: Spacing.four },
  text: { color: white, fontVariant: ['tabular-nums'] },
  metrics: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Spacing.two },
  metric: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: touchSize,
    gap: Spacing.half,
    paddingHorizontal: Spacing.half,
    // The divider before the first figure of a row lies under the card's edge.
    marginLeft: -1,
    borderLeftWidth: 1,
    borderLeftColor: `${white}59`,
  },
  disabled: { opacity: 0.5 },
  pressed: { backgroundColor: `${white}1F` },
});
