/** What `import()` becomes in a page: it loads the module's scripts in parallel, then calls the framework's own. */
const importModule = require('expo/internal/async-require-module');
const { offerNewVersion } = require('../src/platform/newVersion.web');

/**
 * The URL of each lazy script and the modules that need it; export.cjs prepends this to the first
 * script.
 */
const lateScripts = globalThis.KORVEL_LATE_SCRIPTS;
const fetches = new Map();
const failed = new Set();

/** A host answers a missing file with its index.html, which "loads" too. Only our scripts mark themselves as run. */
const runScript = src =>
  new Promise((resolve, reject) => {
    const script = Object.assign(document.createElement('script'), { src });
    script.onload = script.onerror = () => {
      script.remove();
      if (script.hasRun) resolve();
      else reject(new Error(`The script ${src} could not be loaded.`));
    };
    document.head.append(script);
  });

async function loadScript(src) {
  try {
    // The browser may have cached the wrong answer for a year.
    if (failed.has(src))
      await fetch(src, { cache: 'reload' }).then(
        answer => answer.blob(),
        () => undefined,
      );
    await runScript(src);
  } catch (error) {
    failed.add(src);
    fetches.delete(src);
    throw error;
  }
}

/** Each script is fetched once, and again after a failure. */
function fetchScript(src) {
  if (!fetches.has(src)) fetches.set(src, loadScript(src));
  return fetches.get(src);
}

async function importLate(id, ...more) {
  try {
    await Promise.all(lateScripts.filter(([, users]) => users.includes(id)).map(([src]) => fetchScript(src)));
  } catch (error) {
    void offerNewVersion();
    throw error;
  }
  return importModule(id, ...more);
}

// The development server does its own splitting.
module.exports = lateScripts ? Object.assign(importLate, importModule) : importModule;
