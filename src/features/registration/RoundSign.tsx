import { StyleSheet, View } from 'react-native';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius } from '@/ui/theme';

const tones = {
  accent: { color: Colors.light.accent, backgroundColor: Colors.light.accentSoft },
  success: { color: Colors.light.success, backgroundColor: Colors.light.successSoft },
  muted: { color: Colors.light.textTertiary, backgroundColor: Colors.light.backgroundMuted },
};

/** A large sign for the state of the application. */
export function RoundSign({ Icon, tone }: { Icon: IconShape; tone: keyof typeof tones }) {
  const { color, backgroundColor } = tones[tone];
  return (
    <View style={[styles.sign, { backgroundColor }]}>
      <IconDrawing of={Icon} color={color} size={34} />
    </View>
  );
}

const styles = StyleSheet.create({
  sign: { width: 68, height: 68, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.full },
});
