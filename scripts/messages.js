/**
 * Splits the texts of src/i18n/messages by language, so that the browser loads one language only:
 * `<locale>.core.json` is all that signing in needs, `<locale>.rest.json` comes behind it.
 * Metro, Jest and the type check each call this first; it writes only what has changed.
 */
const fs = require('node:fs');
const path = require('node:path');

const sources = path.join(__dirname, '../src/i18n/messages');
const target = path.join(__dirname, '../src/i18n/generated');
const locales = ['zh-CN', 'zh-TW', 'en-US', 'id-ID', 'ja-JP', 'de-DE'];

function writeMessages() {
  fs.mkdirSync(target, { recursive: true });
  const parts = { core: {}, rest: {} };
  for (const file of fs.readdirSync(sources)) {
    const entries = JSON.parse(fs.readFileSync(path.join(sources, file), 'utf8'));
    for (const [key, text] of Object.entries(entries)) {
      const core = file === 'coreMessages.json' || key.startsWith('common.');
      parts[core ? 'core' : 'rest'][key] = text;
    }
  }
  for (const locale of locales) {
    for (const [part, entries] of Object.entries(parts)) {
      const texts = Object.entries(entries).map(([key, text]) => [key, text[locale] || text['zh-CN']]);
      writeIfChanged(path.join(target, `${locale}.${part}.json`), JSON.stringify(Object.fromEntries(texts)));
    }
  }
}

function writeIfChanged(file, content) {
  if (fs.existsSync(file) && fs.readFileSync(file, 'utf8') === content) return;
  fs.writeFileSync(file, content);
}

/** While the app is developed, an edited text shows without a restart. */
function watchMessages() {
  fs.watch(sources, () => {
    try {
      writeMessages();
    } catch {
      // A half-written file; its next event brings the whole one.
    }
  }).unref();
}

module.exports = { writeMessages, watchMessages };

if (require.main === module) writeMessages();
