import { useLocalSearchParams, useNavigation } from 'expo-router';
import { positiveId } from '@/frame/positiveId';

type Raw = string | string[] | undefined;
/** Reads one parameter: whatever the address holds, it returns a usable value. */
export type Reader<Value> = (raw: Raw) => Value;

const first = (raw: Raw) => (Array.isArray(raw) ? raw[0] : raw);

export const textParam: Reader<string> = (raw) => (typeof raw === 'string' ? raw : '');

/** Pages count from 1. */
export const pageParam: Reader<number> = (raw) => positiveId(first(raw)) ?? 1;

/** Without a fallback the value is undefined until somebody chooses, and whatever was chosen stands in the address. */
export function choiceParam<Choice extends string>(choices: readonly Choice[]): Reader<Choice | undefined>;
export function choiceParam<Choice extends string>(choices: readonly Choice[], fallback: Choice): Reader<Choice>;
export function choiceParam<Choice extends string>(choices: readonly Choice[], fallback?: Choice) {
  return (raw: Raw) => choices.find((choice) => choice === first(raw)) ?? fallback;
}

/**
 * Keeps a screen's choices in its address: a list's filters, keyword and `page`. Any change but that of the page itself
 * leads back to the first page. It writes to its own screen, also while another one is in front. Defaults are left out,
 * so that a screen has one address, and with it one remembered scroll offset.
 */
export function useRouteParams<Values extends object>(readers: {
  [Name in keyof Values]: Reader<Values[Name]>;
}) {
  const raw = useLocalSearchParams();
  const navigation = useNavigation<{ setParams: (params: Record<string, string | undefined>) => void }>();

  const names = Object.keys(readers) as (keyof Values & string)[];
  const values: Partial<Values> = {};
  for (const name of names) values[name] = readers[name](raw[name]);
  const setParams = (next: Partial<Values>) => {
    const texts = Object.entries('page' in readers ? { page: 1, ...next } : next).map(([name, value]) => {
      const isDefault = value === readers[name as keyof Values](undefined);
      // The router decodes once more than it encodes: "3%50" would come back as "3P".
      return [name, isDefault ? undefined : String(value).replaceAll('%', '%25')];
    });
    navigation.setParams(Object.fromEntries(texts));
  };
  return [values as Values, setParams] as const;
}
