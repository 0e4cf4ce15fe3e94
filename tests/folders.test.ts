/** The lint refuses upward imports and cycles of files. This refuses two sibling folders that import each other. */
import { readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';

const SOURCES = join(__dirname, '../src');
const IMPORT = /(?:from |import\()'((?:@\/|\.)[^']+)'/g;

const folderOf = (path: string) => path.split('/').slice(0, 2).join('/');

/** For each "a → b" between the folders of a floor, one import that makes it. */
function importsBetweenFolders(floor: string): Map<string, string> {
  const found = new Map<string, string>();
  for (const name of readdirSync(join(SOURCES, floor), { recursive: true, encoding: 'utf8' })) {
    if (!/\.tsx?$/.test(name) || name.includes('.test.')) continue;
    const file = posix.join(floor, name.replaceAll('\\', '/'));
    for (const [, path = ''] of readFileSync(join(SOURCES, file), 'utf8').matchAll(IMPORT)) {
      const target = path.startsWith('@/') ? path.slice(2) : posix.join(file, '..', path);
      if (target.startsWith(`${floor}/`) && folderOf(target) !== folderOf(file))
        found.set(`${folderOf(file)} → ${folderOf(target)}`, `${file} imports ${target}`);
    }
  }
  return found;
}

test.each(['kits', 'features', 'poles'])('no two folders of %s import each other', floor => {
  const imports = importsBetweenFolders(floor);
  const mutual = [...imports].filter(([pair]) => imports.has(pair.split(' → ').reverse().join(' → ')));
  expect(imports.size).toBeGreaterThan(0);
  expect(mutual.map(([, example]) => example)).toEqual([]);
});
