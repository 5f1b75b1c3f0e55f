import './node-version.mjs';
import { installChromium } from './chromium.mjs';
import { installPackages } from './project.mjs';

const [task] = process.argv.slice(2);

async function main() {
  if (!installPackages()) throw new Error('npm says above why there are no packages.');
  await installChromium();
  // From here on Node reads TypeScript, in which the demo server is written.
  await import('tsx');
  await import(`./${task}/index.mjs`);
}

main().catch((error) => {
  console.error(`npm run ${task} could not end: ${error.message}`);
  process.exit(1);
});
