import { median, newVisitor, signIn, slowDown } from '../visitor.mjs';

const rounds = 11;

/** Runs in the page from its first moment, and notes when the element is there and when it has reached the screen. */
function watchFor(selector) {
  new MutationObserver((_, observer) => {
    if (!document.querySelector(selector)) return;
    observer.disconnect();
    window.thereAt = performance.now();
    requestAnimationFrame(() => setTimeout(() => (window.drawnAt = performance.now())));
  }).observe(document, { childList: true, subtree: true });
}

/** Opens the page as a browser does that has none of its files. */
async function load(context, url, selector) {
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Network.clearBrowserCache');
  await slowDown(page);
  await page.addInitScript(watchFor, selector);
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction('window.drawnAt');
  await page.waitForFunction("performance.getEntriesByName('first-contentful-paint').length");
  const times = await page.evaluate(() => {
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
    // What is asked for later, such as the texts behind this screen, doesn't hold it up.
    const needed = scripts.filter(({ startTime }) => startTime < window.thereAt);
    return {
      content: performance.getEntriesByName('first-contentful-paint')[0].startTime,
      drawn: window.drawnAt,
      kilobytes: needed.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1024,
    };
  });
  await page.close();
  return times;
}

/** Each round opens all pages, so that whatever else the machine does meets them alike. */
export async function measureLoading(demoServer, own, bare) {
  const visitors = {
    bare: { url: bare.url, selector: '[role=button]' },
    signIn: { url: own.url, selector: '[role=button][aria-label="Sign In"]' },
    home: { url: own.url, selector: 'h1', signedIn: true },
  };
  for (const visitor of Object.values(visitors)) {
    visitor.rounds = [];
    Object.assign(visitor, await newVisitor(demoServer));
    if (!visitor.signedIn) continue;
    const page = await visitor.context.newPage();
    await page.goto(visitor.url);
    await signIn(page);
    await page.close();
  }
  for (let round = 0; round < rounds; round++) {
    for (const { context, url, selector, rounds } of Object.values(visitors)) {
      rounds.push(await load(context, url, selector));
    }
  }
  return Object.fromEntries(
    await Promise.all(
      Object.entries(visitors).map(async ([name, { rounds, leave }]) => {
        await leave();
        const middle = (what) => median(rounds.map((round) => round[what]));
        return [name, { content: middle('content'), drawn: middle('drawn'), kilobytes: middle('kilobytes') }];
      }),
    ),
  );
}
