/**
 * Bundles the backend's clients for the browser's page, each with only what the application imports of it. Metro keeps
 * everything that a library exports in one list, which is how they are written: 23 kB compressed, of documents alone.
 */
const { build } = require('esbuild');
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

const ROOT = join(__dirname, '..');
const SOURCES = join(ROOT, 'src');
/** A file for phones stands beside the page's own. */
const isForPages = name =>
  /(?<!\.(test|fake))\.tsx?$/.test(name) && !existsSync(join(SOURCES, name.replace(/\.(tsx?)$/, '.web.$1')));

/** @returns {Map<string, Set<string>>} the names imported from each client */
function importedNames() {
  const clients = new Map();
  for (const name of readdirSync(SOURCES, { recursive: true }).filter(isForPages)) {
    const source = readFileSync(join(SOURCES, name), 'utf8');
    const imports = [...source.matchAll(/^import (type )?\{([^}]*)\} from '(firebase\/\w+)';$/gm)];
    if (imports.length !== source.split("'firebase/").length - 1)
      throw new Error(`${name} imports a backend's client in a form unknown here`);
    for (const [, isType, list, client] of imports) {
      const names = clients.get(client) ?? new Set();
      clients.set(client, names);
      for (const each of isType ? [] : list.split(',').map(text => text.trim()))
        if (each && !each.startsWith('type ')) names.add(each.split(' as ')[0]);
    }
  }
  return clients;
}

/** Writes one module for each client, under its name, into this folder. */
async function bundleBackendClients(folder) {
  for (const [client, names] of importedNames())
    await build({
      stdin: { contents: `export { ${[...names]} } from '${client}';`, resolveDir: ROOT },
      outfile: join(folder, `${client}.js`),
      bundle: true,
      format: 'esm',
      target: 'es2022',
      legalComments: 'inline',
      // What the clients share must exist once. The pattern matcher is for queries that we don't make.
      external: ['@firebase/app', '@firebase/component', '@firebase/logger', '@firebase/util', 're2js'],
    });
}

module.exports = { bundleBackendClients };
