/** Native modules and functions that nobody wrote a stand-in for exist all the same, and do nothing. */

/** Looked up by `await` and by module interop, which must not find them. */
const PROBES = ['then', '__esModule'];

/** Calls from which nobody expects an answer. */
const ROUTINE = /^(NativeAnimated|NativeReactNativeFeatureFlags|StatusBar)|\.(addListener|removeListeners)$/;

/** `known`, with every other member made on first use. */
export function withFallback<T extends object>(known: T, make: (name: string) => unknown): T {
  return new Proxy(known, {
    get(target, name) {
      if (typeof name === 'string' && !(name in target) && !PROBES.includes(name))
        Reflect.set(target, name, make(name));
      return Reflect.get(target, name);
    },
  });
}

/** A function that returns nothing. Its calls are recorded, since they may explain a failure. */
export const emptyFunction = (module: string, name: string, called: Set<string>) => () => {
  if (!ROUTINE.test(`${module}.${name}`)) called.add(`${module}.${name}`);
  return name.endsWith('Async') ? Promise.resolve(null) : undefined;
};

/** The base of every Expo module and shared object. No stand-in sends events. */
export class EventEmitter {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  removeAllListeners() {}
  release() {}
}
