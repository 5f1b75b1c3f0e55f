import Check from 'lucide/dist/esm/icons/check.mjs';
import { StyleSheet, View } from 'react-native';
import { IconDrawing } from './IconDrawing';
import { Colors, white } from './theme';

/** Draws the box of a checkbox; what a finger hits is the control around it. */
export function TickBox({ ticked }: { ticked: boolean }) {
  return (
    <View style={[styles.box, ticked && styles.ticked]}>
      {ticked ? <IconDrawing of={Check} color={white} size={14} strokeWidth={3} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.light.textTertiary,
    borderRadius: 6,
  },
  ticked: { borderColor: Colors.light.accent, backgroundColor: Colors.light.accent },
});
