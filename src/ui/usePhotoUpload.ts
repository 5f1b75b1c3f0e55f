import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { PickedAsset, UploadResult } from '@/frame/api/uploads';
import { choosePhoto } from '@/platform/photoLibrary';
import { isLost } from '@/frame/restClient';
import { errorText } from './errorText';

type Options = {
  upload: (photo: PickedAsset) => Promise<UploadResult>;
  quality: number;
  /** The person crops the photo to a square first. */
  square?: boolean;
  texts: {
    /**
     * Shown where the person refuses access to their photos. Without it nobody is asked: most phones need no access.
     */
    refused?: string;
    /** Shown where the system gives no photo; a person who changes their mind sees nothing. */
    nothing?: string;
    /** Shown where choosing or uploading fails without a reason of its own. */
    chooseFailed: string;
    uploadFailed: string;
    /**
     * Shown where the connection broke. With it the photo stays, and is sent again when the form asks for its `file`.
     */
    uploadBroken?: string;
  };
  /**
   * Adds the file to the form: `form.change(({ photos }) => ({ photos: [...photos, file] }))` where there are several. A
   * large one may come after others that were chosen later.
   */
  onUploaded: (file: UploadResult, chosenAt: number) => void;
};

type WaitingPhoto = {
  uri: string;
  chosenAt: number;
  /** Settles once the photo is uploaded. */
  file: () => Promise<UploadResult>;
};

export type PhotoUpload = {
  pick: () => void;
  /** Photos that were chosen, but aren't uploaded yet. */
  waiting: readonly WaitingPhoto[];
  /** Those whose upload has failed. */
  broken: readonly WaitingPhoto[];
  /** Takes away a photo that waits. */
  drop: (photo: WaitingPhoto) => void;
  error: string | undefined;
};

/** The connection broke, as nobody gave a reason: the same photo may simply be sent again. */
const mayRetry = (times: number, failure: unknown) => times < 3 && !errorText(failure, '');

const without = (photo: WaitingPhoto) => (all: readonly WaitingPhoto[]) => all.filter((other) => other !== photo);

/**
 * Uploads photos from the device to the server, for a `PhotoField`. Without a network they wait for it, also where it
 * went away meanwhile.
 */
export function usePhotoUpload({ upload, quality, square, texts, onUploaded }: Options): PhotoUpload {
  const { mutateAsync } = useMutation({ mutationFn: upload, retry: mayRetry });
  const [waiting, setWaiting] = useState<readonly WaitingPhoto[]>([]);
  const [broken, setBroken] = useState<readonly WaitingPhoto[]>([]);
  const dropped = useRef(new Set<WaitingPhoto>());
  const [error, setError] = useState<string>();

  const leave = (photo: WaitingPhoto) => {
    setWaiting(without(photo));
    setBroken(without(photo));
  };
  const drop = (photo: WaitingPhoto) => {
    dropped.current.add(photo);
    leave(photo);
  };
  const add = (asset: PickedAsset) => {
    let upload: Promise<UploadResult> | undefined;
    const photo = { uri: asset.uri, chosenAt: Date.now(), file: () => (upload ??= send()) };
    const isDropped = () => dropped.current.has(photo);
    const send = () => {
      setBroken(without(photo));
      const file = mutateAsync(asset);
      file.then(
        (uploaded) => {
          if (isDropped()) return;
          // The form's function from when the photo was chosen: it takes the photo also while the form is being sent.
          onUploaded(uploaded, photo.chosenAt);
          leave(photo);
        },
        (failure: unknown) => {
          upload = undefined;
          if (isDropped()) return;
          if (texts.uploadBroken && isLost(failure)) return setBroken((others) => [...others, photo]);
          setError(errorText(failure, texts.uploadFailed));
          leave(photo);
        },
      );
      return file;
    };
    setWaiting((others) => [...others, photo]);
    void photo.file();
  };
  const pick = async () => {
    setError(undefined);
    const crop = square ? { allowsEditing: true, aspect: [1, 1] as [number, number] } : {};
    try {
      const choice = await choosePhoto({ quality, ...crop }, texts.refused !== undefined);
      if (choice.outcome === 'refused') setError(texts.refused);
      if (choice.outcome === 'nothing') setError(texts.nothing);
      if (choice.outcome === 'chosen') add(choice.photo);
    } catch (failure) {
      setError(errorText(failure, texts.chooseFailed));
    }
  };
  return {
    pick: () => void pick(),
    waiting,
    broken,
    drop,
    error: error ?? (broken.length > 0 ? texts.uploadBroken : undefined),
  };
}
