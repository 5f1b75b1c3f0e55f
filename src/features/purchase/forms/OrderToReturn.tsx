import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import { memo } from 'react';
import {
  amountPayable,
  purchaseOrderLines,
  returnableQuantity,
  type PurchaseOrderLine,
  type PurchaseOrderRecord,
} from '@/frame/api/purchase/orders';
import { positiveId } from '@/frame/positiveId';
import { display, exactQuantity, joined, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CandidateCard } from '@/ui/CandidateCard';
import { CardHead } from '@/ui/CardHead';
import { notify } from '@/ui/dialogs';
import { EmptyState } from '@/ui/EmptyState';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { uniqueKeys } from '@/ui/uniqueKeys';
import { addReturnItem, returnableLine, returnedNameOf, type ChangeItems, type Items } from './operationLines';

type Props = { order: PurchaseOrderRecord; items: Items; changeItems: ChangeItems };

/** The chosen order, with the lines that can go back. */
export function OrderToReturn({ order, items, changeItems }: Props) {
  const { t } = useI18n();
  const lines = purchaseOrderLines(order);
  const keys = uniqueKeys(lines, positiveId);
  return (
    <>
      <SurfaceCard>
        <CardHead
          title={display(order.purchaseNo)}
          lines={[joined(order.supplierName, order.warehouseName)]}
          end={<AppText weight="bold">{money(amountPayable(order))}</AppText>}
        />
      </SurfaceCard>
      {lines.length === 0 ? <EmptyState description={t('details.purchaseOperation.empty.noReturnableItems')} /> : null}
      {lines.map((line, index) => (
        <OrderedLine
          key={keys[index]}
          line={line}
          added={items.some(({ key }) => key === positiveId(line))}
          changeItems={changeItems}
        />
      ))}
    </>
  );
}

type LineProps = { line: PurchaseOrderLine; added: boolean; changeItems: ChangeItems };

/** Memoised: typing in the lines that go back doesn't render it again. */
const OrderedLine = memo(function OrderedLine({ line, added, changeItems }: LineProps) {
  const { t } = useI18n();
  const returnable = returnableQuantity(line);
  const add = () => {
    if (returnableLine(line)) return changeItems((all) => addReturnItem(all, line));
    void notify({
      title: t('details.purchaseOperation.alert.cannotReturnTitle'),
      message: t('details.purchaseOperation.alert.noReturnableQuantity'),
    });
  };
  return (
    <CandidateCard
      Icon={ReceiptText}
      title={returnedNameOf(line)}
      line={joined(line.skuCode, line.unitName)}
      facts={[
        [t('details.purchaseOperation.field.received'), exactQuantity(line.receivedQuantity)],
        [t('details.purchaseOperation.field.returned'), exactQuantity(line.returnedQuantity)],
        [t('details.purchaseOperation.field.returnable'), exactQuantity(returnable)],
        [t('details.field.price'), money(line.unitPrice)],
      ]}
      added={added}
      addLabel={t('details.purchaseOperation.action.return')}
      disabled={returnable === 0}
      onAdd={add}
    />
  );
});
