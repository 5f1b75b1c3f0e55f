import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';

/** The pictures of one product. */
export type ProductImageRecord = {
  id?: Id;
  productId?: Id;
  productName?: Text;
  name?: Text;
  productCode?: Text;
  code?: Text;
  categoryName?: Text;
  unitName?: Text;
  mainImage?: Text;
  imageUrl?: Text;
  url?: Text;
  galleryImages?: PagedResult<{ imageUrl?: Text; objectKey?: Text; sort?: Amount }>;
  galleryCount?: Amount;
  status?: Amount;
  statusText?: Text;
  auditStatus?: Text;
  auditStatusText?: Text;
};

export type GalleryImage = { imageUrl: string; objectKey?: string; sort: number };

/** An empty address takes the main picture away. */
export type ImageUpdate = { imageUrl: string; objectKey?: string };
