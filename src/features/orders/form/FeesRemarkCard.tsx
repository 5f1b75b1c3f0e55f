import { useI18n } from '@/i18n/i18n';
import { FieldPair } from '@/ui/FieldPair';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput } from '@/ui/TextField';
import { DraftField, type DraftProps } from './DraftField';

export function FeesRemarkCard(draft: DraftProps) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <SectionHeader title={t('orders.form.section.feesRemark')} />
      <FieldPair>
        <DraftField {...draft} name="discountAmount" {...numberInput} />
        <DraftField {...draft} name="freightAmount" {...numberInput} />
      </FieldPair>
      <FieldPair>
        <DraftField {...draft} name="packageAmount" {...numberInput} />
        <DraftField {...draft} name="additionalFee" {...numberInput} />
      </FieldPair>
      <DraftField {...draft} name="purchaseServiceFee" {...numberInput} />
      <DraftField {...draft} name="orderAttribute" />
      <DraftField {...draft} name="remark" multiline />
    </SurfaceCard>
  );
}
