import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { root } from '../scripts/project.mjs';

const width = 640;
const height = 480;

/** What Chromium needs for a camera that sees a label with this code, on any machine. */
export async function cameraThatSees(code: string): Promise<string[]> {
  const { buffer } = readFileSync(`${root}/node_modules/zxing-wasm/dist/writer/zxing_writer.wasm`);
  prepareZXingModule({ overrides: { wasmBinary: buffer } });
  const { symbol } = await writeBarcode(code, { format: 'QRCode' });

  // White, with the label in the middle; the colours are the two planes after the picture.
  const picture = Buffer.alloc(width * height, 235);
  const scale = Math.floor((height * 0.6) / symbol.height);
  const left = Math.floor((width - symbol.width * scale) / 2);
  const top = Math.floor((height - symbol.height * scale) / 2);
  for (let y = 0; y < symbol.height * scale; y++) {
    for (let x = 0; x < symbol.width * scale; x++) {
      const isDark = !symbol.data[Math.floor(y / scale) * symbol.width + Math.floor(x / scale)];
      if (isDark) picture[(top + y) * width + left + x] = 16;
    }
  }
  const colours = Buffer.alloc((width * height) / 2, 128);
  const film = `${root}/dist/camera-${code}.y4m`;
  const head = `YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\n`;
  mkdirSync(`${root}/dist`, { recursive: true });
  writeFileSync(film, Buffer.concat([Buffer.from(head), Buffer.from('FRAME\n'), picture, colours]));
  return [
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-video-capture=${film}`,
  ];
}
