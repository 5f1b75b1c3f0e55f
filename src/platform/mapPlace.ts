/** A place to drive to. Its point, where it is known, is in GCJ-02, the coordinates of Chinese maps. */
export type MapPlace = {
  address: string;
  label: string;
  point?: { latitude: number; longitude: number };
};

export type MapLink = { map: 'amap' | 'baidu' | 'system'; url: string };

const webMap = 'https://uri.amap.com';

/** A page that shows one point, in GCJ-02 too. */
export const webMarkerLink = ({ longitude, latitude }: NonNullable<MapPlace['point']>, name: string) =>
  `${webMap}/marker?position=${longitude},${latitude}&name=${encodeURIComponent(name)}`;

/** The page shows the place, or looks for its address, and goes on in the map's app where the phone has it. */
export const webMapLink = ({ address, label, point }: MapPlace) =>
  `${point ? webMarkerLink(point, label) : `${webMap}/search?keyword=${encodeURIComponent(address)}`}&callnative=1`;
