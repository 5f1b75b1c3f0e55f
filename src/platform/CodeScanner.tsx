import { CameraView, type BarcodeType } from 'expo-camera';
import { StyleSheet } from 'react-native';

const barcodeTypes: BarcodeType[] = [
  'aztec',
  'codabar',
  'code128',
  'code39',
  'code93',
  'datamatrix',
  'ean13',
  'ean8',
  'itf14',
  'pdf417',
  'qr',
  'upc_a',
  'upc_e',
];

/**
 * The picture of the back camera, which fills its parent and reports every code that it reads, the same one many times
 * a second. The camera runs for as long as this is mounted. `askForCamera` has to come first.
 */
export function CodeScanner({ onCode, onFailure }: { onCode: (code: string) => void; onFailure: () => void }) {
  return (
    <CameraView
      onMountError={onFailure}
      style={StyleSheet.absoluteFill}
      facing="back"
      barcodeScannerSettings={{ barcodeTypes }}
      onBarcodeScanned={({ raw, data }) => {
        const code = (raw ?? data ?? '').trim();
        if (code) onCode(code);
      }}
    />
  );
}
