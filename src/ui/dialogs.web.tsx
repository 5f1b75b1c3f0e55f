import { useId, useLayoutEffect, useRef, type CSSProperties } from 'react';
import { create } from 'zustand';
import { translateApp } from '@/i18n/i18n';
import type { Notice, Question } from './dialogs';
import { Colors, Radius, Spacing } from './theme';
import { usePageChange } from './usePageChange';

type Dialog = {
  id: number;
  title: string;
  message?: string;
  buttons: { label: string; answer: boolean; destructive?: boolean }[];
  /** Closes when its page does, as questions about the page do. */
  goesWithPage: boolean;
  close: (answer: boolean) => void;
};

let lastId = 0;

/** One dialog at a time; the others wait for it. */
const useDialogs = create<{ waiting: Dialog[] }>(() => ({ waiting: [] }));

function show(dialog: Omit<Dialog, 'id' | 'close'>): Promise<boolean> {
  return new Promise((resolve) => {
    const entry: Dialog = {
      ...dialog,
      id: ++lastId,
      close: (answer) => {
        useDialogs.setState(({ waiting }) => ({ waiting: waiting.filter((other) => other !== entry) }));
        resolve(answer);
      },
    };
    useDialogs.setState(({ waiting }) => ({ waiting: [...waiting, entry] }));
  });
}

export async function notify({ title, message, confirmLabel }: Notice): Promise<void> {
  const buttons = [{ label: confirmLabel ?? translateApp('common.ok'), answer: true }];
  await show({ title, message, buttons, goesWithPage: false });
}

export function ask(question: Question): Promise<boolean> {
  const { title, message, confirmLabel, cancelLabel, destructive, outlivesPage } = question;
  return show({
    title,
    message,
    goesWithPage: !outlivesPage,
    buttons: [
      { label: cancelLabel ?? translateApp('common.cancel'), answer: false },
      { label: confirmLabel, answer: true, destructive },
    ],
  });
}

export function DialogHost() {
  const dialog = useDialogs((state) => state.waiting[0]);
  usePageChange(() => {
    for (const { goesWithPage, close } of useDialogs.getState().waiting) if (goesWithPage) close(false);
  });
  return dialog ? <OpenDialog key={dialog.id} dialog={dialog} /> : null;
}

function open(element: HTMLDialogElement | null, { goesWithPage, buttons }: Dialog) {
  const isTyping = document.activeElement?.matches('input, textarea');
  element?.showModal();
  // Somebody may be typing: the next space would close the report unread, and with it the offer to send again.
  if (!goesWithPage && (isTyping || buttons.length > 1)) element?.focus();
}

/** The browser's own modal: it keeps the focus inside and gives it back when it closes. */
function OpenDialog({ dialog }: { dialog: Dialog }) {
  const element = useRef<HTMLDialogElement>(null);
  const id = useId();
  useLayoutEffect(() => {
    const opened = element.current;
    open(opened, dialog);
    // Removing an open dialog wouldn't give the focus back.
    return () => opened?.close();
  }, [dialog]);

  return (
    <dialog
      ref={element}
      role="alertdialog"
      tabIndex={-1}
      aria-labelledby={`${id}-title`}
      aria-describedby={dialog.message ? `${id}-message` : undefined}
      style={styles.dialog}
      // Cancelling the event `cancel` isn't enough: at the third Escape the browser closes the dialog all the same.
      onKeyDown={(event) => {
        if (event.key === 'Escape' && !dialog.goesWithPage) event.preventDefault();
        // Where somebody was typing, the dialog itself has the focus. Enter presses a report's button all the same, and as
        // a key: a click wouldn't tell `keyboard.web.ts` to keep it out of the field behind while it is held.
        const isReport = event.target === event.currentTarget && dialog.buttons.length === 1;
        if (event.key === 'Enter' && isReport && !event.repeat) {
          event.preventDefault();
          event.currentTarget.querySelector('button')?.dispatchEvent(new KeyboardEvent('keydown', event.nativeEvent));
        }
      }}
      onCancel={(event) => {
        // Escape answers a question with its cancel button; a report stays until somebody has read it.
        event.preventDefault();
        if (dialog.goesWithPage) dialog.close(false);
      }}
      // A phone's second back gesture closes it all the same, and every later dialog would wait for it.
      onClose={() => open(element.current, dialog)}
    >
      <h2 id={`${id}-title`} style={styles.title}>
        {dialog.title}
      </h2>
      {dialog.message ? (
        <p id={`${id}-message`} style={styles.message}>
          {dialog.message}
        </p>
      ) : null}
      <div style={styles.buttons}>
        {dialog.buttons.map(({ label, answer, destructive }) => (
          <button
            key={label}
            type="button"
            onClick={() => dialog.close(answer)}
            style={{ ...styles.button, color: destructive ? Colors.light.danger : Colors.light.accent }}
          >
            {label}
          </button>
        ))}
      </div>
    </dialog>
  );
}

// The same families as all other texts in the browser.
const font = '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';

const styles = {
  dialog: {
    boxSizing: 'border-box',
    width: 'min(340px, calc(100vw - 48px))',
    maxHeight: '80vh',
    padding: Spacing.five,
    border: 'none',
    outline: 'none',
    borderRadius: Radius.lg,
    background: Colors.light.backgroundElement,
    boxShadow: '0 12px 40px rgba(18, 28, 42, 0.3)',
    fontFamily: font,
  },
  title: { margin: 0, fontSize: 18, lineHeight: '25px', color: Colors.light.text, overflowWrap: 'anywhere' },
  message: {
    margin: `${Spacing.two}px 0 0`,
    fontSize: 14,
    lineHeight: '20px',
    color: Colors.light.textSecondary,
    overflowWrap: 'anywhere',
    whiteSpace: 'pre-wrap',
  },
  buttons: { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: Spacing.two, marginTop: Spacing.four },
  button: {
    minHeight: 44,
    minWidth: 64,
    padding: `0 ${Spacing.three}px`,
    border: 'none',
    borderRadius: Radius.md,
    background: 'transparent',
    fontFamily: font,
    fontSize: 16,
    fontWeight: 600,
    cursor: 'pointer',
  },
} satisfies Record<string, CSSProperties>;
