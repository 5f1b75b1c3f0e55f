import { useQuery } from '@tanstack/react-query';
import ClipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import { useCanAccess } from '@/frame/access';
import {
  isPurchaseTaskPending,
  purchaseTaskDetail,
  quantityToPurchase,
  type PurchaseTaskLine,
  type PurchaseTaskRecord,
} from '@/frame/api/purchase/tasks';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { asArray, display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactPairs } from '@/ui/FactPairs';
import { FactsCard, type Fact } from '@/ui/FactsCard';
import { Metric, Metrics } from '@/ui/Metric';
import { useRecordRefusal } from '@/ui/PageScreen';
import { ProductLineCard, ProductLines } from '@/ui/ProductLines';
import { RecordActions } from '@/ui/RecordActions';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';

export function PurchaseTaskDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const refusal = useRecordRefusal(useCanAccess([Permissions.purchaseTaskView]), id, {
    noRight: 'details.purchaseTask.permission.view',
    noRecord: 'details.purchaseTask.empty.invalidId',
  });
  // An account with one of the two rights can do something on the page that the button opens.
  const canFill = useCanAccess([Permissions.purchaseTaskCreate, Permissions.purchaseOrderCreate]);
  const task = useQuery({ ...purchaseTaskDetail(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('details.purchaseTask.title.detail')}
      parent={{ pathname: '/(app)/business/purchase/[task]', params: { task: 'task' } }}
      refusal={refusal}
      query={task}
      footer={(record) => (
        <RecordActions
          record={['purchase-task', id]}
          actions={{
            fill: {
              label: t('details.purchaseTask.action.fill'),
              offered: canFill && isPurchaseTaskPending(record),
              href: { pathname: '/(app)/purchase-task/[id]/fill', params: { id } },
            },
          }}
        />
      )}
    >
      {(record) => (
        <>
          <PurchaseTaskHead task={record} />
          <FactsCard
            facts={[
              [t('details.field.supplier'), display(record.supplierName)],
              [t('details.field.buyer'), display(record.buyerName)],
              [t('details.purchaseTask.field.plannedQuantity'), quantity(record.plannedQuantity)],
              [t('details.purchaseTask.field.purchasedQuantity'), quantity(record.purchasedQuantity)],
              [t('details.purchaseTask.field.expectedDate'), display(record.expectedDate)],
              [t('details.purchaseTask.field.source'), sourceOf(record)],
            ]}
          />
          <ProductLines
            title={t('details.purchaseTask.section.items')}
            empty={t('details.purchaseTask.empty.items')}
            lines={asArray(record.items)}
          >
            {(line) => <TaskLineCard line={line} />}
          </ProductLines>
        </>
      )}
    </RecordScreen>
  );
}

const sourceOf = (task: PurchaseTaskRecord) => display(firstPresent(task, 'sourceTypeText', 'sourceType'));

export function PurchaseTaskHead({ task }: { task: PurchaseTaskRecord }) {
  return (
    <RecordHero
      Icon={ClipboardList}
      title={display(task.taskNo)}
      number={sourceOf(task)}
      badge={<StatusBadge status={task.status} label={task.statusText} />}
    />
  );
}

/** What is planned, what has been purchased, and what was filled in last. */
function TaskLineCard({ line }: { line: PurchaseTaskLine }) {
  const { t } = useI18n();
  const remark = display(line.remark, '');
  const facts: Fact[] = [
    [t('details.field.supplier'), display(line.supplierName)],
    [t('details.field.buyer'), display(line.buyerName)],
    [t('details.purchaseTask.field.currentPurchaseQuantity'), quantity(line.purchaseQuantity)],
    [t('details.purchaseTask.field.purchasePrice'), money(line.purchasePrice)],
  ];
  if (remark) facts.push([t('details.field.remark'), remark]);
  return (
    <ProductLineCard line={line}>
      <Metrics>
        <Metric label={t('details.purchaseTask.field.planned')} value={quantity(line.plannedQuantity)} />
        <Metric label={t('details.purchaseTask.field.purchased')} value={quantity(line.purchasedQuantity)} />
        <Metric label={t('details.purchaseTask.field.remaining')} value={quantity(quantityToPurchase(line))} />
      </Metrics>
      <FactPairs facts={facts} />
    </ProductLineCard>
  );
}
