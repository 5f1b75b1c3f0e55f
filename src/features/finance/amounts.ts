import { isUnreadable, readSum } from '@/frame/numbers';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';

/** The message for a typed amount that can't be booked. */
export const invalidAmount = (t: Translate, typed: string, field: string, tooLow: MessageKey): Notice => ({
  title: t('finance.receiptForm.alert.invalidAmountTitle'),
  message: isUnreadable(readSum(typed)) ? t('details.common.amountUnreadable', { field }) : t(tooLow),
});
