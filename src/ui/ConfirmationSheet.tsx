import X from 'lucide/dist/esm/icons/x.mjs';
import { use, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button, type ButtonTone } from './Button';
import { FailureText } from './FailureText';
import { IconDrawing } from './IconDrawing';
import { SheetLayer } from './SheetLayer';
import { TextField } from './TextField';
import { Colors, Radius, Shadow, Spacing, touchSize } from './theme';

export type ConfirmationSheetProps = {
  visible: boolean;
  title: string;
  description?: string;
  confirmLabel: string;
  cancelLabel?: string;
  closeLabel?: string;
  tone?: ButtonTone;
  loading?: boolean;
  /** The failure of the last write. */
  error?: unknown;
  errorFallback?: string;
  /** Gives the sheet a field for a reason. */
  reasonLabel?: string;
  reasonPlaceholder?: string;
  reasonRequired?: boolean;
  validationMessage?: string;
  initialValue?: string;
  inputMultiline?: boolean;
  onClose: () => void;
  onConfirm: (reason: string) => void;
};

/** Every write is confirmed here. The sheet never closes itself: a write that failed keeps it open, reason and all. */
export function ConfirmationSheet({
  visible,
  title,
  description,
  confirmLabel,
  cancelLabel,
  closeLabel,
  tone = 'primary',
  loading,
  error,
  errorFallback,
  reasonLabel,
  reasonPlaceholder,
  reasonRequired,
  validationMessage,
  initialValue = '',
  inputMultiline = true,
  onClose,
  onConfirm,
}: ConfirmationSheetProps) {
  const { t } = useI18n();
  const insets = use(SafeAreaInsetsContext);
  const { height } = useWindowDimensions();
  const [reason, setReason] = useState(initialValue);
  const [refusal, setRefusal] = useState('');

  // Each showing starts afresh.
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setReason(initialValue);
    setRefusal('');
  }

  const confirm = () => {
    const given = reason.trim();
    const refused = reasonRequired && !given;
    setRefusal(refused ? (validationMessage ?? t('common.reasonRequired')) : '');
    if (!refused) onConfirm(given);
  };

  return (
    <SheetLayer visible={visible} label={title} onClose={onClose}>
      <View
        style={[styles.sheet, { maxHeight: height * 0.82, paddingBottom: Math.max(Spacing.four, insets?.bottom ?? 0) }]}
      >
        <View style={styles.grabber} />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={styles.content}
        >
          <View style={styles.header}>
            <View style={styles.heading}>
              <AppText size="lg" weight="bold" role="heading">
                {title}
              </AppText>
              {description ? (
                <AppText size="sm" color="secondary">
                  {description}
                </AppText>
              ) : null}
            </View>
            <Pressable
              role="button"
              aria-label={closeLabel ?? t('common.close')}
              onPress={onClose}
              style={({ pressed }) => [styles.close, pressed && styles.pressed]}
            >
              <View style={styles.closeShape}>
                <IconDrawing of={X} color={Colors.light.textSecondary} size={20} />
              </View>
            </Pressable>
          </View>
          {reasonLabel ? (
            <TextField
              label={reasonLabel}
              required={reasonRequired}
              optional={!reasonRequired}
              placeholder={reasonPlaceholder}
              value={reason}
              onChangeText={setReason}
              error={refusal}
              multiline={inputMultiline}
              style={inputMultiline && styles.reason}
            />
          ) : null}
          <FailureText error={error} fallback={errorFallback ?? t('common.operationFailed')} />
        </ScrollView>
        <View style={styles.buttons}>
          <Button tone="ghost" disabled={loading} onPress={onClose} style={styles.button}>
            {cancelLabel ?? t('common.cancel')}
          </Button>
          <Button tone={tone} loading={loading} onPress={confirm} style={styles.button}>
            {confirmLabel}
          </Button>
        </View>
      </View>
    </SheetLayer>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 560,
    flexShrink: 1,
    gap: Spacing.four,
    padding: Spacing.four,
    borderTopLeftRadius: Radius.xl,
    borderTopRightRadius: Radius.xl,
    backgroundColor: Colors.light.background,
    ...Shadow.fab,
  },
  grabber: {
    alignSelf: 'center',
    width: 42,
    height: 4,
    borderRadius: Radius.full,
    backgroundColor: Colors.light.border,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: Spacing.four },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.three },
  heading: { flex: 1, gap: Spacing.one },
  close: {
    width: touchSize,
    height: touchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeShape: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
  },
  pressed: { opacity: 0.76 },
  reason: { minHeight: 96 },
  buttons: { flexDirection: 'row', gap: Spacing.two },
  button: { flex: 1 },
});
