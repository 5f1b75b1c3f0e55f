import './node-version.mjs';
import { spawnSync } from 'node:child_process';
import { chromium } from 'playwright-core';
import { people, tenantCode } from '../demo-server/people.ts';
import { startDemoServer } from '../demo-server/server.ts';
import { apiAddress, buildFolder, exportCommand } from './builds.mjs';
import { installChromium } from './chromium.mjs';
import { root } from './project.mjs';
import { serveWeb } from './web-server.mjs';

const aim = 50;
const slowerCpu = 4;
const typed = ['1', '2', '.', '5', 'Backspace', 'Backspace', 'Backspace', 'Backspace'];
const rounds = 5;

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

/** Notes in the page how long each key takes to reach the screen. */
function watchKeys() {
  window.keys = [];
  const note = ({ timeStamp }) =>
    requestAnimationFrame(() => setTimeout(() => window.keys.push(performance.now() - timeStamp)));
  document.addEventListener('keydown', note, { capture: true });
}

async function signIn(page) {
  const { username, password } = people.find((person) => person.username === 'admin');
  const captcha = page.getByRole('button', { name: 'Refresh captcha' }).locator('img');
  const picture = decodeURIComponent(await captcha.getAttribute('src'));
  const letters = [...picture.matchAll(/<text[^>]*>([^<]*)</g)].map((match) => match[1]).join('');
  const texts = [tenantCode, username, password, letters];
  for (const [place, text] of texts.entries()) await page.locator('input').nth(place).fill(text);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
  // The next page reads who is signed in from the browser's store.
  await page.waitForFunction("localStorage['zentrova.erp.staff.session.v1']");
}

const { command, env } = exportCommand('web');
const build = spawnSync(process.execPath, command, { cwd: root, env: { ...process.env, ...env }, encoding: 'utf8' });
if (build.status !== 0) throw new Error(`The build failed.\n${build.stdout}\n${build.stderr}`);
const demoServer = await startDemoServer();
const site = await serveWeb(buildFolder('web'));
const browser = await chromium.launch({
  executablePath: await installChromium(),
  args: [`--host-resolver-rules=MAP ${new URL(apiAddress).host}:80 ${new URL(demoServer.url).host}`],
});

const page = await browser.newPage({ locale: 'en-US', viewport: { width: 390, height: 844 } });
const answer = (path, data) =>
  page.route(`${apiAddress}/api${path}`, (route) =>
    route.fulfill({ json: { code: 200, data }, headers: { 'access-control-allow-origin': '*' } }),
  );
await page.addInitScript(watchKeys);
await page.goto(site.url);
await signIn(page);
await answer('/order/1', order);
await answer('/order/select-products?**', products);
await page.goto(`${site.url}/order/edit/1`);

const fields = page.getByLabel('Quantity', { exact: true });
await page.getByText('Product 200', { exact: true }).waitFor();
const places = { 'a product that was found': 0, 'another line of the order': 50 };
const devTools = await page.context().newCDPSession(page);
await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowerCpu });
let slowest = 0;
for (const [name, place] of Object.entries(places)) {
  await fields.nth(place).focus();
  await page.evaluate('window.keys = []');
  for (const key of Array(rounds).fill(typed).flat()) {
    await page.keyboard.press(key);
    await page.waitForTimeout(60);
  }
  const times = (await page.evaluate('window.keys')).toSorted((a, b) => a - b);
  const [median, last] = [times[Math.floor(times.length / 2)], times.at(-1)];
  slowest = Math.max(slowest, median);
  console.log(`${name.padEnd(28)}a key is drawn after ${median.toFixed(0)} ms, at most ${last.toFixed(0)} ms`);
}
await browser.close();
site.close();
await demoServer.close();

console.log(slowest > aim ? `The aim of ${aim} ms is missed.` : `The aim of ${aim} ms is reached.`);
if (slowest > aim) process.exitCode = 1;
