import { spawnSync } from 'node:child_process';
import { chromium } from 'playwright-core';
import { people, tenantCode } from '../demo-server/people.ts';
import { apiAddress, exportCommand } from './builds.mjs';
import { readCaptcha } from './captcha.mjs';
import { installChromium } from './chromium.mjs';
import { serveWeb } from './web-server.mjs';

/** The phone that is measured: some years old, on the network of a town. */
const phone = {
  slowerCpu: 4,
  network: { offline: false, latency: 60, downloadThroughput: 9e6 / 8, uploadThroughput: 9e6 / 8 },
};

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

export async function serveBuild(project, folder) {
  const { command, env } = exportCommand('web', folder);
  const options = { cwd: project, env: { ...process.env, ...env }, encoding: 'utf8' };
  const { status, stdout, stderr } = spawnSync(process.execPath, command, options);
  if (status !== 0) throw new Error(`The build failed.\n${stdout}\n${stderr}`);
  return serveWeb(folder);
}

/** Opens a browser without any stored data, for which the demo company's server is the real one. */
export async function newVisitor(demoServer, options) {
  const browser = await chromium.launch({
    executablePath: await installChromium(),
    args: [`--host-resolver-rules=MAP ${new URL(apiAddress).host}:80 ${new URL(demoServer.url).host}`],
  });
  const context = await browser.newContext({
    locale: 'en-US',
    viewport: { width: 390, height: 844 },
    // The measuring code runs in the page itself, and isn't the app's.
    bypassCSP: true,
    ...options,
  });
  return { context, leave: () => browser.close() };
}

export async function slowDown(page, { network = true } = {}) {
  const devTools = await page.context().newCDPSession(page);
  if (network) await devTools.send('Network.emulateNetworkConditions', phone.network);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: phone.slowerCpu });
}

export async function signIn(page) {
  const { username, password } = people.find((person) => person.username === 'admin');
  const captcha = await readCaptcha(page.getByRole('button', { name: 'Refresh captcha' }));
  const texts = [tenantCode, username, password, captcha];
  for (const [index, text] of texts.entries()) await page.locator('input').nth(index).fill(text);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
  // The next page reads who is signed in from the browser's store.
  await page.waitForFunction("localStorage['zentrova.erp.staff.session.v1']");
}
