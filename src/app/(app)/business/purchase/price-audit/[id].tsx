import { useLocalSearchParams } from 'expo-router';
import { PriceAuditDetailScreen } from '@/features/purchase/PriceAuditDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function PriceAuditDetailRoute() {
  return <PriceAuditDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}
