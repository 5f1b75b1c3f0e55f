/*
 * Checks the headings and the campaign period that `marketingKinds` makes of sparse records, using
 * the app's real translations, so a change of wording in the messages can fail these tests too.
 */
import type { MarketingActivityRecord, MarketingKind } from '@/frame/api/marketing/activities';
import { translateApp } from '@/i18n/i18n';
import { marketingKinds } from './marketingKinds';

// In the presale with three items, the null product name gives way to "Case", the plain string
// "Figs" is taken as it is, and "Plums" is cut off as the third.
test.each<[MarketingKind, MarketingActivityRecord, string[]]>([
  // An empty name is one that somebody has left empty; only a missing one gives way to the number.
  ['recharge', { activityName: '', activityNo: 'RC-1' }, ['Unnamed Campaign', 'Activity No. RC-1']],
  ['money-off', { activityName: null, activityNo: 'MO-1' }, ['MO-1', 'Activity No. MO-1']],
  ['coupon', {}, ['Unnamed Coupon', 'No. -']],
  [
    'presale',
    { id: 7, items: [{ productName: null, skuName: 'Case' }, 'Figs', 'Plums'] },
    ['Presale 7', 'Items Case、Figs'],
  ],
  ['presale', { activityNo: 'PS-1', items: [{}] }, ['Presale PS-1', 'Items -']],
  ['presale', { items: [] }, ['Presale -', 'Items No products']],
])('a %s campaign %j is headed %j', (kind, record, [title, subtitle]) => {
  const texts = marketingKinds[kind];
  expect([texts.title(record, translateApp), texts.subtitle(record, translateApp)]).toEqual([title, subtitle]);
});

test.each<[MarketingKind, MarketingActivityRecord, string]>([
  ['recharge', { startAt: '2026-03-01 08:00:00' }, 'Campaign Time: 2026-03-01 08:00 - -'],
  ['promotion', {}, 'Campaign Time: -'],
])('the period of a %s campaign %j reads "%s"', (kind, record, line) => {
  // Looks for one whole line among those returned, so part of a line wouldn't pass.
  expect(marketingKinds[kind].lines(record, translateApp)).toContain(line);
});
