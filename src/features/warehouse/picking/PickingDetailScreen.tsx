/*
 * Shows one picking task with its facts and lines, and offers to start picking. The right and the
 * id are checked first, and the task is read only if neither gives a reason to refuse.
 * RecordScreen receives both the refusal and the query and calls the footer and the body with the
 * record. The heading is exported, so the page where picking is done can show the same one.
 */
import { useQuery } from '@tanstack/react-query';
import ShoppingBasket from 'lucide/dist/esm/icons/shopping-basket.mjs';
import { useCanAccess } from '@/frame/access';
import { isPickable, pickingTaskDetail, type PickingTaskRecord } from '@/frame/api/warehouse/pickingTasks';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { asArray, display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { Metric, Metrics } from '@/ui/Metric';
import { useRecordRefusal } from '@/ui/PageScreen';
import { ProductLineCard, ProductLines } from '@/ui/ProductLines';
import { RecordActions } from '@/ui/RecordActions';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';

export function PickingDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  // Comes before the query because the query depends on it. The two texts cover a user without the
  // viewing right and an id that can't belong to a record.
  const refusal = useRecordRefusal(useCanAccess([Permissions.warehousePickingView]), id, {
    noRight: 'details.picking.permission.view',
    noRecord: 'details.picking.empty.invalidId',
  });
  // The hook runs on each render, as React demands, and is switched off through its enabled option
  // instead. Without that, a refused user's screen would still send the request.
  const task = useQuery({ ...pickingTaskDetail(id), enabled: !refusal });

  // The start button needs a task that isPickable accepts and at least one line, because the
  // execution page would have nothing to count otherwise. Its right is the one for completing, not
  // the one for viewing, so somebody may read this page without being offered the start.
  return (
    <RecordScreen
      title={t('details.picking.title.detail')}
      parent={{ pathname: '/(app)/business/warehouse/[task]', params: { task: 'picking' } }}
      refusal={refusal}
      query={task}
      footer={(record) => (
        <RecordActions
          record={['picking-task', id]}
          actions={{
            start: {
              label: t('details.picking.action.start'),
              right: Permissions.warehousePickingComplete,
              offered: isPickable(record) && asArray(record.items).length > 0,
              href: { pathname: '/(app)/picking/[id]/execute', params: { id } },
            },
          }}
        />
      )}
    >
      {(record) => {
        // Goes through asArray because the items may be missing; the count and the list below can
        // then rely on an array.
        const lines = asArray(record.items);
        // The item count is the server's, and the number of lines stands in only when it is null
        // or undefined: a count of 0 stays 0 even if lines are present. A line's planned amount is
        // looked up under "quantity" first and then "plannedQuantity", in the same order as on the
        // execution page, so both pages show the same plan.
        return (
          <>
            <PickingHeader record={record} />
            <FactsCard
              facts={[
                [t('details.field.warehouse'), display(record.warehouseName)],
                [t('details.picking.field.itemCount'), quantity(record.itemCount ?? lines.length)],
                [t('details.picking.field.completedItemCount'), quantity(record.completedItemCount)],
                [t('details.picking.field.source'), display(record.sourceType)],
              ]}
            />
            <ProductLines
              title={t('details.picking.section.items')}
              empty={t('details.picking.empty.detailItems')}
              lines={lines}
            >
              {(line) => (
                <ProductLineCard line={line} corner={<StatusBadge status={line.status} label={line.statusText} />}>
                  <Metrics>
                    <Metric
                      label={t('details.picking.field.planned')}
                      value={quantity(firstPresent(line, 'quantity', 'plannedQuantity'))}
                    />
                    <Metric label={t('details.picking.field.picked')} value={quantity(line.pickedQuantity)} />
                  </Metrics>
                </ProductLineCard>
              )}
            </ProductLines>
          </>
        );
      }}
    </RecordScreen>
  );
}

/**
 * Takes the record alone and fetches nothing, so whichever page has already read the task can use
 * it. The warehouse stands in the place of the number, since the picking number serves as the
 * title.
 */
export function PickingHeader({ record }: { record: PickingTaskRecord }) {
  return (
    <RecordHero
      Icon={ShoppingBasket}
      title={display(record.pickingNo)}
      number={display(record.warehouseName)}
      badge={<StatusBadge status={record.status} label={record.statusText} />}
    />
  );
}
