import { Redirect } from 'expo-router';

export default function InvoiceFinanceRoute() {
  return <Redirect href="/(app)/finance/invoices" />;
}
