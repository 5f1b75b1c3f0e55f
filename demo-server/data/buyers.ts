import { part } from '../company';

export type Buyer = { id: number; name: string; account: string; phone: string; status: 'active' | 'inactive' };

export const buyersOf = part<Buyer[]>({
  empty: () => [],
  filled: () => [
    { id: 1, name: 'Jonas Ebersund', account: 'buyer', phone: '000-0000-0201', status: 'active' },
    { id: 2, name: '沈一禾', account: 'buyer2', phone: '000-0000-0202', status: 'active' },
    { id: 3, name: '高梨 あかね', account: 'buyer3', phone: '000-0000-0203', status: 'active' },
  ],
});
