import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText, type TextColor } from './AppText';
import { cardName } from './cardName';
import { RecordCard } from './RecordCard';
import { Spacing, widthForText } from './theme';

type MoneyProps = {
  start?: ReactNode;
  title: string;
  /** Under the title; the first one leaves room for what belongs to the amount. Empty ones are left out. */
  lines: string[];
  amount: string;
  color?: TextColor;
  /** The record's status, or what else belongs to the amount. */
  below: ReactNode;
};

/** A record in a list that is about money: whom or what it concerns, and what it comes to. */
export function MoneyCard({ detail, ...record }: MoneyProps & { detail?: Href }) {
  const { t } = useI18n();
  return (
    <RecordCard detail={detail} detailLabel={t('finance.action.viewDetail')}>
      <MoneyLines {...record} />
    </RecordCard>
  );
}

/** The same within a card that holds more. */
export function MoneyLines({ start, title, lines: [first = '', ...others], amount, color, below }: MoneyProps) {
  return (
    <View ref={cardName(title, first)} style={styles.card}>
      {start}
      <View style={styles.lines}>
        <Line
          end={
            <AppText weight="bold" color={color} style={styles.amount}>
              {amount}
            </AppText>
          }
        >
          <AppText size="sm" weight="bold" numberOfLines={2}>
            {title}
          </AppText>
        </Line>
        <Line end={typeof below === 'string' ? <SmallText>{below}</SmallText> : <View>{below}</View>}>
          <SmallText>{first}</SmallText>
        </Line>
        {others.filter(Boolean).map((line, index) => (
          <SmallText key={index}>{line}</SmallText>
        ))}
      </View>
    </View>
  );
}

function SmallText({ children }: { children: string }) {
  return (
    <AppText size="xs" color="secondary" numberOfLines={2}>
      {children}
    </AppText>
  );
}

/** What stands at its end goes below a text that leaves it no room. */
function Line({ children, end }: { children: ReactNode; end: ReactNode }) {
  return (
    <View style={styles.line}>
      <View style={[styles.text, { flexBasis: widthForText(120) }]}>{children}</View>
      {end}
    </View>
  );
}

/** The position on the page, or the server's own rank; the first three of the page stand out. */
export function Rank({ index, rank }: { index: number; rank?: unknown }) {
  return (
    <AppText weight="bold" align="center" color={index < 3 ? 'warning' : 'secondary'} style={styles.rank}>
      {display(rank, String(index + 1))}
    </AppText>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: Spacing.three },
  lines: { flex: 1, gap: Spacing.half },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: Spacing.three },
  text: { flexGrow: 1, maxWidth: '100%' },
  amount: { fontVariant: ['tabular-nums'] },
  rank: { minWidth: 24 },
});
