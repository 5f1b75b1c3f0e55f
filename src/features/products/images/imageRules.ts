import type { GalleryImage, ProductImageRecord } from '@/frame/api/products/images';
import type { UploadResult } from '@/frame/api/uploads';
import { firstPresent } from '@/frame/firstPresent';

export const mainImageOf = (record: ProductImageRecord) => firstPresent(record, 'mainImage', 'imageUrl') || undefined;

/** The pictures that can be shown. One without a sort position gets its position in the reply. */
export function galleryOf({ galleryImages }: ProductImageRecord): GalleryImage[] {
  if (!Array.isArray(galleryImages)) return [];
  return galleryImages.flatMap((image, index) => {
    if (!image?.imageUrl) return [];
    const { imageUrl, objectKey, sort } = image;
    return [{ imageUrl, ...(objectKey && { objectKey }), sort: Number(sort ?? index) }];
  });
}

export const galleryCountOf = (record: ProductImageRecord) => record.galleryCount ?? galleryOf(record).length;

export const withImage = (gallery: GalleryImage[], { url, key }: UploadResult): GalleryImage[] => [
  ...gallery,
  { imageUrl: url, objectKey: key, sort: gallery.length },
];

/** The gallery without this picture: the others move up. It may have moved up itself since the person saw it. */
export function withoutImage(gallery: GalleryImage[], removed: GalleryImage): GalleryImage[] {
  const same = gallery.filter(({ imageUrl }) => imageUrl === removed.imageUrl);
  const found = same.find(({ sort }) => sort === removed.sort) ?? same[0];
  return gallery.filter((image) => image !== found).map((image, sort) => ({ ...image, sort }));
}
