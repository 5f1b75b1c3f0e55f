import { getAccountProfile, updateProfile, type ProfileBody } from '@/frame/api/account';
import { useSessionStore } from '@/frame/session';

/** The server may have changed what it was given, so the whole app takes the profile as it reads it back. */
export async function saveProfile(body: ProfileBody): Promise<void> {
  const { token, account } = useSessionStore.getState();
  await updateProfile(body);
  if (!account) return;
  const saved = await getAccountProfile();
  const session = useSessionStore.getState();
  // Somebody else may have signed in meanwhile.
  if (session.token !== token) return;
  await session.setAccountBundle({ account: saved, menus: session.menus, permissions: session.permissions });
}
