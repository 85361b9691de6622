module.exports = (api) => {
  // While developing, an index may change under modules that are transformed already.
  const isBuild = api.env('production');
  return { presets: ['babel-preset-expo'], plugins: isBuild ? ['./scripts/direct-imports.js'] : [] };
};
