import RefreshCw from 'lucide/dist/esm/icons/refresh-cw.mjs';
import { useEffect, useEffectEvent, useRef, type CSSProperties, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { IconDrawing } from './IconDrawing';
import type { PullToRefreshProps, RefreshButtonProps } from './PullToRefresh';
import { Colors, Radius, Spacing, touchSize } from './theme';

/** The page follows half the way of the finger, and refreshes from this distance on: what Android does. */
const resistance = 0.5;
const refreshDistance = 64;

/** The browser's scroll view comes as the child. */
export function PullToRefresh({ onRefresh, pullDistance, children }: PullToRefreshProps & { children?: ReactNode }) {
  const frame = useRef<HTMLDivElement>(null);
  const refresh = useEffectEvent(onRefresh);

  useEffect(() => {
    const element = frame.current;
    if (!element) return;
    let start: { x: number; y: number } | undefined;
    let distance = 0;
    let pulling = false;

    const touchStart = ({ touches, target }: TouchEvent) => {
      const finger = touches.length === 1 ? touches[0] : undefined;
      start = finger && isAtTop(target, element) ? { x: finger.clientX, y: finger.clientY } : undefined;
    };
    const touchMove = (event: TouchEvent) => {
      const finger = event.touches[0];
      if (!start || !finger) return;
      const down = finger.clientY - start.y;
      const across = Math.abs(finger.clientX - start.x);
      if (!pulling) {
        if (Math.max(Math.abs(down), across) < 4) return;
        pulling = down > across && event.cancelable;
        if (!pulling) start = undefined;
      }
      if (!pulling) return;
      // Otherwise the browser pulls as well, and loads the whole app again.
      event.preventDefault();
      distance = Math.max(0, down * resistance);
      pullDistance.setValue(distance);
    };
    const touchEnd = ({ type }: TouchEvent) => {
      if (pulling) {
        if (type === 'touchend' && distance >= refreshDistance) refresh();
        Animated.timing(pullDistance, { toValue: 0, duration: 180, useNativeDriver: false }).start();
      }
      start = undefined;
      pulling = false;
    };

    element.addEventListener('touchstart', touchStart, { passive: true });
    element.addEventListener('touchmove', touchMove, { passive: false });
    element.addEventListener('touchend', touchEnd);
    element.addEventListener('touchcancel', touchEnd);
    return () => {
      element.removeEventListener('touchstart', touchStart);
      element.removeEventListener('touchmove', touchMove);
      element.removeEventListener('touchend', touchEnd);
      element.removeEventListener('touchcancel', touchEnd);
    };
  }, [pullDistance]);

  return (
    <div ref={frame} style={styles.frame}>
      {children}
    </div>
  );
}

/** Nothing under the finger could be scrolled back first: neither the page nor a list within it. */
function isAtTop(target: EventTarget | null, frame: Element): boolean {
  for (let element = target as Element | null; element && element !== frame; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
}

/** For mouse, keyboard and screen reader, in the space that ends the page. */
export function RefreshButton({ label, refreshing, onPress }: RefreshButtonProps) {
  return (
    <div style={styles.corner}>
      <button
        type="button"
        aria-label={label}
        title={label}
        aria-busy={refreshing}
        onClick={onPress}
        style={styles.button}
      >
        <IconDrawing of={RefreshCw} color={Colors.light.textTertiary} size={18} />
      </button>
    </div>
  );
}

const styles = {
  frame: { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 },
  corner: { position: 'absolute', bottom: Spacing.two, left: 0, right: 0, display: 'flex', justifyContent: 'center' },
  button: {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    width: touchSize,
    height: touchSize,
    padding: 0,
    border: 'none',
    borderRadius: Radius.full,
    background: 'transparent',
    cursor: 'pointer',
  },
} satisfies Record<string, CSSProperties>;
