import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { FinanceList } from './FinanceList';
import { financeModes, type FinanceMode } from './financeModes';
import { FinanceQuickActions } from './FinanceQuickActions';

type Props = {
  mode: FinanceMode;
  /** Opens another mode: the tab shows it in place of this one, a page opens the other's page. */
  onMode: (mode: FinanceMode) => void;
};

/** The content of a mode, for the finance tab and for its own page. Both check the right to it first. */
export function FinanceModeContent({ mode, onMode }: Props) {
  const { t } = useI18n();
  const [{ view }, choose] = useRouteParams({ view: textParam, page: pageParam });
  const shown = financeModes[mode];
  if ('Content' in shown) return <shown.Content />;

  const { lists, tabsBelowSearch, hasQuickActions } = shown;
  const [first = ''] = Object.keys(lists);
  // The address may still name a list of another mode.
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
