import { contains, mapPage, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { deliveryTasksOf, type DeliveryEvent, type DeliveryTask } from '../../data/deliveryTasks';
import { refusalTexts } from '../../data/financeTexts';
import { fleetOf } from '../../data/fleet';
import { bookPayment, orderPayment } from '../../data/payments';
import {
  customerPlace,
  deliveryNoOf,
  flagsOf,
  orderOf,
  statusOf,
  taskRecord,
  type Flag,
} from '../../records/deliveries';
import { get, post, put, refuse, type Access } from '../../router';
import { cashWithDriver } from '../../rules/money';
import { refuseChanged } from '../../rules/refusals';
import { customerOf, orderNoOf, pay, unpaidAmount } from '../../rules/sales';
import type { Account } from '../../staff';
import { day, now, numberOf, optionalText, round, sum, textOf, timeText } from '../../values';

/** Drivers have an account each, and see their own deliveries; the office sees all. */
export function tasksFor(company: Company, account: Account): DeliveryTask[] {
  const tasks = deliveryTasksOf(company);
  if (!account.roles.some(({ value }) => value.startsWith('tenant_driver_'))) return tasks;
  const driver = fleetOf(company).drivers.find((one) => one.account === account.username);
  return tasks.filter(({ driverId }) => driverId !== undefined && driverId === driver?.id);
}

const taskWith = (company: Company, account: Account, id: unknown) => rowWith(tasksFor(company, account), id);

const isOpen = (company: Company, task: DeliveryTask) => !['completed', 'cancelled'].includes(statusOf(company, task));

/** What is still to do comes first, then the latest. */
const inOrder = (company: Company, tasks: DeliveryTask[]) =>
  [...tasks].sort((a, b) => Number(isOpen(company, b)) - Number(isOpen(company, a)) || b.id - a.id);

const degrees = (value: unknown) => (typeof value === 'number' ? value : undefined);

type Change = (task: DeliveryTask, company: Company, body: Record<string, unknown>) => void;

/** A route for one step of the driver. The delivery has to allow it, and keeps its proof. */
const step = (
  name: string,
  who: Exclude<Access, 'anybody'>,
  flag: Flag | undefined,
  eventType: DeliveryEvent,
  act: Change,
) =>
  post(`/warehouse/delivery/tasks/:id/${name}`, who, ({ params, company, account, body }) => {
    const task = taskWith(company, account, params.id);
    if (flag ? !flagsOf(company, task)[flag] : !isOpen(company, task)) {
      refuseChanged(deliveryNoOf(task));
    }
    act(task, company, body);
    const occurredAt = new Date(textOf(body.occurredAt));
    task.proofs = [
      ...(task.proofs ?? []),
      {
        eventType,
        createdAt: Number.isNaN(occurredAt.getTime()) ? now() : timeText(occurredAt),
        actorName: account.nickname,
        latitude: degrees(body.latitude),
        longitude: degrees(body.longitude),
        proofImages: Array.isArray(body.proofImages) ? body.proofImages.map(String) : undefined,
        remark: optionalText(body.remark),
        reason: optionalText(body.reason),
        amount: body.amount === undefined ? undefined : numberOf(body.amount),
        payChannel: optionalText(body.payChannel),
      },
    ];
  });

const become =
  (status: DeliveryTask['status']): Change =>
  (task) => {
    task.status = status;
  };

const handOver: Change = (task, company) => {
  task.status = 'completed';
  const order = orderOf(company, task);
  order.status = 'completed';
  order.updatedAt = now();
};

const needsReason =
  (then: Change): Change =>
  (task, company, body) => {
    if (!textOf(body.reason)) refuse('Say why.');
    then(task, company, body);
  };

/** The amount that a form sends: above 0, and no more than is open. */
function amountOf(body: Record<string, unknown>, most: number): number {
  const amount = round(numberOf(body.amount));
  if (amount <= 0 || amount > most) refuse(refusalTexts.exceeded);
  return amount;
}

/** A route by which the office changes one thing of a delivery. */
const dispatch = (name: string, facts: (company: Company, body: Record<string, unknown>) => Partial<DeliveryTask>) =>
  put(`/warehouse/delivery/tasks/:id/${name}`, 'erp:delivery:update', ({ params, company, account, body }) => {
    const task = taskWith(company, account, params.id);
    Object.assign(task, facts(company, body), { remark: optionalText(body.remark) ?? task.remark });
  });

const chosen = (rows: { id: number; status: string }[], id: unknown): number =>
  rows.find((row) => row.id === numberOf(id) && row.status === 'active')?.id ?? refuse('It can’t be chosen any more.');

export const routes = [
  get('/warehouse/delivery/tasks', 'erp:delivery:view', ({ query, company, account }) =>
    mapPage(
      pageOf(inOrder(company, tasksFor(company, account)), query, {
        // The app sends its one search word as both names.
        customerName: contains((task) => {
          const order = orderOf(company, task);
          return [customerOf(company, order).name, orderNoOf(order), deliveryNoOf(task)];
        }),
      }),
      (task) => taskRecord(company, task),
    ),
  ),
  get('/warehouse/delivery/tasks/:id', 'erp:delivery:view', ({ params, company, account }) =>
    taskRecord(company, taskWith(company, account, params.id)),
  ),
  get('/warehouse/delivery/tasks/:id/proofs', 'erp:delivery:view', ({ params, company, account, headers }) =>
    (taskWith(company, account, params.id).proofs ?? []).map((proof, index) => ({
      ...proof,
      id: index + 1,
      // Nothing answers at the address that an upload gives.
      proofImages: proof.proofImages?.map((url) => `http://${headers.host}/api/files/${url.split('/').at(-1)}`),
    })),
  ),

  step('load', 'erp:delivery:load', 'canLoad', 'driver_loaded', become('delivering')),
  step('arrive', 'erp:delivery:arrive', 'canArrive', 'driver_arrived', become('delivering')),
  step('sign', 'erp:delivery:sign', 'canSign', 'delivery_signed', handOver),
  step('partial-sign', 'erp:delivery:partial-sign', 'canPartialSign', 'delivery_partial_signed', needsReason(handOver)),
  step('reject', 'erp:delivery:reject', 'canReject', 'delivery_rejected', needsReason(become('abnormal'))),
  step(
    'exception',
    'erp:delivery:exception',
    'canException',
    'delivery_exception_reported',
    needsReason(become('abnormal')),
  ),
  step('collect-cod', 'erp:delivery:cod-collect', 'canCollectCod', 'cod_collected', (task, company, body) => {
    const order = orderOf(company, task);
    pay(company, order, amountOf(body, unpaidAmount(company, order)));
  }),
  step(
    'submit-receipt',
    'erp:delivery:receipt-submit',
    'canSubmitReceipt',
    'driver_receipt_submitted',
    (task, company, body) => {
      const order = orderOf(company, task);
      const payment = orderPayment(order, amountOf(body, cashWithDriver(company, order)));
      bookPayment(company, { ...payment, kind: 'driver' });
    },
  ),
  step('complete', 'erp:delivery:complete', undefined, 'delivery_completed', handOver),

  dispatch('driver', (company, body) => ({ driverId: chosen(fleetOf(company).drivers, body.driverId) })),
  dispatch('vehicle', (company, body) => ({ vehicleId: chosen(fleetOf(company).vehicles, body.vehicleId) })),
  dispatch('route', (company, body) => ({ routeId: chosen(fleetOf(company).routes, body.routeId) })),
  dispatch('fee', (_, body) => ({ deliveryFee: Math.max(0, numberOf(body.deliveryFee)) })),

  post('/warehouse/delivery/locations', 'erp:delivery:location-report', ({ company, account, body }) => {
    const task = taskWith(company, account, body.taskId);
    const [latitude, longitude] = [degrees(body.latitude), degrees(body.longitude)];
    if (latitude === undefined || longitude === undefined) refuse('A report needs a position.');
    task.waypoints = [
      ...(task.waypoints ?? []),
      {
        latitude,
        longitude,
        accuracy: degrees(body.accuracy),
        speed: degrees(body.speed),
        reportedAt: timeText(new Date(textOf(body.reportedAt) || Date.now())),
        remark: optionalText(body.remark),
      },
    ];
  }),
  get('/warehouse/delivery/map', 'erp:delivery-resource:view', ({ query, company, account }) => {
    const task = taskWith(company, account, query.get('taskId'));
    return [
      {
        task: taskRecord(company, task),
        customerPoint: customerPlace(company, task),
        latestLocation: task.waypoints?.at(-1),
      },
    ];
  }),
  get('/warehouse/delivery/waypoints', 'erp:delivery-resource:view', ({ query, company, account }) => {
    const { id, waypoints = [] } = taskWith(company, account, query.get('taskId'));
    return [{ task: { id }, waypoints }];
  }),

  get('/warehouse/delivery/workbench', 'erp:delivery:view', ({ company, account }) => {
    const tasks = tasksFor(company, account);
    const count = (status: string) => tasks.filter((task) => statusOf(company, task) === status).length;
    const orders = tasks.map((task) => orderOf(company, task)).filter((order) => order.settlementMethod === 'cod');
    const open = inOrder(company, tasks).filter((task) => isOpen(company, task));
    return {
      date: day(0),
      stats: {
        todayTaskCount: open.length,
        pendingLoadCount: count('pending'),
        deliveringCount: count('delivering'),
        abnormalCount: count('abnormal'),
      },
      finance: {
        codAmount: round(sum(orders, (order) => unpaidAmount(company, order))),
        collectedCodAmount: round(
          sum(
            tasks.flatMap(({ proofs = [] }) => proofs),
            ({ eventType, createdAt, amount = 0 }) =>
              eventType === 'cod_collected' && createdAt.startsWith(day(0)) ? amount : 0,
          ),
        ),
        pendingReceiptAmount: round(sum(orders, (order) => cashWithDriver(company, order))),
      },
      nextTasks: open.slice(0, 3).map((task) => taskRecord(company, task)),
    };
  }),
];
