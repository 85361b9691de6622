const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the bundle as it is transformed, so other settings need other cache entries.
config.cacheVersion = process.env.EXPO_PUBLIC_SETTINGS ?? '';

// A module is evaluated when something first uses it: the component indexes cost a screen only what it draws.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
