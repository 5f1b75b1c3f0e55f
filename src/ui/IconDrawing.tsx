import Svg, { Circle, Ellipse, Line, Path, Polygon, Polyline, Rect } from 'react-native-svg';

/** An icon of the `lucide` set: import it from `lucide/dist/esm/icons/<name>.mjs`, one file an icon. */
export type IconShape = [element: keyof typeof elements, attributes: Record<string, string>][];

export type IconDrawingProps = {
  of: IconShape;
  color: string;
  size?: number;
  strokeWidth?: number;
  /** Fills the icon with a tint, so that its lines stay in sight. */
  filled?: boolean;
};

const elements = {
  circle: Circle,
  ellipse: Ellipse,
  line: Line,
  path: Path,
  polygon: Polygon,
  polyline: Polyline,
  rect: Rect,
};

/** Decoration: the control around it carries the name that a screen reader says. */
export function IconDrawing({ of, color, size = 20, strokeWidth = 2, filled = false }: IconDrawingProps) {
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      color={color}
      fill={filled ? color : 'none'}
      fillOpacity={0.25}
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {of.map(([element, attributes], index) => {
        const Element = elements[element];
        return <Element key={index} {...attributes} />;
      })}
    </Svg>
  );
}
