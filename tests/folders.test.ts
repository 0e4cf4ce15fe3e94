/** The lint refuses upward imports and cycles of files. This refuses folders that import each other, directly or in a ring. */
import { readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import biome from '../biome.json';

const SOURCES = join(__dirname, '../src');
const IMPORT = /(?:from |import\()'((?:@\/|\.)[^']+)'/g;
/** Plain data and rules, which the lint opens to every floor. */
const PLAIN = biome.overrides
  .map(({ includes }) => includes)
  .find(includes => includes.includes('src/core/time.ts'))
  ?.map(pattern => pattern.replace(/^src\/|\.ts$|\*\*$/g, ''));
const isPlain = (path: string) => PLAIN?.some(plain => (plain.endsWith('/') ? path.startsWith(plain) : path === plain));

interface Link {
  from: string;
  to: string;
  /** One import that makes it. */
  example: string;
}

/** For each folder, the links between the folders in it. */
function readLinks(): Map<string, Link[]> {
  const links = new Map<string, Link[]>();
  for (const name of readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })) {
    if (!/\.tsx?$/.test(name) || /\.(test|fake)\./.test(name)) continue;
    const file = name.replaceAll('\\', '/');
    const code = readFileSync(join(SOURCES, file), 'utf8').replace(/^\s*\*.*$/gm, '');
    for (const [, path = ''] of code.matchAll(IMPORT)) {
      const target = path.startsWith('@/') ? path.slice(2) : posix.join(file, '..', path);
      const [ours, theirs] = [file.split('/'), target.split('/')];
      const shared = ours.findIndex((part, depth) => part !== theirs[depth]);
      const isBetweenFolders = shared < ours.length - 1 && shared < theirs.length - 1;
      const [from, to] = [ours[shared], theirs[shared]];
      if (!isBetweenFolders || !from || !to || (shared === 0 && isPlain(target))) continue;
      const parent = ours.slice(0, shared).join('/');
      const known = links.get(parent) ?? [];
      if (!known.some(link => link.from === from && link.to === to))
        links.set(parent, [...known, { from, to, example: `${file} imports ${target}` }]);
    }
  }
  return links;
}

/** What is left once folders that import no other, or that no other imports, are taken away again and again. */
function ringsAmong(links: Link[]): Link[] {
  const left = links.filter(
    ({ from, to }) => links.some(link => link.from === to) && links.some(link => link.to === from),
  );
  return left.length === links.length ? left : ringsAmong(left);
}

test('no folders import each other, directly or in a ring', () => {
  const links = readLinks();
  expect([...links.keys()]).toEqual(expect.arrayContaining(['', 'core', 'features', 'kits/player']));
  expect([...links.values()].flatMap(ringsAmong).map(({ example }) => example)).toEqual([]);
});
