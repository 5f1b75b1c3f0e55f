import { StyleSheet, View } from 'react-native';
import { joined, money } from '@/frame/values';
import { MoneyCard } from '@/ui/MoneyCard';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = {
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
export function FlowCard({ out, title, who, how, more = '', amount, below }: Props) {
  const color = out ? 'danger' : 'success';
  return (
    <MoneyCard
      start={<View style={[styles.dot, { backgroundColor: Colors.light[color] }]} />}
      title={title}
      lines={[joined(...who), joined(...how), more]}
      amount={`${out ? '-' : '+'}${money(amount)}`}
      color={color}
      below={below}
    />
  );
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, marginTop: Spacing.two, borderRadius: Radius.full },
});
