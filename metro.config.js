const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

const lateImport = require.resolve('./scripts/lateImport.js');
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && name === config.transformer.asyncRequireModulePath && context.originModulePath !== lateImport
    ? { type: 'sourceFile', filePath: lateImport }
    : context.resolveRequest(context, name, platform);

module.exports = config;
