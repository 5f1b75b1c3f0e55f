import { Alert } from 'react-native';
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
export function notify({ title, message, confirmLabel }: Notice): Promise<void> {
  return new Promise((resolve) => {
    Alert.alert(title, message, [{ text: confirmLabel ?? translateApp('common.ok'), onPress: () => resolve() }]);
  });
}

/** A two-button question: true when it was confirmed. */
export function ask({ title, message, confirmLabel, cancelLabel, destructive }: Question): Promise<boolean> {
  return new Promise((resolve) => {
    Alert.alert(
      title,
      message,
      [
        { text: cancelLabel ?? translateApp('common.cancel'), style: 'cancel', onPress: () => resolve(false) },
        { text: confirmLabel, style: destructive ? 'destructive' : 'default', onPress: () => resolve(true) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    );
  });
}

/** The phone's system draws its alerts itself; in the browser this holds the open one. */
export function DialogHost() {
  return null;
}
