import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { SpokenText } from '@/ui/SpokenText';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInput>;
  label: string;
  Icon: IconShape;
  error?: string;
  /** A control at the end of the field. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function LoginField({ label, Icon, error, right, style, onFocus, onBlur, ...input }: Props) {
  const [focused, setFocused] = useState(false);
  // React Native's types don't know this one; the browser's screen readers do.
  const invalid = { 'aria-invalid': Boolean(error) };
  return (
    <View style={[styles.field, style]}>
      <AppText size="sm" weight="semibold" color={error ? 'danger' : 'primary'}>
        {label}
      </AppText>
      <View style={[styles.shell, focused && styles.focused, error ? styles.failed : null]}>
        <IconDrawing of={Icon} color={Colors.light.textTertiary} size={22} />
        <TextInput
          accessibilityLabel={label}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="next"
          placeholderTextColor={Colors.light.textTertiary}
          {...invalid}
          {...input}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={styles.input}
        />
        {right}
      </View>
      {error ? (
        <SpokenText size="xs" color="danger" role="alert">
          {error}
        </SpokenText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  shell: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 10,
    borderWidth: 1,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  focused: { borderColor: Colors.light.accent, boxShadow: `0 0 0 3px ${Colors.light.accentSoft}` },
  failed: { borderColor: Colors.light.danger },
  // The box around the input shows the focus.
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    textOverflow: 'ellipsis',
    fontSize: 16,
    color: Colors.light.text,
    outlineWidth: 0,
  },
});
