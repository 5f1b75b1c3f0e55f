import { InvoiceListScreen } from '@/features/finance/invoices/InvoiceListScreen';

export default function InvoiceListRoute() {
  return <InvoiceListScreen />;
}
