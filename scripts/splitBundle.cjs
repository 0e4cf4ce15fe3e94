/**
 * Cuts the browser's bundle into the scripts that the page starts with and the lazy ones. The bundler's own splitting
 * puts everything that any two lazy screens share into one script, which every screen would wait
 * for; here a module is grouped with those that the same `import()`s need.
 */

/** One more request costs about as much as this many bytes of unneeded script. */
const REQUEST_BYTES = 6000;
/** A browser compiles each script on a thread of its own. */
const FIRST_SCRIPTS = 3;

/**
 * @typedef {{ id: number, code: string, dependencies: number[], needs: number[], late: number[] }} Module
 * @typedef {{ modules: Module[], users: Set<number>, bytes: number }} Script
 */

/** A module is written `__d(function (…) {…}, id, [dependencies]);`, and an `import()` in it `…(d[n], d.paths)`. */
function readModule(code) {
  const ending = /\},(\d+),\[([\d,nul]*)\]\);\s*$/.exec(code);
  if (!ending) throw new Error(`The bundler writes modules in a form unknown here: …${code.slice(-120)}`);
  const latePlaces = [...code.matchAll(/\(([\w$]+)\[(\d+)\],\1\.paths\b/g)].map(found => Number(found[2]));
  const dependencies = JSON.parse(`[${ending[2]}]`);
  return {
    id: Number(ending[1]),
    code,
    dependencies,
    needs: dependencies.filter((id, place) => id !== null && !latePlaces.includes(place)),
    late: latePlaces.map(place => dependencies[place]),
  };
}

function readBundle(bundle) {
  const start = bundle.search(/^__d\(/m);
  const end = bundle.search(/(^__r\(\d+\);\n?)+(?![\s\S]*^__d\()/m);
  if (start < 0 || end < 0) throw new Error('The bundle has no modules, or starts none.');
  const modules = bundle
    .slice(start, end)
    .split(/^(?=__d\()/m)
    .map(readModule);
  const ending = bundle.slice(end);
  return {
    runtime: bundle.slice(0, start),
    modules: new Map(modules.map(module => [module.id, module])),
    entries: [...ending.matchAll(/__r\((\d+)\)/g)].map(found => Number(found[1])),
    ending,
  };
}

/** These modules and their static dependencies, except those in `there`. */
function reach(modules, ids, there = new Set()) {
  const reached = new Set();
  const visit = id => {
    const module = modules.get(id);
    if (!module || there.has(module) || reached.has(module)) return;
    reached.add(module);
    module.needs.forEach(visit);
  };
  ids.forEach(visit);
  return reached;
}

/** @returns {Script[]} one for each set of `import()`s that need the same modules */
function groupByUsers(modules, first) {
  const usersOf = new Map();
  for (const target of new Set([...modules.values()].flatMap(module => module.late)))
    for (const module of reach(modules, [target], first)) usersOf.set(module, [...(usersOf.get(module) ?? []), target]);
  const groups = new Map();
  for (const [module, users] of usersOf) {
    const group = groups.get(users.join()) ?? { modules: [], users: new Set(users), bytes: 0 };
    group.modules.push(module);
    group.bytes += module.code.length;
    groups.set(users.join(), group);
  }
  return [...groups.values()];
}

/** A user of both scripts saves a request; a user of only one downloads the other's bytes too. */
function gainOfJoining(a, b) {
  const both = [...a.users].filter(user => b.users.has(user)).length;
  return both * REQUEST_BYTES - (a.users.size - both) * b.bytes - (b.users.size - both) * a.bytes;
}

/** The two that gain most by it are joined, until none do. A module that is downloaded needlessly is never run. */
function joinSmall(groups) {
  const none = [undefined, { gain: 0 }];
  const scripts = new Set(groups);
  const partners = new Map();
  function findPartner(script) {
    let best = { gain: 0 };
    for (const other of scripts) {
      const gain = other === script ? 0 : gainOfJoining(script, other);
      if (gain > best.gain) best = { other, gain };
    }
    partners.set(script, best);
  }
  groups.forEach(findPartner);
  for (;;) {
    const [a, { other: b }] = [...partners].reduce((best, next) => (next[1].gain > best[1].gain ? next : best), none);
    if (!b) return [...scripts];
    const joined = {
      modules: [...a.modules, ...b.modules],
      users: new Set([...a.users, ...b.users]),
      bytes: a.bytes + b.bytes,
    };
    for (const old of [a, b]) {
      scripts.delete(old);
      partners.delete(old);
    }
    scripts.add(joined);
    findPartner(joined);
    for (const [script, { other }] of partners) if (other === a || other === b) findPartner(script);
  }
}

const codeOf = modules => [...modules].map(module => module.code).join('');

/** Joins them, in their order, to so many texts of about the same length. */
function joinEvenly(codes, count) {
  const joined = Array(count).fill('');
  const share = codes.join('').length / count;
  let length = 0;
  for (const code of codes) {
    joined[Math.floor(length / share)] += code;
    length += code.length;
  }
  return joined;
}

/**
 * @param {string} bundle
 * @returns {{ first: string[], late: { code: string, users: number[] }[] }} `first`: run one after the other; `users`:
 * the modules that wait for the script
 */
function splitBundle(bundle) {
  const { runtime, modules, entries, ending } = readBundle(bundle);
  const first = reach(modules, entries);
  return {
    first: joinEvenly([runtime, ...[...first].map(module => module.code), ending], FIRST_SCRIPTS),
    late: joinSmall(groupByUsers(modules, first)).map(script => ({
      code: codeOf(script.modules),
      users: [...script.users].sort((a, b) => a - b),
    })),
  };
}

module.exports = { readBundle, splitBundle };
