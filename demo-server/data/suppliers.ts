import { part } from '../company';

export type Supplier = {
  id: number;
  code: string;
  name: string;
  contactName: string;
  phone: string;
  status: 'active' | 'inactive';
  /** Who purchases there, the first one first. */
  buyerIds: number[];
};

export const suppliersOf = part<Supplier[]>({
  empty: () => [],
  filled: () =>
    [
      { name: '青禾合作社', contactName: '周小满', buyerIds: [2, 1] },
      { name: 'Moosbirkel Gemüsebau GmbH', contactName: 'Frieda Moosbirkel', buyerIds: [1] },
      { name: 'Thistle & Brine Fisheries', contactName: 'Callum Thistle', buyerIds: [3, 1] },
      { name: 'みずあかり水産', contactName: '水明 透', buyerIds: [3] },
      { name: 'CV Ombak Rempah', contactName: 'Sekar Ombak', buyerIds: [] },
    ].map((supplier, index) => ({
      id: index + 1,
      code: `SUP-00${index + 1}`,
      phone: `000-0000-030${index + 1}`,
      status: 'active',
      ...supplier,
    })),
});
