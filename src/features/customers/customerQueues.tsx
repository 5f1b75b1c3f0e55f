import Building from 'lucide/dist/esm/icons/building.mjs';
import MessageSquareText from 'lucide/dist/esm/icons/message-square-text.mjs';
import QrCode from 'lucide/dist/esm/icons/qr-code.mjs';
import UsersRound from 'lucide/dist/esm/icons/users-round.mjs';
import { customerApi } from '@/frame/api/customers/calls';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import type { CustomerFeedbackRecord } from '@/frame/api/customers/feedback';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';
import type { ListDefinition } from '@/ui/WorkList';
import { CustomerCard, TraceCode } from './CustomerCard';
import { CustomerFeedbackCard } from './CustomerFeedbackCard';

export type CustomerQueueMode = 'customer' | 'pending' | 'feedback' | 'trace';

export const feedbackStatuses = ['pending', 'processed'] as const;

export type CustomerFilter = { keyword: string; status: (typeof feedbackStatuses)[number]; page: number };

type CustomerQueue<Row extends object = object> = ListDefinition<Row, CustomerFilter> & {
  Icon: IconShape;
  /** What the queue is for. */
  description: MessageKey;
  /** Has tabs for pending and handled records. */
  hasStatusTabs?: true;
};

const keyOf = (row: CustomerRecord) => firstPresent(row, 'id', 'customerId');

const customer: CustomerQueue<CustomerRecord> = {
  view: Permissions.customerView,
  title: 'customers.title.customer',
  description: 'customers.hub.description.customer',
  empty: 'customers.empty.customer',
  Icon: UsersRound,
  request: ({ keyword }, paging) => customerApi.list({ ...paging, keyword: keyword.trim() }),
  keyOf,
  card: (row) => <CustomerCard mode="customer" record={row} />,
};

const pending: CustomerQueue<CustomerRecord> = {
  view: Permissions.customerPendingView,
  title: 'customers.title.pending',
  description: 'customers.hub.description.pending',
  empty: 'customers.empty.pending',
  Icon: Building,
  request: ({ keyword }, paging) => customerApi.pending({ ...paging, keyword: keyword.trim(), auditStatus: 'pending' }),
  keyOf,
  card: (row) => <CustomerCard mode="pending" record={row} />,
};

const feedback: CustomerQueue<CustomerFeedbackRecord> = {
  view: Permissions.customerFeedbackView,
  title: 'customers.title.feedback',
  description: 'customers.hub.description.feedback',
  empty: 'customers.empty.feedback',
  Icon: MessageSquareText,
  hasStatusTabs: true,
  request: ({ keyword, status }, paging) => customerApi.feedback({ ...paging, keyword: keyword.trim(), status }),
  keyOf: (row) => row.id,
  card: (row) => <CustomerFeedbackCard record={row} />,
};

const trace: CustomerQueue<CustomerRecord> = {
  view: Permissions.customerTraceCodeView,
  title: 'customers.title.trace',
  description: 'customers.hub.description.trace',
  empty: 'customers.empty.trace',
  Icon: QrCode,
  request: ({ keyword }, paging) => customerApi.traceCodes({ ...paging, keyword: keyword.trim() }),
  keyOf,
  card: (row) => (
    <CustomerCard mode="trace" record={row}>
      <TraceCode url={row.traceCodeImageUrl} />
    </CustomerCard>
  ),
};

/** The order is that of the customer centre. */
export const customerQueues: Record<CustomerQueueMode, CustomerQueue> = { customer, pending, feedback, trace };
