import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Colors, Radius } from '@/ui/theme';

const size = 64;

/** The person's picture, else the app's logo with their first letter. */
export function Avatar({ name, uri }: { name: string; uri?: string | null }) {
  const [failedUri, setFailedUri] = useState<string | null>(null);
  if (uri && uri !== failedUri) {
    return <Image source={{ uri }} resizeMode="cover" style={styles.picture} onError={() => setFailedUri(uri)} />;
  }
  return (
    <View style={styles.picture}>
      <Image source={require('@/../assets/login-logo.png')} resizeMode="contain" style={styles.logo} />
      <View style={styles.tag}>
        <AppText size="xs" weight="bold" color="accent">
          {Array.from(name)[0]?.toUpperCase() ?? ''}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.light.accentSoft,
    borderRadius: Radius.full,
    backgroundColor: Colors.light.backgroundMuted,
  },
  logo: { width: 42, height: 42 },
  tag: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.backgroundElement,
    boxShadow: '0 1px 4px rgba(18, 28, 42, 0.2)',
  },
});
