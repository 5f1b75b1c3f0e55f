import { amountPayable, type PurchaseOrderRecord } from '@/frame/api/purchase/orders';
import { display, joined, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { ChoiceCard } from '@/ui/ChoiceCard';
import { InlineRow } from '@/ui/InlineRow';
import { StatusBadge } from '@/ui/StatusBadge';

type Props = { record: PurchaseOrderRecord; active: boolean; onPress: () => void };

/** One of the purchase orders whose goods can go back. */
export function PurchaseOrderPickCard({ record, active, onPress }: Props) {
  const { t } = useI18n();
  return (
    <ChoiceCard role="radio" checked={active} onPress={onPress}>
      <CardHead
        title={display(record.purchaseNo)}
        lines={[joined(record.supplierName, record.buyerName)]}
        end={<StatusBadge status={record.status} label={record.statusText} />}
      />
      <InlineRow>
        <AppText size="xs" color="secondary">
          {t('details.field.warehouse')}: {display(record.warehouseName)}
        </AppText>
        <AppText weight="bold">{money(amountPayable(record))}</AppText>
      </InlineRow>
    </ChoiceCard>
  );
}
