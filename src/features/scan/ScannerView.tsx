import { useIsFocused, useNavigation } from 'expo-router';
import X from 'lucide/dist/esm/icons/x.mjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import type { Permission } from '@/platform/access';
import { askForCamera } from '@/platform/camera';
import { CodeScanner } from '@/platform/CodeScanner';
import { notify } from '@/ui/dialogs';
import { offerSettings } from '@/ui/offerSettings';
import { RoundButton } from '@/ui/RoundButton';
import { SpokenText } from '@/ui/SpokenText';
import { Colors, Radius, Spacing, white } from '@/ui/theme';

/** Opens the camera with the screen; it runs only while the screen is in front. */
export function useScanner(permitted: boolean) {
  const { t } = useI18n();
  const navigation = useNavigation();
  const inFront = useIsFocused();
  const [opened, setOpened] = useState(false);
  const answer = (permission: Permission) => {
    // The person's answer may have taken a while.
    if (!navigation.isFocused()) return;
    setOpened(permission === 'granted');
    if (permission === 'granted') return;
    const tell = permission === 'blocked' ? offerSettings : notify;
    void tell({
      title: t('details.inventoryScan.alert.cameraPermissionTitle'),
      message: t('details.inventoryScan.permission.camera'),
    });
  };
  const firstAnswer = useEffectEvent(answer);
  useEffect(() => {
    if (permitted) void askForCamera().then(firstAnswer);
  }, [permitted]);
  const open = () => void askForCamera().then(answer);
  return { visible: opened && inFront, open, close: () => setOpened(false) };
}

type Props = { onCode: (code: string) => void; onClose: () => void };

/** What the camera sees, until it sees a code. */
export function ScannerView({ onCode, onClose }: Props) {
  const { t } = useI18n();
  // The scanner goes on reporting for the moment that it takes to close.
  const found = useRef(false);
  const takeFirst = (code: string) => {
    if (found.current) return;
    found.current = true;
    onCode(code);
  };
  const [readsNothing, setReadsNothing] = useState(false);
  return (
    <View style={styles.picture}>
      <CodeScanner onCode={takeFirst} onFailure={() => setReadsNothing(true)} />
      <View style={styles.aim}>
        {readsNothing ? (
          <SpokenText role="alert" align="center" style={styles.failure}>
            {t('details.inventoryScan.error.readsNothing')}
          </SpokenText>
        ) : null}
      </View>
      <View style={styles.close}>
        <RoundButton Icon={X} tone="plain" label={t('details.inventoryScan.action.closeScanner')} onPress={onClose} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    aspectRatio: 4 / 3,
    maxHeight: 360,
    overflow: 'hidden',
    borderRadius: Radius.md,
    backgroundColor: Colors.light.text,
  },
  aim: {
    position: 'absolute',
    top: '22%',
    bottom: '22%',
    left: '12%',
    right: '12%',
    borderWidth: 3,
    borderColor: white,
    borderRadius: Radius.md,
    pointerEvents: 'none',
  },
  failure: { padding: Spacing.two, color: white, backgroundColor: Colors.light.text },
  close: { position: 'absolute', top: Spacing.two, right: Spacing.two },
});
