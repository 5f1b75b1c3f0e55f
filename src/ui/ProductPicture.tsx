import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconDrawing, type IconShape } from './IconDrawing';
import { Colors, Radius } from './theme';

type Props = {
  uri: string | null | undefined;
  size?: number;
  /** As wide as its container: a banner at the head of a page, or still a square. */
  wide?: 'banner' | 'square';
  /** Shows the whole picture, whatever its shape: a code that is cut can't be scanned. */
  whole?: boolean;
  /** Shown where there is no picture, in place of the words for it. */
  Icon?: IconShape;
};

/** A product's picture: a square, unless it is wide. */
export function ProductPicture({ size = 80, wide, whole, Icon, ...props }: Props) {
  const { t } = useI18n();
  const uri = display(props.uri, '');
  const [failedUri, setFailedUri] = useState<string>();
  const box = [styles.box, wide ? styles[wide] : { width: size, height: size }];
  if (uri && uri !== failedUri) {
    return (
      <Image
        source={{ uri }}
        resizeMode={whole ? 'contain' : 'cover'}
        // Android would keep a camera's whole picture in memory for each small square of a list.
        resizeMethod="resize"
        style={box}
        onError={() => setFailedUri(uri)}
      />
    );
  }
  return (
    <View style={box}>
      {Icon ? (
        <IconDrawing of={Icon} color={Colors.light.accent} size={wide ? 42 : 26} />
      ) : (
        <AppText size="xs" color="secondary" align="center">
          {t('orders.label.noImage')}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.backgroundSelected,
  },
  banner: { width: '100%', height: 220 },
  square: { width: '100%', aspectRatio: 1 },
});
