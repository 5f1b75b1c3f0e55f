import { contains, pageOf } from '../collection';
import type { Company } from '../company';
import { alarmsOf } from '../data/alarms';
import { get, post, refuse } from '../router';
import { now, numberOf } from '../values';

function routesOf(kind: 'sale' | 'supply' | 'warehouse', statusPath: `/${string}`) {
  const alarmOf = (company: Company, id: unknown) =>
    alarmsOf(company)[kind].find((alarm) => alarm.alarmMessageId === numberOf(id)) ??
    refuse('There is no such alarm.', 404);
  const view = `erp:alarm-${kind}:view` as const;

  return [
    get(`/alarm/${kind}/list`, view, ({ query, company }) =>
      pageOf(alarmsOf(company)[kind], query, {
        status: (alarm, status) => alarm.status === Number(status),
        productName: contains((alarm) => [alarm.productName, String(alarm.productCode), String(alarm.skuCode)]),
      }),
    ),
    get(`/alarm/${kind}/count`, view, ({ company }) => {
      const waiting = alarmsOf(company)[kind].filter((alarm) => alarm.status === 0);
      const types = new Set(waiting.map((alarm) => alarm.alarmTypeText));
      return [...types].map((type) => ({
        alarmTypeText: type,
        count: waiting.filter((alarm) => alarm.alarmTypeText === type).length,
      }));
    }),
    get(`/alarm/${kind}/detail`, view, ({ query, company }) => alarmOf(company, query.get('alarmMessageId'))),
    post(statusPath, `erp:alarm-${kind}:handle`, ({ body, company }) => {
      const alarm = alarmOf(company, body.alarmMessageId);
      const status = numberOf(body.status) === 1 ? 1 : 0;
      if (alarm.status === status) {
        refuse(status ? 'Somebody else has already processed this alarm.' : 'This alarm is already pending again.');
      }
      if (status && alarm.remainingDays === 1) {
        refuse(`Batch ${alarm.batchNo} expires tomorrow and is still in stock. Write it off first.`);
      }
      alarm.status = status;
      alarm.handledAt = status ? now() : undefined;
    }),
  ];
}

export const routes = [
  ...routesOf('sale', '/alarm/updateStatus'),
  ...routesOf('supply', '/alarm/supply/updateStatus'),
  ...routesOf('warehouse', '/alarm/warehouse/updateStatus'),
];
