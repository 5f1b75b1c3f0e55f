/*
 * Turns an item into first form values, checks what was typed, and builds the request body from
 * it. These are plain functions without React; the texts come in through `t`. bookedAmounts is the
 * one place where typed amounts become numbers, and the check, the question and the body share it.
 * It can give NaN, so receiptProblem has to pass before receiptBody is used. Differences between
 * the modes are read from receiptForms, apart from one rule for accountPeriod channels.
 */
import type { FinanceReceiptDraft, ReceiptOptions } from '@/frame/api/finance/receipts';
import type { SettlementItem, SettlementMode } from '@/frame/api/finance/settlements';
import type { UploadResult } from '@/frame/api/uploads';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero, numberText, typedMoney } from '@/frame/numbers';
import { asArray, display, formatDateTimeDisplay, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';
import type { SelectOption } from '@/ui/SelectField';
import { invalidAmount } from '../amounts';
import { receiptForms } from './receiptForms';

export type ReceiptValues = {
  /**
   * Kept as typed, so half-finished input survives; it becomes a number in bookedAmounts.
   */
  amount: string;
  writeOffAmount: string;
  /**
   * May be missing, but then receiptProblem refuses the form, so the '' in receiptBody is there
   * for the type.
   */
  payChannel?: string;
  payTime: Date;
  payerName: string;
  payeeName: string;
  remark: string;
  attachments: UploadResult[];
};

/** The open amount of an item; nothing for an item that is gone. */
export const pendingAmount = (mode: SettlementMode, item: SettlementItem | null | undefined): number =>
  item ? numberOrZero(receiptForms[mode].pendingOf(item)) : 0;

/** The ways in which the money may move. */
export function payChannels(
  mode: SettlementMode,
  options: ReceiptOptions | null | undefined,
  t: Translate,
): SelectOption<string>[] {
  const accountPeriod = t('finance.receiptForm.field.payChannel.accountPeriod');
  // The list may come under either of two names, and so may the code and the label. A channel
  // without a code can't be sent, so flatMap drops it by returning an empty array.
  const offered = asArray(firstPresent(options ?? {}, 'payChannels', 'paymentMethods')).flatMap((channel) => {
    const code = display(firstPresent(channel, 'code', 'value'), '');
    const label = display(firstPresent(channel, 'name', 'label', 'code', 'value'));
    return code ? [{ value: code, label: code === 'account_period' ? accountPeriod : label, description: code }] : [];
  });
  const own = (code: string, label: string) => ({ value: code, label, description: code });
  // A bill on account can be paid through its own channel even if the server doesn't list it. With
  // just cash offered the result is account_period, then cash.
  if (mode === 'accountPeriod' && !offered.some(({ value }) => value === 'account_period')) {
    return [own('account_period', accountPeriod), ...offered];
  }
  // Cash stands in for an empty list, so there is at least one channel to choose, also while the
  // options are missing.
  return offered.length > 0 ? offered : [own('cash', t('finance.receiptForm.field.payChannel.cash'))];
}

/** The first values of the form: the whole open amount, through the usual channel, as of now. */
export function receiptValues(
  mode: SettlementMode,
  item: SettlementItem,
  channels: SelectOption<string>[],
  payTime: Date,
): ReceiptValues {
  const { partiesOf, usualChannel } = receiptForms[mode];
  const { payerName, payeeName } = partiesOf?.(item) ?? {};
  // The usual channel is taken only if it is offered. In balanceDebt mode with cash as the sole
  // offer, 'balance' isn't found and cash is chosen.
  const channel = channels.find(({ value }) => value === usualChannel) ?? channels[0];
  return {
    amount: numberText(pendingAmount(mode, item) || undefined, 2),
    writeOffAmount: '0',
    payChannel: channel?.value,
    payTime,
    payerName: display(payerName, ''),
    payeeName: display(payeeName, ''),
    remark: '',
    attachments: [],
  };
}

/** The amount that is paid, and the one that is given up. */
export function bookedAmounts(mode: SettlementMode, values: ReceiptValues) {
  // Modes without a write-off count 0 here whatever the hidden field holds, so it can't affect the
  // sum.
  const writeOff = receiptForms[mode].writeOff ? typedMoney(values.writeOffAmount) : 0;
  return { amount: typedMoney(values.amount), writeOff };
}

/** Sums of exact amounts may differ by this much. */
const noise = 0.000001;

/** The reason why the item can't be paid as it stands now. */
export function receiptProblem(
  mode: SettlementMode,
  item: SettlementItem | null | undefined,
  channels: SelectOption<string>[],
  values: ReceiptValues,
  t: Translate,
): Notice | undefined {
  if (!item) {
    return {
      title: t('finance.receiptForm.alert.cannotSubmitTitle'),
      message: t('finance.receiptForm.alert.cannotSubmitDescription'),
    };
  }
  const kind = receiptForms[mode];
  const { amount, writeOff } = bookedAmounts(mode, values);
  const invalid = (typed: string, field: MessageKey) =>
    invalidAmount(t, typed, t(field), 'finance.receiptForm.alert.invalidAmountDescription');
  // NaN fails every comparison, so this must come before the sums below. It also comes before the
  // amount check, or a bad write-off beside an amount of 0 would be blamed on the amount.
  if (Number.isNaN(writeOff)) return invalid(values.writeOffAmount, 'finance.receiptForm.field.writeOffAmount');
  // With 'all' the whole debt may be given up without any payment: 0 paid and 80 written off
  // passes for an open 80. With 'rest' the same input is refused, as the amount must then be above
  // 0.
  const isWrittenOff = kind.writeOff === 'all' && writeOff > 0;
  if (Number.isNaN(amount) || (amount <= 0 && !isWrittenOff)) return invalid(values.amount, kind.amount);
  // The signs are checked apart from the sum, since 10 paid and -5 written off would otherwise fit
  // an open 5. The tolerance lets 0.1 + 0.2 pass for 0.3, where floating point leaves a tiny
  // excess, but still catches one of 0.01.
  if (amount < 0 || writeOff < 0 || amount + writeOff - pendingAmount(mode, item) > noise) {
    return {
      title: t('finance.receiptForm.alert.amountExceededTitle'),
      message: t('finance.receiptForm.alert.amountExceededDescription'),
    };
  }
  // The chosen channel may have left the list since the form was filled, so it is compared with
  // the current one and not just tested for being set.
  if (!channels.some(({ value }) => value === values.payChannel)) {
    return { title: t('finance.receiptForm.alert.paymentChannelRequired') };
  }
  return undefined;
}

export function receiptBody(mode: SettlementMode, values: ReceiptValues): FinanceReceiptDraft {
  // writeOffAmount becomes undefined, not 0, for modes without a write-off, while a real 0 is kept
  // for the others. Without partiesOf the spread adds nothing, so time, names and photos are
  // absent. A photo without a name is sent under its key.
  const { writeOff: writesOff, partiesOf } = receiptForms[mode];
  const { amount, writeOff } = bookedAmounts(mode, values);
  return {
    amount,
    payChannel: values.payChannel ?? '',
    remark: optionalText(values.remark),
    writeOffAmount: writesOff && writeOff,
    ...(partiesOf && {
      payTime: formatDateTimeDisplay(values.payTime),
      payeeName: optionalText(values.payeeName),
      payerName: optionalText(values.payerName),
      attachments: values.attachments.map(({ key, name = key, mimeType, size, url }) => ({
        mimeType,
        name,
        objectKey: key,
        size,
        url,
      })),
    }),
  };
}
