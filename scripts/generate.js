/**
 * Writes what the app imports but nobody keeps by hand: its texts by language. Metro, Jest and the type check each call
 * this first; it writes only what has changed.
 */
const fs = require('node:fs');
const path = require('node:path');
const { folder, contents } = require('./messages');

const src = path.join(__dirname, '../src');

function generate() {
  for (const [name, content] of Object.entries(contents())) {
    const file = path.join(src, name);
    if (fs.existsSync(file) && fs.readFileSync(file, 'utf8') === content) continue;
    fs.mkdirSync(path.dirname(file), { recursive: true });
    fs.writeFileSync(file, content);
  }
}

/** While the app is developed, an edited text shows without a restart. */
function watchSources() {
  fs.watch(folder, { recursive: true }, () => {
    try {
      generate();
    } catch {
      // A half-written file; its next event brings the whole one.
    }
  }).unref();
}

module.exports = { generate, watchSources };

if (require.main === module) generate();
