/**
 * Splits the web app: the first load holds what signing in needs. Each business area is a piece of its own, which comes
 * with the first of its screens, or before while the network has nothing else to do. The router's own splitting makes a
 * piece of each route, loads at the start whatever two of them share, and loses the anchor of the stack.
 */
const fs = require('node:fs');
const path = require('node:path');
const { createElement, lazy, Suspense } = require('react');
const { renderToString } = require('react-dom/server');
const { expected } = require('./expected');
const { contentPolicy } = require('./web/contentPolicy');
const { preloadPieces } = require('./web/preloadPieces');

const app = path.join(__dirname, '../src/app');
const target = path.join(__dirname, '../.expo/web-routes');
const table = path.join(target, 'index.js');

const findRoutes = () =>
  fs
    .readdirSync(app, { recursive: true })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.tsx?$/.test(file))
    .sort();

/** The business area whose screen a route shows. The layouts have none; signing in belongs to the first load. */
function areaOf(route) {
  const [, area] = fs.readFileSync(path.join(app, route), 'utf8').match(/'@\/features\/([^/']+)/) ?? [];
  return area === 'sign-in' ? undefined : area;
}

/** The routes of each area. */
function findAreas() {
  const areas = {};
  for (const route of findRoutes()) {
    const area = areaOf(route);
    if (area) (areas[area] ??= []).push(route);
  }
  return areas;
}

/** Writes the router's table of routes for a production build, and gives its path. */
function writeWebRoutes() {
  const areas = findAreas();
  const late = Object.values(areas).flat();
  const early = findRoutes().filter((route) => !late.includes(route));
  const screens = (routes) =>
    `{\n${routes.map((route) => `'./${route}': () => require('../../src/app/${route}'),`).join('\n')}\n}`;
  const pieces = Object.entries(areas).map(
    ([area, routes]) =>
      `{ name: '${area}', keys: ${JSON.stringify(routes.map((route) => `./${route}`))}, load: () => import('./${area}') },`,
  );

  fs.rmSync(target, { recursive: true, force: true });
  fs.mkdirSync(target, { recursive: true });
  for (const [area, routes] of Object.entries(areas)) {
    fs.writeFileSync(path.join(target, `${area}.js`), `export const screens = ${screens(routes)};\n`);
  }
  fs.writeFileSync(
    table,
    `import { routerContext } from '../../scripts/web/routerContext';
export const ctx = routerContext(${screens(early)}, [\n${pieces.join('\n')}\n]);
`,
  );
  return table;
}

const addressOf = (route) =>
  route
    .replace(/\.tsx?$/, '')
    .split('/')
    .filter((part) => part !== 'index' && !part.startsWith('('))
    .map((part) => (part.startsWith('[') ? '[^/]+' : part))
    .join('/');

/** The global function by which Expo loads a piece, and React's habit to draw at once what is there at once. */
function expectLoading(graph) {
  const packages = [...graph.dependencies.values()].filter((module) => module.path.includes('node_modules'));
  const loader = packages.some((module) => module.getSource().includes('__loadBundleAsync'));
  expected('"__loadBundleAsync" in the code of Expo', loader);

  const screen = lazy(() => ({ then: (resolve) => resolve({ default: () => 'drawn' }) }));
  const page = renderToString(createElement(Suspense, null, createElement(screen)));
  expected('React that draws a lazy screen at once when its code is there', page.includes('drawn'));
}

/**
 * Puts into the page what only a finished build knows: where the pieces are, the logo, and what it may load. Metro lets
 * the page load at the start what several pieces share; it comes with the first of them instead.
 */
function withPieces(serialize) {
  const serializeWithPieces = async (entry, before, graph, options) => {
    const result = await serialize(entry, before, graph, options);
    expected('list of files ("artifacts") that Expo has made', result.artifacts);
    if (expected('"platform" among the "transformOptions" of Metro', graph.transformOptions?.platform) !== 'web')
      return result;

    expected('use of "expo-router/_ctx", from which the router reads the routes', graph.dependencies.has(table));
    expectLoading(graph);
    const pieceFrom = (source) => {
      const piece = result.artifacts.find(
        ({ type, originFilename }) => type === 'js' && originFilename?.endsWith(source),
      );
      return expected(`piece made from "${source}" ("originFilename")`, piece);
    };
    const shared = pieceFrom('/__common.js');
    shared.metadata.isAsync = true;

    const fileOf = (source) => {
      const { filename, metadata } = pieceFrom(source);
      expected(`"isAsync" on "${filename}", by which it stays out of the first load`, metadata.isAsync);
      return `/${filename}`;
    };
    const areas = Object.entries(findAreas()).map(([name, routes]) => ({
      name,
      file: fileOf(`.expo/web-routes/${name}.js`),
      addresses: `^/(${routes.map(addressOf).join('|')})$`,
    }));
    const texts = {};
    for (const { filename, originFilename } of result.artifacts) {
      const [, locale] = originFilename?.match(/^src\/i18n\/generated\/(.+)\.\w+\.json$/) ?? [];
      if (locale) (texts[locale] ??= []).push(`/${filename}`);
    }
    const pieces = { shared: `/${shared.filename}`, areas, texts };
    const isLogo = ({ name }) => name.startsWith('login-logo.');
    const logo = expected('picture "login-logo" among the "assets" that Expo has found', result.assets?.find(isLogo));
    const head = `<style>.logo { background-image: url(${logo.httpServerLocation}/${logo.name}.${logo.type}) }</style>
<script>(${preloadPieces})(${JSON.stringify(pieces)})</script>`;
    const page = fs.readFileSync(path.join(__dirname, '../public/index.html'), 'utf8');
    result.artifacts.push({
      // By this type Metro puts the source into the page's head as it is.
      type: 'css-external',
      filename: 'pieces',
      source: contentPolicy(head + page, process.env.EXPO_PUBLIC_API_BASE_URL) + head,
      metadata: {},
    });
    return result;
  };
  // Expo reads properties that it has set on its own function.
  return Object.assign(serializeWithPieces, serialize);
}

module.exports = { writeWebRoutes, withPieces };
