import { router } from 'expo-router';
import Ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPermitted } from '@/frame/access';
import type { OrderRecord } from '@/frame/api/orders/orders';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { DetailActionBar } from '@/ui/DetailActionBar';
import { Spacing } from '@/ui/theme';
import type { Write } from '@/ui/useWrite';
import { WriteSheet } from '@/ui/WriteSheet';
import { orderActionRules, type OrderAction } from './orderActionRules';
import { actionVariants, orderActions, type OrderActionItem, type OrderWrite } from './orderActions';
import { OrderMoreActionSheet } from './OrderMoreActionSheet';
import { isPrinted } from './orderRecord';
import { useOrderWrites } from './useOrderWrites';

/** Always in sight, in this order and by a short name, unless one of them comes first of all. */
const quickLabels = {
  return: 'details.order.action.shortReturn',
  outbound: 'details.order.action.shortOutbound',
  address: 'details.order.action.shortAddress',
} as const;

type Props = {
  orderId: number;
  order: OrderRecord;
  /** The order is being read again and may not allow the same afterwards. */
  refreshing: boolean;
};

/** What the account may do with the order now: the first action, the quick ones, and the others under More. */
export function OrderActionPanel({ orderId, order, refreshing }: Props) {
  const { t } = useI18n();
  const granted = useSessionStore((session) => session.permissions);
  const [moreVisible, setMoreVisible] = useState(false);
  const orderWrites = useOrderWrites(orderId);
  const writes: Partial<Record<OrderAction, Write>> = orderWrites;

  const items = (Object.keys(orderActions) as OrderAction[]).flatMap((id): OrderActionItem[] => {
    const action = orderActions[id];
    if (!isPermitted(granted, [action.right]) || !orderActionRules[id](order)) return [];
    const { label, againLabel, Icon, variant, waitsFor } = action;
    const write = writes[id];
    return [
      {
        id,
        label: t((isPrinted(order) && againLabel) || label),
        Icon,
        variant,
        disabled: refreshing || !!waitsFor?.some((name) => orderWrites[name].running),
        loading: !!write?.running,
        onPress: () => ('addressOf' in action ? router.push(action.addressOf(orderId)) : write?.sheet.open()),
      },
    ];
  });
  const [primary, ...others] = items;
  const quick = Object.entries(quickLabels).flatMap(([id, label]) =>
    others.filter((item) => item.id === id).map((item) => ({ ...item, label: t(label) })),
  );
  const more = others.filter(({ id }) => !Object.hasOwn(quickLabels, id));

  return (
    <>
      {primary ? (
        <DetailActionBar>
          <View style={styles.panel}>
            <DetailActionButton {...primary} />
            <View style={styles.row}>
              {quick.map((item) => (
                <DetailActionButton key={item.id} {...item} variant="outline" compact />
              ))}
              {more.length > 0 ? (
                <DetailActionButton
                  label={t('details.order.action.more')}
                  Icon={Ellipsis}
                  variant="outline"
                  compact
                  onPress={() => setMoreVisible(true)}
                />
              ) : null}
            </View>
          </View>
        </DetailActionBar>
      ) : null}
      <OrderMoreActionSheet actions={more} visible={moreVisible} onClose={() => setMoreVisible(false)} />
      <OrderWriteSheets writes={orderWrites} />
    </>
  );
}

type ButtonProps = Pick<OrderActionItem, 'label' | 'Icon' | 'variant' | 'onPress'> &
  Partial<OrderActionItem> & { compact?: boolean };

function DetailActionButton({ label, Icon, variant, disabled, loading, compact, onPress }: ButtonProps) {
  return (
    <Button
      tone={actionVariants[variant].button}
      size={compact ? 'sm' : 'md'}
      Icon={Icon}
      disabled={disabled}
      loading={loading}
      onPress={onPress}
      style={compact && styles.compact}
    >
      {label}
    </Button>
  );
}

/** While one of the writes runs, no other is confirmed. */
function OrderWriteSheets({ writes }: { writes: Record<OrderWrite, Write> }) {
  const { t } = useI18n();
  const running = Object.values(writes).some((write) => write.running);
  return (Object.keys(writes) as OrderWrite[]).map((name) => {
    const { title, description, confirmLabel, cancelLabel, tone } = orderActions[name].confirmation;
    return (
      <WriteSheet
        key={name}
        write={{ ...writes[name], running }}
        title={t(title)}
        description={t(description)}
        confirmLabel={t(confirmLabel)}
        cancelLabel={t(cancelLabel)}
        tone={tone}
      />
    );
  });
}

const styles = StyleSheet.create({
  panel: { flex: 1, gap: Spacing.two },
  // On a second line rather than out of sight, where a language needs the room.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  compact: { flexGrow: 1 },
});
