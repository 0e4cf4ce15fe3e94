/*
 * Builds small bundles out of numbered modules, trims them, and runs the result in a separate
 * context to compare what the modules report. Each module body gets its surroundings through the
 * factory's parameters and reports through `g.tell`, so the list of told values shows both the
 * answers and the order of effects. The tests check that unread exports go, that exports used in
 * less obvious ways keep working, and that licence notices are collected even when trimming is
 * off.
 */
import { runInNewContext } from 'node:vm';
import { trimBundle } from '../scripts/trimBundle.cjs';

/**
 * A body names its dependencies by position: with `[1000, 2]`, `r(d[0])` loads module 1000 and
 * `r(d[1])` loads module 2.
 */
const moduleOf = (id: number, body: string, dependencies: number[] = []) =>
  `__d(function(g,r,i,a,m,e,d){"use strict";${body}},${id},[${dependencies}]);\n`;
/**
 * The value is evaluated at each read, so an export can name a function or class that is defined
 * further down the body.
 */
const getter = (name: string, value: string) =>
  `Object.defineProperty(e,"${name}",{enumerable:!0,get:function(){return ${value}}});`;
/**
 * Module 0 is the entry: the closing `__r(0)` starts everything.
 */
const bundleOf = (...modules: string[]) => `var runtime=1;\n${modules.join('')}__r(0);`;

type Factory = (...inputs: unknown[]) => void;

/** What the modules hand to `g.tell`. */
function run(bundle: string): unknown[] {
  const told: unknown[] = [];
  const defined = new Map<number, { factory: Factory; dependencies: number[]; module?: { exports: object } }>();
  function load(id: number): object {
    const found = defined.get(id);
    // A module that was dropped while still needed fails the test here.
    if (!found) throw new Error(`No module ${id}`);
    if (!found.module) {
      const module = { exports: {} };
      // Stored before the factory runs, so a module runs once and a circular load gets the exports
      // filled so far.
      found.module = module;
      const global = { tell: (value: unknown) => told.push(value), importLate: load };
      found.factory(global, load, undefined, undefined, module, module.exports, found.dependencies);
    }
    return found.module.exports;
  }
  // Only registers the factory; nothing runs until a module is loaded.
  const define = (factory: Factory, id: number, dependencies: number[]) => defined.set(id, { factory, dependencies });
  runInNewContext(bundle, { __d: define, __r: load });
  return told;
}

test('what nobody reads goes, from module to module, while effects and notices stay', async () => {
  const notice = '/** @license Ours */';
  const { bundle, notices } = await trimBundle(
    bundleOf(
      moduleOf(0, 'var t=r(d[0]);r(d[1]);g.tell((0,t.wanted)()),g.tell(new t.Wanted().kind)', [1000, 2]),
      moduleOf(
        1000,
        `${notice}${getter('wanted', 'f')}${getter('Wanted', 'C')}${getter('unread', 'u')}var t=r(d[0]);` +
          'function f(){return t.count}function u(){return t.heavy}class C{kind="class"}',
        [2],
      ),
      moduleOf(2, `${notice}e.heavy=function(){return "ballast"};e.count=e.other=7,e.effect=g.tell("effect")`),
    ),
  );
  // Module 1000 loads module 2 before module 0 tells anything, so "effect" comes first, then 7
  // through `f` and `t.count`, then the class field.
  expect(run(bundle)).toEqual(['effect', 7, 'class']);
  // `heavy` is read only by `u`, which only the `unread` export reaches, so dropping one must lead
  // to the other. The names of kept exports must vanish too.
  expect(bundle).not.toMatch(/ballast|unread|wanted|count/i);
  expect(notices).toBe(`${notice}\n`);
});

/**
 * `own` reads `second` through `this`, so a call on the exports object needs more than `own`
 * itself.
 */
const LIBRARY = 'e.first=1,e.second=2,e.own=function(){return this.second}';

it.each([
  ['fetched late', 'g.tell(g.importLate(d[0],d.paths).second)', LIBRARY, 2],
  ['handed on whole', 'g.tell(Object.keys(r(d[0])).join())', LIBRARY, 'first,second,own'],
  ['read by a computed name', 'g.tell(r(d[0])["sec"+"ond"])', LIBRARY, 2],
  ['taken apart', 'var{second:s}=r(d[0]);g.tell(s)', LIBRARY, 2],
  ['called as an object', 'g.tell(r(d[0]).own())', LIBRARY, 2],
  ['held by a variable that changes', 'var t=r(d[0]);t={second:3};g.tell(t.second)', LIBRARY, 3],
  ['found by a computed place', 'var n=0;g.tell(r(d[n]).second)', LIBRARY, 2],
  ['asked for what it lacks', 'g.tell(r(d[0]).a)', LIBRARY, undefined],
  ['that reads its own exports', 'g.tell(r(d[0]).sum)', 'e.first=1,e.part=2,e.sum=e.part+1', 3],
  ['that replaces its exports', 'g.tell(r(d[0]).second)', 'm.exports={first:1,second:2}', 2],
])('a module %s gives the same answers', async (_, reader, library, answer) => {
  // Both positions point to module 1. The plain read of `first` tells 1, and the reader then adds
  // its own answer.
  const { bundle } = await trimBundle(
    bundleOf(moduleOf(0, `g.tell(r(d[1]).first);${reader}`, [1, 1]), moduleOf(1, library)),
  );
  expect(run(bundle)).toEqual([1, answer]);
});

test('switched off, it leaves the modules as they are and still collects the notices', async () => {
  const whole = bundleOf(moduleOf(0, 'g.tell(r(d[0]).used)', [1]), moduleOf(1, '/*! MIT */e.used=1;e.unused=2'));
  // The bundle comes back character for character, with the unused export and the comment still
  // inside.
  expect(await trimBundle(whole, { isOff: true })).toEqual({ bundle: whole, notices: '/*! MIT */\n' });
});
