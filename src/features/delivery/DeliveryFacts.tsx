import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import Navigation from 'lucide/dist/esm/icons/navigation.mjs';
import { Pressable, StyleSheet, View } from 'react-native';
import { deliveryNavigationTarget, type DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { firstPresent } from '@/frame/firstPresent';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { DetailRow } from '@/ui/DetailRow';
import { IconDrawing } from '@/ui/IconDrawing';
import { IconTile } from '@/ui/IconTile';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Spacing, touchSize } from '@/ui/theme';
import { DeliveryNavigation, DeliveryNavigationButton } from './DeliveryNavigation';

type Props = { task: DeliveryTaskRecord };

export function DeliveryFacts({ task }: Props) {
  const { t } = useI18n();
  return (
    <SurfaceCard style={styles.rows}>
      <DetailRow label={t('details.delivery.field.driver')} value={display(task.driverName)} />
      <DetailRow
        label={t('details.delivery.field.vehicle')}
        value={display(firstPresent(task, 'vehicleNo', 'plateNo'))}
      />
      <DetailRow label={t('details.delivery.field.route')} value={display(task.routeName)} />
      <DetailRow label={t('details.stock.field.customer')} value={display(task.customerName)} />
      <AddressRow task={task} />
      <DetailRow label={t('details.delivery.field.deliveryFee')} value={money(task.deliveryFee)} />
      <DetailRow label={t('details.delivery.field.codAmount')} value={money(task.codAmount)} />
      <DetailRow label={t('details.field.remark')} value={display(task.remark)} valueLines={0} />
    </SurfaceCard>
  );
}

/** The task's address: a press opens it in a map. */
function AddressRow({ task }: Props) {
  const { t } = useI18n();
  const label = t('details.delivery.field.address');
  if (!deliveryNavigationTarget(task)) {
    return <DetailRow label={label} value={display(firstPresent(task, 'deliveryAddress', 'address'))} />;
  }
  return (
    <DeliveryNavigation task={task}>
      {(navigate, { address }) => (
        <Pressable
          role="button"
          accessibilityHint={t('details.delivery.navigation.addressHint')}
          onPress={navigate}
          style={({ pressed }) => [styles.address, pressed && styles.pressed]}
        >
          <AppText size="sm" color="secondary">
            {label}
          </AppText>
          <View style={styles.way}>
            <AppText size="sm" weight="semibold" color="accent" align="right" numberOfLines={3}>
              {address}
            </AppText>
            <View style={styles.hint}>
              <IconDrawing of={Navigation} color={Colors.light.accent} size={14} />
              <AppText size="xs" weight="semibold" color="accent">
                {t('details.delivery.action.navigate')}
              </AppText>
            </View>
          </View>
        </Pressable>
      )}
    </DeliveryNavigation>
  );
}

export function CustomerNavigation({ task }: Props) {
  const { t } = useI18n();
  const place = deliveryNavigationTarget(task);
  if (!place) return null;
  return (
    <SurfaceCard>
      <CardHead start={<IconTile Icon={MapPin} />} title={t('details.delivery.navigation.title')} />
      <AppText size="sm" color="secondary" numberOfLines={2}>
        {place.address}
      </AppText>
      <DeliveryNavigationButton task={task} size="md" />
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 0 },
  address: {
    minHeight: touchSize,
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: Spacing.three,
    paddingVertical: Spacing.two,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.light.backgroundSelected,
  },
  pressed: { opacity: 0.78 },
  way: { flexShrink: 1, alignItems: 'flex-end', gap: Spacing.one },
  hint: { flexDirection: 'row', alignItems: 'center', gap: Spacing.one },
});
