import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { Spacing } from './theme';

type Props = {
  picture: ReactNode;
  name: string;
  /** One line each, under the name. */
  lines: string[];
  chip: ReactNode;
};

export function ProductHeader({ picture, name, lines, chip }: Props) {
  return (
    <View style={styles.row}>
      {picture}
      <View style={styles.texts}>
        <AppText size="sm" weight="bold" numberOfLines={2}>
          {name}
        </AppText>
        {lines.map((line, place) => (
          <AppText key={place} size="xs" color="secondary" numberOfLines={1}>
            {line}
          </AppText>
        ))}
      </View>
      {chip}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.three },
  texts: { flex: 1, gap: Spacing.half },
});
