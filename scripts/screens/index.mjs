import { mkdirSync, writeFileSync } from 'node:fs';
import { startDemoServer } from '../../demo-server/server.ts';
import { buildFolder } from '../builds.mjs';
import { root } from '../project.mjs';
import { newVisitor, serveBuild, signIn } from '../visitor.mjs';

const addresses = ['/workbench', '/orders', '/picking/5075/execute', '/finance'];
const file = 'docs/screens.webp';

/** The screens side by side, as a page of their own. */
const sideBySide = (pictures) => `
  <style>
    body { display: inline-flex; gap: 20px; margin: 0; padding: 4px }
    img { width: 390px; border-radius: 24px; box-shadow: 0 0 0 2px #c3c9d9 }
  </style>
  ${pictures.map((picture) => `<img src="data:image/png;base64,${picture.toString('base64')}">`).join('')}`;

const demoServer = await startDemoServer();
const site = await serveBuild(root, buildFolder('web'));
const { context, leave } = await newVisitor(demoServer, { deviceScaleFactor: 2 });
const page = await context.newPage();
await page.goto(site.url);
await signIn(page);

const pictures = [];
for (const address of addresses) {
  await page.goto(site.url + address);
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(1000);
  pictures.push(await page.screenshot());
}

await page.goto('about:blank');
await page.setContent(sideBySide(pictures));
const { width, height } = await page.locator('body').boundingBox();
const devTools = await context.newCDPSession(page);
await devTools.send('Emulation.setDefaultBackgroundColorOverride', { color: { r: 0, g: 0, b: 0, a: 0 } });
const { data } = await devTools.send('Page.captureScreenshot', {
  format: 'webp',
  quality: 80,
  captureBeyondViewport: true,
  clip: { x: 0, y: 0, width, height, scale: 1.5 },
});
const bytes = Buffer.from(data, 'base64');
mkdirSync(`${root}/docs`, { recursive: true });
writeFileSync(`${root}/${file}`, bytes);
console.log(`${file}: ${Math.round(bytes.length / 1024)} KB`);

await leave();
site.close();
await demoServer.close();
