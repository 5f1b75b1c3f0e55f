import { StyleSheet, View } from 'react-native';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { firstPresent } from '@/frame/firstPresent';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { DeliveryNavigationButton } from './DeliveryNavigation';

/** Which delivery a form is about. */
export function DeliverySummary({ task }: { task: DeliveryTaskRecord }) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <CardHead
        large
        title={display(firstPresent(task, 'deliveryNo', 'taskNo', 'id'))}
        lines={[display(task.customerName), display(firstPresent(task, 'deliveryAddress', 'address'))]}
        end={<StatusBadge status={task.status} label={task.statusText} />}
      />
      <View style={styles.navigation}>
        <DeliveryNavigationButton task={task} tone="ghost" />
      </View>
      <AppText size="sm" color="secondary">
        {t('details.delivery.field.deliveryFee')} {money(task.deliveryFee)}
      </AppText>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ navigation: { alignItems: 'flex-start' } });
