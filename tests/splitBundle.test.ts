/*
 * Builds small bundles in the bundler's output format, splits them, and runs the resulting pieces
 * in a bare context to see which modules they define. The module factories are never executed;
 * only the registrations are recorded. From the users listed on each late piece, the main test
 * works out what one import() would fetch.
 */
import { runInNewContext } from 'node:vm';
import { splitBundle } from '../scripts/splitBundle.cjs';

/**
 * Late ids follow the needed ones in the dependency list, so with needs [1] and late [10, 20] the
 * import() calls point at d[1] and d[2]. The padding only adds weight.
 */
function moduleOf(id: number, { needs = [] as number[], late = [] as number[], bytes = 0 }) {
  const imports = late.map((_, place) => `r(0)(d[${needs.length + place}],d.paths);`).join('');
  return `__d(function(g,r,i,a,m,e,d){/* a licence\n${'x'.repeat(bytes)} */${imports}},${id},[${[...needs, ...late]}]);\n`;
}
const bundleOf = (...modules: string[]) => `var runtime=1;\n${modules.join('')}__r(0);`;

/**
 * Repeated ids are kept, so a module defined twice shows up. Sorting needs the comparison, as the
 * default order is textual.
 */
function definedBy(code: string): number[] {
  const ids: number[] = [];
  runInNewContext(code, { __d: (_: unknown, id: number) => ids.push(id), __r: () => undefined });
  return ids.sort((a, b) => a - b);
}

// Modules 50 and 51 need each other, and 1 is both needed at the start and imported late.
test('an import() gets all that it needs and none of the weight that only others share', () => {
  const { first, late } = splitBundle(
    bundleOf(
      moduleOf(0, { needs: [1], late: [10, 20, 30, 1] }),
      moduleOf(1, {}),
      moduleOf(10, { needs: [1, 50, 60], late: [40] }),
      moduleOf(20, { needs: [50, 60] }),
      moduleOf(30, { needs: [60], bytes: 20_000 }),
      moduleOf(40, { needs: [10], bytes: 20_000 }),
      moduleOf(50, { needs: [51], bytes: 100_000 }),
      moduleOf(51, { needs: [50] }),
      moduleOf(60, {}),
    ),
  );
  const fetchedFor = (id: number) =>
    late.filter(({ users }) => users.includes(id)).flatMap(({ code }) => definedBy(code));

  expect(first).toHaveLength(3);
  expect(definedBy(first.join(''))).toEqual([0, 1]);
  // The s flag lets the dot cross line breaks.
  expect(first.join('')).toMatch(/^var runtime=1;.*__r\(0\);$/s);
  expect(fetchedFor(1)).toEqual([]);
  expect(fetchedFor(10)).toEqual(expect.arrayContaining([10, 50, 51, 60]));
  // Module 10 imports 40 only on demand, so 40 must wait for its own fetch.
  expect(fetchedFor(10)).not.toContain(40);
  expect(fetchedFor(40)).toEqual(expect.arrayContaining([40, 10, 50, 51, 60]));
  expect(fetchedFor(30)).toEqual(expect.arrayContaining([30, 60]));
  expect(fetchedFor(30)).not.toContain(50);
  // Exact equality shows that each late module is defined once across all pieces.
  expect(definedBy(late.map(({ code }) => code).join(''))).toEqual([10, 20, 30, 40, 50, 51, 60]);
});

// The dependencies come here as an object instead of an array.
test('a form of module that it doesn’t know stops the build', () => {
  expect(() => splitBundle(bundleOf('__d(function(){},0,{"0":1});\n'))).toThrow('unknown here');
});
