const fs = require('node:fs');
const path = require('node:path');

/** The folder of the package that a module belongs to; the app's own modules have none. */
function packageOf(modulePath) {
  const [folder] = modulePath.replaceAll('\\', '/').match(/^.*\/node_modules\/(@[^/]+\/)?[^/]+/) ?? [];
  return folder;
}

function noticeOf(folder) {
  const { name, version, license, homepage = '' } = JSON.parse(fs.readFileSync(`${folder}/package.json`, 'utf8'));
  const files = fs.readdirSync(folder).filter((file) => /^(licen[cs]e|copying|notice)/i.test(file));
  const texts = files.map((file) => fs.readFileSync(path.join(folder, file), 'utf8').trim());
  return [`${name} ${version} (${license})`, ...(texts.length > 0 ? texts : [homepage])].join('\n\n');
}

/** Writes beside a build the notices that the licences of its packages ask for. */
function withLicences(serialize) {
  const serializeWithLicences = async (entry, before, graph, options) => {
    const result = await serialize(entry, before, graph, options);
    const modules = [...before, ...graph.dependencies.values()];
    const packages = new Set(modules.map((module) => packageOf(module.path)).filter(Boolean));
    const notices = [...packages].map(noticeOf).sort();
    const source = notices.join(`\n\n${'-'.repeat(80)}\n\n`);
    result.artifacts.push({ type: 'text', filename: 'licences.txt', source, metadata: {} });
    return result;
  };
  // Expo reads properties that it has set on its own function.
  return Object.assign(serializeWithLicences, serialize);
}

module.exports = { withLicences };
