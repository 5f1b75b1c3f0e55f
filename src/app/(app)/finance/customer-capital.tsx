import { Redirect } from 'expo-router';

export default function CustomerCapitalFinanceRoute() {
  return <Redirect href="/(app)/finance/customer-capitals" />;
}
