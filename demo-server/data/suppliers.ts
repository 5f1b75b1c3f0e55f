import { part } from '../company';

export type Supplier = { id: number; code: string; name: string };

export const suppliersOf = part<Supplier[]>({
  empty: () => [],
  filled: () => [
    { id: 1, code: 'SUP-001', name: '青禾合作社' },
    { id: 2, code: 'SUP-002', name: 'Moosbirkel Gemüsebau GmbH' },
    { id: 3, code: 'SUP-003', name: 'Thistle & Brine Fisheries' },
    { id: 4, code: 'SUP-004', name: 'みずあかり水産' },
    { id: 5, code: 'SUP-005', name: 'CV Ombak Rempah' },
  ],
});
