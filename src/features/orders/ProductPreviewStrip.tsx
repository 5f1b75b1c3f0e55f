/*
 * Shows the products of an order as a row of pictures that scrolls sideways, or a short note when
 * there are none. The row compares its own width with that of its content, and becomes reachable
 * by keyboard only when there is something to scroll.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { OrderPreviewLine } from '@/frame/api/orders/orders';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { ProductPicture } from '@/ui/ProductPicture';
import { Colors, Radius, Spacing } from '@/ui/theme';
import { previewLineTexts } from './orderCardTexts';
import { pictureOf } from './orderRecord';

/** Four of them fit on the card of a common phone. */
const size = 68;

export function ProductPreviewStrip({ items }: { items: OrderPreviewLine[] }) {
  const { t } = useI18n();
  // Kept in a ref because the two widths arrive from separate callbacks, and storing one alone
  // needs no new render.
  const widths = useRef({ strip: 0, products: 0 });
  const [scrolls, setScrolls] = useState(false);
  // Each caller passes the width it knows; Object.assign writes it into the ref and returns both.
  // Five pictures of 68 are 340 wide before gaps, so in a strip of 320 `scrolls` becomes true.
  // Once the strip is 400 wide and the content still fits, it goes back to false.
  const measure = (width: Partial<typeof widths.current>) => {
    const { strip, products } = Object.assign(widths.current, width);
    setScrolls(products > strip);
  };
  // Has to come after the hooks, which must run in the same order even if the list becomes empty
  // later.
  if (items.length === 0) {
    return (
      <View style={styles.empty}>
        <AppText size="xs" color="secondary">
          {t('orders.empty.noProductPreview')}
        </AppText>
      </View>
    );
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
      onLayout={({ nativeEvent }) => measure({ strip: nativeEvent.layout.width })}
      onContentSizeChange={(products) => measure({ products })}
      // Nothing in it takes the focus, without which no key scrolls it.
      {...(scrolls && { tabIndex: 0, role: 'group', 'aria-label': t('operations.picking.metric.products') })}
    >
      {items.map((line, index) => (
        // The same product may stand in several lines.
        <Thumbnail key={index} line={line} />
      ))}
    </ScrollView>
  );
}

/**
 * The quantity lies over the picture's corner, and the name is cut to one line so that thumbnails
 * keep the same height.
 */
function Thumbnail({ line }: { line: OrderPreviewLine }) {
  const { t } = useI18n();
  const { name, quantity } = previewLineTexts(line, t);
  return (
    <View style={styles.thumbnail}>
      <ProductPicture uri={pictureOf(line)} size={size} />
      <View style={styles.badge}>
        <AppText size="xs" weight="bold" color="accent">
          {quantity}
        </AppText>
      </View>
      <AppText size="xs" color="secondary" numberOfLines={1}>
        {name}
      </AppText>
    </View>
  );
}

/**
 * The empty note is at least as high as a picture, so a card without products doesn't shrink to a
 * line of text.
 */
const styles = StyleSheet.create({
  empty: { minHeight: size, alignItems: 'center', justifyContent: 'center' },
  strip: { gap: Spacing.two },
  thumbnail: { width: size, gap: Spacing.one },
  badge: {
    position: 'absolute',
    // At the side that stays in sight where the card's edge cuts the last picture.
    top: 4,
    left: 4,
    paddingHorizontal: Spacing.one,
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.accentSoft,
  },
});
