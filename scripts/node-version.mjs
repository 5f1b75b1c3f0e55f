// Imported first, and written so that an old Node can read it.
const [major, minor] = process.versions.node.split('.').map(Number);

if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`This needs Node.js 20.19 or newer; here is ${process.versions.node}. Get it at https://nodejs.org`);
  process.exit(1);
}
