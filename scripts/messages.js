/**
 * Splits the texts of src/i18n/messages by language, so that the browser loads one language only:
 * `<locale>.core.json` is all that signing in needs, `<locale>.rest.json` comes behind it.
 */
const fs = require('node:fs');
const path = require('node:path');

const folder = path.join(__dirname, '../src/i18n/messages');
const locales = ['zh-CN', 'zh-TW', 'en-US', 'id-ID', 'ja-JP', 'de-DE'];

/** The files to write, by their path below src. */
function contents() {
  const parts = { core: {}, rest: {} };
  for (const file of fs.readdirSync(folder)) {
    const entries = JSON.parse(fs.readFileSync(path.join(folder, file), 'utf8'));
    for (const [key, text] of Object.entries(entries)) {
      const core = file === 'coreMessages.json' || key.startsWith('common.');
      parts[core ? 'core' : 'rest'][key] = text;
    }
  }
  const files = locales.flatMap((locale) =>
    Object.entries(parts).map(([part, entries]) => {
      const texts = Object.entries(entries).map(([key, text]) => [key, text[locale] || text['zh-CN']]);
      return [`i18n/generated/${locale}.${part}.json`, JSON.stringify(Object.fromEntries(texts))];
    }),
  );
  return Object.fromEntries(files);
}

module.exports = { folder, contents };
