import { use, useEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { PageScroller } from './scrollContext';
import { scrollToPart } from './scrollToPart';

/** What somebody has just added to the page: it comes into sight, however far it stands from their button. */
export function NewPart({ children }: { children: ReactNode }) {
  const page = use(PageScroller);
  const part = useRef<View>(null);
  useEffect(() => scrollToPart(page, part), [page]);
  return <View ref={part}>{children}</View>;
}
