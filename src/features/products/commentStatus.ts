import { keyIn } from '@/frame/codes';
import type { MessageKey } from '@/i18n/messages';

export const commentStatusTexts = {
  pending: 'operations.comment.status.pending',
  approved: 'operations.comment.status.approved',
  hidden: 'operations.comment.status.hidden',
  rejected: 'operations.comment.status.rejected',
} satisfies Record<string, MessageKey>;

type CommentStatus = keyof typeof commentStatusTexts;

/** What nobody has decided yet, in whatever words, is pending. */
export const productCommentStatusOf = (status: unknown): CommentStatus =>
  keyIn(commentStatusTexts, status) ?? 'pending';

/** The stars that a customer gave, from 0 to 5. */
export function ratingOf(rating: unknown): number {
  const stars = Math.round(Number(rating ?? 0));
  return Number.isFinite(stars) ? Math.min(5, Math.max(0, stars)) : 0;
}
