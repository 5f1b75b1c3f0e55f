import { InquiryListScreen } from '@/features/purchase/inquiries/InquiryListScreen';

export default function InquiryListRoute() {
  return <InquiryListScreen />;
}
