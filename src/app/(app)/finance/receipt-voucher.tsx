import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function ReceiptVoucherFinanceRoute() {
  return <FinanceModuleScreen mode="receiptVoucher" />;
}
