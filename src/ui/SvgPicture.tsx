import { SvgXml } from 'react-native-svg';

export type SvgPictureProps = { xml: string; width: number; height: number };

/** A picture that the server draws; one that can't be read stays blank. */
export function SvgPicture({ xml, width, height }: SvgPictureProps) {
  return <SvgXml xml={xml} width={width} height={height} onError={() => undefined} />;
}
