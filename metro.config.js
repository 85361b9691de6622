const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { indexFiles } = require('./scripts/direct-imports');
const { groupScripts } = require('./scripts/group-scripts');

// Without this, every default import is evaluated together with the module that has it, inlineRequires or not.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = '0';

const config = getDefaultConfig(__dirname);

// What is written into modules as they are transformed: with other settings they need other cache entries.
config.cacheVersion = [
  process.env.EXPO_PUBLIC_SETTINGS ?? '',
  ...indexFiles.map((file) => readFileSync(file, 'utf8')),
].join();

// A module is evaluated when something first uses it: a screen costs only what it draws.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// Browsers draw every icon set by the app's own, much lighter builder.
const iconSet = join(__dirname, 'app/platform/icon-set.web.tsx');
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && name.endsWith('/createIconSet')
    ? { type: 'sourceFile', filePath: iconSet }
    : context.resolveRequest(context, name, platform);

config.serializer.customSerializer = groupScripts(config.serializer.customSerializer);

module.exports = config;
