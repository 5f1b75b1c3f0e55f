import type { UseQueryResult } from '@tanstack/react-query';
import { startTransition, type ReactNode } from 'react';
import { asArray, type PagedResult } from '@/frame/values';
import { EmptyState } from './EmptyState';
import { loadStateOf, QueryState } from './QueryState';
import { SearchFilterBar } from './SearchFilterBar';
import { useSpokenSearch } from './useSpokenChange';

type Props<Row> = {
  placeholder: string;
  keyword: string;
  onKeyword: (keyword: string) => void;
  /** Shown between the search and the records that it finds. */
  filters?: ReactNode;
  /** The query for the keyword. */
  query: UseQueryResult<PagedResult<Row>>;
  empty: string;
  /** Renders a record that was found, with its React key. */
  children: (row: Row, index: number) => ReactNode;
};

/**
 * Finds what a document's lines are made of. The search stands outside of what it finds, and so keeps the focus
 * while that loads, fails or is empty.
 */
export function CandidateSearch<Row>({ placeholder, keyword, onKeyword, filters, query, empty, children }: Props<Row>) {
  const found = asArray(query.data);
  useSpokenSearch(query.data, keyword, empty);
  return (
    <>
      <SearchFilterBar
        placeholder={placeholder}
        value={keyword}
        // The next letter doesn't wait until what this one has found is drawn.
        onChangeText={(text) => startTransition(() => onKeyword(text))}
      />
      {filters}
      <QueryState {...loadStateOf(query)}>{found.length === 0 ? <EmptyState description={empty} /> : null}</QueryState>
      {/* The records stay after a failed refresh, and with them the field in which somebody is typing. */}
      {found.map(children)}
    </>
  );
}
