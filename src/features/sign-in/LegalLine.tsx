import { StyleSheet } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { openInAppBrowser } from '@/platform/inAppBrowser';
import { AppText } from '@/ui/AppText';
import { notify } from '@/ui/dialogs';
import { Spacing } from '@/ui/theme';
import { legalUrls } from './legalUrls';

export function LegalLine() {
  const { t } = useI18n();
  const open = (url: string) => {
    openInAppBrowser(url).catch(() =>
      notify({ title: t('auth.errors.legalOpenFailedTitle'), message: t('auth.errors.legalOpenFailedMessage') }),
    );
  };
  const link = (text: string, label: string, url: string) => (
    <AppText role="link" aria-label={label} size="xs" color="accent" style={styles.link} onPress={() => open(url)}>
      {text}
    </AppText>
  );

  return (
    <AppText size="xs" color="secondary" align="center" style={styles.line}>
      {t('auth.legal.agreePrefix')}
      {link(t('auth.legal.userAgreement'), t('auth.legal.openUserAgreement'), legalUrls.userAgreement)}
      {t('auth.legal.and')}
      {link(t('auth.legal.privacyPolicy'), t('auth.legal.openPrivacyPolicy'), legalUrls.privacyPolicy)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  // Two links in running text: tall lines keep them apart for a finger.
  line: { lineHeight: 28, paddingHorizontal: Spacing.two },
  link: { lineHeight: 28 },
});
