import type { PermissionResponse } from 'expo';

/** The person's answer to the system's question. `blocked`: it isn't asked again, and only the settings change that. */
export type Permission = 'granted' | 'refused' | 'blocked';

export function permissionOf({ granted, canAskAgain }: PermissionResponse): Permission {
  if (granted) return 'granted';
  return canAskAgain ? 'refused' : 'blocked';
}
