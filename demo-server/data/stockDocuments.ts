import { part } from '../company';
import type { StockLine } from '../rules/booking';
import { appText } from '../words';
import { addHistory } from './stock';
import { createStockDocuments } from './stockDocumentBook';

type Way = 1 | -1;

/** `way` is 1 where the lines' quantities come into the document's own warehouse, -1 where they leave it. */
const kinds = {
  inbound: { prefix: 'IN', text: appText('operations.warehouse.tab.inbound'), way: (): Way => 1 },
  outbound: { prefix: 'OUT', text: appText('operations.warehouse.tab.outbound'), way: (): Way => -1 },
  transfer: { prefix: 'TR', text: appText('operations.warehouse.tab.transfer'), way: (): Way => -1 },
  check: { prefix: 'CK', text: appText('operations.warehouse.tab.check'), way: (): Way => 1 },
  breakage: {
    prefix: 'BR',
    text: appText('operations.warehouse.tab.breakage'),
    way: ({ sourceType }: Pick<StockDocument, 'sourceType'>): Way => (sourceType === 'adjust_profit' ? 1 : -1),
  },
  'cost-adjustment': { prefix: 'CA', text: appText('operations.warehouse.tab.costAdjustment'), way: (): Way => 1 },
};

export type StockDocumentKind = keyof typeof kinds;

export type StockDocumentLine = {
  id: number;
  skuId: number;
  /** How much moves; of a check, how much more there was than the books said; of a new cost, nothing. */
  quantity: number;
  unitCost?: number;
  batchNo?: string;
  locationId?: number;
  productionDate?: string;
  expiryDate?: string;
  /** Of a check: what the books said, and what was counted. */
  beforeQuantity?: number;
  actualQuantity?: number;
  remark?: string;
};

export type StockDocument = {
  id: number;
  kind: StockDocumentKind;
  /** Of a breakage: goods that are missing, or that are too many. */
  sourceType?: 'adjust_loss' | 'adjust_profit';
  /** Only a completed one has moved anything. */
  status: 'pending' | 'completed' | 'cancelled';
  /** The sales order whose goods leave, the purchase whose goods arrive. */
  orderId?: number;
  purchaseOrderId?: number;
  warehouseId: number;
  /** Of a transfer. */
  toWarehouseId?: number;
  operatorName?: string;
  createdAt: string;
  completedAt?: string;
  printCount?: number;
  remark?: string;
  items: StockDocumentLine[];
};

type Numbered = Pick<StockDocument, 'id' | 'kind'>;

export const documentNoOf = ({ id, kind }: Numbered): string => `${kinds[kind].prefix}-${id}`;

export const documentText = ({ kind }: Numbered) => kinds[kind].text;

/** What it moves in its own warehouse; a transfer comes into the other one as it left this one. */
export const stockLines = (document: StockDocument): StockLine[] =>
  document.items.map((line) => ({
    ...line,
    warehouseId: document.warehouseId,
    quantity: line.quantity * kinds[document.kind].way(document),
  }));

export const stockDocumentsOf = part<StockDocument[]>({ empty: () => [], filled: createStockDocuments });

addHistory((company) =>
  stockDocumentsOf(company)
    .filter(({ status }) => status === 'completed')
    .map((document) => {
      const lines = stockLines(document);
      const { toWarehouseId } = document;
      const arriving = toWarehouseId
        ? lines.map((line) => ({ ...line, warehouseId: toWarehouseId, quantity: -line.quantity }))
        : [];
      return {
        documentNo: documentNoOf(document),
        type: documentText(document),
        createdAt: document.createdAt,
        lines: [...lines, ...arriving],
      };
    }),
);
