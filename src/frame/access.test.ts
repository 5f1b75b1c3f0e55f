import { canAccessPrimaryTab, getDefaultPrimaryTabRoute, hasDriverRole, isPermitted, primaryTabScenes } from './access';
import { Permissions } from './permissions';

it.each([
  [[], [], true],
  [[], ['erp:order:view'], false],
  [['erp:order:view'], ['erp:order:audit', 'erp:order:view'], true],
  [['*'], ['erp:order:view'], true],
  [['*:*:*'], ['erp:order:view'], true],
  [['erp:*:*', 'erp:order:*', 'ERP:ORDER:VIEW', 'erp:order'], ['erp:order:view'], false],
] as const)('with the rights %j, one of %j is held: %s', (granted, required, held) => {
  expect(isPermitted(granted, required)).toBe(held);
});

const { dashboardView, alarmSaleView, settingPrintView, invoiceIssue, invoiceCreate, orderAudit } = Permissions;
it.each([
  { granted: [], tabs: [] },
  { granted: ['*'], tabs: ['workbench', 'orders', 'operations', 'finance'] },
  // The workbench needs something to show, and its own right.
  { granted: [dashboardView], tabs: [] },
  { granted: [alarmSaleView], tabs: [] },
  { granted: [dashboardView, alarmSaleView], tabs: ['workbench'] },
  { granted: [settingPrintView], tabs: ['operations'] },
  // An action alone opens no tab, but a new invoice begins in one.
  { granted: [invoiceIssue, orderAudit], tabs: [] },
  { granted: [invoiceCreate], tabs: ['finance'] },
])('the rights $granted open the tabs $tabs, and “Me” in any case', ({ granted, tabs }) => {
  expect(primaryTabScenes.filter((tab) => canAccessPrimaryTab(granted, tab))).toEqual([...tabs, 'settings']);
});

it('starts on the first tab that the rights open', () => {
  expect(getDefaultPrimaryTabRoute([Permissions.orderView])).toBe('/(app)/(tabs)/orders');
  expect(getDefaultPrimaryTabRoute([orderAudit])).toBe('/(app)/(tabs)/settings');
});

it.each([
  [{ roles: [{ value: 'tenant_sales' }, { value: 'tenant_driver_2' }] }, true],
  [{ roles: [null, { name: 'tenant_driver_2' }, { value: 'tenant_driver' }, { value: 'Tenant_driver_2' }] }, false],
  [{ roles: null }, false],
  [null, false],
])('%j drives: %s', (account, drives) => {
  expect(hasDriverRole(account)).toBe(drives);
});
