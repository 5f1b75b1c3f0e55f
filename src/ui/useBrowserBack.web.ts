import { useIsFocused, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

export function useBrowserBack(held: boolean, onBack: (leave: () => void) => void): void {
  const inFront = useIsFocused();
  const path = usePathname();
  const holdBack = useEffectEvent(onBack);
  // When a page above has closed, the router takes its address back a moment later: nobody leaves this page by that.
  const isOwnAddress = useEffectEvent(() => window.location.pathname === path);

  useEffect(() => {
    // The router hears of the browser's Back only after the address has changed, and can't hold it. Browsers
    // that lack this interface can't either.
    const history = 'navigation' in window ? window.navigation : undefined;
    if (!held || !inFront || !history) return;
    let decided = false;
    const onNavigate = (event: NavigateEvent) => {
      const { index, key, sameDocument } = event.destination;
      const back = event.navigationType === 'traverse' && index < (history.currentEntry?.index ?? 0);
      if (!back || decided || !isOwnAddress() || !event.cancelable || !sameDocument) return;
      event.preventDefault();
      holdBack(() => {
        decided = true;
        history.traverseTo(key);
      });
    };
    history.addEventListener('navigate', onNavigate);
    return () => history.removeEventListener('navigate', onNavigate);
  }, [held, inFront]);
}
