import { useIsFocused } from 'expo-router';
import { useEffectEvent, useLayoutEffect, useRef, type CSSProperties } from 'react';
import type { SheetLayerProps } from './SheetLayer';
import { doubleTapMs } from './theme';

/**
 * The browser's own modal, as for the dialogs: whichever opened last lies on top and alone hears Escape.
 * A page that is covered by another hides its sheet, which would hold the whole window otherwise.
 */
export function SheetLayer({ visible, ...sheet }: SheetLayerProps) {
  const inFront = useIsFocused();
  return visible && inFront ? <OpenSheet {...sheet} /> : null;
}

function OpenSheet({ label, question, onClose, onClosed, children }: Omit<SheetLayerProps, 'visible'>) {
  const dialog = useRef<HTMLDialogElement>(null);
  const sheet = useRef<HTMLDivElement>(null);
  const closed = useEffectEvent(() => onClosed?.());
  useLayoutEffect(() => {
    const opened = dialog.current;
    opened?.showModal();
    opened?.animate([{ pointerEvents: 'none' }, { pointerEvents: 'none' }], doubleTapMs);
    const duration = matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 250;
    sheet.current?.animate([{ transform: 'translateY(100%)' }, {}], { duration, easing: 'ease-out' });
    // Gives the focus back to where it was.
    return () => {
      opened?.close();
      closed();
    };
  }, []);

  return (
    <dialog
      ref={dialog}
      aria-label={label}
      aria-description={question}
      style={styles.layer}
      onCancel={(event) => {
        event.preventDefault();
        onClose();
      }}
    >
      <div style={styles.backdrop} onClick={onClose} />
      <div ref={sheet} style={styles.sheet}>
        {children}
      </div>
    </dialog>
  );
}

const styles = {
  layer: {
    display: 'flex',
    flexDirection: 'column',
    justifyContent: 'flex-end',
    width: '100%',
    maxWidth: 'none',
    height: '100%',
    maxHeight: 'none',
    padding: 0,
    border: 'none',
    overflow: 'hidden',
    background: 'transparent',
  },
  backdrop: { position: 'absolute', inset: 0, background: 'rgba(15, 23, 42, 0.34)' },
  sheet: { display: 'flex', flexDirection: 'column', position: 'relative' },
} satisfies Record<string, CSSProperties>;
