import { StyleSheet, View } from 'react-native';
import { coordinateOf, type DeliveryProofRecord } from '@/frame/api/warehouse/deliveryTrack';
import { entryOf } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { asArray, display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppText } from '@/ui/AppText';
import { EmptyState } from '@/ui/EmptyState';
import { InlineRow } from '@/ui/InlineRow';
import { ProductPicture } from '@/ui/ProductPicture';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { Timeline, TimelineEntry, type TimelineTone } from './Timeline';

const events: Record<string, { label: MessageKey; tone: TimelineTone }> = {
  driver_loaded: { label: 'details.delivery.event.loaded', tone: 'driver' },
  driver_arrived: { label: 'details.delivery.event.arrived', tone: 'driver' },
  delivery_signed: { label: 'details.delivery.event.signed', tone: 'customer' },
  delivery_partial_signed: { label: 'details.delivery.event.partialSigned', tone: 'failure' },
  delivery_rejected: { label: 'details.delivery.event.rejected', tone: 'failure' },
  delivery_exception_reported: { label: 'details.delivery.event.exceptionReported', tone: 'failure' },
  cod_collected: { label: 'details.delivery.event.codCollected', tone: 'money' },
  driver_receipt_submitted: { label: 'details.delivery.event.receiptSubmitted', tone: 'money' },
};

/** What was recorded on the way, in the server's order. */
export function DeliveryProofTimeline({ proofs }: { proofs: DeliveryProofRecord[] }) {
  const { t } = useI18n();
  if (proofs.length === 0) return <EmptyState description={t('details.delivery.empty.proofs')} />;
  return (
    <SurfaceCard>
      <Timeline>
        {proofs.map((proof, index) => (
          <ProofEntry key={index} proof={proof} />
        ))}
      </Timeline>
    </SurfaceCard>
  );
}

function ProofEntry({ proof }: { proof: DeliveryProofRecord }) {
  const { t } = useI18n();
  const event = entryOf(events, proof.eventType);
  const title = proof.eventName ?? (event ? t(event.label) : proof.eventType);
  const amount = proof.amount ?? undefined;
  const remarks: [MessageKey, unknown][] = [
    ['details.delivery.field.channel', proof.payChannel],
    ['details.delivery.field.reason', proof.reason],
    ['details.field.remark', proof.remark],
    ['details.delivery.field.location', coordinateOf(proof) ? t('details.delivery.status.recorded') : ''],
  ];
  const photos = asArray(proof.proofImages).slice(0, 4);
  return (
    <TimelineEntry tone={event?.tone ?? 'driver'}>
      <InlineRow>
        <AppText size="sm" weight="bold">
          {display(title)}
        </AppText>
        {amount === undefined ? null : (
          <AppText size="sm" weight="bold" color="accent">
            {money(amount)}
          </AppText>
        )}
      </InlineRow>
      <AppText size="xs" color="secondary">
        {formatDateTime(proof.createdAt)} · {display(firstPresent(proof, 'actorName', 'actorType'))}
      </AppText>
      {remarks.map(([label, value]) =>
        display(value, '') ? (
          <AppText key={label} size="xs" color="secondary">
            {t(label)}: {display(value)}
          </AppText>
        ) : null,
      )}
      {photos.length ? (
        <View style={styles.photos}>
          {photos.map((uri, index) => (
            <ProductPicture key={index} uri={uri} size={68} />
          ))}
        </View>
      ) : null}
    </TimelineEntry>
  );
}

const styles = StyleSheet.create({ photos: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two } });
