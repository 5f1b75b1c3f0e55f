import Smartphone from 'lucide/dist/esm/icons/smartphone.mjs';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { CaptchaButton } from '@/ui/CaptchaButton';
import { SentFields } from '@/ui/SentFields';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { Spacing } from '@/ui/theme';
import { SectionTitle } from './SectionTitle';
import type { Registration } from './useRegistration';

export function PhoneStep({ registration }: { registration: Registration }) {
  const { t } = useI18n();
  const { phone, smsCode, sms, busy, change, verifyPhone } = registration;
  return (
    <SurfaceCard>
      <SectionTitle
        Icon={Smartphone}
        title={t('auth.registration.phone.title')}
        description={t('auth.registration.phone.description')}
      />
      <SentFields sent={busy}>
        <TextField
          label={t('auth.registration.fields.phone')}
          required
          placeholder={t('auth.registration.fields.phonePlaceholder')}
          keyboardType="phone-pad"
          autoComplete="tel"
          maxLength={11}
          value={phone}
          onChangeText={(text) => change({ phone: text })}
        />
        <View style={styles.row}>
          <View style={styles.field}>
            <TextField
              label={t('auth.registration.fields.captcha')}
              required
              placeholder={t('auth.registration.fields.captchaPlaceholder')}
              keyboardType="number-pad"
              autoComplete="off"
              maxLength={4}
              value={sms.answer}
              onChangeText={sms.setAnswer}
              onSubmitEditing={sms.send}
            />
          </View>
          <CaptchaButton captcha={sms.captcha} />
        </View>
        <View style={styles.row}>
          <View style={styles.field}>
            <TextField
              label={t('auth.registration.fields.smsCode')}
              required
              placeholder={t('auth.registration.fields.smsCodePlaceholder')}
              keyboardType="number-pad"
              autoComplete="one-time-code"
              maxLength={8}
              value={smsCode}
              onChangeText={(text) => change({ smsCode: text })}
              onSubmitEditing={verifyPhone}
            />
          </View>
          <Button
            tone="secondary"
            size="sm"
            loading={sms.sending}
            disabled={sms.seconds > 0}
            onPress={sms.send}
            style={styles.code}
          >
            {sms.seconds > 0
              ? t('auth.registration.actions.resendAfter', { seconds: sms.seconds })
              : t('auth.registration.actions.getCode')}
          </Button>
        </View>
      </SentFields>
      <Button loading={busy} onPress={verifyPhone}>
        {t('auth.registration.actions.verifyContinue')}
      </Button>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  // What stands beside a field is level with its input, however many lines its label takes.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: Spacing.two },
  field: { flex: 1, minWidth: 72 },
  code: { minWidth: 114, minHeight: 48 },
});
