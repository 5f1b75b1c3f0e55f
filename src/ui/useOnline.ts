import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

const subscribe = (listener: () => void) => onlineManager.subscribe(listener);

/** Whether writes go out now or wait for the network. */
export const useOnline = (): boolean => useSyncExternalStore(subscribe, () => onlineManager.isOnline());

/** Repeats a read outside the query cache when the network is back; queries see to it themselves. */
export function useNetworkReturn(readAgain: () => void): void {
  const whenBack = useEffectEvent(readAgain);
  useEffect(() => onlineManager.subscribe((online) => online && whenBack()), []);
}
