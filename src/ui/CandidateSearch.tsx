import type { UseQueryResult } from '@tanstack/react-query';
import { startTransition, type ReactNode } from 'react';
import { asArray, type PagedResult } from '@/frame/values';
import { EmptyState } from './EmptyState';
import { loadStateOf, QueryState } from './QueryState';
import { SearchFilterBar } from './SearchFilterBar';

type Props<Row> = {
  placeholder: string;
  keyword: string;
  onKeyword: (keyword: string) => void;
  /** Stand between the search and what it finds. */
  filters?: ReactNode;
  /** The read for the keyword. */
  query: UseQueryResult<PagedResult<Row>>;
  empty: string;
  /** One that was found; it needs its key. */
  children: (row: Row, place: number) => ReactNode;
};

/**
 * Finds what a document's lines are made of. The search stands outside of what it finds, and so keeps the focus
 * while that loads, fails or is empty.
 */
export function CandidateSearch<Row>({ placeholder, keyword, onKeyword, filters, query, empty, children }: Props<Row>) {
  const found = asArray(query.data);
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
      {/* It outlasts a failed refresh, and with it the field in which somebody is typing. */}
      {found.map(children)}
    </>
  );
}
