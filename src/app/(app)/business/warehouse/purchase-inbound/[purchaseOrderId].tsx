import { useLocalSearchParams } from 'expo-router';
import { PurchaseInboundScreen } from '@/features/warehouse/stockForms/PurchaseInboundScreen';
import { positiveId } from '@/frame/positiveId';

export default function PurchaseInboundRoute() {
  return (
    <PurchaseInboundScreen
      purchaseOrderId={positiveId(useLocalSearchParams<{ purchaseOrderId?: string }>().purchaseOrderId) ?? 0}
    />
  );
}
