import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useRef, useState } from 'react';
import { asArray, totalOf, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { pagePosition } from './PaginationFooter';
import { say } from './say';

/** Pages whose first list has been read: any list after it is a change. */
const readPages = new WeakSet<object>();

/** How long a list has to stay the same before it is announced: each letter of a search brings another one. */
const restMs = 700;

/** Announces what a search, a filter or another page has brought. The first list of a new page is no change. */
export function useSpokenChange(found: string | undefined, records: string) {
  const page = use(NavigationContext);
  // A page may open with several lists.
  const [isFirst] = useState(() => !page || !readPages.has(page));
  const isNew = useRef(isFirst);
  useEffect(() => {
    if (found === undefined) return;
    if (page) readPages.add(page);
    if (isNew.current) {
      isNew.current = false;
      return;
    }
    const rest = setTimeout(() => {
      if (page?.isFocused() !== false) say(found);
    }, restMs);
    return () => clearTimeout(rest);
  }, [found, records, page]);
}

/** The same for a search within a form, which shows only the first page of what it finds. */
export function useSpokenSearch(data: PagedResult<unknown> | undefined, keyword: string, empty: string) {
  const { t } = useI18n();
  const { length } = asArray(data);
  const found = length > 0 ? t('pagination.summary', pagePosition(1, length, totalOf(data) || length)) : empty;
  useSpokenChange(data === undefined ? undefined : found, keyword);
}
