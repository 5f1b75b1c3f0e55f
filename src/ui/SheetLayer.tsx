import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Platform, Pressable, StyleSheet } from 'react-native';
import { doubleTapMs } from './theme';

export type SheetLayerProps = {
  visible: boolean;
  /** The name that a screen reader gives the sheet. */
  label: string;
  /** What the sheet asks: read out with the name. */
  question?: string;
  onClose: () => void;
  /** Runs when the sheet has left the screen. An iPhone opens no other sheet before that. */
  onClosed?: () => void;
  children: ReactNode;
};

/** Lays a sheet at the bottom, over the dimmed page; a tap beside it and the system's Back close it. */
export function SheetLayer({ visible, onClose, onClosed, children }: SheetLayerProps) {
  const closed = useEffectEvent(() => onClosed?.());
  const openedAt = useRef(0);
  // A notification may open another page meanwhile. The sheet would lie over that as well, and takes no taps: the page
  // that it belongs to is covered.
  const page = use(NavigationContext);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!visible || !page) return;
    if (!page.isFocused()) close();
    return page.addListener('blur', () => close());
  }, [visible, page]);
  useEffect(() => {
    if (!visible) return;
    openedAt.current = Date.now();
    // Android doesn't report the end, and waits for nothing.
    if (Platform.OS !== 'ios') return () => closed();
  }, [visible]);
  return (
    <Modal
      visible={visible}
      transparent
      animationType="slide"
      // An iPhone would turn itself upright for the sheet.
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
      onRequestClose={onClose}
      onDismiss={onClosed}
    >
      <KeyboardAvoidingView
        behavior="padding"
        style={styles.layer}
        onAccessibilityEscape={onClose}
        onStartShouldSetResponderCapture={() => Date.now() - openedAt.current < doubleTapMs}
      >
        <Pressable accessible={false} testID="sheet-backdrop" onPress={onClose} style={StyleSheet.absoluteFill} />
        {children}
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(15, 23, 42, 0.34)' },
});
