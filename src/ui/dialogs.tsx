import { Alert, AppState, type AlertButton } from 'react-native';
import { translateApp } from '@/i18n/i18n';
import { usePageChange } from './usePageChange';

export type Notice = { title: string; message?: string; confirmLabel?: string };
export type Question = {
  title: string;
  message?: string;
  confirmLabel: string;
  cancelLabel?: string;
  destructive?: boolean;
  /** For a question that also reports something: it stays when its page is gone. Any other is answered with no then. */
  outlivesPage?: boolean;
};

/** Shows a message, and settles once the person has closed it. Alerts are shown here only. */
export async function notify({ title, message, confirmLabel }: Notice): Promise<void> {
  await show(title, message, [{ text: confirmLabel ?? translateApp('common.ok'), answer: true }]);
}

/** A two-button question: true when it was confirmed while its page was still in front. */
export async function ask(question: Question): Promise<boolean> {
  const { title, message, confirmLabel, cancelLabel, destructive, outlivesPage } = question;
  const askedOn = pagesSeen;
  const buttons: Button[] = [
    { text: cancelLabel ?? translateApp('common.cancel'), style: 'cancel', answer: false },
    { text: confirmLabel, style: destructive ? 'destructive' : 'default', answer: true },
  ];
  const confirmed = await show(title, message, buttons, !outlivesPage);
  return confirmed && (outlivesPage || askedOn === pagesSeen);
}

type Button = Pick<AlertButton, 'text' | 'style'> & { answer: boolean };

/** Functions that show the alerts again which Android has closed for a newer one, the newest last. */
const closed: (() => void)[] = [];
let newestShowing = 0;
let returnWatch: { remove: () => void } | undefined;

/** No phone ever shows an alert that comes while the app is away. */
function showOnReturn(present: () => void) {
  closed.push(present);
  returnWatch ??= AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    returnWatch?.remove();
    returnWatch = undefined;
    closed.pop()?.();
  });
}

function show(title: string, message: string | undefined, buttons: Button[], cancelable = false): Promise<boolean> {
  return new Promise((resolve) => {
    const present = () => {
      if (AppState.currentState === 'background') return showOnReturn(present);
      const showing = ++newestShowing;
      const settle = (answer: boolean) => {
        resolve(answer);
        closed.pop()?.();
      };
      Alert.alert(
        title,
        message,
        buttons.map(({ answer, ...button }) => ({ ...button, onPress: () => settle(answer) })),
        {
          // A tap beside it answers a question with no; a report stays until somebody has read it.
          cancelable,
          onDismiss: () => {
            if (showing === newestShowing) settle(false);
            else closed.push(present);
          },
        },
      );
    };
    present();
  });
}

let pagesSeen = 0;

/** The phone's system draws its alerts itself, and keeps them when the page has changed; a browser's are drawn here. */
export function DialogHost() {
  usePageChange(() => (pagesSeen += 1));
  return null;
}
