// A browser shows the app in as many tabs as one likes, over one store. A phone shows it once.

/** Runs an operation while no other tab runs one of the same name. */
export function withoutOtherTabs<T>(_name: string, operation: () => Promise<T>): Promise<T> {
  return operation();
}

/** Reports that another tab has changed what is stored under a key; returns the function that stops this. */
export function watchOtherTabs(_key: string, _onChange: () => void): () => void {
  return () => undefined;
}
