const { generate } = require('./scripts/generate');
const preset = require('jest-expo/jest-preset');

generate();

// Each file loads some 1,500 modules of packages: with V8's own small nursery a fifth of the time goes into tidying up.
const endAtOnce = JSON.stringify(require.resolve('./scripts/end-at-once.cjs'));
process.env.NODE_OPTIONS = `${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=64 --require ${endAtOnce}`.trim();

// Jest runs modules as CommonJS, where an `import()` has to become a `require`.
const [babelJest, options] = preset.transform['\\.[jt]sx?$'];
const transform = [babelJest, { ...options, plugins: ['@babel/plugin-transform-dynamic-import'] }];

module.exports = {
  preset: 'jest-expo',
  // The first test of a cold run waits for the transforms of all that it imports, and several people may test on one
  // machine.
  testTimeout: 120_000,
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  moduleFileExtensions: ['ts', 'tsx', 'js', 'jsx', 'mjs', 'json'],
  transform: { ...preset.transform, '\\.[jt]sx?$': transform, '\\.mjs$': transform },
  // Packages that ship modern JavaScript only, besides those that the preset knows.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', '(?!(@noble|lucide|'),
  ),
};
