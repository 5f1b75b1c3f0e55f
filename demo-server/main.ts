/*
 * Starts the demo server from the command line, prints the addresses it can be reached at, and
 * closes it on SIGINT or SIGTERM.
 */
import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';

import { startDemoServer } from './server';

async function main() {
  const { values } = parseArgs({
    options: { port: { type: 'string', default: '4010' }, lan: { type: 'boolean', default: false } },
  });
  // Without `--lan` only this machine can connect.
  const server = await startDemoServer({ port: Number(values.port), host: values.lan ? '0.0.0.0' : '127.0.0.1' });
  const addresses = values.lan
    ? Object.values(networkInterfaces())
        .flatMap((list) => list ?? [])
        .filter((entry) => entry.family === 'IPv4' && !entry.internal)
        .map((entry) => server.url.replace('127.0.0.1', entry.address))
    : [];
  console.log(`The demo server listens at ${[server.url, ...addresses].join(', ')}`);
  // `once` leaves a second signal to Node's default, which ends the process even if closing hangs.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void server.close());
}

main().catch((error: Error) => {
  console.error(`The demo server could not start: ${error.message}`);
  process.exitCode = 1;
});
