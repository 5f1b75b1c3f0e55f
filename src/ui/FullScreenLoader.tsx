import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { Colors, Spacing } from './theme';

export function FullScreenLoader({ label }: { label: string }) {
  return (
    <View style={styles.screen}>
      <ActivityIndicator aria-hidden size="large" color={Colors.light.accent} />
      <AppText size="sm" color="secondary" align="center">
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.four,
    padding: Spacing.four,
    backgroundColor: Colors.light.background,
  },
});
