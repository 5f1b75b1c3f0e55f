import X from 'lucide/dist/esm/icons/x.mjs';
import { Pressable, StyleSheet, View } from 'react-native';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import { customerIdOf } from '@/frame/api/products/blockedCustomers';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { InlineRow } from '@/ui/InlineRow';
import { SidewaysRow } from '@/ui/SidewaysRow';
import { Colors, Radius, Spacing, touchSize } from '@/ui/theme';
import { customerCodeText, customerName } from './customerTexts';

const mostShown = 12;

type Props = { customers: CustomerRecord[]; onRemove: (customer: CustomerRecord) => void };

/** The first of those from whom the product is going to be hidden, each to be taken out at a tap. */
export function ChosenCustomers({ customers, onRemove }: Props) {
  const { t } = useI18n();
  if (customers.length === 0) return null;
  return (
    <View style={styles.block}>
      <InlineRow>
        <AppText size="lg" weight="bold" role="heading">
          {t('details.blocked.selectedSection')}
        </AppText>
        <AppText size="xs" color="secondary">
          {t('details.blocked.tapRemove')}
        </AppText>
      </InlineRow>
      <SidewaysRow>
        {customers.slice(0, mostShown).map((customer) => (
          <View key={customerIdOf(customer)} style={styles.pill}>
            <View style={styles.texts}>
              <AppText size="sm" weight="semibold" numberOfLines={1}>
                {customerName(customer)}
              </AppText>
              <AppText size="xs" color="secondary" numberOfLines={1}>
                {customerCodeText(customer, t)}
              </AppText>
            </View>
            <Pressable
              role="button"
              aria-label={t('details.action.removeCustomer')}
              onPress={() => onRemove(customer)}
              style={styles.remove}
            >
              <IconDrawing of={X} color={Colors.light.accent} size={16} />
            </Pressable>
          </View>
        ))}
      </SidewaysRow>
      {customers.length > mostShown ? (
        <AppText size="xs" color="secondary">
          {t('details.blocked.moreSelected', { count: customers.length - mostShown })}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Spacing.two },
  pill: {
    maxWidth: 240,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundSelected,
  },
  texts: { flexShrink: 1 },
  remove: { width: touchSize, minHeight: touchSize, alignItems: 'center', justifyContent: 'center' },
});
