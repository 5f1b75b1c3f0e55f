import { startDemoServer } from '../../demo-server/server.ts';
import { buildFolder } from '../builds.mjs';
import { root } from '../project.mjs';
import { serveBuild } from '../visitor.mjs';
import { measureLoading } from './loading.mjs';
import { measureUsing } from './using.mjs';

console.log('Building this app and a bare one …');
const demoServer = await startDemoServer();
const own = await serveBuild(root, buildFolder('web'));
const bare = await serveBuild(`${root}/scripts/bare-app`, buildFolder('bare-app'));

console.log('Opening them on a slow phone, which takes some minutes …\n');
const loading = await measureLoading(demoServer, own, bare);
const using = await measureUsing(demoServer, own);
for (const site of [own, bare]) site.close();
await demoServer.close();

const ratio = (time) => time / loading.bare.drawn;
// The aims leave room for what differs between machines, so that only a real loss misses one.
const rows = [
  ['first content of the sign-in page', ratio(loading.signIn.content), 0.6, '× the bare app'],
  ['its form can be used', ratio(loading.signIn.drawn), 1.8, '× the bare app'],
  ['JavaScript that it needs', loading.signIn.kilobytes, 350, 'KB'],
  ['first screen of who is signed in', ratio(loading.home.drawn), 2.4, '× the bare app'],
  ['a tap on a known record is drawn', ratio(using.tap), 0.2, '× the bare app'],
  ['a key in an order of 100 lines is drawn', ratio(using.key), 0.12, '× the bare app'],
];
const write = (value, unit) => (unit.startsWith('×') ? value.toFixed(2) : value.toFixed(0)).padStart(7);
for (const [name, value, aim, unit] of rows) {
  const missed = value > aim;
  console.log(`${name.padEnd(42)}${write(value, unit)}  aim ${write(aim, unit)} ${unit}${missed ? '  MISSED' : ''}`);
  if (missed) process.exitCode = 1;
}
console.log(`\nThe bare app is there after ${loading.bare.drawn.toFixed(0)} ms.`);
