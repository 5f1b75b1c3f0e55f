import { getAccountProfile, updateProfile, type ProfileBody } from '@/frame/api/account';
import { useSessionStore } from '@/frame/session';

/** The server may have changed what it was given, so the whole app takes the profile as it reads it back. */
export async function saveProfile(body: ProfileBody): Promise<void> {
  const { token, account } = useSessionStore.getState();
  await updateProfile(body);
  // Saved it is, also when it can't be read back.
  const saved = account && (await getAccountProfile().catch(() => null));
  const { menus, permissions, setAccountBundle, token: current } = useSessionStore.getState();
  // Somebody else may have signed in meanwhile.
  if (current !== token) return;
  // Where the server tells nothing, what was sent stands: an empty form would wipe the profile at the next save.
  await setAccountBundle({ account: saved ?? { ...account, ...body }, menus, permissions });
}
