import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { asArray, joinedTexts, totalOf } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { HeroCard } from '@/ui/HeroCard';
import { Metric, Metrics } from '@/ui/Metric';
import { pagePosition } from '@/ui/PaginationFooter';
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
  const position = pagePosition(page, list.pageSize ?? 20, totalOf(records.data));
  const total = list.hero?.(asArray(records.data), records.data);
  const part = total?.ofPage && position.totalPages > 1 ? t('finance.hero.page', position) : '';
  const hero = total ? <Hero {...total} part={part} /> : null;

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

/** `part` says which of the records are counted, where it isn't all. */
export function Hero({ label, value, metrics, part }: FinanceHero & { part?: string }) {
  const { t } = useI18n();
  return (
    <HeroCard label={joinedTexts(' · ', t(label), part)} value={value}>
      <Metrics>
        {metrics.map(([name, figure]) => (
          <Metric key={name} large label={t(name)} value={figure} />
        ))}
      </Metrics>
    </HeroCard>
  );
}
