import ShieldExclamationPoint from 'lucide/dist/esm/icons/shield-exclamation-point.mjs';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconTile } from './IconTile';
import { Colors, Radius, Spacing } from './theme';

type Props = { title?: string; description?: string };

/** Stands in place of content, and says why there is none. */
export function EmptyState({ title, description }: Props) {
  const { t } = useI18n();
  return (
    <View style={styles.panel}>
      <AppText weight="semibold" align="center">
        {title ?? t('common.emptyTitle')}
      </AppText>
      {description ? (
        <AppText size="sm" color="secondary" align="center">
          {description}
        </AppText>
      ) : null}
    </View>
  );
}

/** The same for what the account may not see. */
export function NoPermissionState({ description }: { description: string }) {
  const { t } = useI18n();
  return (
    <View style={styles.panel}>
      <IconTile Icon={ShieldExclamationPoint} fill={Colors.light.accentSoft} />
      <AppText weight="bold" align="center">
        {t('permission.title')}
      </AppText>
      <AppText size="sm" color="secondary" align="center">
        {description}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: Spacing.two,
    padding: Spacing.five,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
});
