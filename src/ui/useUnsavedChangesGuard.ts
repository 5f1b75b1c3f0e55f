import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useRef, useState } from 'react';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { holdPage } from '@/platform/page';
import { ask } from './dialogs';
import { useBrowserBack } from './useBrowserBack';

/** After a save that leaves the page at once, the page's flag is only off a moment later. */
const flagDelayMs = 50;

/**
 * Asks before somebody leaves a page with unsaved changes. The returned function waits for an open question, and says
 * whether they were discarded.
 */
export function useUnsavedChangesGuard(unsaved: boolean): () => Promise<boolean> {
  const { t } = useI18n();
  const navigation = useNavigation();
  // Signing out closes every page without asking.
  const signedIn = useSessionStore((state) => Boolean(state.token));
  const [leaving, setLeaving] = useState(false);
  const held = unsaved && signedIn && !leaving;

  const page = useRef<'held' | 'free' | 'gone'>('free');
  const deciding = useRef(false);
  const discarded = useRef(Promise.resolve(false));
  useEffect(() => {
    page.current = held ? 'held' : 'free';
    return () => {
      page.current = 'gone';
    };
  }, [held]);

  const decide = async (leave: () => void) => {
    if (deciding.current) return;
    deciding.current = true;
    await new Promise((resolve) => setTimeout(resolve, flagDelayMs));
    const asked = page.current === 'held';
    if (asked) {
      discarded.current = ask({
        title: t('navigation.unsaved.title'),
        message: t('navigation.unsaved.message'),
        confirmLabel: t('navigation.unsaved.discardAndLeave'),
        cancelLabel: t('navigation.unsaved.keepEditing'),
        destructive: true,
      });
    }
    const leaves = !asked || (await discarded.current);
    deciding.current = false;
    if (!leaves || page.current === 'gone') return;
    if (asked) setLeaving(true);
    leave();
  };

  usePreventRemove(held, ({ data }) => void decide(() => navigation.dispatch(data.action)));
  useBrowserBack(held, (leave) => void decide(leave));
  useEffect(() => (held ? holdPage() : undefined), [held]);
  return () => discarded.current;
}
