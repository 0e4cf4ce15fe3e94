/** What `import()` becomes in a page: the scripts that the module needs, side by side, then the framework's own. */
const importModule = require('expo/internal/async-require-module');

/** The address of each late script with the modules that wait for it, put in front of the first script by export.cjs. */
const lateScripts = globalThis.KORVEL_LATE_SCRIPTS;
const fetches = new Map();

/** Each script is fetched once, and again after a failure. */
function fetchScript(src) {
  const fetching =
    fetches.get(src) ??
    new Promise((resolve, reject) => {
      const script = Object.assign(document.createElement('script'), { src, onload: resolve });
      script.onerror = () => {
        fetches.delete(src);
        script.remove();
        reject(new Error(`The script ${src} could not be loaded.`));
      };
      document.head.append(script);
    });
  fetches.set(src, fetching);
  return fetching;
}

async function importLate(id, ...more) {
  await Promise.all(lateScripts.filter(([, users]) => users.includes(id)).map(([src]) => fetchScript(src)));
  return importModule(id, ...more);
}

// The development server splits for itself.
module.exports = lateScripts ? Object.assign(importLate, importModule) : importModule;
