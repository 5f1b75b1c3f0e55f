import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useSessionStore } from '@/frame/session';

/** Runs `onChange` when another page has come to the front, or the same one for another person. */
export function usePageChange(onChange: () => void): void {
  const path = usePathname();
  const token = useSessionStore((session) => session.token);
  const tell = useEffectEvent(onChange);
  useEffect(() => () => tell(), [path, token]);
}
