import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import { useState } from 'react';
import { uploadCommonImage, type UploadResult } from '@/frame/api/uploads';
import { translateApp, useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { errorText } from '@/ui/errorText';
import { InfoLine } from '@/ui/InfoLine';
import { InlineRow } from '@/ui/InlineRow';
import { PhotoField } from '@/ui/PhotoField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { usePhotoUpload } from '@/ui/usePhotoUpload';
import { useDevicePosition } from './useDevicePosition';

/** An address, or the upload that is still under way. */
export type ProofFile = string | (() => Promise<UploadResult>);
type Photo<File> = { file: File; chosenAt: number };

function inOrder<File>(photos: Photo<File>[]) {
  return photos.sort((a, b) => a.chosenAt - b.chosenAt);
}

/** The photos and the position that prove what a driver did. */
export function useEvidence() {
  const { t } = useI18n();
  const devicePosition = useDevicePosition();
  const [photos, setPhotos] = useState<Photo<string>[]>([]);
  const upload = usePhotoUpload({
    upload: uploadCommonImage,
    quality: 0.86,
    texts: {
      refused: t('details.deliveryOperation.validation.photoPermission'),
      chooseFailed: t('details.deliveryOperation.error.chooseImageRetry'),
      uploadFailed: t('details.deliveryOperation.error.proofUploadFailed'),
      uploadBroken: t('details.deliveryOperation.error.proofUploadBroken'),
    },
    onUploaded: ({ url }, chosenAt) => setPhotos((others) => inOrder([...others, { file: url, chosenAt }])),
  });

  return {
    ...devicePosition,
    photos: photos.map(({ file }) => file),
    upload,
    removePhoto: (removed: number) => setPhotos(photos.filter((_, index) => index !== removed)),
    /** The photos at this moment: some may still be on their way. */
    files: inOrder<ProofFile>([...photos, ...upload.waiting]).map(({ file }) => file),
  };
}

type Evidence = ReturnType<typeof useEvidence>;

/** The photos' addresses, once all are uploaded. Fails with the text to show if one can't be. */
export function addressesOf(files: ProofFile[]): Promise<string[]> {
  const addresses = files.map(async (file) => (typeof file === 'string' ? file : (await file()).url));
  return Promise.all(addresses).catch((failure: unknown) => {
    throw new Error(errorText(failure, translateApp('details.deliveryOperation.error.proofUploadFailed')));
  });
}

export function EvidenceCard({ evidence }: { evidence: Evidence }) {
  const { t } = useI18n();
  const { photos, upload, removePhoto, files, position, locating, locate } = evidence;
  return (
    <SurfaceCard>
      <PhotoField
        label={t('details.deliveryOperation.section.evidence')}
        photos={photos}
        upload={upload}
        onRemove={removePhoto}
        several
        chooseLabel={t('details.deliveryOperation.action.uploadPhoto')}
      />
      {files.length > 0 ? null : (
        <AppText size="sm" color="secondary">
          {t('details.deliveryOperation.empty.noPhotos')}
        </AppText>
      )}
      <InlineRow>
        <Button tone="ghost" size="sm" Icon={MapPin} loading={locating} onPress={locate}>
          {t(
            position
              ? 'details.deliveryOperation.action.refreshLocation'
              : 'details.deliveryOperation.action.captureLocation',
          )}
        </Button>
        {position ? <InfoLine Icon={MapPin} text={t('details.delivery.status.recorded')} /> : null}
      </InlineRow>
    </SurfaceCard>
  );
}
