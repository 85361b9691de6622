const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the bundle as it is transformed, so other settings need other cache entries.
config.cacheVersion = process.env.EXPO_PUBLIC_SETTINGS ?? '';

module.exports = config;
