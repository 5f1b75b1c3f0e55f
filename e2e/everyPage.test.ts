import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { taskTabs } from '../src/features/operations/taskOrder';
import { root } from '../scripts/project.mjs';
import { journey } from './browser';

/** The pages that show no single record and need nothing in their address but its file's name. */
const files = readdirSync(`${root}/src/app/(app)`, { recursive: true, encoding: 'utf8' });
const pages = files
  .filter((file) => file.endsWith('.tsx') && !/\[|_layout/.test(file))
  .map((file) => `/${file.replaceAll('\\', '/').replace(/(\/index)?\.tsx$/, '')}`);

/** Those of which one file shows several. */
const named = {
  alarms: 'sale supply warehouse',
  'business/customer-queue': 'customer pending feedback trace',
  'business/purchase/action': 'task order return',
  'business/warehouse/action': 'inbound outbound check transfer breakage cost-adjustment',
  'order-queue': 'orders pricing summary received exception returns',
  reports:
    'orders products customer-statistics staff-sales sales-profit-loss purchase-report staff-purchase supply-price transportation ab-difference inventory product-loss staff-operation sorting-performance driver-performance',
  settings:
    'enterprise product-category supplier-category unit customer-group customer-area delivery-area deliveryman-category notifications order-config purchase-config warehouse-config print-config message-config operation-log shop-config other-config language profile password',
  ...Object.fromEntries(Object.entries(taskTabs).map(([module, tasks]) => [`business/${module}`, tasks.join(' ')])),
};
for (const [path, names] of Object.entries(named)) pages.push(...names.split(' ').map((name) => `/${path}/${name}`));

journey('every list opens for the administrator, and the server refuses nothing', {}, async (visit) => {
  const { page, say } = visit;
  const refused: string[] = [];
  let waiting = 0;
  page.on('request', () => waiting++);
  page.on('requestfailed', () => waiting--);
  page.on('requestfinished', async (request) => {
    // Code and pictures are no JSON.
    const reply = await request
      .response()
      .then((response) => response?.json())
      .catch(() => undefined);
    const code = reply?.code ?? 200;
    if (code !== 200) refused.push(`${new URL(page.url()).pathname}: ${code} from ${request.url()}`);
    waiting--;
  });

  await visit.open();
  await visit.signIn('admin');
  await page.getByRole('tab').first().waitFor();
  const refusals = [
    'operations.route.invalidTitle',
    'operations.alarm.empty.invalidRoute',
    'settings.routeInvalid',
    'permission.title',
  ].map((key) => say(key));
  for (const address of pages) {
    // As the browser's own buttons do it: to load the whole app for each would take minutes.
    await page.evaluate((next) => {
      history.pushState(null, '', next);
      dispatchEvent(new PopStateEvent('popstate'));
      return new Promise((resolve) => requestIdleCallback(resolve));
    }, address);
    while (waiting > 0) await page.waitForTimeout(10);
    const text = await page.evaluate(
      () => new Promise<string>((resolve) => requestIdleCallback(() => resolve(document.body.innerText))),
    );
    assert.ok(!refusals.some((words) => text.includes(words)), `${address} shows nothing but a refusal.`);
  }
  assert.deepEqual(refused, []);
});
