import { Linking, Platform } from 'react-native';
import { webMapLink, type MapLink, type MapPlace } from './mapPlace';

/** The maps of this phone that lead to a place. */
export async function mapsTo(place: MapPlace): Promise<MapLink[]> {
  const system = Platform.OS === 'ios' ? iphone : android;
  const apps: MapLink[] = [
    { map: 'amap', url: place.point ? amapLink(system.amapScheme, place.label, place.point) : webMapLink(place) },
    { map: 'baidu', url: baiduLink(place) },
  ];
  const installed = await Promise.all(apps.map(({ url }) => Linking.canOpenURL(url).catch(() => false)));
  return [...apps.filter((_, index) => installed[index]), { map: 'system', url: system.ownMapLink(place) }];
}

/** Fails when the map can't be opened. */
export async function openMap({ url }: Pick<MapLink, 'url'>): Promise<void> {
  await Linking.openURL(url);
}

type Point = NonNullable<MapPlace['point']>;

const pointText = ({ latitude, longitude }: Point) => `${latitude},${longitude}`;

const android = {
  amapScheme: 'androidamap',
  ownMapLink: ({ address, label, point }: MapPlace) =>
    point
      ? `geo:${pointText(point)}?q=${pointText(point)}(${encodeURIComponent(label)})`
      : `geo:0,0?q=${encodeURIComponent(address)}`,
};

const iphone = {
  amapScheme: 'iosamap',
  ownMapLink: ({ address, point }: MapPlace) => `maps:?daddr=${point ? pointText(point) : encodeURIComponent(address)}`,
};

const amapLink = (scheme: string, label: string, { latitude, longitude }: Point) =>
  `${scheme}://navi?sourceApplication=zentrova&poiname=${encodeURIComponent(label)}` +
  `&lat=${latitude}&lon=${longitude}&dev=0&style=2`;

function baiduLink({ address, label, point }: MapPlace): string {
  const destination = encodeURIComponent(point ? `latlng:${pointText(point)}|name:${label}` : address);
  return `baidumap://map/direction?destination=${destination}&mode=driving&coord_type=gcj02`;
}
