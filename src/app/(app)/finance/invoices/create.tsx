import { InvoiceCreateScreen } from '@/features/finance/invoices/InvoiceCreateScreen';

export default function InvoiceCreateRoute() {
  return <InvoiceCreateScreen />;
}
