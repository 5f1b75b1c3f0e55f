import { useLocalSearchParams } from 'expo-router';
import { purchaseForms } from '@/features/purchase/forms/purchaseForms';
import { PurchaseFormScreen } from '@/features/purchase/forms/PurchaseFormScreen';
import { PurchaseReturnFormScreen } from '@/features/purchase/forms/PurchaseReturnFormScreen';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function PurchaseOperationActionRoute() {
  const { t } = useI18n();
  const { purchaseOrderId, ...params } = useLocalSearchParams<{ kind?: string; purchaseOrderId?: string }>();
  const kind = keyIn(purchaseForms, params.kind);
  if (!kind) return <InvalidBusinessTaskScreen title={t('operations.route.title.purchaseOperation')} />;
  if (kind === 'return') return <PurchaseReturnFormScreen initialPurchaseOrderId={positiveId(purchaseOrderId)} />;
  return <PurchaseFormScreen kind={kind} />;
}
