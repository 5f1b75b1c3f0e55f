import { apiAddress } from '../builds.mjs';
import { median, newVisitor, signIn, slowDown } from '../visitor.mjs';

const taps = 12;
const typed = ['1', '2', '.', '5', 'Backspace', 'Backspace', 'Backspace', 'Backspace'];
const typedTimes = 5;

// Half of the order's lines are among the products found.
const products = Array.from({ length: 200 }, (_, index) => ({
  skuId: index + 1,
  productName: `Product ${index + 1}`,
  skuName: 'Case (10 × 1 kg)',
  skuCode: `P-${index + 1}`,
  effectivePrice: 12.5,
  availableQuantity: 80,
}));
const order = {
  customerId: 203,
  settlementMethod: 'cash',
  items: Array.from({ length: 100 }, (_, index) => ({ ...products[0], skuId: 151 + index, quantity: 2, unitPrice: 9 })),
};

/** Notes in the page how long it takes from the click until this title has reached the screen. */
function watchClick(title) {
  delete window.drawnAfter;
  const note = ({ timeStamp }) => {
    const look = () => {
      const isShown = (heading) => heading.textContent === title && heading.checkVisibility();
      if (!Array.from(document.querySelectorAll('h1')).some(isShown)) requestAnimationFrame(look);
      else setTimeout(() => (window.drawnAfter = performance.now() - timeStamp));
    };
    requestAnimationFrame(look);
  };
  document.addEventListener('click', note, { capture: true, once: true });
}

/** Notes in the page how long each key takes to reach the screen. */
function watchKeys() {
  window.keys = [];
  const note = ({ timeStamp }) =>
    requestAnimationFrame(() => setTimeout(() => window.keys.push(performance.now() - timeStamp)));
  document.addEventListener('keydown', note, { capture: true });
}

/** Opens the first order of the list again and again: from the second time on the app has it. */
async function measureTap(page, site) {
  await page.goto(`${site.url}/orders`);
  const button = page.getByRole('button', { name: 'Order Detail', exact: true }).first();
  const times = [];
  for (let tap = 0; tap <= taps; tap++) {
    const { x, y, width, height } = await button.boundingBox();
    await page.evaluate(watchClick, 'Order Detail');
    await page.mouse.click(x + width / 2, y + height / 2);
    await page.waitForFunction('window.drawnAfter');
    if (tap > 0) times.push(await page.evaluate('window.drawnAfter'));
    await page.waitForTimeout(1000);
    await page.goBack();
    await page.waitForTimeout(500);
  }
  return median(times);
}

/** Types a quantity into a product that was found, and into another line of the order; the slower one counts. */
async function measureKeys(page, site) {
  const answer = (path, data) =>
    page.route(`${apiAddress}/api${path}`, (route) =>
      route.fulfill({ json: { code: 200, data }, headers: { 'access-control-allow-origin': '*' } }),
    );
  await answer('/order/1', order);
  await answer('/order/select-products?**', products);
  await page.goto(`${site.url}/order/edit/1`);
  await page.getByText('Product 200', { exact: true }).waitFor();
  await page.evaluate(watchKeys);
  const fields = page.getByLabel('Quantity', { exact: true });
  const medians = [];
  for (const index of [0, 50]) {
    await fields.nth(index).focus();
    await page.evaluate('window.keys = []');
    for (const key of Array(typedTimes).fill(typed).flat()) {
      await page.keyboard.press(key);
      await page.waitForTimeout(100);
    }
    medians.push(median(await page.evaluate('window.keys')));
  }
  return Math.max(...medians);
}

/** How fast the app follows somebody who is at work in it. */
export async function measureUsing(demoServer, site) {
  const { context, leave } = await newVisitor(demoServer);
  const page = await context.newPage();
  await page.goto(site.url);
  await signIn(page);
  await slowDown(page, { network: false });
  const results = { tap: await measureTap(page, site), key: await measureKeys(page, site) };
  await leave();
  return results;
}
