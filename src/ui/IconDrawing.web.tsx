import { createElement } from 'react';
import type { IconDrawingProps } from './IconDrawing';

/** The browser draws SVG by itself: no library, and no icon font to wait for. */
export function IconDrawing({ of, color, size = 20, strokeWidth = 2, filled = false }: IconDrawingProps) {
  return (
    <svg
      aria-hidden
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
      style={{ display: 'block', flexShrink: 0 }}
    >
      {of.map(([element, attributes], index) => createElement(element, { key: index, ...attributes }))}
    </svg>
  );
}
