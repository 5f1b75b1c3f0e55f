import { Alert, type AlertButton } from 'react-native';
import { translateApp } from '@/i18n/i18n';

export type Notice = { title: string; message?: string; confirmLabel?: string };
export type Question = {
  title: string;
  message?: string;
  confirmLabel: string;
  cancelLabel?: string;
  destructive?: boolean;
};

/** The only way to tell something in an alert; settles once it has been read and closed. */
export async function notify({ title, message, confirmLabel }: Notice): Promise<void> {
  await show(title, message, [{ text: confirmLabel ?? translateApp('common.ok'), answer: true }]);
}

/** A two-button question: true when it was confirmed. */
export function ask({ title, message, confirmLabel, cancelLabel, destructive }: Question): Promise<boolean> {
  return show(title, message, [
    { text: cancelLabel ?? translateApp('common.cancel'), style: 'cancel', answer: false },
    { text: confirmLabel, style: destructive ? 'destructive' : 'default', answer: true },
  ]);
}

type Button = Pick<AlertButton, 'text' | 'style'> & { answer: boolean };

/** What shows the alerts again that Android has closed for a newer one, the newest last. */
const closed: (() => void)[] = [];
let newestShowing = 0;

function show(title: string, message: string | undefined, buttons: Button[]): Promise<boolean> {
  return new Promise((resolve) => {
    const present = () => {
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
          // Only a question can be left without pressing a button.
          cancelable: buttons.length > 1,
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

/** The phone's system draws its alerts itself; in the browser this holds the open one. */
export function DialogHost() {
  return null;
}
