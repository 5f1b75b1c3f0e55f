import { Linking } from 'react-native';
import { translateApp } from '@/i18n/i18n';
import { ask, type Notice } from './dialogs';

/** Says what the phone doesn't let the app do, and leads to the system's settings, the only place to change that. */
export async function offerSettings({ title, message }: Notice): Promise<void> {
  const goes = await ask({ title, message, confirmLabel: translateApp('common.phoneSettings') });
  if (goes) await Linking.openSettings();
}
