import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { display, quantity } from '@/frame/values';
import { AppText } from './AppText';
import { EmptyState } from './EmptyState';
import { ProductHeader } from './ProductHeader';
import { SectionHeader } from './SectionHeader';
import { SurfaceCard } from './SurfaceCard';
import { Colors, Spacing } from './theme';

type ProductLinesProps<Line> = {
  title: string;
  /** Said where there is no line. */
  empty: string;
  lines: Line[];
  children: (line: Line) => ReactNode;
};

export function ProductLines<Line>({ title, empty, lines, children }: ProductLinesProps<Line>) {
  return (
    <>
      <SectionHeader title={title} />
      {lines.length === 0 ? <EmptyState description={empty} /> : null}
      {lines.map((line, place) => (
        // Lines come without an id too, and they never change places.
        <Fragment key={place}>{children(line)}</Fragment>
      ))}
    </>
  );
}

type ProductLine = { productName?: string | null; skuName?: string | null; skuCode?: string | null };
type ProductLineCardProps = { line: ProductLine; corner: ReactNode; children: ReactNode };

export function ProductLineCard({ line, corner, children }: ProductLineCardProps) {
  return (
    <SurfaceCard>
      <ProductHeader
        picture={null}
        name={display(line.productName)}
        lines={[`${display(line.skuName)} · ${display(line.skuCode)}`]}
        chip={corner}
      />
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

/** Smaller figures of a line, two in a row. */
export function LineFigures({ figures }: { figures: [label: string, value: string][] }) {
  return (
    <View style={styles.figures}>
      {figures.map(([label, value], place) => (
        <AppText key={label} size="xs" color="secondary" align={place % 2 ? 'right' : 'left'} style={styles.figure}>
          {label}: {value}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: Spacing.four,
    rowGap: Spacing.one,
    paddingTop: Spacing.two,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.light.border,
  },
  figure: { flexGrow: 1, minWidth: '40%' },
});
