export async function withoutOtherTabs<T>(name: string, operation: () => Promise<T>): Promise<T> {
  // A plain http address has no locks, and keeps nothing that two tabs would share.
  return 'locks' in navigator ? navigator.locks.request(name, operation) : operation();
}

export function watchOtherTabs(key: string, onChange: () => void): () => void {
  const onStorage = (event: StorageEvent) => {
    // Without a key everything was deleted.
    if (event.key === key || event.key === null) onChange();
  };
  // A page that Back brings to life again has heard nothing meanwhile.
  const onPageShow = (event: PageTransitionEvent) => {
    if (event.persisted) onChange();
  };
  window.addEventListener('storage', onStorage);
  window.addEventListener('pageshow', onPageShow);
  return () => {
    window.removeEventListener('storage', onStorage);
    window.removeEventListener('pageshow', onPageShow);
  };
}
