import type { QueryClient } from '@tanstack/react-query';
import { logout } from '@/frame/api/account';
import { useSessionStore } from '@/frame/session';
import { translateApp } from '@/i18n/i18n';
import { ask } from '@/ui/dialogs';

/** So long the server may take to hear of it; the device signs out in any case. */
const patienceMs = 4000;

/** `waitingWrites` would be lost with the session, so the question says it. */
export async function handleLogout(waitingWrites: number, queryClient: QueryClient): Promise<void> {
  const confirmed = await ask(
    waitingWrites > 0
      ? {
          title: translateApp('navigation.unsaved.title'),
          message: translateApp('navigation.unsaved.message'),
          confirmLabel: translateApp('navigation.unsaved.discardAndLeave'),
          cancelLabel: translateApp('navigation.unsaved.keepEditing'),
          destructive: true,
        }
      : {
          title: translateApp('settings.actions.logout'),
          message: translateApp('settings.logout.confirm'),
          confirmLabel: translateApp('settings.actions.logout'),
          destructive: true,
        },
  );
  if (!confirmed) return;
  // They were let go here; the end of the session would name them once more.
  queryClient.getMutationCache().clear();
  const heard = logout().catch(() => undefined);
  await Promise.race([heard, new Promise((resolve) => setTimeout(resolve, patienceMs))]);
  await useSessionStore
    .getState()
    .signOut()
    .catch(() => undefined);
}
