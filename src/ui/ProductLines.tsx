import { Fragment, type ReactNode, type Ref } from 'react';
import type { View } from 'react-native';
import { display, joined, quantity } from '@/frame/values';
import { AppText } from './AppText';
import { CardHead } from './CardHead';
import { EmptyState } from './EmptyState';
import { SectionHeader } from './SectionHeader';
import { SurfaceCard } from './SurfaceCard';

type ProductLinesProps<Line> = {
  title: string;
  /** Shown where there is no line. */
  empty: string;
  lines: readonly Line[];
  /** The React key of a line, for lines that come and go while one types in them. */
  keyOf?: (line: Line) => number;
  /** The ref of the title. */
  ref?: Ref<View>;
  children: (line: Line) => ReactNode;
};

/** The lines of a document below their title, each in a card. */
export function ProductLines<Line>({ title, empty, lines, keyOf, ref, children }: ProductLinesProps<Line>) {
  return (
    <>
      <SectionHeader ref={ref} title={title} />
      {lines.length === 0 ? <EmptyState description={empty} /> : null}
      {lines.map((line, index) => (
        // A record's lines may come without an id, and they never change their order.
        <Fragment key={keyOf?.(line) ?? index}>{children(line)}</Fragment>
      ))}
    </>
  );
}

type ProductLine = { productName?: string | null; skuName?: string | null; skuCode?: string | null };
type ProductLineCardProps = { line: ProductLine; corner?: ReactNode; children: ReactNode };

/** A line of a record. One that is being written is a `DraftLineCard`. */
export function ProductLineCard({ line, corner, children }: ProductLineCardProps) {
  return (
    <SurfaceCard>
      <CardHead title={display(line.productName)} lines={[joined(line.skuName, line.skuCode)]} end={corner} />
      {children}
    </SurfaceCard>
  );
}

export function LineQuantity({ value }: { value: unknown }) {
  return (
    <AppText weight="bold" color="accent">
      x{quantity(value)}
    </AppText>
  );
}
