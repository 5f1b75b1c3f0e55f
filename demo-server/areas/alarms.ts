import { contains, gone, pageOf } from '../collection';
import type { Company } from '../company';
import { alarmsOf } from '../data/alarms';
import { stockOf } from '../data/stock';
import { get, post, refuse } from '../router';
import { now, numberOf } from '../values';
import { withValues } from '../words';

const refusals = {
  processed: {
    'zh-CN': '该预警已由他人处理。',
    'zh-TW': '此預警已由他人處理。',
    'en-US': 'Somebody else has already processed this alarm.',
    'id-ID': 'Peringatan ini sudah diproses orang lain.',
    'ja-JP': 'このアラートは別の担当者が処理済みです。',
    'de-DE': 'Diese Warnung hat schon jemand anderes bearbeitet.',
  },
  pending: {
    'zh-CN': '该预警已恢复为待处理。',
    'zh-TW': '此預警已恢復為待處理。',
    'en-US': 'This alarm is already pending again.',
    'id-ID': 'Peringatan ini sudah kembali tertunda.',
    'ja-JP': 'このアラートはすでに未処理に戻されています。',
    'de-DE': 'Diese Warnung ist bereits wieder offen.',
  },
  expires: {
    'zh-CN': '批次 {batch} 明天到期且仍有库存，请先报损。',
    'zh-TW': '批號 {batch} 明天到期且仍有庫存，請先登記盤虧。',
    'en-US': 'Batch {batch} expires tomorrow and is still in stock. Write it off first.',
    'id-ID': 'Batch {batch} kedaluwarsa besok dan masih ada di stok. Hapus dulu batch ini.',
    'ja-JP': 'ロット{batch}は明日が有効期限で、まだ在庫があります。先に廃棄してください。',
    'de-DE': 'Charge {batch} läuft morgen ab und liegt noch im Lager. Bitte zuerst abschreiben.',
  },
};

function routesOf(kind: 'sale' | 'supply' | 'warehouse', statusPath: `/${string}`) {
  const alarmOf = (company: Company, id: unknown) =>
    alarmsOf(company)[kind].find((alarm) => alarm.alarmMessageId === numberOf(id)) ?? refuse(gone, 404);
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
        refuse(status ? refusals.processed : refusals.pending);
      }
      const batch = stockOf(company).batches.find(({ batchNo, quantity }) => batchNo === alarm.batchNo && quantity > 0);
      if (status && batch && alarm.remainingDays === 1) {
        refuse(withValues(refusals.expires, { batch: batch.batchNo }));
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
