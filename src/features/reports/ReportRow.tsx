import type { ReportRecord } from '@/frame/api/finance/reports';
import { useI18n } from '@/i18n/i18n';
import { MoneyCard, Rank } from '@/ui/MoneyCard';
import { reportOf, type Fact, type ReportKind } from './reportKinds';

type Props = { kind: ReportKind; record: ReportRecord; index: number };

export function ReportRow({ kind, record, index }: Props) {
  const { t } = useI18n();
  const { row } = reportOf(kind);
  const { title, subtitle, detail, amount } = typeof row === 'function' ? row(record) : row;
  const say = (fact: Fact) => (typeof fact === 'function' ? fact(record) : `${t(fact[0])} ${fact[1](record)}`);
  const [caption, value] = amount;
  return (
    <MoneyCard
      start={<Rank index={index} rank={record.rank} />}
      title={title(record)}
      lines={[subtitle, detail].map((facts) => facts.map(say).join(' · '))}
      amount={value(record)}
      below={t(caption)}
    />
  );
}
