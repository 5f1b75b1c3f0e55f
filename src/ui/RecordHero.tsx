import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CardHead } from './CardHead';
import type { IconShape } from './IconDrawing';
import { IconTile } from './IconTile';
import { SurfaceCard } from './SurfaceCard';
import { Colors } from './theme';

type Props = {
  title: string;
  number: string;
  /** The record's status. */
  badge: ReactNode;
  Icon?: IconShape;
  iconColor?: string;
  /** For the order's own page, where the head has a tint. */
  tinted?: boolean;
};

/** Which record a page shows, and how it stands. */
export function RecordHero({ title, number, badge, Icon = ReceiptText, iconColor, tinted }: Props) {
  const fill = tinted ? Colors.light.accentSoft : undefined;
  return (
    <SurfaceCard style={tinted && styles.tinted}>
      <CardHead
        large
        start={<IconTile Icon={Icon} color={iconColor} fill={fill} />}
        title={title}
        lines={[number]}
        end={badge}
      />
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  tinted: { borderWidth: 1, borderColor: Colors.light.accentSoft, backgroundColor: Colors.light.backgroundMuted },
});
