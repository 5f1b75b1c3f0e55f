import './node-version.mjs';
import { spawnSync } from 'node:child_process';
import { chromium } from 'playwright-core';
import { startDemoServer } from '../demo-server/server.ts';
import { apiAddress, buildFolder, exportCommand } from './builds.mjs';
import { installChromium } from './chromium.mjs';
import { root } from './project.mjs';
import { serveWeb } from './web-server.mjs';

const aims = { timeRatio: 1.15, kilobytes: 350 };
const rounds = 11;
const slowerCpu = 4;

async function serveBuild(project, folder) {
  const { command, env } = exportCommand('web', folder);
  const options = { cwd: project, env: { ...process.env, ...env }, encoding: 'utf8' };
  const { status, stdout, stderr } = spawnSync(process.execPath, command, options);
  if (status !== 0) throw new Error(`The build failed.\n${stdout}\n${stderr}`);
  return serveWeb(folder);
}

/** Runs in the page from its first moment, and notes when the element is there and when it has reached the screen. */
function watchFor(selector) {
  new MutationObserver((_, observer) => {
    if (!document.querySelector(selector)) return;
    observer.disconnect();
    window.thereAt = performance.now();
    requestAnimationFrame(() => setTimeout(() => (window.drawnAt = performance.now())));
  }).observe(document, { childList: true, subtree: true });
}

/** One visit with a browser that has never been anywhere. */
async function visit({ site, selector }, launch) {
  const browser = await chromium.launch(launch);
  try {
    const page = await browser.newPage({ locale: 'en-US', viewport: { width: 390, height: 844 } });
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowerCpu });
    await page.addInitScript(watchFor, selector);
    await page.goto(site.url);
    await page.waitForFunction('window.drawnAt');
    return await page.evaluate(() => {
      const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
      // What is asked for later, such as the texts behind this screen, doesn't hold it up.
      const needed = scripts.filter(({ startTime }) => startTime < window.thereAt);
      return { time: window.drawnAt, bytes: needed.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) };
    });
  } finally {
    await browser.close();
  }
}

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

console.log('Building this app and a bare one …');
const demoServer = await startDemoServer();
const apps = [
  {
    name: 'this app',
    site: await serveBuild(root, buildFolder('web')),
    selector: '[role=button][aria-label="Sign In"]',
    visits: [],
  },
  {
    name: 'a bare app',
    site: await serveBuild(`${root}/scripts/bare-app`, buildFolder('bare-app')),
    selector: '[role=button]',
    visits: [],
  },
];
const launch = {
  executablePath: await installChromium(),
  args: [`--host-resolver-rules=MAP ${new URL(apiAddress).host}:80 ${new URL(demoServer.url).host}`],
};
for (let round = 0; round < rounds; round++) {
  for (const app of apps) app.visits.push(await visit(app, launch));
}
for (const { site } of apps) site.close();
await demoServer.close();

const [own, bare] = apps.map(({ name, visits }) => {
  const time = median(visits.map((visit) => visit.time));
  const kilobytes = median(visits.map((visit) => visit.bytes)) / 1024;
  console.log(`${name.padEnd(12)}${kilobytes.toFixed(0)} KB of JavaScript, first button after ${time.toFixed(0)} ms`);
  return { time, kilobytes };
});
const timeRatio = own.time / bare.time;
const missed = timeRatio > aims.timeRatio || own.kilobytes > aims.kilobytes;
console.log(`
JavaScript  ${(own.kilobytes / bare.kilobytes).toFixed(2)} times the bare app's (aim: ${aims.kilobytes} KB at most)
time        ${timeRatio.toFixed(2)} times the bare app's (aim: ${aims.timeRatio} at most)
${missed ? 'The aim is missed.' : 'The aim is reached.'}`);
if (missed) process.exitCode = 1;

console.log('\nThe order form, with 200 products found and 100 lines');
await import('./bench-order-form.mjs');
