import { useIsMutating } from '@tanstack/react-query';
import { useState } from 'react';
import { productApi } from '@/frame/api/products/calls';
import { readProductImages, type GalleryImage } from '@/frame/api/products/images';
import { outdatedByProduct } from '@/frame/api/products/products';
import { uploadProductImage, type PickedAsset } from '@/frame/api/uploads';
import { withinSession } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { choosePhoto } from '@/platform/photoLibrary';
import { ask, notify } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';
import { useWrite } from '@/ui/useWrite';
import { galleryOf, withoutImage, withImage } from './imageRules';

type Slot = 'main' | 'gallery';

/**
 * The changes to a product's pictures. The server takes the whole gallery each time: a second change that was made of
 * the old one would undo the first. So all of them are `locked` until the pictures have been read again.
 */
export function useImageWrites(productId: number, productName: unknown, readAt: number) {
  const { t } = useI18n();
  const writes = ['product-images', productId];
  const running = useIsMutating({ mutationKey: writes }) > 0;
  const [writtenAt, setWrittenAt] = useState(0);

  /** The gallery when the change is sent, which may be long after the button was pressed. */
  const gallery = async () => {
    // Not the page's own copy: a colleague may have added one a moment ago.
    const record = await withinSession(readProductImages(productId));
    if (!record) throw new Error(t('details.productMaintenance.empty.productImageNotFound'));
    return galleryOf(record);
  };
  const write = async (call: Promise<unknown>) => {
    await call;
    setWrittenAt(Date.now());
  };

  const uploadFailed = t('details.productMaintenance.error.uploadFailed');
  const tryLater = t('details.productMaintenance.message.tryLater');
  const about = [t('details.productMaintenance.title.productImageManager'), productName];
  const upload = useWrite({
    name: [...writes, 'upload'],
    run: async ({ photo, slot }: { photo: PickedAsset; slot: Slot }) => {
      const file = await withinSession(uploadProductImage(photo));
      await write(
        slot === 'main'
          ? productApi.updateMainImage(productId, { imageUrl: file.url, objectKey: file.key })
          : productApi.updateGalleryImages(productId, withImage(await gallery(), file)),
      );
    },
    refresh: outdatedByProduct,
    about,
    success: {
      title: t('details.common.saved'),
      message: t('details.productMaintenance.message.productImagesUpdated'),
    },
    failure: { title: uploadFailed, message: tryLater },
  });
  const removal = useWrite({
    name: [...writes, 'remove'],
    run: async (image: GalleryImage | 'main') =>
      write(
        image === 'main'
          ? productApi.updateMainImage(productId, { imageUrl: '' })
          : productApi.updateGalleryImages(productId, withoutImage(await gallery(), image)),
      ),
    refresh: outdatedByProduct,
    about,
    failure: { title: t('details.productMaintenance.error.saveFailed') },
  });

  const choose = async (slot: Slot) => {
    try {
      const choice = await choosePhoto({ quality: 0.9 });
      if (choice.outcome === 'refused') throw new Error(t('details.productMaintenance.permission.photoLibrary'));
      if (choice.outcome === 'chosen') upload.start({ photo: choice.photo, slot });
    } catch (error) {
      void notify({ title: uploadFailed, message: errorText(error, tryLater) });
    }
  };
  const clearMain = async () => {
    const confirmed = await ask({
      title: t('details.productMaintenance.confirm.clearMainImageTitle'),
      message: t('details.productMaintenance.confirm.clearMainImageDescription'),
      confirmLabel: t('details.productMaintenance.action.clear'),
      destructive: true,
    });
    if (confirmed) removal.start('main');
  };
  const remove = async (image: GalleryImage) => {
    const confirmed = await ask({
      title: t('details.productMaintenance.confirm.deleteGalleryTitle'),
      message: t('details.productMaintenance.confirm.deleteGalleryDescription'),
      confirmLabel: t('details.productMaintenance.action.delete'),
      destructive: true,
    });
    if (confirmed) removal.start(image);
  };

  const unansweredAt = Math.max(upload.unansweredAt, removal.unansweredAt);
  return {
    choose: (slot: Slot) => void choose(slot),
    uploading: upload.running,
    clearMain: () => void clearMain(),
    remove: (image: GalleryImage) => void remove(image),
    locked: running || readAt < Math.max(writtenAt, unansweredAt),
  };
}
