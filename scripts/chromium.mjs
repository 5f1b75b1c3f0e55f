import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { promisify } from 'node:util';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe', 'msedge.exe'];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

/** The browser that the tests drive: the one named by CHROMIUM, else the first that is installed. */
function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const installed = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env.CHROMIUM, ...installed, ...elsewhere].find((path) => path && existsSync(path));
}

async function installFromDebian() {
  const options = { env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }, maxBuffer: 2 ** 26 };
  const apt = (...words) => promisify(execFile)('apt-get', ['--quiet', ...words], options);
  await apt('update');
  await apt('install', '--yes', '--no-install-recommends', 'chromium');
}

/** Gives the browser's path, or fails with what a person can do about it. */
export async function installChromium() {
  let problem = '';
  if (!findChromium() && process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    await installFromDebian().catch((error) => (problem = `${error.message}\n`));
  }
  const path = findChromium();
  if (path) return path;
  throw new Error(
    `${problem}The browser tests need Chromium or Chrome. Install one, or set CHROMIUM to the path of its program.`,
  );
}
