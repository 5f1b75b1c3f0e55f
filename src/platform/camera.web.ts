import { Camera } from 'expo-camera';
import codeReaderFile from 'zxing-wasm/reader/zxing_reader.wasm';

export async function askForCamera(): Promise<boolean> {
  const [{ granted }] = await Promise.all([Camera.requestCameraPermissionsAsync(), prepareCodeReader()]);
  return granted;
}

/** Where the browser reads no codes by itself, the reader's file comes with the app and not from a public address. */
async function prepareCodeReader(): Promise<void> {
  if ('BarcodeDetector' in globalThis) return;
  // The camera itself loads it by this very name: by another one, both would share a piece that every start waits for.
  const { prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({ overrides: { locateFile: () => codeReaderFile } });
}
