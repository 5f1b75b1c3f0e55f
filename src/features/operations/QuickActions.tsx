import { router, type Href } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { isPermitted } from '@/frame/access';
import type { PermissionCode } from '@/frame/permissions';
import { useSessionStore } from '@/frame/session';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { SidewaysRow } from '@/ui/SidewaysRow';
import { Colors, Radius, Spacing } from '@/ui/theme';

type QuickAction = {
  Icon: IconShape;
  label: string;
  description: string;
  right: PermissionCode;
  href: Href;
};

type Props = {
  /** Names the actions to screen readers: for others the tiles speak for themselves. */
  title: string;
  description: string;
  actions: QuickAction[];
  /** Wraps the actions, so that all are in sight: for a place below the list, which they take no room from. */
  wraps?: boolean;
};

/** The buttons for what the account can create in a module: in one row, so that the list below stays in sight. */
export function QuickActions({ title, description, actions, wraps }: Props) {
  const granted = useSessionStore((session) => session.permissions);
  const offered = actions.filter(({ right }) => isPermitted(granted, [right]));
  if (offered.length === 0) return null;
  const tiles = offered.map((action) => (
    <Pressable
      key={action.label}
      role="button"
      onPress={() => router.push(action.href)}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <IconDrawing of={action.Icon} color={Colors.light.accent} size={20} />
      <View style={styles.texts}>
        <AppText size="sm" weight="bold">
          {action.label}
        </AppText>
        <AppText size="xs" color="secondary">
          {action.description}
        </AppText>
      </View>
    </Pressable>
  ));
  return (
    <View role="group" aria-label={`${title}. ${description}`} style={wraps && styles.wrapped}>
      {wraps ? tiles : <SidewaysRow contentContainerStyle={styles.row}>{tiles}</SidewaysRow>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1 },
  wrapped: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  texts: { flexShrink: 1 },
  tile: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  pressed: { opacity: 0.72, transform: [{ scale: 0.99 }] },
});
