import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconDrawing, type IconShape } from './IconDrawing';
import { Colors, Radius } from './theme';

type Props = {
  uri: string | null | undefined;
  size?: number;
  /** Drawn where there is no picture, in place of the words for it. */
  Icon?: IconShape;
};

/** A product's square picture. */
export function ProductPicture({ uri, size = 80, Icon }: Props) {
  const { t } = useI18n();
  const [failedUri, setFailedUri] = useState<string>();
  const square = [styles.square, { width: size, height: size }];
  if (uri && uri !== failedUri) {
    return <Image source={{ uri }} resizeMode="cover" style={square} onError={() => setFailedUri(uri)} />;
  }
  return (
    <View style={square}>
      {Icon ? (
        <IconDrawing of={Icon} color={Colors.light.accent} size={26} />
      ) : (
        <AppText size="xs" color="secondary" align="center">
          {t('orders.label.noImage')}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.backgroundSelected,
  },
});
