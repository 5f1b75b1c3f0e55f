import { getAccountProfile, updateProfile, type Account, type ProfileBody } from '@/frame/api/account';
import { isUnanswered } from '@/frame/restClient';
import { useSessionStore } from '@/frame/session';

/** The server may have changed what it was given, so the whole app takes the profile as it reads it back. */
export async function saveProfile(body: ProfileBody): Promise<void> {
  const { token, account } = useSessionStore.getState();
  const takeOver = async (otherwise: Account | null) => {
    const saved = account && (await getAccountProfile().catch(() => null));
    const { menus, permissions, setAccountBundle, token: current } = useSessionStore.getState();
    // Somebody else may have signed in meanwhile.
    if (current === token) await setAccountBundle({ account: saved ?? otherwise, menus, permissions });
  };

  try {
    await updateProfile(body);
  } catch (failure) {
    if (isUnanswered(failure)) await takeOver(account);
    throw failure;
  }
  // It is saved, also when it can't be read back. Then the app keeps what was sent: an empty form would wipe the
  // profile at the next save.
  await takeOver({ ...account, ...body });
}
