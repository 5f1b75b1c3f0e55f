import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText, type TextColor } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { RecordCard } from '@/ui/RecordCard';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = {
  start?: ReactNode;
  title: string;
  lines: string[];
  amount: string;
  color?: TextColor;
  /** How it stands, or what else belongs to the amount. */
  below: ReactNode;
  detail?: Href;
};

/** A record of finance in a list: whom it concerns, and what it comes to. */
export function MoneyCard({ start, title, lines, amount, color, below, detail }: Props) {
  const { t } = useI18n();
  return (
    <RecordCard detail={detail} detailLabel={t('finance.action.viewDetail')}>
      <CardHead
        start={start}
        title={title}
        lines={lines}
        end={
          <View style={styles.end}>
            <AppText weight="bold" color={color} style={styles.amount}>
              {amount}
            </AppText>
            {typeof below === 'string' ? (
              <AppText size="xs" color="secondary">
                {below}
              </AppText>
            ) : (
              <View>{below}</View>
            )}
          </View>
        }
      />
    </RecordCard>
  );
}

/** The place on the page; the first three stand out. */
export function Rank({ place }: { place: number }) {
  return (
    <AppText weight="bold" align="center" color={place < 3 ? 'warning' : 'secondary'} style={styles.rank}>
      {place + 1}
    </AppText>
  );
}

type FlowProps = {
  /** Which way the money went. It gives the sign, whatever the amount says. */
  out: boolean;
  title: string;
  who: unknown[];
  how: unknown[];
  more?: string;
  amount: unknown;
  below: string;
};

/** Money that has moved. */
export function FlowCard({ out, title, who, how, more = '', amount, below }: FlowProps) {
  const color = out ? 'danger' : 'success';
  const joined = (facts: unknown[]) => facts.map((fact) => display(fact)).join(' · ');
  return (
    <MoneyCard
      start={<View style={[styles.dot, { backgroundColor: Colors.light[color] }]} />}
      title={title}
      lines={[joined(who), joined(how), more]}
      amount={`${out ? '-' : '+'}${money(amount)}`}
      color={color}
      below={below}
    />
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: Spacing.one },
  amount: { fontVariant: ['tabular-nums'] },
  rank: { minWidth: 24 },
  dot: { width: 8, height: 8, marginTop: Spacing.two, borderRadius: Radius.full },
});
