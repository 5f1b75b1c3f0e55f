import assert from 'node:assert/strict';
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { after, before, test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium, type Browser, type BrowserContext, type Locator, type Page } from 'playwright-core';
import { people, tenantCode } from '../demo-server/people';
import { startDemoServer } from '../demo-server/server';
import { apiAddress, buildFolder } from '../scripts/builds.mjs';
import { readCaptcha } from '../scripts/captcha.mjs';
import { installChromium } from '../scripts/chromium.mjs';
import { root } from '../scripts/project.mjs';
import { serveWeb } from '../scripts/web-server.mjs';
import { cameraThatSees } from './camera';

// Each test file runs in a process of its own, and so has its own company and its own browser.
let browser: Browser;
let demoServer: Awaited<ReturnType<typeof startDemoServer>>;
let site: Awaited<ReturnType<typeof serveWeb>>;

before(async () => {
  assert.ok(existsSync(buildFolder('web')), 'There is no web build yet: `npm test -- browser` makes it.');
  demoServer = await startDemoServer();
  site = await serveWeb(buildFolder('web'));
  browser = await launch();
});

const launch = async (more: string[] = []) =>
  chromium.launch({
    executablePath: await installChromium(),
    args: [`--host-resolver-rules=MAP ${new URL(apiAddress).host}:80 ${new URL(demoServer.url).host}`, ...more],
  });

after(async () => {
  await browser?.close();
  site?.close();
  await demoServer?.close();
});

/** How long a test waits for anything. */
const patienceMs = 15_000;

/** The message service connects at a moment of its own: while the server signs somebody out, it is refused. */
const lateConnection = /status of 401 .*\/api\/message/;

const sizes = { phone: { width: 390, height: 844 }, wide: { width: 1280, height: 800 } };

export type Options = {
  locale?: 'zh-CN' | 'zh-TW' | 'en-US' | 'id-ID' | 'ja-JP' | 'de-DE';
  size?: keyof typeof sizes;
  /** The code on the label that lies before the camera. */
  label?: string;
  /** Errors that the browser's console may show, such as the refusal that the test is about. */
  expectedErrors?: RegExp;
};

export type Visit = ReturnType<typeof visit>;

/**
 * One person's path through the app, in a browser that has never seen it; `meet` brings in another one with a browser of
 * their own. An error on a console fails it too.
 */
export function journey(
  title: string,
  options: Options,
  walk: (visit: Visit, meet: () => Promise<Visit>) => Promise<void>,
): void {
  test(title, async () => {
    const { locale = 'en-US', size = 'phone', label, expectedErrors } = options;
    const withCamera = label ? await launch(await cameraThatSees(label)) : undefined;
    const contexts: BrowserContext[] = [];
    const errors: string[] = [];
    const arrive = async () => {
      const context = await (withCamera ?? browser).newContext({ locale, viewport: sizes[size] });
      contexts.push(context);
      context.setDefaultTimeout(patienceMs);
      const page = await context.newPage();
      let hasSignedOut = false;
      page.on('request', (request) => {
        if (request.url().endsWith('/account/logout')) hasSignedOut = true;
      });
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      page.on('console', (message) => {
        if (message.type() !== 'error') return;
        const error = `${message.text()} ${message.location().url}`;
        if (expectedErrors?.test(error) || (hasSignedOut && lateConnection.test(error))) return;
        errors.push(error);
      });
      return visit(page, locale);
    };
    const first = await arrive();
    try {
      await walk(first, arrive);
      assert.ok(errors.length === 0, `The browser reports errors:\n${errors.join('\n')}`);
    } catch (error) {
      const picture = `dist/failures/${title.replace(/[^\p{L}\p{N}]+/gu, '-')}.png`;
      mkdirSync(`${root}/dist/failures`, { recursive: true });
      // A page that hangs gives no picture, and its error is what counts.
      await first.page.screenshot({ path: `${root}/${picture}` }).catch(() => undefined);
      const failure = new Error(`Failed at ${first.page.url()}, as ${picture} shows.`);
      failure.stack = [failure.message, error instanceof Error ? error.stack : error].join('\n');
      throw failure;
    } finally {
      for (const context of contexts) await context.close();
      await withCamera?.close();
    }
  });
}

function visit(page: Page, locale: string) {
  let texts = textsOf(locale);
  const say = (key: string, params: Record<string, string> = {}) => {
    assert.ok(texts[key], `There is no text "${key}".`);
    return texts[key].replace(/\{(\w+)\}/g, (_, name: string) => params[name] ?? '');
  };
  const button = (key: string) => page.getByRole('button', { name: say(key), exact: true });
  const field = (key: string) => page.getByLabel(say(key), { exact: true });

  return {
    page,
    /** Gives the app's own text, in the language of the visit. */
    say,
    button,
    field,
    speaks: (next: string) => {
      texts = textsOf(next);
    },
    open: (path = '/') => page.goto(site.url + path),

    /** The same person in the same browser, who sees both pages. */
    openSecondTab: async () => visit(await page.context().newPage(), locale),

    async signIn(
      username: string,
      password = people.find((person) => person.username === username)!.password,
      company = tenantCode,
    ) {
      await field('auth.fields.tenantCode').fill(company);
      await field('auth.fields.account').fill(username);
      await field('auth.fields.password').fill(password);
      await field('auth.fields.captcha').fill(await this.readCaptcha());
      await button('auth.actions.signIn').click();
    },

    readCaptcha: () => readCaptcha(button('auth.actions.refreshCaptcha')),

    openTab: (name: 'workbench' | 'orders' | 'finance' | 'me') =>
      page.getByRole('tab', { name: say(`tabs.${name}`), exact: true }).click(),

    /** The "me" tab, where people see who they are. */
    async openMe() {
      await this.openTab('me');
      await page.getByRole('heading', { name: say('settings.title.me'), exact: true }).waitFor();
    },

    /** From here on the server carries these calls out, and no answer arrives. They join the list that is given. */
    async loseReplies(path: string): Promise<unknown[]> {
      const carriedOut: unknown[] = [];
      await page.route(`${apiAddress}/api${path}`, async (route) => {
        await route.fetch({ url: `${demoServer.url}/api${path}` });
        carriedOut.push(route.request().postDataJSON());
        await route.abort();
      });
      return carriedOut;
    },

    /** Gives a picture to whatever this button asks for one. */
    async choosePicture(asking: Locator, name = 'picture.png') {
      // Nothing answers at the address that an upload gives.
      await page.route('https://files.demo.invalid/**', (route) =>
        route.fulfill({ body: picture, contentType: 'image/png' }),
      );
      // On a busy machine the button may come so late that the wait for the chooser would be over.
      await asking.click({ trial: true });
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), asking.click()]);
      await chooser.setFiles({ name, mimeType: 'image/png', buffer: picture });
    },

    /** Presses a button of the dialog that says this. */
    async answer(message: string, key: string) {
      const dialog = page.getByRole('alertdialog').filter({ hasText: message });
      await dialog.getByRole('button', { name: say(key), exact: true }).click();
      await dialog.waitFor({ state: 'detached' });
    },
  };
}

/**
 * Waits until this holds. Playwright's `waitForFunction` can't: from its second look on it needs `eval`, which the page's
 * content policy refuses.
 */
export async function until(holds: () => Promise<boolean>): Promise<void> {
  const end = Date.now() + patienceMs;
  while (!(await holds())) {
    assert.ok(Date.now() < end, `This has not come about: ${holds}`);
    await sleep(50);
  }
}

/** One transparent point. */
const picture = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
  'base64',
);

function textsOf(locale: string): Record<string, string> {
  const read = (part: string) => JSON.parse(readFileSync(`${root}/src/i18n/generated/${locale}.${part}.json`, 'utf8'));
  return { ...read('core'), ...read('rest') };
}
