import 'expo';
import { lazy } from 'react';

// Only an export has these pieces. `expo start --no-dev` gives each piece all that it needs.
const { shared, texts = {}, needed = { areas: [], texts: [] } } = window.pieces ?? {};

// Every piece but the texts needs the modules that the areas share, from its first line on. Expo has set this function.
const loadFile = globalThis.__loadBundleAsync;
const standsAlone = new Set(Object.values(texts).flat());
if (shared) {
  globalThis.__loadBundleAsync = (file) =>
    standsAlone.has(file) ? loadFile(file) : loadFile(shared).then(() => loadFile(file));
}

// The pieces that the page has begun to load run before the first screen asks for them: so that one shows no loader.
for (const file of needed.texts) loadFile(file).catch(() => {});

/** The router's table of routes: the early ones are here, those of an area come in its piece. */
export function routerContext(early, areas) {
  const routes = { ...early };
  const pieces = areas.map(({ name, keys, load }) => {
    const piece = pieceOf(load);
    if (needed.areas.includes(name)) void piece.load();
    for (const key of keys) {
      const route = { default: lazy(() => ({ then: (resolve) => piece.use((screens) => resolve(screens[key]())) })) };
      routes[key] = () => route;
    }
    return piece;
  });
  addEventListener('appshown', () => loadAhead(pieces), { once: true });

  const context = (key) => routes[key]();
  context.keys = () => Object.keys(routes);
  return context;
}

function pieceOf(load) {
  let screens;
  const piece = {
    /** Loads until it succeeds: there is nothing else that a page could show. */
    load: () =>
      load().then(
        (file) => (screens = file.screens),
        () => new Promise((resolve) => setTimeout(resolve, 2000)).then(piece.load),
      ),
    /** Once the piece is there, a screen draws at once: React takes what is handed over before "then" returns. */
    use: (give) => (screens ? give(screens) : piece.load().then(give)),
  };
  return piece;
}

/** Loads one piece after the other, each once the browser has nothing better to do. */
async function loadAhead(pieces) {
  const whenIdle = window.requestIdleCallback ?? setTimeout;
  for (const piece of pieces) {
    await new Promise((resolve) => whenIdle(resolve));
    await piece.load();
  }
}
