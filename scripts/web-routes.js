/**
 * In the browser the first load holds what signing in needs; every screen behind it comes in one piece while people
 * type. The router's own splitting makes a piece of each route, loads at the start whatever two of them share, and
 * loses the anchor of the stack.
 */
const fs = require('node:fs');
const path = require('node:path');

const app = path.join(__dirname, '../src/app');
const target = path.join(__dirname, '../.expo/web-routes');

// The sign-in screen with the layouts around all screens: the router reads their settings before it opens any.
const early = [
  '_layout.tsx',
  '+not-found.tsx',
  'index.tsx',
  '(auth)/_layout.tsx',
  '(auth)/login.tsx',
  '(app)/_layout.tsx',
];
const isLate = (route) => !early.includes(route);

/** Writes the router's table of routes for a production build, and gives its path. */
function writeWebRoutes() {
  const routes = fs
    .readdirSync(app, { recursive: true })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.tsx?$/.test(file))
    .sort();
  const entry = (route) =>
    `${JSON.stringify(`./${route}`)}: () => require(${JSON.stringify(`../../src/app/${route}`)}),`;
  const lateEntry = (route) => `${JSON.stringify(`./${route}`)}: late(${JSON.stringify(`./${route}`)}),`;

  fs.mkdirSync(target, { recursive: true });
  fs.writeFileSync(
    path.join(target, 'screens.js'),
    `export const screens = {\n${routes.filter(isLate).map(entry).join('\n')}\n};\n`,
  );
  const table = path.join(target, 'index.js');
  fs.writeFileSync(
    table,
    `import { lazy } from 'react';

let screens;
const load = () =>
  import('./screens').then(
    (file) => (screens = file.screens),
    () => new Promise((resolve) => setTimeout(resolve, 2000)).then(load),
  );

// Once the piece is there, a screen draws at once: React takes what is handed over before "then" returns.
const late = (key) => {
  const give = (resolve) => resolve(screens[key]());
  const route = {
    default: lazy(() => ({ then: (resolve) => (screens ? give(resolve) : load().then(() => give(resolve))) })),
  };
  return () => route;
};

const routes = {
${routes.map((route) => (isLate(route) ? lateEntry(route) : entry(route))).join('\n')}
};

export const ctx = (key) => routes[key]();
ctx.keys = () => Object.keys(routes);

addEventListener('load', () => setTimeout(load, 500));
`,
  );
  return table;
}

module.exports = { writeWebRoutes };
