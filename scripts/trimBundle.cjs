/**
 * Takes out of the browser's bundle the exports that no module reads, with the code that only they need, and gives the
 * others short names. The bundler keeps all that a library lists in `export { … }`, which is how the backend's clients
 * are written, and it spells out every name in every module that uses it.
 *
 * The first scripts weigh 240 kB without it and 223 kB with it, of 250 kB. The start of a signed-in parent, the heaviest,
 * weighs 541 kB without it and 483 kB with it, of 500 kB. It can go once that start has lost these 41 kB: 27 kB are code
 * of the documents' client that nobody calls.
 *
 * This rewrites other people's code, so it takes no further tricks. If a fault shows only in the exported page, build
 * with KORVEL_NO_TRIM=1 to rule it out.
 */
const { minify } = require('terser');
const { readLinks } = require('./moduleLinks.cjs');
const { readBundle } = require('./splitBundle.cjs');

/** Also drops what nothing refers to, and all comments. */
const compact = async code => (await minify(code, { compress: { passes: 2 }, format: { comments: false } })).code;

/** @param {{ start: number, end: number, text: string }[]} changes */
function rewrite(code, changes) {
  let done = '';
  let reached = 0;
  for (const { start, end, text } of [...changes].sort((a, b) => a.start - b.start || a.end - b.end)) {
    done += code.slice(reached, start) + text;
    reached = end;
  }
  return done + code.slice(reached);
}

/** @returns {Map<number, string[]>} the names read of each module, for those whose every use is known */
function namesInUse(modules) {
  const names = new Map(modules.map(({ id }) => [id, []]));
  for (const id of modules.flatMap(({ links }) => links.whole)) names.delete(id);
  for (const { from, name } of modules.flatMap(({ links }) => links.reads))
    if (names.get(from)?.includes(name) === false) names.get(from).push(name);
  return names;
}

/** The exported expression is kept, in brackets, because evaluating it may have a side effect. */
async function dropExports(module, unread) {
  const changes = unread.flatMap(({ at, valueAt }) => [
    { start: at.start, end: valueAt.start, text: '(' },
    { start: valueAt.end, end: at.end, text: ')' },
  ]);
  // Leave out the module's id and dependency ids: they are parsed later, and the minifier would
  // write 1000 as 1e3.
  const numbers = `,${module.id},${JSON.stringify(module.dependencies)});`;
  const code = rewrite(module.code, changes);
  const factory = await compact(`${code.slice(0, code.lastIndexOf(numbers))});`);
  module.code = `${factory.slice(0, -');'.length)}${numbers}\n`;
  module.links = readLinks(module);
}

/**
 * Removed code may have been the last reader of another export, so repeat until nothing is removed.
 */
async function dropUnreadExports(modules) {
  const names = namesInUse(modules);
  let hasDropped = false;
  for (const module of modules.filter(({ id }) => names.has(id))) {
    const unread = module.links.exports.filter(({ name }) => !names.get(module.id).includes(name));
    if (unread.length === 0) continue;
    await dropExports(module, unread);
    hasDropped = true;
  }
  if (hasDropped) await dropUnreadExports(modules);
}

const LETTERS = 'abcdefghijklmnopqrstuvwxyz';
const shortName = place => LETTERS[place % LETTERS.length] + (Math.floor(place / LETTERS.length) || '');

function shortenNames(modules) {
  const names = namesInUse(modules);
  const renaming = (id, { name, nameAt }) => ({ ...nameAt, text: shortName(names.get(id).indexOf(name)) });
  for (const module of modules) {
    const { exports, reads } = module.links;
    module.code = rewrite(module.code, [
      ...(names.has(module.id) ? exports.map(each => renaming(module.id, each)) : []),
      ...reads.filter(({ from }) => names.has(from)).map(each => renaming(each.from, each)),
    ]);
  }
}

/**
 * @param {string} bundle
 * @param {{ isOff?: boolean }} [options] `isOff`: only collects the notices
 * @returns {Promise<{ bundle: string, notices: string }>} `notices`: the libraries' licence comments, each once
 */
async function trimBundle(bundle, { isOff = false } = {}) {
  const { runtime, modules: byId, ending } = readBundle(bundle);
  const modules = [...byId.values()].map(module => ({ ...module, links: readLinks(module) }));
  const notices = new Set(modules.flatMap(({ links }) => links.notices.map(text => `/*${text}*/\n`)));
  if (!isOff) {
    await dropUnreadExports(modules);
    shortenNames(modules);
  }
  return { bundle: runtime + modules.map(({ code }) => code).join('') + ending, notices: [...notices].join('\n') };
}

module.exports = { compact, trimBundle };
