import { router } from 'expo-router';
import Building from 'lucide/dist/esm/icons/building.mjs';
import CircleX from 'lucide/dist/esm/icons/circle-x.mjs';
import Eye from 'lucide/dist/esm/icons/eye.mjs';
import EyeOff from 'lucide/dist/esm/icons/eye-off.mjs';
import LockKeyhole from 'lucide/dist/esm/icons/lock-keyhole.mjs';
import ScanLine from 'lucide/dist/esm/icons/scan-line.mjs';
import UserRound from 'lucide/dist/esm/icons/user-round.mjs';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type TextInput } from 'react-native';
import { appEnv } from '@/frame/environment';
import { loadPasswordEncryption } from '@/frame/passwordEncryption';
import { normalizeApiBaseUrl } from '@/frame/restClient';
import { useI18n } from '@/i18n/i18n';
import { loadMessages } from '@/i18n/messages';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { CaptchaButton } from '@/ui/CaptchaButton';
import { notify } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Shadow, Spacing, touchSize } from '@/ui/theme';
import { TickBox } from '@/ui/TickBox';
import { notifyServiceMissing, useCaptcha } from '@/ui/useCaptcha';
import { LegalLine } from './LegalLine';
import { LoginField } from './LoginField';
import { LoginFrame } from './LoginFrame';
import { checkLogin, type LoginValues } from './loginRules';
import { readRememberedLogin } from './rememberedLogin';
import { signIn } from './signIn';
import { TenantBrand } from './TenantBrand';
import { useTenantPreview } from './useTenantPreview';

/** `linkedTenantCode` names the company of the link that was opened, if it names one. */
export function LoginScreen({ linkedTenantCode }: { linkedTenantCode: string }) {
  const { t, locale } = useI18n();
  const baseUrl = appEnv.apiBaseUrl && normalizeApiBaseUrl(appEnv.apiBaseUrl);
  const [values, setValues] = useState<LoginValues>({
    tenantCode: linkedTenantCode,
    username: '',
    password: '',
    verifyCode: '',
  });
  const [checked, setChecked] = useState(false);
  const [remember, setRemember] = useState(true);
  const [passwordHidden, setPasswordHidden] = useState(true);
  const [submitting, setSubmitting] = useState(false);
  const usernameField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  const verifyCodeField = useRef<TextInput>(null);

  const change = (next: Partial<LoginValues>) => setValues((current) => ({ ...current, ...next }));
  const preview = useTenantPreview(values.tenantCode, baseUrl);
  const captcha = useCaptcha({
    baseUrl,
    onNew: () => change({ verifyCode: '' }),
    failure: { title: 'auth.errors.captchaLoadFailed', message: 'auth.errors.tryLaterContactAdmin' },
  });
  const errors = checked ? checkLogin(values) : {};
  const errorOf = (field: keyof LoginValues) => errors[field] && t(errors[field]);

  // The picture's answer is asked for in the language of the screen; the texts behind it load meanwhile.
  const { refresh } = captcha;
  const newestRefresh = useRef(refresh);
  useEffect(() => {
    newestRefresh.current = refresh;
  });
  useEffect(() => {
    const timer = setTimeout(() => {
      void newestRefresh.current();
      Promise.all([loadPasswordEncryption(), loadMessages(locale, ['rest'])]).catch(() => undefined);
    }, 0);
    return () => clearTimeout(timer);
  }, [locale]);

  useEffect(() => {
    let current = true;
    void readRememberedLogin().then(({ tenantCode, username }) => {
      if (!current) return;
      if (tenantCode && !linkedTenantCode) change({ tenantCode });
      if (username) change({ username });
    });
    return () => {
      current = false;
    };
  }, [linkedTenantCode]);

  const submit = async () => {
    const passes = Object.keys(checkLogin(values)).length === 0;
    // After a refusal the emptied captcha is a new question, and no mistake.
    setChecked(!passes);
    if (submitting || !passes) return;
    if (!baseUrl) return notifyServiceMissing();
    setSubmitting(true);
    try {
      await signIn({ values, captchaId: captcha.captcha?.id ?? '', baseUrl, remember });
    } catch (error) {
      await captcha.refresh();
      await notify({
        title: t('auth.errors.signInFailed'),
        message: errorText(error, t('auth.errors.tryLaterContactAdmin')),
      });
    } finally {
      setSubmitting(false);
    }
  };

  return (
    <LoginFrame>
      <TenantBrand preview={preview} />
      <View role="form" style={styles.card}>
        <LoginField
          label={t('auth.fields.tenantCode')}
          Icon={Building}
          placeholder={t('auth.errors.tenantCodeRequired')}
          autoComplete="organization"
          value={values.tenantCode}
          onChangeText={(tenantCode) => change({ tenantCode })}
          onSubmitEditing={() => usernameField.current?.focus()}
          error={errorOf('tenantCode')}
        />
        <LoginField
          ref={usernameField}
          label={t('auth.fields.account')}
          Icon={UserRound}
          placeholder={t('auth.errors.usernameRequired')}
          autoComplete="username"
          value={values.username}
          onChangeText={(username) => change({ username })}
          onSubmitEditing={() => passwordField.current?.focus()}
          error={errorOf('username')}
          right={
            values.username ? (
              <FieldButton
                Icon={CircleX}
                label={t('auth.actions.clearAccount')}
                onPress={() => change({ username: '' })}
              />
            ) : null
          }
        />
        <LoginField
          ref={passwordField}
          label={t('auth.fields.password')}
          Icon={LockKeyhole}
          placeholder={t('auth.errors.passwordRequired')}
          autoComplete="current-password"
          returnKeyType="done"
          secureTextEntry={passwordHidden}
          value={values.password}
          onChangeText={(password) => change({ password })}
          onSubmitEditing={() => verifyCodeField.current?.focus()}
          error={errorOf('password')}
          right={
            <FieldButton
              Icon={passwordHidden ? Eye : EyeOff}
              label={t(passwordHidden ? 'auth.actions.showPassword' : 'auth.actions.hidePassword')}
              onPress={() => setPasswordHidden(!passwordHidden)}
            />
          }
        />
        <View style={styles.captchaRow}>
          <LoginField
            ref={verifyCodeField}
            label={t('auth.fields.captcha')}
            Icon={ScanLine}
            placeholder={t('auth.errors.captchaRequired')}
            keyboardType="number-pad"
            autoComplete="off"
            maxLength={4}
            returnKeyType="done"
            value={values.verifyCode}
            onChangeText={(verifyCode) => change({ verifyCode })}
            onSubmitEditing={submit}
            error={errorOf('verifyCode')}
            style={styles.captchaField}
          />
          <CaptchaButton captcha={captcha} style={styles.captcha} />
        </View>
        <View style={styles.options}>
          <Pressable
            role="checkbox"
            aria-checked={remember}
            onPress={() => setRemember(!remember)}
            style={styles.remember}
          >
            <TickBox ticked={remember} />
            <AppText size="sm" color="secondary">
              {t('auth.rememberAccount')}
            </AppText>
          </Pressable>
          <Pressable
            role="button"
            onPress={() => notify({ title: t('auth.forgot.title'), message: t('auth.forgot.contactAdmin') })}
            style={styles.link}
          >
            <AppText size="sm" weight="semibold" color="accent">
              {t('auth.actions.forgot')}
            </AppText>
          </Pressable>
        </View>
        <Button loading={submitting} onPress={submit}>
          {t('auth.actions.signIn')}
        </Button>
        <Pressable
          role="button"
          aria-label={t('auth.actions.register')}
          onPress={() => router.push('/(auth)/register')}
          style={styles.registration}
        >
          <View style={styles.registrationText}>
            <AppText size="xs" color="secondary">
              {t('auth.register.question')}
            </AppText>
            <AppText size="sm" weight="semibold" color="accent">
              {t('auth.actions.register')}
            </AppText>
          </View>
          <AppText size="lg" color="secondary">
            ›
          </AppText>
        </Pressable>
      </View>
      <LegalLine />
    </LoginFrame>
  );
}

function FieldButton({ Icon, label, onPress }: { Icon: IconShape; label: string; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.fieldButton}>
      <IconDrawing of={Icon} color={Colors.light.textTertiary} size={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Spacing.four,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.four,
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  fieldButton: { width: touchSize, height: 48, alignItems: 'center', justifyContent: 'center' },
  // Where the browser enlarges the page, the picture goes below the field: beside it no letter would have room.
  // Without `alignItems`: in a row that wraps, phones would leave out the picture's upper margin.
  captchaRow: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.two },
  captchaField: { flex: 1, minWidth: 96 },
  // Level with the input beside it, below that one's label.
  captcha: { marginTop: 20 + Spacing.two },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: Spacing.three },
  remember: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  link: { minHeight: touchSize, justifyContent: 'center' },
  registration: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  registrationText: { flex: 1, gap: Spacing.half },
});
