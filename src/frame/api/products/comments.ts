import { recordFromList } from '../../findPagedRecordById';
import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { productApi } from './calls';

/** What a customer says of a product. */
export type ProductCommentRecord = {
  id?: Id;
  /** "pending", "approved", "hidden" or "rejected". */
  status?: Text;
  productImage?: Text;
  productName?: Text;
  productCode?: Text;
  customerName?: Text;
  rating?: Amount;
  content?: Text;
  images?: PagedResult<{ imageUrl?: Text }>;
  /** "virtual" where no customer wrote it. */
  source?: Text;
  commentedAt?: Text;
  rejectReason?: Text;
};

export const productComment = (id: number) => recordFromList(['product', 'comment-detail'], productApi.comments, id);
