import type { BarcodeDetector, BarcodeFormat } from 'barcode-detector/ponyfill';
import { useEffect, useEffectEvent, useRef } from 'react';
import codeReaderFile from 'zxing-wasm/reader/zxing_reader.wasm';
import { closeCamera, openCamera } from './camera.web';

const formats: BarcodeFormat[] = [
  'aztec',
  'codabar',
  'code_128',
  'code_39',
  'code_93',
  'data_matrix',
  'ean_13',
  'ean_8',
  'itf',
  'pdf417',
  'qr_code',
  'upc_a',
  'upc_e',
];

const pauseMs = 300;

/** The phones' library would leave the camera on when it is closed before its first picture. */
export function CodeScanner({ onCode }: { onCode: (code: string) => void }) {
  const picture = useRef<HTMLVideoElement>(null);
  const report = useEffectEvent(onCode);
  useEffect(() => {
    let open = true;
    let camera: MediaStream | undefined;
    const close = () => {
      open = false;
      if (camera) closeCamera(camera);
    };
    const scan = async (video: HTMLVideoElement) => {
      camera = await openCamera();
      if (!open) return close();
      video.srcObject = camera;
      const reader = await codeReader();
      while (open) {
        // Before the first picture, and for one that can't be read, it fails.
        const codes = await reader.detect(video).catch(() => []);
        for (const { rawValue } of codes) if (open && rawValue.trim()) report(rawValue.trim());
        await new Promise((resolve) => setTimeout(resolve, pauseMs));
      }
    };
    if (picture.current) scan(picture.current).catch(() => undefined);
    return close;
  }, []);
  return (
    <video
      ref={picture}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}

/** The browser's own, or one that comes with the app and not from a public address. */
async function codeReader(): Promise<BarcodeDetector> {
  const own = (globalThis as { BarcodeDetector?: typeof BarcodeDetector }).BarcodeDetector;
  if (own) return new own({ formats });
  const library = await import('barcode-detector/ponyfill');
  library.prepareZXingModule({ overrides: { locateFile: () => codeReaderFile } });
  return new library.BarcodeDetector({ formats });
}
