/*
 * Loads one finance item with its payment channels, lets the user enter a payment for it, and
 * books that payment after a confirmation. The mode picks the texts, the rights and the API calls
 * from tables, so one screen serves all kinds of settlement. Two readings of the item take part:
 * `filled` supplies the first values of the form, while `latest` supplies the open amount, the
 * channels and the check. On submit the values pass through receiptProblem, then the question,
 * then receiptBody, and end in the pay call of the mode.
 */
import { queryOptions } from '@tanstack/react-query';
import { router } from 'expo-router';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import { useCanAccess } from '@/frame/access';
import { outdatedByPayment } from '@/frame/api/finance/receipts';
import type { SettlementMode } from '@/frame/api/finance/settlements';
import { firstPresent } from '@/frame/firstPresent';
import { asArray, display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { NoPermissionState } from '@/ui/EmptyState';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { useForm } from '@/ui/useForm';
import { useGoBack } from '@/ui/useGoBack';
import { usePhotoUpload } from '@/ui/usePhotoUpload';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { DetailList } from '../DetailList';
import { openLineRow } from '../detailRows';
import { financeModes } from '../financeModes';
import { settlementModes } from '../settlementModes';
import { ReceiptFields } from './ReceiptFields';
import { receiptForms } from './receiptForms';
import { bookedAmounts, payChannels, pendingAmount, receiptBody, receiptProblem, receiptValues } from './receiptRules';
import { ReceiptSummary } from './ReceiptSummary';

/** The item that is paid, if it is still there, and how. The form needs both before it is filled. */
const itemToSettle = (mode: SettlementMode, id: number) =>
  queryOptions({
    queryKey: ['finance', 'receipt', mode, id],
    // Both requests run at once, and if either fails the whole query fails. A lookup that finds
    // nothing is no failure: it gives a null item, which the screen answers with its "no record"
    // state in place of the form.
    queryFn: async () => {
      const { lookUp, options } = receiptForms[mode];
      const [item, offered] = await Promise.all([lookUp(id), options()]);
      return { item, options: offered };
    },
  });

/** Records money that came in for an item, or that went out. */
export function FinanceReceiptFormScreen({ mode, id }: { mode: SettlementMode; id: number }) {
  const { t } = useI18n();
  const kind = receiptForms[mode];
  const { texts } = kind;
  const { view, pay, detailTitle } = settlementModes[mode];
  const canView = useCanAccess([view]);
  // The write name used here starts the same as the form's own name below, which adds 'pay'. Keep
  // the two in step when one changes.
  const { screen, page, filled, filledAt, latest, readAt, reading } = useRecordToChange({
    id,
    read: itemToSettle(mode, id),
    writes: ['settlement', mode, id],
    rights: [pay],
    texts: { noRight: texts.noRight, noRecord: 'finance.receiptForm.permission.invalidRoute' },
    page: { pathname: '/(app)/finance/task/[mode]/[id]', params: { mode, id } },
    list: financeModes[mode].path,
  });
  // Once it is paid the server may not find it any more; the form stays until it leads on.
  const item = latest?.item ?? filled?.item ?? {};
  // This asks `latest` alone, without the fallback that `item` has. Once the item is gone the open
  // amount reads as 0, while its name and lines stay on screen from the earlier reading.
  const pending = money(pendingAmount(mode, latest?.item));
  const channels = payChannels(mode, latest?.options, t);
  // Eight lines at most are listed; the rest of a longer bill is left out without a note.
  const lines = asArray(kind.linesOf(item)).slice(0, 8).map(openLineRow);

  const upload = usePhotoUpload({
    upload: kind.upload,
    quality: 0.86,
    texts: {
      refused: t('finance.receiptForm.alert.cannotUploadDescription'),
      chooseFailed: t('finance.receiptForm.alert.chooseImageRetry'),
      uploadFailed: t('finance.receiptForm.alert.uploadFailed'),
    },
    // `form` is declared further down, which works because this runs after an upload, when the
    // render is done. The new list is built from the current values, so two uploads that finish
    // close together both keep their photo.
    onUploaded: (file) => form.change(({ attachments }) => ({ attachments: [...attachments, file] })),
  });
  // The first values come from `filled`, the check from `latest`. If the form was filled with 100
  // and a later reading leaves 60 open, an untouched 100 is refused, since 100 + 0 exceeds 60.
  const form = useForm({
    filled: receiptValues(mode, filled?.item ?? {}, payChannels(mode, filled?.options, t), new Date(filledAt)),
    // A photo still on its way is not yet in the values, so it has to count as a started form by
    // itself.
    begun: (_, changed) => changed || upload.waiting.length > 0,
    check: (values) => receiptProblem(mode, latest?.item, channels, values, t),
    question: (values) => {
      // The question takes its amounts from the same function as the body, so the user confirms
      // the numbers that are sent.
      const { amount, writeOff } = bookedAmounts(mode, values);
      const facts = { record: display(kind.nameOf(item)), amount: money(amount) };
      return {
        title: t(texts.confirm),
        message: kind.writeOff
          ? t('finance.receiptForm.confirm.descriptionWithWriteOff', { ...facts, writeOff: money(writeOff) })
          : t('finance.receiptForm.confirm.description', facts),
        confirmLabel: t('finance.receiptForm.action.submit'),
        cancelLabel: t('details.common.review'),
      };
    },
    body: (values) => receiptBody(mode, values),
    name: ['settlement', mode, id, 'pay'],
    // The item goes along because the balance debt call takes its warehouse from it; the other
    // modes have no use for it in their own wrappers.
    run: (body) => kind.pay(id, body, item),
    onlineOnly: true,
    refresh: outdatedByPayment,
    refreshRefused: true,
    success: (reply) => {
      // The number may come under one of three names, and the reply may be empty. Without a number
      // the text is '', which selects the general message below.
      const no = display(firstPresent(reply ?? {}, 'receiptNo', 'paymentNo', 'billNo'), '');
      return {
        title: t(texts.recorded),
        message: no
          ? t('finance.receiptForm.message.receiptNo', { no })
          : t('finance.receiptForm.message.financeRecordSubmitted'),
      };
    },
    about: [t(kind.title), kind.nameOf(item)],
    whereToLook: canView ? { title: t(detailTitle), address: page } : undefined,
    finish: () => ({
      label: t('finance.receiptForm.action.backToFinance'),
      // dismissTo goes back to the list of this mode and drops the screens above it, so going back
      // from there doesn't lead into the paid form.
      go: () => router.dismissTo(financeModes[mode].path),
    }),
  });
  const cancel = useGoBack(page);

  return (
    <RecordScreen
      title={t(kind.title)}
      {...screen}
      footer={() =>
        filled?.item ? (
          <SubmitBar
            form={form}
            label={t(texts.enter)}
            failure={t('common.operationFailed')}
            // After a lost reply only an amount that was read since shows whether the money was booked.
            reading={reading}
            disabled={readAt < form.unansweredAt}
          >
            <Button tone="ghost" disabled={form.sent || upload.waiting.length > 0} onPress={cancel}>
              {t('common.cancel')}
            </Button>
          </SubmitBar>
        ) : null
      }
    >
      {() =>
        filled?.item ? (
          <>
            <ReceiptSummary mode={mode} item={item} pending={pending} />
            <SentFields sent={form.sent}>
              <ReceiptFields mode={mode} form={form} upload={upload} pending={pending} channels={channels} />
            </SentFields>
            {lines.length > 0 ? <DetailList Icon={ReceiptText} title={t(texts.lines)} rows={lines} /> : null}
          </>
        ) : (
          <NoPermissionState description={t('finance.receiptForm.empty.noRecord')} />
        )
      }
    </RecordScreen>
  );
}
