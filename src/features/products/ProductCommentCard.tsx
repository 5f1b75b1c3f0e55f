/*
 * Draws one comment on a product as a card, with the customer, the rating, the text, the pictures
 * and a reason for rejection if there is one. The detail link is the switch between its two uses:
 * with a link the card is a shortened preview that leads on, without one it shows everything, as
 * on ProductCommentScreen. The raw status is first turned into a key by productCommentStatusOf,
 * and that key sets both the badge and its text.
 */
import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import type { Href } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { ProductCommentRecord } from '@/frame/api/products/comments';
import { asArray, display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { InlineRow } from '@/ui/InlineRow';
import { PressableCard } from '@/ui/PressableCard';
import { ProductPicture } from '@/ui/ProductPicture';
import { StatusBadge } from '@/ui/StatusBadge';
import { Spacing } from '@/ui/theme';
import { commentStatusTexts, productCommentStatusOf, ratingOf } from './commentStatus';

type Props = { record: ProductCommentRecord; detail?: Href };

/** What a customer says of a product: the beginning in a list, all of it where somebody decides on it. */
export function ProductCommentCard({ record, detail }: Props) {
  const { t } = useI18n();
  const status = productCommentStatusOf(record.status);
  // An empty list adds nothing in flatMap, so pictures without an address drop out: "a", null and
  // "b" leave "a" and "b". The row of pictures depends on this shorter list and is left out when
  // no address remains.
  const pictures = asArray(record.images).flatMap(({ imageUrl }) => imageUrl || []);
  // The reason line depends on this text and not on the status, so a comment that carries a reason
  // shows it in any status.
  const rejectReason = display(record.rejectReason, '');
  // Whatever is not "virtual", a missing source included, counts as a customer's, so the text key
  // built below has just two forms.
  const source = record.source === 'virtual' ? 'virtual' : 'customer';
  // For React Native 0 lines means no limit, and slice with an undefined end keeps the whole list.
  // With a link the text stops at 3 lines and the pictures at 4, so 2 of 6 pictures are left out.
  return (
    <PressableCard detail={detail} detailLabel={t('operations.comment.action.viewDetail')}>
      <CardHead
        start={<ProductPicture uri={record.productImage} Icon={PackageSearch} />}
        title={display(record.productName)}
        lines={[`${t('operations.product.field.code')}: ${display(record.productCode)}`]}
        end={<StatusBadge status={status} label={t(commentStatusTexts[status])} />}
      />
      <InlineRow>
        <AppText size="sm" color="secondary">
          {t('operations.comment.field.customer')}:{' '}
          {display(record.customerName, t('operations.comment.value.anonymous'))}
        </AppText>
        <AppText size="sm" weight="bold" color="warning">
          {t('operations.comment.field.rating', { rating: ratingOf(record.rating) })}
        </AppText>
      </InlineRow>
      <AppText size="sm" numberOfLines={detail ? 3 : 0}>
        {display(record.content)}
      </AppText>
      {pictures.length > 0 ? (
        <View style={styles.pictures}>
          {pictures.slice(0, detail ? 4 : undefined).map((uri, index) => (
            <ProductPicture key={index} uri={uri} size={58} />
          ))}
        </View>
      ) : null}
      <InlineRow>
        <AppText size="xs" color="secondary">
          {t(`operations.comment.source.${source}`)}
        </AppText>
        <AppText size="xs" color="secondary">
          {display(record.commentedAt)}
        </AppText>
      </InlineRow>
      {rejectReason ? (
        <AppText size="sm" color="danger">
          {t('operations.comment.reason.reject')}: {rejectReason}
        </AppText>
      ) : null}
    </PressableCard>
  );
}

const styles = StyleSheet.create({ pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two } });
