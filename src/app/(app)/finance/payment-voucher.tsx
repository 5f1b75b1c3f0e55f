import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function PaymentVoucherFinanceRoute() {
  return <FinanceModuleScreen mode="paymentVoucher" />;
}
