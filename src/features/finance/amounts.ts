import { isUnreadable, readNumber } from '@/frame/numbers';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';

/** A typed amount as it is booked, with two decimals. Nothing typed is 0; what can't be read stays unreadable. */
export const amountOf = (typed: string): number => Number((readNumber(typed) ?? 0).toFixed(2));

/** Said of a typed amount that can't be booked. */
export const invalidAmount = (t: Translate, typed: string, field: string, tooLow: MessageKey): Notice => ({
  title: t('finance.receiptForm.alert.invalidAmountTitle'),
  message: isUnreadable(readNumber(typed)) ? t('common.numberUnreadable', { field }) : t(tooLow),
});
