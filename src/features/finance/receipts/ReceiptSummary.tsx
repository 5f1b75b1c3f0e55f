/*
 * Shows the name of the item, its open amount, the other party and a line of facts in one card.
 * Which properties supply the name and the facts is decided by the mode's entry in receiptForms,
 * so the card itself has no branches.
 */
import type { SettlementItem, SettlementMode } from '@/frame/api/finance/settlements';
import { firstPresent } from '@/frame/firstPresent';
import { display, joinedTexts } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Metric, Metrics } from '@/ui/Metric';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { receiptForms } from './receiptForms';

/**
 * `pending` arrives as finished text and may be newer than `item`, which the screen keeps from an
 * earlier reading once the item is gone.
 */
type Props = { mode: SettlementMode; item: SettlementItem; pending: string };

/** What the money is for, and how much of it is open. */
export function ReceiptSummary({ mode, item, pending }: Props) {
  const { t } = useI18n();
  const { caption, pending: pendingLabel, nameOf, factsOf } = receiptForms[mode];
  return (
    <SurfaceCard>
      <AppText size="sm" color="secondary">
        {t(caption)}
      </AppText>
      <AppText size="xl" weight="bold" numberOfLines={1}>
        {display(nameOf(item))}
      </AppText>
      <Metrics>
        <Metric label={t(pendingLabel)} value={pending} />
        <Metric
          label={t('finance.receiptForm.field.party')}
          value={display(firstPresent(item, 'customerName', 'supplierName', 'driverName'))}
          valueLines={2}
        />
      </Metrics>
      <AppText size="sm" color="secondary" numberOfLines={2}>
        {display(joinedTexts(' · ', ...factsOf(item)))}
      </AppText>
    </SurfaceCard>
  );
}
