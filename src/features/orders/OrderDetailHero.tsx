import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/frame/api/orders';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Radius, Spacing } from '@/ui/theme';
import { customerNameOf, orderStatusLabel, orderStatusTone } from './orderRecord';
import { StatusPill } from './StatusPill';

export function OrderDetailHero({ order }: { order: OrderRecord }) {
  const { t } = useI18n();
  return (
    <SurfaceCard style={styles.hero}>
      <View style={styles.tile}>
        <IconDrawing of={ReceiptText} color={Colors.light.accent} size={22} />
      </View>
      <View style={styles.content}>
        <View style={styles.texts}>
          <AppText size="lg" weight="bold" numberOfLines={1}>
            {customerNameOf(order)}
          </AppText>
          <AppText size="sm" color="secondary" numberOfLines={1}>
            {t('details.order.field.orderNo')}: {display(order.orderNo)}
          </AppText>
        </View>
        <StatusPill label={orderStatusLabel(order, t)} tone={orderStatusTone(order)} />
      </View>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  hero: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: Colors.light.accentSoft,
    backgroundColor: Colors.light.backgroundMuted,
  },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: Colors.light.accentSoft,
  },
  // The status goes below a name that leaves it no room.
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
  texts: { flexGrow: 1, flexShrink: 1, gap: Spacing.half },
});
