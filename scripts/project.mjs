import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const installed = (path) => `${root}/node_modules/${path}`;

/** The packages' commands, by the files that Node runs. */
export const tools = {
  eslint: installed('eslint/bin/eslint.js'),
  expo: installed('expo/bin/cli'),
  jest: installed('jest/bin/jest.js'),
  prettier: installed('prettier/bin/prettier.cjs'),
  tsc: installed('typescript/bin/tsc'),
};

/** Whether node_modules holds what package-lock.json asks for, whichever npm command brought it there. */
function packagesMatch() {
  const versions = (file) => JSON.parse(readFileSync(`${root}/${file}`, 'utf8')).packages;
  try {
    const present = versions('node_modules/.package-lock.json');
    return Object.entries(versions('package-lock.json')).every(
      ([path, { version, optional }]) => path === '' || optional || present[path]?.version === version,
    );
  } catch {
    return false;
  }
}

/** False when the packages can't be installed; npm has said why. */
export function installPackages() {
  if (packagesMatch()) return true;
  console.log('Installing packages, which takes a minute …');
  const windows = process.platform === 'win32';
  const { status } = spawnSync('npm', ['ci', '--include=dev', '--loglevel=error'], {
    cwd: root,
    shell: windows,
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  return status === 0;
}

const isFree = (port, host) =>
  new Promise((resolve) => {
    const server = createServer()
      .once('error', () => resolve(false))
      .listen(port, host, () => server.close(() => resolve(true)));
  });

/** The first port from this one on that nobody uses, neither on this machine alone nor for the network. */
export async function freePort(first) {
  let port = first;
  while (!((await isFree(port, '127.0.0.1')) && (await isFree(port)))) port++;
  return port;
}
