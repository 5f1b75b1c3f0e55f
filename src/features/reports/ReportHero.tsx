import type { ReportRecord } from '@/frame/api/finance/reports';
import { useI18n } from '@/i18n/i18n';
import { HeroCard } from '@/ui/HeroCard';
import { Metric, Metrics } from '@/ui/Metric';
import { reportOf, type ReportKind } from './reportKinds';

type Props = {
  kind: ReportKind;
  /** The figures over the whole range; where some are missing, the rows of the page have to do. */
  figures: ReportRecord;
  rows: ReportRecord[];
};

export function ReportHero({ kind, figures, rows }: Props) {
  const { t } = useI18n();
  const { Icon, hero, figures: shown } = reportOf(kind);
  const [label, value] = hero;
  return (
    <HeroCard Icon={Icon} label={t(label)} value={value(figures, rows)}>
      <Metrics>
        {shown.map(([name, figure]) => (
          <Metric
            key={name}
            large
            label={t(name)}
            value={typeof figure === 'string' ? t(figure) : figure(figures, rows)}
          />
        ))}
      </Metrics>
    </HeroCard>
  );
}
