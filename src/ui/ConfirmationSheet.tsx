import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { BottomSheet, SheetHeader, sheetStyles } from './BottomSheet';
import { Button, type ButtonTone } from './Button';
import { FailureText } from './FailureText';
import { TextField } from './TextField';

export type ConfirmationSheetProps = {
  visible: boolean;
  title: string;
  description?: string;
  confirmLabel: string;
  cancelLabel?: string;
  /** What a screen reader calls the cross. */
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
  /** The text of the field each time the sheet opens. */
  initialValue?: string;
  /** `false` for what fits on one line. */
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
  const [reason, setReason] = useState(initialValue);
  const [refusal, setRefusal] = useState('');

  // The sheet starts afresh each time it opens.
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
    <BottomSheet visible={visible} label={title} question={description} maxHeight={0.82} onClose={onClose}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={sheetStyles.scroll}
        contentContainerStyle={sheetStyles.content}
      >
        <SheetHeader title={title} description={description} closeLabel={closeLabel} onClose={onClose} />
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
          />
        ) : null}
        <FailureText error={error} fallback={errorFallback ?? t('common.operationFailed')} />
      </ScrollView>
      <View style={sheetStyles.buttons}>
        <Button tone="ghost" disabled={loading} onPress={onClose} style={sheetStyles.button}>
          {cancelLabel ?? t('common.cancel')}
        </Button>
        <Button tone={tone} loading={loading} onPress={confirm} style={sheetStyles.button}>
          {confirmLabel}
        </Button>
      </View>
    </BottomSheet>
  );
}
