import ClipboardCheck from 'lucide/dist/esm/icons/clipboard-check.mjs';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { isStockCheckPending, outdatedByStock, stockDocumentDetail } from '@/frame/api/warehouse/stockDocuments';
import { namingZeros } from '@/frame/draftLines';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { StatusBadge } from '@/ui/StatusBadge';
import { SubmitBar } from '@/ui/SubmitBar';
import { uniqueKeys } from '@/ui/uniqueKeys';
import { useForm } from '@/ui/useForm';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { CountedLineCard } from '../CountedLineCard';
import { countable, countedLines, isMiscounted, linesToCount, type TypedCounts } from './countLines';

/** Where somebody at the shelf enters what is really there. */
export function StockCheckExecuteScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const { screen, latest, reading, back } = useRecordToChange({
    id,
    read: stockDocumentDetail('check', id),
    writes: ['stock-document', 'check', id],
    opensOffline: true,
    rights: [Permissions.stockCheckView, Permissions.stockCheckComplete],
    texts: {
      noRight: 'details.stockCheckExecute.permission.execute',
      noRecord: 'details.stockCheckExecute.empty.invalidId',
    },
    page: { pathname: '/(app)/business/stock-document/[kind]/[id]', params: { kind: 'check', id } },
    list: { pathname: '/(app)/business/warehouse/[task]', params: { task: 'check' } },
  });
  const linesOf = (typed: TypedCounts) => linesToCount(latest ?? {}, typed);

  const form = useForm({
    filled: { typed: {} as TypedCounts },
    begun: (_, changed) => changed && isStockCheckPending(latest ?? {}),
    question: ({ typed }) => ({
      title: t('details.stockCheckExecute.title.complete'),
      message: namingZeros(t('details.stockCheckExecute.confirm.description'), countable(linesOf(typed)), t),
      confirmLabel: t('details.stock.action.confirmComplete'),
      cancelLabel: t('details.common.review'),
    }),
    body: ({ typed }) => countedLines(linesOf(typed)),
    name: ['stock-document', 'check', id, 'complete'],
    run: (items) => warehouseApi.completeStockCheck(id, items),
    refresh: outdatedByStock,
    success: { title: t('details.common.done'), message: t('details.stockCheckExecute.message.completed') },
    about: [t('details.stockCheckExecute.title.execute'), firstPresent(latest ?? {}, 'documentNo', 'checkNo')],
    finish: () => ({ label: t('details.stockCheckExecute.action.backToCheck'), go: back }),
  });
  const { values, change } = form;
  const lines = linesOf(values.typed);
  // Two lines may share a key, and with it their count.
  const keys = uniqueKeys(lines, ({ key }) => key);
  const wrong = lines.find(isMiscounted);
  const type = (key: string, text: string) => change(({ typed }) => ({ typed: { ...typed, [key]: text } }));

  return (
    <RecordScreen
      {...screen}
      title={t('details.stockCheckExecute.title.execute')}
      footer={(check) =>
        isStockCheckPending(check) ? (
          <SubmitBar
            form={form}
            label={t('details.stockCheckExecute.action.submit')}
            failure={t('details.stockCheckExecute.error.submitFailed')}
            problem={wrong && `${wrong.name}: ${t('details.stockCheckExecute.validation.invalidQuantityTitle')}`}
            reading={reading}
            disabled={Boolean(wrong) || countable(lines).length === 0}
          />
        ) : null
      }
    >
      {(check) => (
        <>
          <RecordHero
            Icon={ClipboardCheck}
            title={display(firstPresent(check, 'documentNo', 'checkNo', 'id'))}
            number={display(check.warehouseName)}
            badge={<StatusBadge status={check.status} label={check.statusText} />}
          />
          {!isStockCheckPending(check) ? (
            <EmptyState description={t('details.stockCheckExecute.empty.notExecutable')} />
          ) : lines.length === 0 ? (
            <EmptyState description={t('details.stockCheckExecute.empty.items')} />
          ) : (
            <SentFields sent={form.sent} running={form.running}>
              {lines.map((line, index) => (
                <CountedLineCard
                  key={keys[index]}
                  name={line.name}
                  code={display(line.code)}
                  expected={quantity(line.line.beforeQuantity)}
                  expectedLabel={t('details.stockCheckExecute.field.bookQuantity')}
                  label={t('details.stockCheckExecute.field.actualQuantity')}
                  value={line.amount.text}
                  exact={line.amount.value}
                  lineKey={line.key}
                  onType={type}
                  least={0}
                  error={
                    isMiscounted(line) ? t('details.stockCheckExecute.validation.invalidQuantityTitle') : undefined
                  }
                />
              ))}
            </SentFields>
          )}
        </>
      )}
    </RecordScreen>
  );
}
