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

type Props = { onCode: (code: string) => void; onFailure: () => void };

/** The phones' library would leave the camera on when it is closed before its first picture. */
export function CodeScanner({ onCode, onFailure }: Props) {
  const picture = useRef<HTMLVideoElement>(null);
  const report = useEffectEvent(onCode);
  const fail = useEffectEvent(onFailure);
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
    if (picture.current) scan(picture.current).catch(() => open && fail());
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
  // On an Android phone without Google's services it knows no format, and reads nothing.
  if (own && (await own.getSupportedFormats()).length > 0) return new own({ formats });
  const library = await import('barcode-detector/ponyfill');
  // It can't be had on a line that breaks, nor in Safari 15, which takes no permission for WebAssembly alone.
  await library.prepareZXingModule({ overrides: { locateFile: () => codeReaderFile }, fireImmediately: true });
  return new library.BarcodeDetector({ formats });
}
