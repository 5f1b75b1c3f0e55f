/*
 * Lists the tasks of one module that the account may see, as cards under the headings of their
 * groups. The session's permissions narrow the groups first, and what remains decides between the
 * cards and a refusal. Pressing a card opens the task's own page, with the task's name as the
 * route parameter.
 */
import { router } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { SectionHeader } from '@/ui/SectionHeader';
import { Colors, Radius, Shadow, Spacing, widthForText } from '@/ui/theme';
import { modules, permittedGroups } from './modules';
import type { ModuleName } from './taskOrder';

/** Everything that the account may do in a module, by groups. */
export function ModuleHomeScreen({ module }: { module: ModuleName }) {
  const { t } = useI18n();
  // The permissions are read through the store's hook, so the cards follow when the session's
  // permissions change.
  const groups = permittedGroups(
    module,
    useSessionStore((session) => session.permissions),
  );
  // Groups left without a task have already been dropped, so an empty list means that the account
  // may see no task here.
  const refusal = useRefusal([groups.length > 0, 'operations.access.noModules']);
  return (
    <PageScreen title={t(modules[module].name)} parent="/(app)/(tabs)/operations" refusal={refusal}>
      {groups.map(({ title, tasks }) => (
        <View key={title}>
          <SectionHeader title={t(title)} />
          <View style={styles.grid}>
            {tasks.map(({ name, task }) => (
              <Pressable
                key={name}
                role="button"
                onPress={() => router.push({ pathname: `/(app)/business/${module}/[task]`, params: { task: name } })}
                style={({ pressed }) => [styles.card, { minWidth: widthForText(150) }, pressed && styles.pressed]}
              >
                <AppText size="sm" weight="bold">
                  {t(task.pageTitle ?? task.title)}
                </AppText>
                <AppText size="xs" color="secondary">
                  {t(task.description)}
                </AppText>
              </Pressable>
            ))}
          </View>
        </View>
      ))}
    </PageScreen>
  );
}

/**
 * A basis of 45 percent lets two cards fit with room for the gap, 90 percent together, while a
 * third would need 135 and wraps. `flexGrow` then fills the row, and the minimum width set on the
 * card puts one in a row when two don't fit.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.three },
  // Two in a row, where their words have room.
  card: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 82,
    gap: Spacing.one,
    padding: Spacing.three,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  pressed: { opacity: 0.72, transform: [{ scale: 0.99 }] },
});
