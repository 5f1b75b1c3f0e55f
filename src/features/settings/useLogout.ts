import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { logout } from '@/frame/api/account';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { ask } from '@/ui/dialogs';
import { waitingWrites } from '@/ui/useWaitingWrites';

/** How long the sign-out waits for the server; the device signs out in any case. */
const patienceMs = 4000;

/** Signs out once the person has confirmed it, and names what would be lost. `running` until the device has done so. */
export function useLogout() {
  const { t } = useI18n();
  const queryClient = useQueryClient();
  const [running, setRunning] = useState(false);

  const start = async () => {
    const unsent = waitingWrites(queryClient);
    const confirmed = await ask({
      title: t('settings.actions.logout'),
      message: unsent.length ? [t('settings.logout.unsent'), ...unsent].join('\n') : t('settings.logout.confirm'),
      confirmLabel: t('settings.actions.logout'),
      destructive: true,
    });
    if (!confirmed) return;
    setRunning(true);
    // The person has agreed to lose these writes; the end of the session would name them once more.
    queryClient.getMutationCache().clear();
    const { token, forget, signOut } = useSessionStore.getState();
    // The server ends the session while this page still shows it: a reload must not find it again.
    await forget();
    const heard = logout().catch(() => undefined);
    await Promise.race([heard, new Promise((resolve) => setTimeout(resolve, patienceMs))]);
    // Somebody may have signed in in another tab meanwhile.
    if (useSessionStore.getState().token === token) await signOut().catch(() => undefined);
  };
  return { running, start: () => void start() };
}
