import { useLocalSearchParams } from 'expo-router';
import { stockForms } from '@/features/warehouse/stockForms/stockForms';
import { WarehouseOperationFormScreen } from '@/features/warehouse/stockForms/WarehouseOperationFormScreen';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function WarehouseOperationRoute() {
  const { t } = useI18n();
  const kind = keyIn(stockForms, useLocalSearchParams<{ kind?: string }>().kind);
  if (!kind) return <InvalidBusinessTaskScreen title={t('operations.route.title.warehouseOperation')} />;
  return <WarehouseOperationFormScreen kind={kind} />;
}
