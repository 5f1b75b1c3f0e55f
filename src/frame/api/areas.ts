import type { QueryKey } from '@tanstack/react-query';
import type areas from './areas.json';

/**
 * The beginnings of all cache keys of these areas, for what a write outdates: it then also reaches what is added to an
 * area later. That may be generous, as only pages in sight are read again at once.
 */
export const keysOf = (...names: (keyof typeof areas)[]): QueryKey[] => names.map((name) => [name]);
