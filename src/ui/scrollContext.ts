import { createContext, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** The scroll view of the page, for its parts. */
export const PageScroller = createContext<RefObject<ScrollView | null>>({ current: null });
