import { useEffect, useState, type ComponentType } from 'react';

const retryMs = 5000;

const load = (): Promise<ComponentType> =>
  import('./MessageProvider').then(
    ({ MessageProvider }) => MessageProvider,
    () => new Promise((resolve) => setTimeout(resolve, retryMs)).then(load),
  );

/** The message provider, once the first screen is drawn: a browser has its code to fetch, and nobody waits for that. */
export function Messages() {
  const [Provider, setProvider] = useState<ComponentType>();
  useEffect(() => {
    void load().then((provider) => setProvider(() => provider));
  }, []);
  return Provider ? <Provider /> : null;
}
