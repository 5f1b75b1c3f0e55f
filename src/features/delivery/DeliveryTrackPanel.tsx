import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import { StyleSheet, View } from 'react-native';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import {
  coordinateOf,
  type Coordinate,
  type DeliveryMapRecord,
  type DeliveryTrackPoint,
} from '@/frame/api/warehouse/deliveryTrack';
import { firstPresent } from '@/frame/firstPresent';
import { numberText } from '@/frame/numbers';
import { display, formatDateTimeDisplay, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { webMarkerLink } from '@/platform/mapPlace';
import { openMap } from '@/platform/maps';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { DetailPanel } from '@/ui/DetailPanel';
import { EmptyState } from '@/ui/EmptyState';
import { FactPairs } from '@/ui/FactPairs';
import { InsetPanel } from '@/ui/InsetPanel';
import { Metric, Metrics } from '@/ui/Metric';
import { Spacing, widthForText } from '@/ui/theme';
import { notifyMapFailure } from './DeliveryNavigation';
import { Timeline, TimelineDot, TimelineEntry, type TimelineTone } from './Timeline';

type Props = {
  task: DeliveryTaskRecord;
  /** The map of the task, if the server has one. */
  map: DeliveryMapRecord | null | undefined;
  /** The positions of the driver, the latest last. */
  waypoints: DeliveryTrackPoint[];
};

/** Where a delivery goes, where its driver is, and where he was before. */
export function DeliveryTrackPanel({ task, map, waypoints }: Props) {
  const { t } = useI18n();
  const driver = map?.latestLocation ?? {};
  const latest = waypoints.at(-1);
  const destination = coordinateOf(map?.customerPoint);
  const position = coordinateOf(driver);
  if (!destination && !position && !latest) return <EmptyState description={t('details.delivery.empty.track')} />;

  const named = map?.task ?? task;
  const address = display(map?.customerPoint?.address ?? firstPresent(named, 'deliveryAddress', 'address'), '');
  const driverName = display(driver.driverName ?? named.driverName);
  const vehicle = display(firstPresent(driver, 'plateNo', 'vehicleNo') ?? firstPresent(named, 'plateNo', 'vehicleNo'));
  const reportedAt = formatDateTimeDisplay(driver.reportedAt);
  const rows: { title: string; tone: TimelineTone; point: Coordinate | undefined; text: string }[] = [
    { title: t('details.delivery.title.latestLocation'), tone: 'driver', point: position, text: reportedAt },
    {
      title: t('details.delivery.title.latestWaypoint'),
      tone: 'waypoint',
      point: coordinateOf(latest),
      text: latest
        ? `${formatDateTimeDisplay(latest.reportedAt)} ${display(latest.address, '')}`
        : t('details.delivery.status.noWaypoint'),
    },
    {
      title: t('details.delivery.title.customerDestination'),
      tone: 'customer',
      point: destination,
      text: display(address),
    },
  ];

  return (
    <DetailPanel Icon={MapPin} title={t('details.delivery.title.locationSummary')}>
      <AppText size="xs" color="secondary">
        {t('details.delivery.title.trackLegend')}
      </AppText>
      <Metrics>
        <Metric
          label={t('details.delivery.track.customerCoordinate')}
          value={t(destination ? 'details.delivery.status.ready' : 'details.delivery.status.missing')}
        />
        <Metric
          label={t('details.delivery.track.driverCoordinate')}
          value={t(position ? 'details.delivery.status.reported' : 'details.delivery.status.missing')}
        />
        <Metric label={t('details.delivery.track.waypoints')} value={quantity(waypoints.length)} />
      </Metrics>
      <View style={styles.points}>
        <PointCard
          title={t('details.delivery.title.customerDestination')}
          tone="customer"
          point={destination}
          lines={[address]}
          missing={t('details.delivery.track.customerMissing')}
          marker={display(named.customerName, t('details.delivery.title.customerDestination'))}
        />
        <PointCard
          title={t('details.delivery.title.driverLatestLocation')}
          tone="driver"
          point={position}
          lines={[
            display(driver.address, ''),
            `${t('details.delivery.field.driver')}: ${driverName}`,
            `${t('details.delivery.field.vehicle')}: ${vehicle}`,
            `${t('details.delivery.field.reportedAt')}: ${reportedAt}`,
          ]}
          missing={t('details.delivery.track.driverMissing')}
          marker={driverName}
        />
      </View>
      <Timeline>
        {rows.map(({ title, tone, point, text }) => (
          <TimelineEntry key={title} tone={tone}>
            <AppText size="sm" weight="semibold">
              {title}
            </AppText>
            <AppText size="xs" color="secondary" numberOfLines={2}>
              {point ? `${t('details.delivery.status.recorded')} · ${text}` : text}
            </AppText>
          </TimelineEntry>
        ))}
      </Timeline>
      {map?.latestLocation ? (
        <FactPairs
          facts={[
            [t('details.delivery.field.accuracy'), `${numberText(driver.accuracy, 3) || '-'}m`],
            [t('details.delivery.field.speed'), `${numberText(driver.speed, 3) || '-'}km/h`],
          ]}
        />
      ) : null}
    </DetailPanel>
  );
}

type PointCardProps = {
  title: string;
  tone: TimelineTone;
  point: Coordinate | undefined;
  /** What is known of the point; empty texts are left out. */
  lines: string[];
  /** Shown in place of the lines where nobody knows the point. */
  missing: string;
  /** The point's name on the map. */
  marker: string;
};

function PointCard({ title, tone, point, lines, missing, marker }: PointCardProps) {
  const { t } = useI18n();
  const showOnMap = (place: Coordinate) =>
    openMap({ url: webMarkerLink(place, marker) }).catch(() => notifyMapFailure(t));
  return (
    <InsetPanel style={[styles.point, { flexBasis: widthForText(140) }]}>
      <View style={styles.title}>
        <TimelineDot tone={tone} />
        <AppText size="sm" weight="bold" style={styles.text}>
          {title}
        </AppText>
      </View>
      {point ? (
        <>
          <AppText size="xs" weight="semibold" color="accent">
            {t('details.delivery.status.recorded')}
          </AppText>
          {lines.filter(Boolean).map((line) => (
            <AppText key={line} size="xs" color="secondary" numberOfLines={2}>
              {line}
            </AppText>
          ))}
          <Button tone="ghost" size="sm" onPress={() => void showOnMap(point)} style={styles.button}>
            {t('details.stock.action.openMap')}
          </Button>
        </>
      ) : (
        <AppText size="xs" color="secondary">
          {missing}
        </AppText>
      )}
    </InsetPanel>
  );
}

const styles = StyleSheet.create({
  points: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  point: { flexGrow: 1, gap: Spacing.one },
  title: { flexDirection: 'row', gap: Spacing.two },
  text: { flex: 1 },
  button: { marginTop: 'auto' },
});
