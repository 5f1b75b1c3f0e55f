/*
 * Draws a customer as a card for the queues, and the picture of a trace code for whoever wants to
 * place one. The card reads each fact from the first field that is present, because records name
 * the same fact differently. Pressing it opens the detail page and hands over the mode, which
 * decides there whether a customer or an application is loaded.
 */
import Building from 'lucide/dist/esm/icons/building.mjs';
import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import Phone from 'lucide/dist/esm/icons/phone.mjs';
import QrCode from 'lucide/dist/esm/icons/qr-code.mjs';
import UserRound from 'lucide/dist/esm/icons/user-round.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { InfoLine } from '@/ui/InfoLine';
import { PressableCard } from '@/ui/PressableCard';
import { ProductPicture } from '@/ui/ProductPicture';
import { Colors, Radius, Spacing } from '@/ui/theme';
import { CustomerStatus } from './CustomerStatus';

type Props = {
  record: CustomerRecord;
  /** The queue that shows the card: its detail page offers that queue's actions. */
  mode: 'customer' | 'pending' | 'trace';
  /**
   * Drawn inside the card, below the contact lines, so a queue can add content of its own.
   */
  children?: ReactNode;
};

export function CustomerCard({ record, mode, children }: Props) {
  const { t } = useI18n();
  // The record's own id goes first and customerId is the substitute. With neither positive, the
  // card has no detail page to open.
  const id = positiveId(record) ?? positiveId(record.customerId);
  const code = display(firstPresent(record, 'code', 'customerCode'));
  // Contact and group stay raw here, because each gets its own wording below when it is missing;
  // the code is already a finished text.
  const contact = firstPresent(record, 'contactName', 'receiverName');
  // The region stands in when the customer has no group.
  const group = firstPresent(record, 'groupName', 'groupCode', 'regionName');
  // The mode travels in the route: with 'pending' the detail page loads an application and offers
  // approval.
  return (
    <PressableCard detail={id ? { pathname: '/(app)/business/customer/[id]', params: { id, mode } } : undefined}>
      <CardHead
        title={display(firstPresent(record, 'name', 'customerName'))}
        lines={[`${t('customers.misc.code')}: ${code}`]}
        end={<CustomerStatus record={record} />}
      />
      <View style={styles.lines}>
        <InfoLine Icon={UserRound} text={display(contact, t('customers.misc.noContact'))} />
        <InfoLine Icon={Phone} text={display(firstPresent(record, 'phone', 'contactPhone', 'receiverPhone'), '')} />
        <InfoLine Icon={Building} text={display(group, t('customers.misc.noGroup'))} />
        <InfoLine Icon={MapPin} text={display(firstPresent(record, 'address', 'receiverAddress'), '')} />
      </View>
      {children}
    </PressableCard>
  );
}

/** The picture that a customer's guests scan to see where their food comes from. */
export function TraceCode({ url }: { url: CustomerRecord['traceCodeImageUrl'] }) {
  const { t } = useI18n();
  // Covers null, undefined and an empty address alike: a line of text takes the place of the
  // picture.
  if (!url) return <InfoLine Icon={QrCode} text={t('customers.misc.noTraceCode')} />;
  return (
    <View style={styles.code}>
      <ProductPicture whole uri={url} size={132} />
      <AppText size="xs" color="secondary">
        {t('customers.trace.openProfile')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: Spacing.two },
  code: {
    alignItems: 'center',
    gap: Spacing.two,
    padding: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
});
