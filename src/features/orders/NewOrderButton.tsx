import { router } from 'expo-router';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import { useCanAccess } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { whenBuilt } from '@/frame/unbuiltRoutes';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';

export function NewOrderButton() {
  const { t } = useI18n();
  const canCreate = useCanAccess([Permissions.orderCreate]);
  const form = whenBuilt('/(app)/order/create');
  if (!canCreate || !form) return null;
  return (
    <Button size="sm" Icon={Plus} onPress={() => router.push(form)}>
      {t('orders.action.new')}
    </Button>
  );
}
