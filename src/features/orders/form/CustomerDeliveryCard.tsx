import type { CustomerRecord } from '@/frame/api/customers/customers';
import { positiveId } from '@/frame/positiveId';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { FieldPair } from '@/ui/FieldPair';
import { InsetPanel } from '@/ui/InsetPanel';
import { SectionHeader } from '@/ui/SectionHeader';
import { SelectField } from '@/ui/SelectField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput } from '@/ui/TextField';
import { DraftField, type DraftProps } from './DraftField';
import { customerOptions } from './orderFormDraft';

type Props = DraftProps & {
  customers: CustomerRecord[];
  customerId?: number;
  chooseCustomer: (customer: CustomerRecord) => void;
};

export function CustomerDeliveryCard({ customers, customerId, chooseCustomer, ...draft }: Props) {
  const { t } = useI18n();
  const customerWith = (id: number | null | undefined) => customers.find((customer) => positiveId(customer) === id);
  const chosen = customerId ? customerWith(customerId) : undefined;
  return (
    <SurfaceCard>
      <SectionHeader title={t('orders.form.section.customerDelivery')} />
      <SelectField
        label={t('orders.form.field.customer')}
        required
        placeholder={t('orders.form.placeholder.chooseCustomer')}
        emptyText={t('orders.form.empty.noCustomers')}
        options={customerOptions(customers)}
        value={customerId}
        onChange={(id) => {
          const customer = customerWith(id);
          if (customer) chooseCustomer(customer);
        }}
      />
      {chosen ? (
        <InsetPanel>
          <AppText size="sm" weight="bold">
            {display(chosen.code)} · {display(chosen.groupName ?? chosen.regionName)}
          </AppText>
          <AppText size="sm" color="secondary">
            {display(chosen.contactName ?? chosen.receiverName)} {display(chosen.phone ?? chosen.receiverPhone, '')}
          </AppText>
        </InsetPanel>
      ) : null}
      <DraftField
        {...draft}
        name="deliveryDate"
        required
        placeholder="YYYY-MM-DD"
        keyboardType="numbers-and-punctuation"
      />
      <DraftField {...draft} name="contactName" />
      <DraftField {...draft} name="contactPhone" keyboardType="phone-pad" />
      <DraftField {...draft} name="deliveryAddress" required multiline />
      <FieldPair>
        <DraftField {...draft} name="deliveryDistance" {...numberInput} />
        <DraftField {...draft} name="deliveryTimeSlot" />
      </FieldPair>
      <DraftField {...draft} name="expectedReceiveTime" />
    </SurfaceCard>
  );
}
