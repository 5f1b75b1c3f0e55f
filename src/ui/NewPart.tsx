import { use, useEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { PageScroller } from './Screen';
import { showPlace } from './showPlace';

/** What somebody has just added to the page: it comes into sight, however far it stands from their button. */
export function NewPart({ children }: { children: ReactNode }) {
  const page = use(PageScroller);
  const place = useRef<View>(null);
  useEffect(() => showPlace(page, place), [page]);
  return <View ref={place}>{children}</View>;
}
