import { router, type Href } from 'expo-router';
import ChevronRight from 'lucide/dist/esm/icons/chevron-right.mjs';
import { Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { EmptyState } from '@/ui/EmptyState';
import { IconDrawing } from '@/ui/IconDrawing';
import { IconTile } from '@/ui/IconTile';
import { RowGroup } from '@/ui/RowGroup';
import { SectionHeader } from '@/ui/SectionHeader';
import { Colors, Spacing, touchSize, white } from '@/ui/theme';
import type { WorkbenchContent } from './content';

type Props = { title: string; all: Href | undefined; rows: WorkbenchContent['tasks'] };

/** What waits for somebody, by kind. */
export function WorkbenchListCard({ title, all, rows }: Props) {
  const { t } = useI18n();
  // Rights can go while something still waits: that is told, though nobody gets there.
  const listed = rows.filter(({ href, value }) => href || Number(value) > 0);
  return (
    <View style={styles.card}>
      <SectionHeader title={title} action={t('workbench.viewAll')} onPress={all && (() => router.push(all))} />
      {listed.length === 0 ? <EmptyState description={t('workbench.empty.todos')} /> : null}
      <RowGroup>
        {listed.map(({ label, Icon, color, value, href }, index) => (
          <Pressable
            key={label}
            role="button"
            disabled={!href}
            onPress={() => href && router.push(href)}
            style={({ pressed }) => [
              styles.row,
              index > 0 && styles.divided,
              !href && styles.disabled,
              pressed && styles.pressed,
            ]}
          >
            <IconTile small Icon={Icon} color={white} fill={color} />
            <AppText size="sm" weight="medium" style={styles.label}>
              {t(label)}
            </AppText>
            <AppText weight="bold" align="right" color="warning" style={styles.count}>
              {value}
            </AppText>
            <IconDrawing of={ChevronRight} color={Colors.light.textTertiary} size={18} />
          </Pressable>
        ))}
      </RowGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexBasis: 340, maxWidth: '100%' },
  row: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.three,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.light.border },
  disabled: { opacity: 0.42 },
  pressed: { opacity: 0.76, transform: [{ scale: 0.98 }] },
  // A German word longer than its line breaks rather than push the count away.
  label: { flex: 1, minWidth: 0 },
  count: { minWidth: touchSize, fontVariant: ['tabular-nums'] },
});
