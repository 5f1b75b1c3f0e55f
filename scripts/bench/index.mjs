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
// The first screen's aim is what it took when there were fifteen screens.
const rows = [
  ['first content of the sign-in page', loading.signIn.content, 400, 'ms'],
  ['its form can be used', ratio(loading.signIn.drawn), 1.15, '× the bare app'],
  ['JavaScript that it needs', loading.signIn.kilobytes, 350, 'KB'],
  ['first screen of who is signed in', ratio(loading.home.drawn), 1.9, '× the bare app'],
  ['a tap on a known record is drawn', using.tap, 100, 'ms'],
  ['a key in an order of 100 lines is drawn', using.key, 50, 'ms'],
];
const write = (value, unit) => (unit.startsWith('×') ? value.toFixed(2) : value.toFixed(0)).padStart(7);
for (const [name, value, aim, unit] of rows) {
  const missed = value > aim;
  console.log(`${name.padEnd(42)}${write(value, unit)}  aim ${write(aim, unit)} ${unit}${missed ? '  MISSED' : ''}`);
  if (missed) process.exitCode = 1;
}
console.log(`\nThe bare app is there after ${loading.bare.drawn.toFixed(0)} ms.`);
