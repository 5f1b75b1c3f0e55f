import { router, type Href } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { isPermitted } from '@/frame/access';
import type { PermissionCode } from '@/frame/permissions';
import { useSessionStore } from '@/frame/session';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Radius, Spacing, widthForText } from '@/ui/theme';

type QuickAction = {
  Icon: IconShape;
  label: string;
  description: string;
  right: PermissionCode;
  /** As `whenBuilt` gives it: nothing while the page doesn't exist. */
  href: Href | undefined;
};

type Props = { title: string; description: string; actions: QuickAction[] };

/** What the account can make anew in a module. Nothing shows where that is nothing. */
export function QuickActions({ title, description, actions }: Props) {
  const granted = useSessionStore((session) => session.permissions);
  const offered = actions.filter(({ right, href }) => href && isPermitted(granted, [right]));
  if (offered.length === 0) return null;
  return (
    <SurfaceCard>
      <View style={styles.texts}>
        <AppText weight="bold">{title}</AppText>
        <AppText size="sm" color="secondary">
          {description}
        </AppText>
      </View>
      <View style={styles.grid}>
        {offered.map((action) => (
          <Pressable
            key={action.label}
            role="button"
            onPress={() => router.push(action.href!)}
            style={({ pressed }) => [styles.tile, { minWidth: widthForText(140) }, pressed && styles.pressed]}
          >
            <View style={styles.name}>
              <IconDrawing of={action.Icon} color={Colors.light.accent} size={18} />
              <AppText size="sm" weight="bold" style={styles.label}>
                {action.label}
              </AppText>
            </View>
            <AppText size="xs" color="secondary">
              {action.description}
            </AppText>
          </Pressable>
        ))}
      </View>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  texts: { gap: Spacing.half },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 58,
    gap: Spacing.half,
    padding: Spacing.two,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: Spacing.one },
  // The whole width of its tile: German has long words.
  label: { flex: 1 },
  pressed: { opacity: 0.72, transform: [{ scale: 0.99 }] },
});
