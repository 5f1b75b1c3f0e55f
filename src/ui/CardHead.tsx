import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { cardName } from './cardName';
import { Spacing, white, widthForText } from './theme';

type Props = {
  /** A picture, an icon or a rank. */
  start?: ReactNode;
  title: string;
  /** Under the title, each on a line of its own; empty ones are left out. */
  lines?: (string | undefined)[];
  /** The record's status, or its amount. */
  end?: ReactNode;
  /** For the head of a whole page, where no text is cut. */
  large?: boolean;
  /** For a card in the main colour. */
  onAccent?: boolean;
};

/** What a card is about. Has to be a direct child of the card, which gets its name from it. */
export function CardHead({ start, title, lines = [], end, large, onAccent }: Props) {
  const ink = onAccent && styles.onAccent;
  return (
    <View ref={cardName(title, lines[0])} style={styles.head}>
      {start}
      <View style={styles.content}>
        <View style={[styles.texts, { flexBasis: widthForText(large ? 150 : 120) }]}>
          <AppText size={large ? 'lg' : 'sm'} weight="bold" numberOfLines={large ? 0 : 2} style={ink}>
            {title}
          </AppText>
          {lines.filter(Boolean).map((line, index) => (
            <AppText key={index} size={large ? 'sm' : 'xs'} color="secondary" numberOfLines={large ? 0 : 3} style={ink}>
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
  content: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    alignItems: 'flex-start',
    gap: Spacing.two,
  },
  texts: { flexGrow: 1, maxWidth: '100%', gap: Spacing.half },
  onAccent: { color: white },
});
