import { part } from '../company';
import { masterDataOf, type MasterRecord } from './masterData';

export type Supplier = {
  id: number;
  code: string;
  name: string;
  contactName: string;
  phone: string;
  category?: MasterRecord;
  address?: string;
  creditCode?: string;
  paymentCycleDays?: number;
  qualificationObjectKey?: string;
  qualificationUrl?: string;
  remark?: string;
  status: 'active' | 'inactive';
  /** Who purchases there, the first one first. */
  buyerIds: number[];
};

export const suppliersOf = part<Supplier[]>({
  empty: () => [],
  filled: (company) =>
    [
      {
        name: '青禾合作社',
        contactName: '周小满',
        category: 0,
        address: '示例市青禾路 3 号',
        paymentCycleDays: 15,
        buyerIds: [2, 1],
      },
      {
        name: 'Moosbirkel Gemüsebau GmbH',
        contactName: 'Frieda Moosbirkel',
        category: 0,
        address: 'Birkelweg 2, 00000 Musterdorf',
        paymentCycleDays: 30,
        buyerIds: [1],
      },
      {
        name: 'Thistle & Brine Fisheries',
        contactName: 'Callum Thistle',
        category: 1,
        address: '1 Sample Quay, Exampleton',
        paymentCycleDays: 7,
        buyerIds: [3, 1],
      },
      {
        name: 'みずあかり水産',
        contactName: '水明 透',
        category: 1,
        address: '見本市みなと町 9-9',
        paymentCycleDays: 15,
        buyerIds: [3],
      },
      {
        name: 'CV Ombak Rempah',
        contactName: 'Sekar Ombak',
        category: 2,
        address: 'Jl. Contoh No. 40, Kota Contoh',
        paymentCycleDays: 30,
        buyerIds: [],
      },
    ].map(({ category, ...supplier }, index) => ({
      id: index + 1,
      code: `SUP-00${index + 1}`,
      phone: `000-0000-030${index + 1}`,
      category: masterDataOf(company).supplierCategories[category],
      creditCode: `91000000DEMO0030${index + 1}X`,
      status: 'active',
      ...supplier,
    })),
});
