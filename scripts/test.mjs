import './node-version.mjs';
import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, readdirSync, rmSync } from 'node:fs';
import { stripVTControlCharacters } from 'node:util';
import { exportCommand } from './builds.mjs';
import { installChromium } from './chromium.mjs';
import { installPackages, root, tools } from './project.mjs';

const usage = `npm test                     everything but the phones' bundles
npm test -- all              everything
npm test -- <part> [files]   one part: types, lint, unit, browser or phones; the tests of some files only`;

const parts = ['types', 'lint', 'unit', 'browser', 'phones'];
const [asked = 'usual', ...files] = process.argv.slice(2);
const chosen = { all: parts, usual: parts.slice(0, -1) }[asked] ?? [asked];
if (!parts.includes(chosen[0])) {
  console.error(usage);
  process.exit(2);
}

// The checks of one stage run side by side. The tests have the machine for themselves: some of them watch the clock.
const stages = [
  [
    {
      name: 'texts and routes',
      run: async () => all(await node(['scripts/generate.js']), await node([tools.expo, 'customize', 'tsconfig.json'])),
    },
  ],
  [
    { part: 'types', name: 'types of the app', run: () => checkTypes('.') },
    { part: 'types', name: 'types of the demo server', run: () => checkTypes('demo-server') },
    { part: 'types', name: 'types of the browser tests', run: () => checkTypes('e2e') },
    { part: 'lint', name: 'lint', run: () => node([tools.eslint, '.', '--max-warnings=0', ...remember('lint')]) },
    {
      part: 'lint',
      name: 'formatting',
      run: () => node([tools.prettier, '--check', '.', '--log-level=warn', ...remember('formatting')]),
    },
    { part: 'browser', name: 'web build', run: () => build('web') },
    { part: 'browser', name: 'browser', run: async () => ({ ok: true, note: await installChromium() }) },
    { part: 'phones', name: 'Android bundle', run: () => build('android') },
    { part: 'phones', name: 'iOS bundle', run: () => build('ios') },
  ],
  [{ part: 'unit', name: 'unit tests', run: unitTests }],
  [{ part: 'browser', name: 'browser tests', run: browserTests }],
];

/** The checks read again only what has changed since the last run; a fresh clone has no last run. */
const cache = `${root}/dist/cache`;
const remember = (name) => ['--cache', '--cache-strategy=content', `--cache-location=${cache}/${name}`];
const checkTypes = (folder) =>
  node([tools.tsc, '-p', folder, '--noEmit', '--incremental', '--tsBuildInfoFile', `${cache}/${folder}/types`]);

/** A slow machine may take its time, as long as a step still says something. */
const silentMinutes = 8;
const running = new Set();

/** Runs a program of Node's and keeps what it says. */
function node(args, env = {}) {
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(process.execPath, args, {
      cwd: root,
      env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
      // A group of its own, so that what hangs can be ended with all that it has started.
      detached: process.platform !== 'win32',
    });
    const stop = () => (process.platform === 'win32' ? child.kill() : process.kill(-child.pid, 'SIGKILL'));
    const timer = setTimeout(() => {
      output += `\nEnded after ${silentMinutes} minutes of silence.`;
      stop();
    }, silentMinutes * 60_000);
    running.add(stop);
    const hear = (data) => {
      output += data;
      timer.refresh();
    };
    child.stdout.on('data', hear);
    child.stderr.on('data', hear);
    child.on('close', (code) => {
      clearTimeout(timer);
      running.delete(stop);
      resolve({ ok: code === 0, output });
    });
  });
}

const all = (...results) => ({
  ok: results.every((result) => result.ok),
  output: results.map((result) => result.output).join('\n'),
});

function build(platform) {
  const { command, env } = exportCommand(platform);
  return node(command, env);
}

async function unitTests() {
  const report = `${root}/dist/unit-tests.json`;
  rmSync(report, { force: true });
  const result = await node([tools.jest, '--json', `--outputFile=${report}`, ...files]);
  try {
    const { numPassedTests, numFailedTests, numPendingTests } = JSON.parse(readFileSync(report, 'utf8'));
    return { ...result, passed: numPassedTests, failed: numFailedTests, skipped: numPendingTests };
  } catch {
    return { ...result, ok: false };
  }
}

async function browserTests() {
  const tests = readdirSync(`${root}/e2e`).filter((file) => file.endsWith('.test.ts'));
  const wanted = tests.filter((file) => files.length === 0 || files.some((part) => `e2e/${file}`.includes(part)));
  if (wanted.length === 0) return { ok: false, output: `There are ${tests.join(', ')}.` };
  const paths = wanted.map((file) => `e2e/${file}`);
  const { ok, output } = await node(['--import', 'tsx', '--test', '--test-reporter=spec', ...paths]);
  const count = (word) => Number(output.match(new RegExp(`^\\S+ ${word} (\\d+)$`, 'm'))?.[1] ?? 0);
  return {
    ok,
    // The reporter tells each failure twice, the second time without the rest.
    output: output.slice(Math.max(0, output.indexOf('✖ failing tests:'))),
    passed: count('pass'),
    failed: count('fail') + count('cancelled'),
    skipped: count('skipped') + count('todo'),
  };
}

async function runStep({ name, run }) {
  const start = Date.now();
  const result = await run().catch((error) => ({ ok: false, output: error.message }));
  const { ok, output = '', note, passed = 0, failed = 0, skipped = 0 } = result;
  const facts = [
    `${((Date.now() - start) / 1000).toFixed(1)} s`,
    note,
    passed + failed > 0 && `${passed} passed, ${failed} failed`,
    skipped > 0 && `${skipped} SKIPPED`,
  ];
  const line = `${ok ? 'ok    ' : 'FAILED'}  ${name.padEnd(28)}${facts.filter(Boolean).join(', ')}`;
  console.log(ok ? line : `\n${line}\n${stripVTControlCharacters(output).trim()}\n`);
  // A step that failed without a failed test counts as one, so that the last line never looks better than the run was.
  return { line, passed, failed: ok ? failed : Math.max(failed, 1) };
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => {
    for (const stop of running) stop();
    process.exit(130);
  });
}

// Expo takes an empty CI for a mistake.
if (process.env.CI === '') delete process.env.CI;

const results = [];
if (installPackages()) {
  mkdirSync(`${root}/dist`, { recursive: true });
  rmSync(`${root}/dist/failures`, { recursive: true, force: true });
  for (const stage of stages) {
    const steps = stage.filter(({ part }) => !part || chosen.includes(part));
    results.push(...(await Promise.all(steps.map(runStep))));
  }
} else {
  results.push({ line: 'FAILED  packages', passed: 0, failed: 1 });
}

const sum = (what) => results.reduce((total, result) => total + result[what], 0);
console.log(`\nSummary\n${results.map((result) => result.line).join('\n')}\n`);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exitCode = sum('failed') > 0 ? 1 : 0;
