import { between, equal, pageOf, rowWith } from '../../collection';
import { log, operationLogOf, type LogEntry } from '../../data/operationLog';
import { get } from '../../router';
import { now } from '../../values';
import { inLanguage, type Text } from '../../words';
import { onWrite } from '../../writes';

const view = 'erp:setting-log:view';

onWrite(({ company, account, route, params, body, sourceIp, recordId, result, refusal }) => {
  // Writes that need no right concern only the person, such as a new password: the company doesn't log them.
  if (route.who === 'staff') return;
  const named = { ...body, ...(typeof result === 'object' ? result : {}) } as Record<string, Text | undefined>;
  log(operationLogOf(company), {
    right: route.who,
    verb: route.path.split('/').at(-1),
    name: named.orderNo ?? named.documentNo ?? named.name ?? named.code ?? (recordId ? `#${recordId}` : undefined),
    businessId: recordId,
    createdAt: now(),
    operatorName: account.nickname,
    sourceIp: sourceIp.replace('::ffff:', ''),
    errorMessage: refusal,
    request: structuredClone({ ...params, ...body }),
    response: structuredClone(result),
  });
});

const texts = ({ description, category, operatorName }: LogEntry) =>
  [description, category, operatorName].flatMap((text) => (typeof text === 'string' ? text : Object.values(text)));

export const routes = [
  get('/business-operation-logs', view, ({ query, company }) =>
    pageOf(operationLogOf(company), query, {
      ...between((entry) => entry.createdAt),
      result: equal((entry) => entry.result),
      keyword: (entry, keyword) => texts(entry).some((text) => text.toLowerCase().includes(keyword.toLowerCase())),
    }),
  ),
  get('/business-operation-logs/options', view, ({ company }) => {
    const entries = operationLogOf(company);
    const categories = new Map(entries.map(({ category }) => [inLanguage(category, 'en-US'), category]));
    return {
      categories: [...categories.values()],
      operators: [...new Set(entries.map((entry) => entry.operatorName))],
    };
  }),
  get('/business-operation-logs/:id', view, ({ params, company }) => rowWith(operationLogOf(company), params.id)),
];
