import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { FinanceList } from './FinanceList';
import { financeModes, type FinanceMode } from './financeModes';
import { FinanceQuickActions } from './FinanceQuickActions';

type Props = {
  mode: FinanceMode;
  /** Leads to another mode: on the tab in its place, from a page to the other's page. */
  onMode: (mode: FinanceMode) => void;
};

/** What a mode shows, on the finance tab and on its own page. Either has tested the right to it. */
export function FinanceModeContent({ mode, onMode }: Props) {
  const { t } = useI18n();
  const [{ view }, choose] = useRouteParams({ view: textParam, page: pageParam });
  const shown = financeModes[mode];
  if ('Content' in shown) return <shown.Content />;

  const { lists, tabsBelowSearch, hasQuickActions } = shown;
  const [first = ''] = Object.keys(lists);
  // Another mode may have left its own view in the address.
  const open = keyIn(lists, view) ?? first;
  const options = Object.entries(lists).flatMap(([value, { tab }]) => (tab ? [{ value, label: t(tab) }] : []));
  const tabs = <UnderlineTabs options={options} value={open} onChange={(next) => choose({ view: next })} />;
  return (
    <>
      {tabsBelowSearch ? null : tabs}
      <FinanceList list={lists[open]!}>
        {tabsBelowSearch ? tabs : null}
        {hasQuickActions ? <FinanceQuickActions active={mode} onMode={onMode} /> : null}
      </FinanceList>
    </>
  );
}
