import { useQuery, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { activeBuyers } from '@/frame/api/purchase/buyers';
import { purchaseApi } from '@/frame/api/purchase/calls';
import { outdatedByPurchase } from '@/frame/api/purchase/orders';
import { activeSuppliers } from '@/frame/api/purchase/suppliers';
import { isPurchaseTaskPending, purchaseTaskDetail } from '@/frame/api/purchase/tasks';
import { numberOrZero } from '@/frame/numbers';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { withinSession } from '@/frame/session';
import { asArray, joinedTexts, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { useDraft } from '@/ui/useDraft';
import { useSubmit } from '@/ui/useForm';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { FillLineCard } from './FillLineCard';
import { PurchaseTaskHead } from './PurchaseTaskDetailScreen';
import {
  filledLines,
  fillItems,
  fillProblem,
  generationProblem,
  isPriced,
  isReady,
  type FillEdits,
  type LineFill,
} from './taskFill';

/** Where a buyer settles from whom and at what price each line is purchased, and makes purchase orders of it. */
export function PurchaseTaskFillScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canSave = useCanAccess([Permissions.purchaseTaskCreate]);
  const canGenerate = useCanAccess([Permissions.purchaseOrderCreate]);
  const { screen, enabled, latest, readAt, back } = useRecordToChange({
    id,
    read: purchaseTaskDetail(id),
    writes: ['purchase-task', id],
    // One of the two rights is enough.
    rights: [
      Permissions.purchaseTaskView,
      canGenerate ? Permissions.purchaseOrderCreate : Permissions.purchaseTaskCreate,
    ],
    texts: { noRight: 'details.purchaseTask.permission.fill', noRecord: 'details.purchaseTask.empty.invalidId' },
    page: { pathname: '/(app)/purchase-task/[id]', params: { id } },
    list: { pathname: '/(app)/business/purchase/[task]', params: { task: 'task' } },
  });
  const suppliers = useChoices({ ...activeSuppliers, enabled });
  const buyers = useChoices({ ...activeBuyers, enabled });

  const task = latest ?? {};
  const linesOf = ({ edits }: { edits: FillEdits }) => filledLines(task, edits);
  const draft = useDraft({ edits: {} as FillEdits }, readAt);
  const { change, changed, values } = draft;
  const generation = useSubmit(draft, {
    question: (values) => ({
      title: t('details.purchaseTask.title.generate'),
      message: t('details.purchaseTask.confirm.generateDescription', {
        count: quantity(linesOf(values).filter(isReady).length),
      }),
      confirmLabel: t('details.purchaseTask.action.confirmGenerate'),
      cancelLabel: t('details.common.review'),
    }),
    // A line that can't be read stops all of them: nobody would miss it among the orders.
    lateCheck: (values) => generationProblem(linesOf(values), t),
    body: (values) => fillItems(linesOf(values).filter(isReady)),
    name: ['purchase-task', id, 'generate'],
    about: [t('details.purchaseTask.title.generate'), task.taskNo],
    run: (items) =>
      purchaseApi.generatePurchaseOrderFromTask({
        taskId: id,
        sourceType: task.sourceType === 'order_summary' ? 'order' : 'smart',
        items,
      }),
    refresh: outdatedByPurchase,
    success: (reply) => {
      const count = numberOrZero(reply?.count) || asArray(reply?.orders).length;
      return {
        title: t('details.purchaseTask.title.generated'),
        message: count
          ? t('details.purchaseTask.message.generated', { count: quantity(count) })
          : t('details.purchaseTask.message.generatedUncounted', { place: t('operations.purchase.title.order') }),
      };
    },
    finish: (reply) => {
      const orderId = positiveId(asArray(reply?.orders)[0]);
      if (!orderId) return { label: t('details.purchaseTask.action.ok'), go: back };
      return {
        label: t('details.purchaseTask.action.viewPurchaseOrder'),
        go: () => router.replace({ pathname: '/(app)/business/purchase-order/[id]', params: { id: orderId } }),
        instead: { label: t('details.purchaseTask.action.backToTask'), go: back },
      };
    },
  });
  const save = useSubmit(draft, {
    question: {
      title: t('details.purchaseTask.title.save'),
      message: t('details.purchaseTask.confirm.saveDescription'),
      confirmLabel: t('details.purchaseTask.action.confirmSave'),
      cancelLabel: t('details.common.review'),
    },
    lateCheck: (values) => fillProblem(linesOf(values), t),
    body: (values) => ({ edits: values.edits, seen: linesOf(values) }),
    name: ['purchase-task', id, 'fill'],
    about: [t('details.purchaseTask.title.save'), task.taskNo],
    run: async (fill) => {
      const { edits, seen } = fill;
      // The server takes every line, also those that a colleague has filled in since this page was opened.
      const lines = filledLines((await withinSession(purchaseApi.taskDetail(id))) ?? {}, edits);
      if (lines.length === 0) throw new Error(t('details.purchaseTask.validation.noProcessableItems'));
      // What was typed into a line that is gone is still sent: the server refuses it, so nobody takes it for saved.
      const gone = seen.filter(({ lineId }) => edits[lineId] && lines.every((line) => line.lineId !== lineId));
      if (gone.length > 0) {
        // Only once: "Retry" on the report of the refusal then saves the other lines.
        fill.seen = [];
        void screen.query.refetch();
      }
      return purchaseApi.updateTaskItems(id, fillItems([...lines, ...gone]));
    },
    refresh: outdatedByPurchase,
    success: { title: t('details.common.saved'), message: t('details.purchaseTask.message.saved') },
  });

  const sent = generation.sent || save.sent;
  useUnsavedChangesGuard(changed && !sent);

  const changeLine = (lineId: number, fill: Partial<LineFill>) => {
    if (!sent) change(({ edits }) => ({ edits: { ...edits, [lineId]: { ...edits[lineId], ...fill } } }));
  };
  const lines = isPurchaseTaskPending(task) ? linesOf(values) : [];
  // Somebody who has just begun needn't hear that no line is ready.
  const problem = (canGenerate && lines.some(isPriced) ? generationProblem : fillProblem)(lines, t);
  const wrong = problem && joinedTexts('\n', problem.title, problem.message);
  const saveButton = {
    form: save,
    label: t('details.purchaseTask.action.saveFill'),
    failure: t('details.purchaseTask.error.saveFailed'),
    disabled: generation.running,
  };

  return (
    <RecordScreen
      {...screen}
      title={t('details.purchaseTask.title.fill')}
      reads={[suppliers, buyers]}
      footer={() => {
        if (lines.length === 0) return null;
        if (!canGenerate) return <SubmitBar {...saveButton} problem={wrong} />;
        return (
          <SubmitBar
            form={generation}
            label={t('details.purchaseTask.action.generateOrder')}
            failure={t('details.purchaseTask.error.generateFailed')}
            problem={wrong}
            disabled={save.running || !lines.some(isReady)}
            other={canSave ? { ...saveButton, tone: 'secondary' } : undefined}
          />
        );
      }}
    >
      {(record) => (
        <>
          <PurchaseTaskHead task={record} />
          {lines.length === 0 ? (
            <EmptyState
              description={t(
                isPurchaseTaskPending(record)
                  ? 'details.purchaseTask.empty.fillItems'
                  : 'details.purchaseTask.empty.notFillable',
              )}
            />
          ) : null}
          <SentFields sent={sent}>
            {lines.map(({ lineId, line }) => (
              <FillLineCard
                key={lineId}
                lineId={lineId}
                line={line}
                edits={values.edits[lineId]}
                onChange={changeLine}
                suppliers={suppliers}
                buyers={buyers}
              />
            ))}
          </SentFields>
        </>
      )}
    </RecordScreen>
  );
}

/** Returns the same object until new data comes, so that a key press doesn't render the other lines again. */
function useChoices<Rows, Key extends QueryKey>(options: UseQueryOptions<Rows, Error, Rows, Key>) {
  const { data, status, fetchStatus, error, refetch, isEnabled } = useQuery(options);
  return { data, status, fetchStatus, error, refetch, isEnabled };
}
