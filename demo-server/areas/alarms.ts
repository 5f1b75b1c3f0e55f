import { contains, pageOf } from '../collection';
import type { Company } from '../company';
import type { Alarm } from '../data/alarms';
import { get, post, refuse, type Route } from '../router';
import { now, numberOf } from '../values';

function alarmRoutesOf(kind: keyof Company['alarms'], alarms: Alarm[], statusPath: `/${string}`): Route[] {
  const alarmOf = (id: unknown) =>
    alarms.find((alarm) => alarm.alarmMessageId === numberOf(id)) ?? refuse('There is no such alarm.', 404);
  const view = `erp:alarm-${kind}:view` as const;

  return [
    get(`/alarm/${kind}/list`, view, ({ query }) =>
      pageOf(alarms, query, {
        status: (alarm, status) => alarm.status === Number(status),
        productName: contains((alarm) => [alarm.productName, String(alarm.productCode), String(alarm.skuCode)]),
      }),
    ),
    get(`/alarm/${kind}/count`, view, () => {
      const waiting = alarms.filter((alarm) => alarm.status === 0);
      const types = new Set(waiting.map((alarm) => alarm.alarmTypeText));
      return [...types].map((type) => ({
        alarmTypeText: type,
        count: waiting.filter((alarm) => alarm.alarmTypeText === type).length,
      }));
    }),
    get(`/alarm/${kind}/detail`, view, ({ query }) => alarmOf(query.get('alarmMessageId'))),
    post(statusPath, `erp:alarm-${kind}:handle`, ({ body }) => {
      const alarm = alarmOf(body.alarmMessageId);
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

export const alarmRoutes = ({ alarms }: Company): Route[] => [
  ...alarmRoutesOf('sale', alarms.sale, '/alarm/updateStatus'),
  ...alarmRoutesOf('supply', alarms.supply, '/alarm/supply/updateStatus'),
  ...alarmRoutesOf('warehouse', alarms.warehouse, '/alarm/warehouse/updateStatus'),
];
