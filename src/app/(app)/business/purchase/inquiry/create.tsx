import { useLocalSearchParams } from 'expo-router';
import { InquiryCreateScreen } from '@/features/purchase/inquiries/InquiryCreateScreen';
import { positiveId } from '@/frame/positiveId';

export default function InquiryCreateRoute() {
  return <InquiryCreateScreen openedFor={positiveId(useLocalSearchParams<{ skuId?: string }>().skuId)} />;
}
