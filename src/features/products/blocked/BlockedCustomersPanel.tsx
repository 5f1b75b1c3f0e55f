/*
 * Sums up from whom a product is hidden: how many customers there are, and the first few by name
 * and code. The panel reads the list itself, through the same query as the page that changes it,
 * so both share one cache entry. It writes nothing.
 */
import ShieldBan from 'lucide/dist/esm/icons/shield-ban.mjs';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { blockedCustomers, customerIdOf } from '@/frame/api/products/blockedCustomers';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { IconTile } from '@/ui/IconTile';
import { InlineRow } from '@/ui/InlineRow';
import { ListTitle } from '@/ui/ListTitle';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { customerCodeText, customerName } from './customerTexts';

/**
 * Limits the names, not the count: of 7 customers the panel counts 7, names 4 and mentions 3 more.
 * With 4 or fewer the line about more is left out.
 */
const mostShown = 4;

/** From whom a product is hidden, in short. */
export function BlockedCustomersPanel({ productId }: { productId: number }) {
  const { t } = useI18n();
  // This right does not decide whether the panel is shown, just which heading it gets.
  const canBlock = useCanAccess([Permissions.productBlockCustomer]);
  // The query has no condition of its own and starts as soon as the panel is mounted. The page
  // around it must therefore have checked the id and the view right before.
  const list = useQuery(blockedCustomers(productId));
  // Until the list has arrived there is no data, and the empty list keeps the count and the slice
  // below working. What is built from it stands inside QueryState, which is told how the loading
  // goes.
  const customers = list.data ?? [];
  const title = t('details.action.blockedCustomers');
  return (
    <SurfaceCard>
      {/* An account that may change the list refreshes it on the page for that. */}
      {canBlock ? <SectionHeader title={title} /> : <ListTitle title={title} query={list} />}
      <QueryState {...loadStateOf(list)}>
        <CardHead
          start={<IconTile Icon={ShieldBan} />}
          title={t('details.blocked.countHidden', { count: customers.length })}
        />
        <AppText size="sm" color="secondary">
          {t('details.blocked.description')}
        </AppText>
        <View style={styles.customers}>
          {customers.slice(0, mostShown).map((customer) => (
            <InlineRow key={customerIdOf(customer)}>
              <AppText size="sm" weight="semibold" style={styles.name}>
                {customerName(customer)}
              </AppText>
              <AppText size="xs" color="secondary">
                {customerCodeText(customer, t)}
              </AppText>
            </InlineRow>
          ))}
          {customers.length > mostShown ? (
            <AppText size="xs" color="secondary">
              {t('details.blocked.moreHidden', { count: customers.length - mostShown })}
            </AppText>
          ) : null}
          {customers.length === 0 ? (
            <AppText size="sm" color="secondary">
              {t('details.blocked.empty')}
            </AppText>
          ) : null}
        </View>
      </QueryState>
    </SurfaceCard>
  );
}

/**
 * The limit keeps a long name from growing wider than its row.
 */
const styles = StyleSheet.create({ customers: { gap: Spacing.two }, name: { maxWidth: '100%' } });
