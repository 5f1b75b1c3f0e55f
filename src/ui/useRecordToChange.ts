import { useQuery, type MutationKey, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useRouter, type Href } from 'expo-router';
import { useCanAccessAll } from '@/frame/access';
import type { PermissionCode } from '@/frame/permissions';
import { useRecordRefusal, type RecordTexts } from './PageScreen';
import { useFreshRecord } from './useFreshRecord';

type Options<Row, Key extends QueryKey> = {
  /** 0 where the address names no record; absent where the form makes a new one and there is nothing to read. */
  id?: number;
  read: UseQueryOptions<Row, Error, Row, Key>;
  /** The beginning of the mutation keys of all writes to the record: the form waits for those that still run. */
  writes: MutationKey;
  /** For a form that sends only what is typed into it, not the whole record: it also opens without a network. */
  opensOffline?: boolean;
  /** The account needs all of them. */
  rights: readonly PermissionCode[];
  /** Shown without the rights, and where the address names no record. */
  texts: RecordTexts;
  /** The page that the form was opened from and leads back to. */
  page: Href;
  /** Where Back leads from a refusal. */
  list: Href;
};

/**
 * The record that a form changes, for `<RecordScreen {...record.screen}>`: there is no form and no save until the
 * server has been asked for it anew, and no later failure takes them away.
 */
export function useRecordToChange<Row, Key extends QueryKey>(options: Options<Row, Key>) {
  const { id, read, writes, opensOffline, rights, texts, page, list } = options;
  const router = useRouter();
  const refusal = useRecordRefusal(useCanAccessAll(rights), id ?? Infinity, texts);
  const enabled = !refusal;
  const isNew = id === undefined;
  const latest = useQuery({ ...read, staleTime: 0, enabled: enabled && !isNew });
  const first = useFreshRecord(latest, writes, opensOffline);
  // A record that is gone meanwhile leaves the form in sight: the server refuses the save.
  const query = {
    ...first,
    isEnabled: latest.isEnabled,
    data: first.data === undefined ? undefined : (latest.data ?? first.data),
  };
  // A new record has nothing to load, and nothing to refresh.
  const nothingYet = { query: { ...query, status: 'success' as const, data: {} as Row }, onRefresh: undefined };

  return {
    /** Whether the form may ask the server for what else it needs. */
    enabled,
    screen: { parent: refusal ? list : page, refusal, query, ...(isNew && nothingYet) },
    page,
    /** The record that the form is filled from. */
    filled: first.data,
    filledAt: first.dataUpdatedAt,
    /** The latest record. A form that stays after its save is filled from this one, and needs `readAt`. */
    latest: query.data,
    readAt: latest.dataUpdatedAt,
    /** The record is being read again: a save that depends on its latest state waits for that. */
    reading: latest.isFetching,
    back: () => router.dismissTo(page),
  };
}
