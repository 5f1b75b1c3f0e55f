import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Spacing } from '@/ui/theme';

type Props = {
  /** A picture, an icon or a rank. */
  start?: ReactNode;
  title: string;
  /** One line each, under the title. */
  lines?: string[];
  /** How it stands, or what it comes to. */
  end?: ReactNode;
  /** At the head of a whole page. */
  large?: boolean;
};

/** What a card is about. */
export function CardHead({ start, title, lines = [], end, large }: Props) {
  return (
    <View style={styles.head}>
      {start}
      <View style={styles.content}>
        <View style={styles.texts}>
          <AppText size={large ? 'lg' : 'sm'} weight="bold" numberOfLines={2}>
            {title}
          </AppText>
          {lines.map((line, place) => (
            <AppText key={place} size={large ? 'sm' : 'xs'} color="secondary" numberOfLines={1}>
              {line}
            </AppText>
          ))}
        </View>
        {end}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.three },
  // What stands at the end goes below texts that leave it no room.
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: Spacing.two },
  texts: { flexGrow: 1, flexBasis: 120, maxWidth: '100%', gap: Spacing.half },
});
