import { useLocalSearchParams } from 'expo-router';
import { FinanceReceiptFormScreen } from '@/features/finance/receipts/FinanceReceiptFormScreen';
import { receiptForms } from '@/features/finance/receipts/receiptForms';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { PageScreen } from '@/ui/PageScreen';

export default function FinanceReceiptFormRoute() {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ mode: string; id: string }>();
  const mode = keyIn(receiptForms, params.mode);
  const id = positiveId(params.id);
  if (mode && id) return <FinanceReceiptFormScreen mode={mode} id={id} />;
  return (
    <PageScreen
      title={t(receiptForms[mode ?? 'cod'].title)}
      refusal={{ reason: 'permission', description: t('finance.receiptForm.permission.invalidRoute') }}
    />
  );
}
