/** Lists the addresses that have a screen, from the files of src/app. */
const fs = require('node:fs');
const path = require('node:path');

const folder = path.join(__dirname, '../src/app');

/** The files to write, by their path below src. */
function contents() {
  const routes = fs
    .readdirSync(folder, { recursive: true })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.tsx') && !/(^|\/)[_+][^/]*$/.test(file))
    .map((file) => `/${file.replace(/(\/?index)?\.tsx$/, '')}`)
    .sort();
  return { 'frame/generated/routes.json': JSON.stringify(routes) };
}

module.exports = { folder, contents };
