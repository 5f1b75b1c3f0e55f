import { AppText } from './AppText';
import { CardHead } from './CardHead';
import type { IconShape } from './IconDrawing';
import { IconTile } from './IconTile';
import { StatusBadge } from './StatusBadge';
import { SurfaceCard } from './SurfaceCard';

type Props = {
  Icon: IconShape;
  title: string;
  description: string;
  /** What it touches, or how carefully to go about it; the status gives the colour. */
  risk: { label: string; status: string };
};

/** What a form is for, said before its first field. */
export function FormHero({ Icon, title, description, risk }: Props) {
  return (
    <SurfaceCard>
      <CardHead large start={<IconTile Icon={Icon} />} title={title} end={<StatusBadge {...risk} />} />
      <AppText size="sm" color="secondary">
        {description}
      </AppText>
    </SurfaceCard>
  );
}
