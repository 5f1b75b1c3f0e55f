/*
 * Shows one product comment in full and offers to approve, hide, reject or delete it. The screen
 * first settles whether it must refuse, and reads the comment only if it need not. RecordScreen
 * takes the query and gives the loaded record to the card and to the footer, where CommentActions
 * builds the actions. Three of these send a new status through one shared call, while deletion has
 * a call and a right of its own and ends with the way back to the list.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { productApi } from '@/frame/api/products/calls';
import { productComment, type ProductCommentRecord } from '@/frame/api/products/comments';
import { outdatedByProduct } from '@/frame/api/products/products';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { useRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { useGoBack } from '@/ui/useGoBack';
import { productCommentStatusOf } from './commentStatus';
import { ProductCommentCard } from './ProductCommentCard';

/**
 * Used by both components, so that the parent of the page and the target after a deletion stay the
 * same list. The constant assertion keeps the path a literal type instead of a plain string.
 */
const commentList = { pathname: '/(app)/business/product/[task]', params: { task: 'comment' } } as const;

export function ProductCommentScreen({ id }: { id: number }) {
  const { t } = useI18n();
  // Each entry joins a condition that must hold with the text for when it fails. An id of 0, a
  // negative one and NaN all fail the first.
  const refusal = useRefusal(
    [id > 0, 'operations.comment.empty.invalidId', 'address'],
    [useCanAccess([Permissions.productCommentView]), 'operations.comment.permission.view'],
  );
  // With a refusal the query stays off, so a bad id or a missing view right sends no request. The
  // switch comes after the spread and so wins over a setting of the same name from productComment.
  const comment = useQuery({ ...productComment(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('operations.comment.title.detail')}
      parent={commentList}
      refusal={refusal}
      query={comment}
      notFound={t('operations.comment.empty.notFound')}
      footer={(record) => <CommentActions id={id} record={record} />}
    >
      {(record) => <ProductCommentCard record={record} />}
    </RecordScreen>
  );
}

function CommentActions({ id, record }: { id: number; record: ProductCommentRecord }) {
  const { t } = useI18n();
  const back = useGoBack(commentList);
  // The three decisions are each offered unless the comment already has that status: a hidden one
  // can be approved or rejected, but not hidden again. Deletion has no such condition.
  const status = productCommentStatusOf(record.status);
  // Tells in the approve and hide sheets which comment is meant, by product name or else by its
  // text. The reject and delete sheets use fixed descriptions instead.
  const description = display(firstPresent(record, 'productName', 'content'));
  const right = Permissions.productCommentAudit;
  const success = { title: t('operations.common.done'), message: t('operations.comment.message.updated') };
  // One call serves all three decisions. A rejection alone passes a reason; for the other two it
  // stays undefined.
  const review = (next: 'approved' | 'hidden' | 'rejected', rejectReason?: string) =>
    productApi.reviewComment(id, { status: next, rejectReason });

  return (
    <RecordActions
      record={['product-comment', id]}
      recordName={firstPresent(record, 'productName', 'content')}
      refresh={outdatedByProduct}
      actions={{
        approve: {
          label: t('operations.comment.action.approve'),
          tone: 'success',
          right,
          offered: status !== 'approved',
          sheet: {
            title: t('operations.comment.confirm.approve'),
            description,
            confirmLabel: t('operations.common.confirm'),
          },
          write: { name: 'review', run: () => review('approved'), success },
        },
        hide: {
          label: t('operations.comment.action.hide'),
          tone: 'ghost',
          right,
          offered: status !== 'hidden',
          sheet: {
            title: t('operations.comment.confirm.hide'),
            description,
            confirmLabel: t('operations.common.confirm'),
          },
          write: { name: 'review', run: () => review('hidden'), success },
        },
        reject: {
          label: t('operations.comment.action.reject'),
          tone: 'danger',
          right,
          offered: status !== 'rejected',
          sheet: {
            title: t('operations.comment.confirm.rejectTitle'),
            description: t('operations.comment.confirm.rejectDescription'),
            confirmLabel: t('operations.comment.action.reject'),
            tone: 'danger',
            reasonLabel: t('operations.comment.reason.reject'),
            reasonRequired: true,
          },
          write: { name: 'review', run: (reason) => review('rejected', reason), success },
        },
        delete: {
          label: t('operations.comment.action.delete'),
          tone: 'danger',
          right: Permissions.productCommentDelete,
          sheet: {
            title: t('operations.comment.confirm.deleteTitle'),
            description: t('operations.comment.confirm.deleteDescription'),
            confirmLabel: t('operations.comment.action.delete'),
            tone: 'danger',
          },
          write: {
            // Besides the shared refresh, a deletion names the query of this very comment, because
            // there is nothing left for it to read.
            run: () => productApi.deleteComment(id),
            outdate: [productComment(id).queryKey],
            success: { title: t('operations.common.done'), message: t('operations.comment.message.deleted') },
            // The page has lost its subject after a deletion, so the result offers the list. The
            // three decisions need no such step, since their comment still exists.
            finish: () => ({ label: t('operations.comment.action.backToList'), go: back }),
          },
        },
      }}
    />
  );
}
