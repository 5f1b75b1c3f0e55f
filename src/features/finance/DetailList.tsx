import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { DetailPanel } from '@/ui/DetailPanel';
import type { IconShape } from '@/ui/IconDrawing';
import type { DetailListRow } from './detailRows';

type Props = { Icon: IconShape; title: string; empty?: string; rows: DetailListRow[] };

/** A few records behind a figure, on the page that shows it. */
export function DetailList({ Icon, title, empty, rows }: Props) {
  return (
    <DetailPanel Icon={Icon} title={title}>
      {rows.length === 0 ? (
        <AppText size="sm" color="secondary">
          {empty}
        </AppText>
      ) : null}
      {rows.map((row, index) => (
        <CardHead
          key={index}
          title={row.title}
          lines={[row.subtitle]}
          end={
            <AppText size="sm" weight="bold" style={styles.value}>
              {row.value}
            </AppText>
          }
        />
      ))}
    </DetailPanel>
  );
}

const styles = StyleSheet.create({ value: { fontVariant: ['tabular-nums'] } });
