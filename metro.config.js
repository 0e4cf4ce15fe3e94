const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// Settings are inlined into the cached files, but are no part of the cache's key. Without this, a build would keep
// the settings of the one before it.
config.cacheVersion += Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
  .join();

/** Library code for features that we don't use, which a page would otherwise have to download. */
const LEFT_OUT_OF_PAGES = [
  // 46 kB compressed, for the patterns of the documents' pipelines. Plain queries have none.
  /^re2js$/,
  // 14 kB in the first script, for `Animated.FlatList` and `Animated.SectionList`: use `createAnimatedComponent`.
  /^\.\/components\/Animated(Flat|Section)List$/,
];

/** Hooks that each view and text of a page runs several of, in versions that cost less. */
const PAGE_VIEWS = /^(?:\.\.\/\.\.\/modules|\.)\/(useHover|useElementLayout|useAnimatedProps)$/;

/** The folder of the backend's clients that scripts/export.cjs bundles for the published page. */
const clients = process.env.KORVEL_BACKEND_CLIENTS;
const lateImport = require.resolve('./scripts/lateImport.js');
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, name, platform);
  if (name === config.transformer.asyncRequireModulePath && context.originModulePath !== lateImport)
    return { type: 'sourceFile', filePath: lateImport };
  if (LEFT_OUT_OF_PAGES.some(pattern => pattern.test(name))) return { type: 'empty' };
  if (name === 'scheduler') return { type: 'sourceFile', filePath: require.resolve('./scripts/pageViews/scheduler') };
  if (clients && name.startsWith('firebase/')) return { type: 'sourceFile', filePath: `${clients}/${name}.js` };
  const [, hook] = PAGE_VIEWS.exec(name) ?? [];
  if (hook) return { type: 'sourceFile', filePath: require.resolve(`./scripts/pageViews/${hook}`) };
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
