import { queryOptions } from '@tanstack/react-query';
import { positiveId } from '../../positiveId';
import type { Amount, Id, Text } from '../fields';
import { askedRow } from './askedRow';
import { productApi } from './calls';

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
  galleryImages?: ({ imageUrl?: Text; objectKey?: Text; sort?: Amount } | null)[] | null;
  galleryCount?: Amount;
  status?: Amount;
  statusText?: Text;
  auditStatus?: Text;
  auditStatusText?: Text;
};

export type GalleryImage = { imageUrl: string; objectKey?: string; sort: number };

/** An empty address takes the main picture away. */
export type ImageUpdate = { imageUrl: string; objectKey?: string };

export const imagesProductId = ({ productId, id }: ProductImageRecord) => positiveId(productId) ?? positiveId(id);

/** The server has no call for the pictures of one product: their list is asked. */
export const readProductImages = async (productId: number) =>
  askedRow(await productApi.images({ productId, page: 1, pageSize: 50 }), productId, imagesProductId);

export const productImages = (productId: number) =>
  queryOptions({
    queryKey: ['product', 'image-detail', productId],
    queryFn: () => readProductImages(productId),
  });
