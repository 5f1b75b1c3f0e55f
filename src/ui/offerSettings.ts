import { Linking } from 'react-native';
import { translateApp } from '@/i18n/i18n';
import { ask, type Notice } from './dialogs';

/** Tells what the person doesn't let the app do, and leads to the only place where that can still be changed. */
export async function offerSettings({ title, message }: Notice): Promise<void> {
  const goes = await ask({ title, message, confirmLabel: translateApp('common.phoneSettings') });
  if (goes) await Linking.openSettings();
}
