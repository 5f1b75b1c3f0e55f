import ArrowDown from 'lucide/dist/esm/icons/arrow-down.mjs';
import { use, type RefObject } from 'react';
import { StyleSheet, type View } from 'react-native';
import { Button } from './Button';
import { PageScroller } from './scrollContext';
import { scrollToPart } from './scrollToPart';

export type Onward = { label: string; to: RefObject<View | null> };

/** Scrolls past a long list to the `SectionHeader` with this `ref`. Belongs in the page's footer. */
export function OnwardButton({ label, to }: Onward) {
  const page = use(PageScroller);
  return (
    <Button tone="ghost" Icon={ArrowDown} style={styles.button} onPress={() => scrollToPart(page, to)}>
      {label}
    </Button>
  );
}

// A long name wraps on a small phone.
const styles = StyleSheet.create({ button: { flexShrink: 1 } });
