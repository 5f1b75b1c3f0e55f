import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Colors, Radius, Shadow, Spacing } from '@/ui/theme';
import type { TenantPreview } from './useTenantPreview';

/** Shows whose workspace the typed code opens. */
export function TenantBrand({ preview }: { preview: TenantPreview }) {
  const { t } = useI18n();
  const { logoUrl } = preview;
  const [failedLogoUrl, setFailedLogoUrl] = useState('');
  const brand = preview.name ?? t('app.brand.name');
  const previewLine = preview.loading
    ? t('auth.tenantPreview.loading')
    : preview.matched
      ? `${preview.resolvedCode} · ${brand}`
      : t(preview.resolvedCode ? 'auth.tenantPreview.notFound' : 'auth.tenantPreview.empty');

  return (
    <>
      <View style={styles.brand}>
        <View style={styles.frame}>
          <Image
            accessibilityLabel={t('auth.logoLabel', { brand })}
            // A phone draws no SVG in an image.
            source={logoUrl && logoUrl !== failedLogoUrl ? { uri: logoUrl } : require('@/../assets/login-logo.png')}
            onError={() => setFailedLogoUrl(logoUrl)}
            resizeMode="contain"
            style={styles.logo}
          />
        </View>
        <View style={[styles.names, styles.besideLogo]}>
          <AppText role="heading" aria-level={1} size="xl" weight="bold">
            {brand}
          </AppText>
          <AppText size="sm" color="secondary">
            {t(preview.matched ? 'auth.tenantPreview.matched' : 'auth.tenantPreview.mobileWorkspace')}
          </AppText>
        </View>
      </View>
      <View style={styles.preview}>
        <View style={styles.names}>
          <AppText size="xs" color="secondary">
            {t('auth.tenantPreview.label')}
          </AppText>
          <AppText size="sm" weight="medium" numberOfLines={1}>
            {previewLine}
          </AppText>
        </View>
        {preview.loading ? <ActivityIndicator size="small" color={Colors.light.accent} /> : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  brand: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  frame: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.full,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  logo: { width: 66, height: 66 },
  names: { flex: 1, gap: Spacing.half },
  // Two lines each still take no more room than the logo, whatever the font: the form stays where the page's first
  // picture has it.
  besideLogo: { marginVertical: -Spacing.three },
  preview: {
    minHeight: 58,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.two,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
});
