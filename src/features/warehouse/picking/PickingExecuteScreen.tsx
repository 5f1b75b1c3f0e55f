/*
 * Lets a picker enter the picked amount of each line and completes the task with the result. The
 * form holds nothing but the typed texts; the lines are rebuilt from the latest task and those
 * texts on every render, so a fresh reading changes the plan without losing what was typed. The
 * same lines feed the cards, the range check, the question before sending and the body that is
 * sent.
 */
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { isPickable, outdatedByPicking, pickingTaskDetail } from '@/frame/api/warehouse/pickingTasks';
import { namingZeros } from '@/frame/draftLines';
import { Permissions } from '@/frame/permissions';
import { exactQuantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { useForm } from '@/ui/useForm';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { CountedLineCard } from '../CountedLineCard';
import { executionLines, isMispicked, pickedLines, type TypedQuantities } from './executionLines';
import { PickingHeader } from './PickingDetailScreen';

/** Where a picker says how much of each line lies in its box. */
export function PickingExecuteScreen({ id }: { id: number }) {
  const { t } = useI18n();
  // Both rights are asked for, since the page shows the task as well as completing it. The name
  // given as "writes" begins like the form's name below, which ties the page to this task's
  // submission.
  const { screen, latest, reading, back } = useRecordToChange({
    id,
    read: pickingTaskDetail(id),
    writes: ['picking-task', id],
    opensOffline: true,
    rights: [Permissions.warehousePickingView, Permissions.warehousePickingComplete],
    texts: { noRight: 'details.picking.permission.execute', noRecord: 'details.picking.empty.invalidId' },
    page: { pathname: '/(app)/picking/[id]', params: { id } },
    list: { pathname: '/(app)/business/warehouse/[task]', params: { task: 'picking' } },
  });
  // Before the task is read, the empty object yields no lines, so callers need no check of their
  // own. The texts are a parameter because the form calls this with the values it holds at that
  // moment.
  const linesOf = (typed: TypedQuantities) => executionLines(latest ?? {}, typed);

  // Starts without any typed text. A line without one takes the amount already recorded as picked,
  // or else the whole planned amount, so a picker types only where the amount differs.
  const form = useForm({
    filled: { typed: {} as TypedQuantities },
    // Typing alone isn't enough: once the task can no longer be picked, its inputs are gone and
    // the typed texts no longer count as begun work.
    begun: (_, changed) => changed && isPickable(latest ?? {}),
    // The question is built from the calculated lines, not the typed texts, so lines that are zero
    // without having been typed are taken into account too.
    question: ({ typed }) => ({
      title: t('details.picking.title.confirmComplete'),
      message: namingZeros(t('details.picking.confirm.completeDescription'), linesOf(typed), t),
      confirmLabel: t('details.picking.action.confirmComplete'),
      cancelLabel: t('details.common.review'),
    }),
    // All lines are sent, also the untouched ones with their preset amounts. A line preset to 5
    // goes out as 5, though the typed texts hold nothing for it.
    body: ({ typed }) => pickedLines(linesOf(typed)),
    name: ['picking-task', id, 'complete'],
    run: (items) => warehouseApi.completePicking(id, items),
    refresh: outdatedByPicking,
    about: [t('details.picking.title.execute'), latest?.pickingNo],
    success: { title: t('details.common.done'), message: t('details.picking.message.completed') },
    finish: () => ({ label: t('details.picking.action.backToTask'), go: back }),
  });
  const { values, change } = form;
  const lines = linesOf(values.typed);
  // The first line that is below zero, above its plan or not a number, such as 6 typed for a plan
  // of 5. One is enough: it blocks sending, and its name goes into the message, while each wrong
  // card also shows its own error.
  const wrong = lines.find(isMispicked);
  const type = (id: number, text: string) => change(({ typed }) => ({ typed: { ...typed, [id]: text } }));

  // A task that can't be picked is tested before the empty list, so it gets the reason that fits
  // and loses the submit bar. With no lines the bar stays but is disabled.
  return (
    <RecordScreen
      {...screen}
      title={t('details.picking.title.execute')}
      footer={(task) =>
        isPickable(task) ? (
          <SubmitBar
            form={form}
            label={t('details.picking.action.submitResult')}
            failure={t('details.picking.error.submitFailed')}
            problem={wrong && t('details.picking.validation.pickedQuantityRange', { product: wrong.name })}
            reading={reading}
            disabled={Boolean(wrong) || lines.length === 0}
          />
        ) : null
      }
    >
      {(task) => (
        <>
          <PickingHeader record={task} />
          {!isPickable(task) ? (
            <EmptyState description={t('details.picking.empty.notExecutable')} />
          ) : lines.length === 0 ? (
            <EmptyState description={t('details.picking.empty.executableItems')} />
          ) : (
            <SentFields sent={form.sent} running={form.running}>
              {lines.map((line) => (
                <CountedLineCard
                  key={line.id}
                  name={line.name}
                  code={line.code}
                  expected={exactQuantity(line.planned)}
                  expectedLabel={t('details.picking.field.plannedQuantity')}
                  label={t('details.picking.field.pickedQuantity')}
                  value={line.amount.text}
                  exact={line.amount.value}
                  lineKey={line.id}
                  onType={type}
                  least={0}
                  most={line.planned}
                  error={isMispicked(line) ? t('details.picking.validation.quantityTitle') : undefined}
                />
              ))}
            </SentFields>
          )}
        </>
      )}
    </RecordScreen>
  );
}
