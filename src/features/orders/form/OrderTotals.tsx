import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import { StyleSheet, View } from 'react-native';
import { money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { IconTile } from '@/ui/IconTile';
import { InlineRow } from '@/ui/InlineRow';
import { SpokenText } from '@/ui/SpokenText';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Spacing, white, widthForText } from '@/ui/theme';

type Save = {
  onPress: () => void;
  loading: boolean;
  /** Why saving takes so long. */
  state: string | undefined;
};
type Props = { goods: number; total: number; save: Save };

/** What the order comes to, in sight as soon as the form opens. */
export function OrderTotalsHero({ goods, total, itemCount, save: { state, ...save } }: Props & { itemCount: number }) {
  const { t } = useI18n();
  return (
    <SurfaceCard style={styles.hero}>
      <IconTile Icon={ShoppingCart} color={white} fill={Colors.light.accent} />
      <View style={[styles.texts, { flexBasis: widthForText(130) }]}>
        <AppText size="xl" weight="bold">
          {money(total)}
        </AppText>
        <AppText size="xs" color="secondary">
          {t('orders.form.label.items')} {itemCount} · {`${t('orders.form.field.subtotal')}\u00A0${money(goods)}`}
        </AppText>
      </View>
      <Button size="sm" {...save} style={styles.save}>
        {t('orders.form.action.save')}
      </Button>
      {state ? (
        <AppText size="sm" color="secondary" style={styles.state}>
          {state}
        </AppText>
      ) : null}
    </SurfaceCard>
  );
}

export function OrderTotalsFooter({
  goods,
  total,
  save: { state, ...save },
  saveLabel,
}: Props & { saveLabel: string }) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <AmountLine label={t('orders.form.field.subtotal')} value={money(goods)} />
      <AmountLine label={t('orders.form.field.totalAmount')} value={money(total)} strong />
      {state ? (
        <SpokenText role="status" size="sm" color="secondary">
          {state}
        </SpokenText>
      ) : null}
      <Button {...save}>{saveLabel}</Button>
    </SurfaceCard>
  );
}

function AmountLine({ label, value, strong = false }: { label: string; value: string; strong?: boolean }) {
  return (
    <InlineRow>
      <AppText size="sm" color="secondary">
        {label}
      </AppText>
      <AppText size={strong ? 'xl' : 'sm'} weight="bold" color={strong ? 'danger' : 'primary'}>
        {value}
      </AppText>
    </InlineRow>
  );
}

const styles = StyleSheet.create({
  // The button goes below an amount that would break beside it.
  hero: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  texts: { flexGrow: 1, flexShrink: 1, gap: Spacing.half },
  save: { marginLeft: 'auto' },
  state: { width: '100%' },
});
