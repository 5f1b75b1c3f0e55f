/*
 * Draws the input fields of a payment and, for modes that know the parties, the photos that prove
 * it. It keeps no state: texts come from the form's values, and edits go back through the form's
 * own helpers or `change`. The entry of the mode in receiptForms decides which fields appear. Its
 * partiesOf switches payer, payee, time and photos together, in line with receiptBody, which sends
 * those four under the same condition.
 */
import type { SettlementMode } from '@/frame/api/finance/settlements';
import { useI18n } from '@/i18n/i18n';
import { DetailRow } from '@/ui/DetailRow';
import { PhotoField } from '@/ui/PhotoField';
import { SectionHeader } from '@/ui/SectionHeader';
import { SelectField, type SelectOption } from '@/ui/SelectField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import type { useForm } from '@/ui/useForm';
import type { PhotoUpload } from '@/ui/usePhotoUpload';
import { DateTimeField } from './DateTimeField';
import { receiptForms } from './receiptForms';
import type { ReceiptValues } from './receiptRules';

type Props = {
  mode: SettlementMode;
  /**
   * Just the four members used here are asked for, so the sending side of the form stays with the
   * screen. The reply type is unknown because no reply is read here.
   */
  form: Pick<ReturnType<typeof useForm<ReceiptValues, unknown>>, 'values' | 'change' | 'field' | 'choice'>;
  upload: PhotoUpload;
  /**
   * Already formatted as money by the caller, so it is for display and must not be calculated
   * with.
   */
  pending: string;
  /**
   * Should be the same list that receiptProblem checks against, or a channel could be chosen here
   * and then refused on submit.
   */
  channels: SelectOption<string>[];
};

/** How much money moved, how, when and between whom. */
export function ReceiptFields({ mode, form, upload, pending, channels }: Props) {
  const { t } = useI18n();
  // A field that is hidden for a mode still has its first value in the form. Hiding alone would
  // not keep it out of the request; bookedAmounts and receiptBody drop it by looking at the same
  // writeOff and partiesOf.
  const kind = receiptForms[mode];
  const { texts } = kind;
  return (
    <>
      <SurfaceCard>
        <SectionHeader title={t(texts.info)} />
        {kind.partiesOf ? (
          <>
            <TextField
              {...form.field('payerName')}
              label={t('finance.receiptForm.field.payer')}
              optional
              placeholder={t('common.optional')}
            />
            <TextField
              {...form.field('payeeName')}
              label={t('finance.receiptForm.field.payee')}
              optional
              placeholder={t('common.optional')}
            />
          </>
        ) : null}
        <DetailRow label={t(kind.pending)} value={pending} />
        <TextField {...form.field('amount')} label={t(kind.amount)} required {...numberInput} />
        {kind.writeOff ? (
          <TextField
            {...form.field('writeOffAmount')}
            label={t('finance.receiptForm.field.writeOffAmount')}
            optional
            {...numberInput}
          />
        ) : null}
        {kind.partiesOf ? (
          <DateTimeField
            label={t(texts.time)}
            required
            value={form.values.payTime}
            onChange={(payTime) => form.change({ payTime })}
          />
        ) : null}
        <SelectField {...form.choice('payChannel')} label={t(texts.channel)} required options={channels} />
        <TextField
          {...form.field('remark')}
          label={t('finance.receiptForm.field.remark')}
          optional
          multiline
          placeholder={t('finance.receiptForm.placeholder.remark')}
        />
      </SurfaceCard>
      {kind.partiesOf ? (
        <PhotoField
          label={t('finance.receiptForm.field.attachments')}
          hint={t('finance.receiptForm.message.attachmentOptional')}
          several
          photos={form.values.attachments.map(({ url }) => url)}
          upload={upload}
          onRemove={(index) =>
            form.change(({ attachments }) => ({
              attachments: attachments.filter((_, other) => other !== index),
            }))
          }
          chooseLabel={t('finance.receiptForm.action.upload')}
        />
      ) : null}
    </>
  );
}
