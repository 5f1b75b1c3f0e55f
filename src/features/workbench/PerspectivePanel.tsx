import ChevronRight from 'lucide/dist/esm/icons/chevron-right.mjs';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { IconTile } from '@/ui/IconTile';
import { Metric, Metrics } from '@/ui/Metric';
import { PressableCard } from '@/ui/PressableCard';
import { SectionHeader } from '@/ui/SectionHeader';
import { Colors, Spacing, white } from '@/ui/theme';
import type { WorkbenchContent } from './content';

/** The day as each trade sees it. */
export function PerspectivePanel({ cards }: { cards: WorkbenchContent['perspectives'] }) {
  const { t } = useI18n();
  return (
    <View>
      <SectionHeader title={t('workbench.perspectives.title')} />
      <View style={styles.cards}>
        {cards.map(({ name, Icon, color, figures, href }) => (
          <View key={name} style={styles.card}>
            <PressableCard detail={href}>
              <View style={styles.head}>
                <IconTile Icon={Icon} color={white} fill={color} />
                <View style={styles.texts}>
                  <AppText size="sm" weight="bold">
                    {t(`workbench.perspective.${name}.title`)}
                  </AppText>
                  <AppText size="xs" color="secondary">
                    {t(`workbench.perspective.${name}.description`)}
                  </AppText>
                </View>
                {href ? <IconDrawing of={ChevronRight} color={Colors.light.textTertiary} /> : null}
              </View>
              <Metrics>
                {figures.map(({ label, value }) => (
                  <Metric key={label} label={t(label)} value={value} />
                ))}
              </Metrics>
            </PressableCard>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.three },
  card: { flexGrow: 1, flexBasis: 340, maxWidth: '100%' },
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  texts: { flex: 1, gap: Spacing.half },
});
