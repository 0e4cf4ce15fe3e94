/** What `import()` becomes in a page: the framework's own, after the script that the late ones share (see export.cjs). */
const importLate = require('expo/internal/async-require-module');

const sharedScript = globalThis.document?.querySelector('meta[name="late-shared-script"]')?.getAttribute('content');

// The loader fetches each script once, and again after a failure.
const importAfterShared = (...asked) =>
  globalThis[`${globalThis.__METRO_GLOBAL_PREFIX__ ?? ''}__loadBundleAsync`](sharedScript).then(() =>
    importLate(...asked),
  );

module.exports = sharedScript ? Object.assign(importAfterShared, importLate) : importLate;
