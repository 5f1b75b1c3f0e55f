import type { SvgPictureProps } from './SvgPicture';

/** As an image, since a browser runs no script inside one. */
export function SvgPicture({ xml, width, height }: SvgPictureProps) {
  return (
    <img alt="" src={`data:image/svg+xml;charset=utf-8,${encodeURIComponent(xml)}`} width={width} height={height} />
  );
}
