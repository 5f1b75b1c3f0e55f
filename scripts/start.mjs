import './node-version.mjs';
import { spawn } from 'node:child_process';
import { createSocket } from 'node:dgram';
import { parseArgs } from 'node:util';
import { freePort, installPackages, root, tools } from './project.mjs';

const usage = `npm start            the app and a made-up company, on this machine
npm start -- --lan   the same for the phones on its network`;

function readOptions() {
  try {
    return parseArgs({ options: { lan: { type: 'boolean', default: false } } }).values;
  } catch {
    console.error(usage);
    process.exit(2);
  }
}

const { lan } = readOptions();

// Expo takes an empty CI for a mistake.
if (process.env.CI === '') delete process.env.CI;

const running = new Set();
let ending = false;
let app;

function end(reason) {
  if (ending) return;
  ending = true;
  if (reason) {
    console.error(`\n${reason}`);
    process.exitCode = 1;
  }
  for (const child of running) child.kill();
}

function start(name, args, { env, stdin = 'ignore' } = {}) {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: [stdin, 'inherit', 'inherit'],
  });
  running.add(child);
  child.on('exit', (code) => {
    running.delete(child);
    // In a terminal Expo takes Ctrl+C for itself, and then ends without an error.
    const asked = child === app && code === 0;
    end(asked ? undefined : `${name} has stopped, so everything else stops too.`);
  });
  return child;
}

/** This machine's address for others on its network. Nothing is sent: the route alone tells it. */
const lanAddress = () =>
  new Promise((resolve, reject) => {
    const socket = createSocket('udp4');
    socket.connect(9, '192.0.2.1', (error) => {
      if (error) reject(new Error('This machine is in no network that a phone could share.'));
      else resolve(socket.address().address);
      socket.close();
    });
  });

/** Asks for the page and its code once, so that the browser finds them ready. */
async function warmUp(url) {
  while (!ending) {
    const page = await fetch(url).catch(() => null);
    if (!page?.ok) {
      await new Promise((resolve) => setTimeout(resolve, 200));
      continue;
    }
    for (const [, source] of (await page.text()).matchAll(/<script[^>]* src="([^"]+)"/g)) {
      const code = await fetch(new URL(source.replaceAll('&amp;', '&'), url));
      await code.arrayBuffer();
    }
    return;
  }
}

function table(rows) {
  const widths = rows[0].map((_, column) => Math.max(...rows.map((row) => row[column].length)));
  return rows.map((row) => `  ${row.map((cell, column) => cell.padEnd(widths[column])).join('  ')}`.trimEnd());
}

async function main() {
  if (!installPackages()) {
    console.error('The packages could not be installed; npm says why above. Run npm start again when that is mended.');
    process.exitCode = 1;
    return;
  }
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => end());

  const host = lan ? await lanAddress() : 'localhost';
  const appPort = await freePort(8081);
  let apiAddress = process.env.EXPO_PUBLIC_API_BASE_URL;
  let webSite = process.env.EXPO_PUBLIC_WEB_SITE ?? '';
  const lines = [];
  if (apiAddress) {
    lines.push(`  It talks to the server at ${apiAddress}`);
  } else {
    const port = await freePort(4010);
    apiAddress = `http://${host}:${port}`;
    webSite ||= apiAddress;
    start('The demo server', [
      '--import',
      'tsx',
      'demo-server/main.ts',
      '--port',
      `${port}`,
      ...(lan ? ['--lan'] : []),
    ]);
    const { tsImport } = await import('tsx/esm/api');
    const { people, tenantCode } = await tsImport('../demo-server/people.ts', import.meta.url);
    const { smsCode } = await tsImport('../demo-server/sms.ts', import.meta.url);
    lines.push('  Sign in as one of these people of the demo company:', '');
    lines.push(
      ...table([
        ['Tenant Code', 'Account', 'Password', 'May do'],
        ...people.map(({ username, password, does }) => [tenantCode, username, password, does]),
      ]),
      '',
      `  Or register a company of your own, with a phone number such as 13800138000 and the SMS code ${smsCode}.`,
      '  The link that activates it will stand here.',
    );
  }
  app = start('The app', [tools.expo, 'start', '--port', `${appPort}`, lan ? '--lan' : '--localhost'], {
    env: { EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_API_BASE_URL: apiAddress, EXPO_PUBLIC_WEB_SITE: webSite },
    stdin: 'inherit',
  });

  const url = `http://localhost:${appPort}`;
  await warmUp(url);
  if (ending) return;
  const elsewhere = lan ? [`  From another device: http://${host}:${appPort}`] : [];
  console.log(['', `  The app: ${url}`, ...elsewhere, '', ...lines, '', '  Ctrl+C ends everything.', ''].join('\n'));
}

main().catch((error) => end(error.message));
