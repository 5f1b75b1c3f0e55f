import { router } from 'expo-router';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import { useCanAccess } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';

export function NewOrderButton() {
  const { t } = useI18n();
  const canCreate = useCanAccess([Permissions.orderCreate]);
  if (!canCreate) return null;
  return (
    <Button size="sm" Icon={Plus} onPress={() => router.push('/(app)/order/create')}>
      {t('orders.action.new')}
    </Button>
  );
}
