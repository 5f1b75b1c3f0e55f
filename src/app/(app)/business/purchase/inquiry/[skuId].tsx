import { useLocalSearchParams } from 'expo-router';
import { InquiryDetailScreen } from '@/features/purchase/inquiries/InquiryDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function InquiryDetailRoute() {
  return <InquiryDetailScreen skuId={positiveId(useLocalSearchParams<{ skuId?: string }>().skuId) ?? 0} />;
}
