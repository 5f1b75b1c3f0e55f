import { Pressable, StyleSheet } from 'react-native';
import { amountPayable, type PurchaseOrderRecord } from '@/frame/api/purchase/orders';
import { display, joined, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { InlineRow } from '@/ui/InlineRow';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors } from '@/ui/theme';

type Props = { record: PurchaseOrderRecord; active: boolean; onPress: () => void };

/** One of the purchase orders whose goods can go back. */
export function PurchaseOrderPickCard({ record, active, onPress }: Props) {
  const { t } = useI18n();
  return (
    <Pressable role="radio" aria-checked={active} onPress={onPress}>
      <SurfaceCard style={[styles.card, active && styles.active]}>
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
      </SurfaceCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1 },
  active: { borderColor: Colors.light.accent },
});
