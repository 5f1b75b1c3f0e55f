import { useLocalSearchParams } from 'expo-router';
import { InvoiceDetailScreen } from '@/features/finance/invoices/InvoiceDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function InvoiceDetailRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <InvoiceDetailScreen id={positiveId(id) ?? 0} />;
}
