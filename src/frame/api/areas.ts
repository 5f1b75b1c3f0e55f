import type { QueryKey } from '@tanstack/react-query';
import type areas from './areas.json';

/**
 * The beginnings of all cache keys of some areas. What a write outdates is made of them, beside its record, and reaches
 * what is added to an area later, too. It may be generous: only pages in sight are read again at once.
 */
export const keysOf = (...names: (keyof typeof areas)[]): QueryKey[] => names.map((name) => [name]);
