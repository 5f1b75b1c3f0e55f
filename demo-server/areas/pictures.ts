import { toQR } from 'toqr';

import { drawingStyle, goods, placed, type Good } from '../data/goods';
import { answerPicture } from '../pictures';
import { get, refuse } from '../router';
import { numberOf } from '../values';

const crate =
  '<path class="brown" d="M8 48H88V64H8zM8 68H88V84H8z"/><path class="brown" d="M12 44H20V88H12zM76 44H84V88H76z"/>';

/** Alone, from near, several, and in a crate. */
const views: ((good: string) => string)[] = [
  (good) => good,
  (good) => placed(-24, -16, 1.6, good),
  (good) => placed(-7, 4, 0.56, good) + placed(48, 4, 0.56, good) + placed(20, 38, 0.56, good),
  (good) => [-1, 24, 49].map((x) => placed(x, 9, 0.5, good)).join('') + crate,
];

/** As wide as a photo, with the goods in the middle: lists show a square of it, a product's page nearly all. */
const drawGood = (good: Good, view: number) => `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="-24 0 144 96" width="144" height="96" stroke-width="3">
    <style>${drawingStyle}</style>
    <rect x="-24" width="144" height="96" fill="#edf2f9"/>
    ${views[view % views.length]!(goods[good])}
  </svg>`;

/** A QR code that says this, with the white edge that scanners need. */
function drawCode(text: string) {
  const points = toQR(text);
  const width = Math.sqrt(points.length);
  const way = Array.from(points, (dark, index) =>
    dark ? `M${index % width} ${Math.floor(index / width)}h1v1h-1z` : '',
  );
  const size = width + 6;
  return `
    <svg xmlns="http://www.w3.org/2000/svg" viewBox="-3 -3 ${size} ${size}" width="${size}" height="${size}">
      <rect x="-3" y="-3" width="${size}" height="${size}" fill="#fff"/>
      <path d="${way.join('')}" shape-rendering="crispEdges"/>
    </svg>`;
}

export const routes = [
  get('/pictures/goods/:good/:view', 'anybody', ({ params: { good, view }, headers }) =>
    Object.hasOwn(goods, good)
      ? answerPicture(drawGood(good as Good, numberOf(view)), headers)
      : refuse('No such picture.', 404),
  ),
  get('/pictures/codes/:text', 'anybody', ({ params, headers }) => answerPicture(drawCode(params.text), headers)),
];
