import { webMapLink, type MapLink, type MapPlace } from './mapPlace';
import { openInAppBrowser } from './inAppBrowser';

/** A browser says of every link that it can open it, so only the map that is a web page is offered. */
export async function mapsTo(place: MapPlace): Promise<MapLink[]> {
  return [{ map: 'amap', url: webMapLink(place) }];
}

export const openMap = ({ url }: Pick<MapLink, 'url'>) => openInAppBrowser(url);
