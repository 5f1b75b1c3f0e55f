const { getDefaultConfig } = require('expo/metro-config');
const { generate, watchSources } = require('./scripts/generate');
const { withLicences } = require('./scripts/licences');
const { withPieces, writeWebRoutes } = require('./scripts/web-routes');

generate();
const production = process.env.NODE_ENV === 'production';
if (!production && !process.env.CI) watchSources();

const config = getDefaultConfig(__dirname);

// The reader of codes for browsers that have none.
config.resolver.assetExts.push('wasm');

// These settings are written into the code, but Metro's cache doesn't ask for them: a build would keep old addresses.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

if (production) {
  const webRoutes = writeWebRoutes();
  config.resolver.resolveRequest = (context, name, platform) =>
    platform === 'web' && name === 'expo-router/_ctx'
      ? { type: 'sourceFile', filePath: webRoutes }
      : context.resolveRequest(context, name, platform);
  if (process.argv.includes('export')) {
    config.serializer.customSerializer = withLicences(withPieces(config.serializer.customSerializer));
  }

  // In the browser a module runs once it is used: most of them aren't for the first screen.
  const { getTransformOptions } = config.transformer;
  config.transformer.getTransformOptions = async (files, options, ...rest) => {
    const { transform } = await getTransformOptions(files, options, ...rest);
    return { transform: { ...transform, inlineRequires: options.platform === 'web' } };
  };
}

module.exports = config;
