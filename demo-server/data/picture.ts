import { deflateSync } from 'node:zlib';

import { toQR } from 'toqr';

function checksum(bytes: Buffer): number {
  let crc = ~0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0);
  }
  return ~crc >>> 0;
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(8 + body.length);
  frame.writeUInt32BE(data.length);
  body.copy(frame, 4);
  frame.writeUInt32BE(checksum(body), 4 + body.length);
  return frame;
}

const colours = [
  '2f9e44',
  'd9730d',
  'e03131',
  '8d6e63',
  'f08c00',
  '1971c2',
  'c2255c',
  'fab005',
  'b08968',
  '66a80f',
  '7950f2',
  '0c8599',
];

/** A square PNG of up to four colours: phones draw no SVG in an image. */
function png(size: number, colours: string, colourAt: (x: number, y: number) => number): string {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size);
  header.writeUInt32BE(size, 4);
  header.set([2, 3], 8);
  const palette = Buffer.from(colours, 'hex');
  const rows = Array.from({ length: size }, (_, y) => {
    const row = Buffer.alloc(1 + Math.ceil(size / 4));
    for (let x = 0; x < size; x++) row[1 + (x >> 2)]! |= colourAt(x, y) << (6 - 2 * (x & 3));
    return row;
  });
  const file = Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', header),
    chunk('PLTE', palette),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
  return `data:image/png;base64,${file.toString('base64')}`;
}

/** A fruit-like disc with a leaf. */
export const drawPicture = (kind: number): string =>
  png(48, `f1f5f9${colours[kind % colours.length]}2b8a3e`, (x, y) => {
    const fruit = (x - 24) ** 2 + (y - 28) ** 2 < 196;
    const leaf = (x - 29) ** 2 + (y - 11) ** 2 * 3 < 40;
    return leaf ? 2 : fruit ? 1 : 0;
  });

/** A QR code that says this, with the white edge that scanners need. */
export function drawCode(text: string): string {
  const code = toQR(text);
  const width = Math.sqrt(code.length);
  const edge = 3;
  const point = 4;
  return png((width + 2 * edge) * point, 'ffffff000000', (x, y) => {
    const [column, row] = [x, y].map((place) => Math.floor(place / point) - edge) as [number, number];
    const isInside = Math.min(column, row) >= 0 && Math.max(column, row) < width;
    return isInside && code[row * width + column] ? 1 : 0;
  });
}
