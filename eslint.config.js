const { createHash } = require('node:crypto');
const { readFileSync, readdirSync } = require('node:fs');
const expo = require('eslint-config-expo/flat');
const areas = require('./src/frame/api/areas.json');

/**
 * The linter's cache asks whether a file's text or these settings have changed. Its rules also ask which files there are
 * and what is installed, so that stands in the settings.
 */
const surroundings = createHash('sha256')
  .update(readFileSync(`${__dirname}/package-lock.json`))
  .update(readFileSync(`${__dirname}/tsconfig.json`))
  .update(
    ['src', 'demo-server', 'e2e', 'scripts']
      .flatMap((folder) => readdirSync(`${__dirname}/${folder}`, { recursive: true }))
      .join(),
  )
  .digest('hex');

/** Each folder of src imports only from those after it. */
const folders = ['app', 'shell', 'features', 'ui', 'frame', 'i18n', 'platform'];
const direction = folders.slice(1).map((folder, index) => ({
  target: `./src/${folder}`,
  from: folders.slice(0, index + 1).map((above) => `./src/${above}`),
  message: `${folder}/ knows nothing of the folders above it (${folders.join(' > ')}). Move what both need down, or hand it in.`,
}));

/** Business areas that show parts of others, each only of those in the rows after its own. All others come last. */
const gathering = [
  ['workbench', 'scan'],
  ['operations', 'orders', 'finance', 'settings'],
  ['tabHeader', 'delivery'],
];
const allAreas = readdirSync(`${__dirname}/src/features`);
const rows = [...gathering, allAreas.filter((area) => !gathering.flat().includes(area))];
const order = rows.flatMap((row, index) =>
  row.map((area) => ({
    target: `./src/features/${area}`,
    from: rows
      .slice(0, index + 1)
      .flat()
      .filter((other) => other !== area)
      .map((other) => `./src/features/${other}`),
    message: `${area}/ takes nothing from the areas before or beside it (eslint.config.js has their order). Lead to the other's page by its address, or move what both need down to ui/ or frame/.`,
  })),
);

module.exports = [
  { ignores: ['dist/', 'build/', '.expo/', 'android/', 'ios/', 'expo-env.d.ts', 'src/**/generated/'] },
  ...expo,
  {
    linterOptions: { reportUnusedDisableDirectives: 'error' },
    settings: { surroundings },
    rules: {
      // What another file exports is the compiler's to check: the cache wouldn't notice a change there.
      'import/export': 'off',
      'import/namespace': 'off',
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            ...direction,
            ...order,
            {
              target: './src',
              from: ['./demo-server', './e2e', './scripts'],
              message: 'The app takes nothing from the tools around it.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/ui/dialogs.tsx'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'react-native',
          importNames: ['Alert'],
          message: 'It does nothing in a browser. Use notify and ask of @/ui/dialogs.',
        },
      ],
    },
  },
  {
    files: ['src/frame/**', 'src/features/**'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: `Property[key.name='queryKey'] > ArrayExpression > Literal:first-child:not([value=/^(${Object.keys(areas).join('|')})$/])`,
          message:
            'A cache key begins with its area (src/frame/api/areas.json), so that the writes of the area reach it.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.web.{ts,tsx}'],
    ignores: ['src/platform/**', 'src/ui/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Program',
          message: 'Phone and browser share this code. Put what differs behind a part of platform/ or ui/.',
        },
      ],
    },
  },
  {
    files: ['*.js', 'scripts/**'],
    languageOptions: { globals: { __dirname: 'readonly', Buffer: 'readonly' } },
  },
];
