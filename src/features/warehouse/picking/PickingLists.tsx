/*
 * Shows picking under five tabs, each with its own request, card and empty text, above a shared
 * progress card. The tab is kept in the route, while the keyword and page belong to the caller and
 * apply to whichever tab is open. Choosing a tab picks a definition from the lists object, and
 * that definition drives both the query and the list drawn from it.
 */
import { useQuery } from '@tanstack/react-query';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { pickingProgress, type PickingSummaryRecord, type PickingTaskRecord } from '@/frame/api/warehouse/pickingTasks';
import { firstPresent } from '@/frame/firstPresent';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { refetchAll } from '@/ui/settlesOffline';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, useRouteParams } from '@/ui/useRouteParams';
import { listPage, WorkList, type ListDefinition } from '@/ui/WorkList';
import { PickedCustomerCard, PickedLineCard, PickedProductCard, PickingTaskCard } from './PickingCards';
import { PickingProgressCard } from './PickingProgressCard';

type Filter = { keyword: string; page: number };
/**
 * A list definition without its title and view, because all tabs share one title that is added
 * while rendering. The tab's own name takes their place.
 */
type PickingList<Row extends object = object> = Omit<ListDefinition<Row, Filter>, 'view' | 'title'> & {
  tab: MessageKey;
};

const tasks: PickingList<PickingTaskRecord> = {
  tab: 'operations.picking.tab.task',
  empty: 'operations.empty.picking.task',
  // Asks for pending tasks only. The keyword is trimmed here and in the other requests, so spaces
  // around it don't narrow the search.
  request: ({ keyword }, paging) =>
    warehouseApi.pickingTasks({ ...paging, keyword: keyword.trim(), status: 'pending' }),
  keyOf: (task) => task.id,
  card: (task) => <PickingTaskCard record={task} />,
};

type Summary = PickingList<PickingSummaryRecord>;
/**
 * Summary rows don't all carry an id of their own, so the customer and then the SKU stand in: a
 * row with only a skuId of 12 gets the key 12.
 */
const keyOf: Summary['keyOf'] = (row) => firstPresent(row, 'id', 'customerId', 'skuId');

const unfinished: Summary = {
  tab: 'operations.picking.tab.unfinished',
  empty: 'operations.empty.picking.unfinished',
  request: ({ keyword }, paging) => warehouseApi.pickingUnfinished({ ...paging, keyword: keyword.trim() }),
  keyOf,
  card: (line) => <PickedLineCard record={line} />,
};

/**
 * Takes its card and key from the unfinished list. The spread must come first, or it would
 * overwrite the three entries below it.
 */
const shortage: Summary = {
  ...unfinished,
  tab: 'operations.picking.tab.shortage',
  empty: 'operations.empty.picking.shortage',
  request: ({ keyword }, paging) => warehouseApi.pickingShortage({ ...paging, keyword: keyword.trim() }),
};

const customers: Summary = {
  tab: 'operations.picking.tab.customer',
  empty: 'operations.empty.picking.customer',
  request: ({ keyword }, paging) => warehouseApi.pickingCustomers({ ...paging, keyword: keyword.trim() }),
  keyOf,
  card: (customer) => <PickedCustomerCard record={customer} />,
};

const products: Summary = {
  tab: 'operations.picking.tab.product',
  empty: 'operations.empty.picking.product',
  request: ({ keyword }, paging) => warehouseApi.pickingProducts({ ...paging, keyword: keyword.trim() }),
  keyOf,
  card: (product) => <PickedProductCard record={product} />,
};

/**
 * The order here is the order of the tabs. The names also serve as values in the route and as part
 * of the query key, so renaming one changes existing routes.
 */
const lists = { task: tasks, unfinished, shortage, customer: customers, product: products };
type View = keyof typeof lists;
const views = Object.keys(lists) as View[];

/** The day's picking from five sides, with how far it is. */
export function PickingLists({ filter, onPage }: { filter: Filter; onPage: (page: number) => void }) {
  const { t } = useI18n();
  // The choice is limited to the names above, with "task" as the one to begin with, so the lookup
  // below finds a definition.
  const [{ picking: view }, setView] = useRouteParams({ picking: choiceParam(views, 'task') });
  // The definitions have two different row types; the wider type lets one query and one list serve
  // them all.
  const list: PickingList = lists[view];
  // The view is part of the key, which keeps the rows of one tab from being shown as those of
  // another.
  const rows = useQuery(listPage(['warehouse', 'picking', view], list, filter));
  // Independent of tab, keyword and page, so changing those doesn't ask for the progress anew.
  const progress = useQuery(pickingProgress);
  return (
    <>
      <UnderlineTabs
        options={views.map((name) => ({ value: name, label: t(lists[name].tab) }))}
        value={view}
        onChange={(picking) => {
          setView({ picking });
          // The page number is shared by the tabs: page 4 of the tasks may not exist among the
          // shortages, so a new tab begins at page 1.
          onPage(1);
        }}
      />
      <WorkList
        key={view}
        list={{ ...list, title: 'operations.warehouse.tab.picking' }}
        query={rows}
        page={filter.page}
        onPage={onPage}
        onRefresh={() => refetchAll(rows, progress)}
      >
        {/* Hidden during a search, so that its records stand right below it. */}
        {filter.keyword.trim() ? null : <PickingProgressCard query={progress} />}
      </WorkList>
    </>
  );
}
