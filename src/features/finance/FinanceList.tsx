import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { asArray } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { HeroCard } from '@/ui/HeroCard';
import { Metric, Metrics } from '@/ui/Metric';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { useRouteParams } from '@/ui/useRouteParams';
import { listPage, WorkList } from '@/ui/WorkList';
import { financeParams, financeRanges, type FinanceHero, type FinanceListDefinition } from './listDefinition';

type Props = {
  list: FinanceListDefinition;
  /** Shown below whichever comes first, the search or the total. */
  children?: ReactNode;
};

/** A list of finance with its search, its days and its total. The page has to check the right to it. */
export function FinanceList({ list, children }: Props) {
  const { t } = useI18n();
  const [chosen, choose] = useRouteParams(financeParams);
  const { keyword, page } = chosen;
  const range = list.range ? (chosen.range ?? list.range) : 'all';
  const records = useQuery(listPage(['finance', list.key], list, { keyword, range, page }));

  const search = (
    <SearchFilterBar
      placeholder={t(list.placeholder)}
      value={keyword}
      onChangeText={(text) => choose({ keyword: text })}
    />
  );
  const hero = list.hero ? <Hero {...list.hero(asArray(records.data), records.data)} /> : null;

  return (
    <>
      {list.heroFirst ? hero : search}
      {children}
      {list.range ? (
        <UnderlineTabs
          options={financeRanges.map((value) => ({ value, label: t(`finance.range.${value}`) }))}
          value={range}
          onChange={(next) => choose({ range: next })}
        />
      ) : null}
      {list.heroFirst ? search : hero}
      <WorkList list={list} query={records} page={page} onPage={(next) => choose({ page: next })} />
    </>
  );
}

export function Hero({ label, value, metrics }: FinanceHero) {
  const { t } = useI18n();
  return (
    <HeroCard label={t(label)} value={value}>
      <Metrics>
        {metrics.map(([name, figure]) => (
          <Metric key={name} large label={t(name)} value={figure} />
        ))}
      </Metrics>
    </HeroCard>
  );
}
