/** Stand-ins for the native modules of React Native and its libraries, where the bundle needs an answer. */
import type { Engine } from './engine';
import { ABSENT_EXPO_MODULES } from './expoModules';
import type { Network } from './network';
import { emptyFunction, withFallback } from './standIns';
import { SAFE_AREA, WINDOW } from './views';

export type Platform = 'ios' | 'android';
type Callback = (...results: unknown[]) => void;

/** Optional modules that a release build doesn't have, or for which the JavaScript has a fallback. */
const ABSENT = [
  ...ABSENT_EXPO_MODULES, // Expo looks here for a module that it didn't find
  'ExpoModulesCore',
  'NativePerformanceCxx',
  'NativeUnimoduleProxy',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
  'UIManager',
];

/**
 * A module that is read through `getConstants()` gets the same object at each call.
 */
const constants = (values: object) => ({ getConstants: () => values });

/**
 * `running` holds the end callback of each animation by its id, and starting, timing out and
 * stopping all go through it. The member set to `undefined` below counts as present, so
 * `withFallback` doesn't replace it with an empty function.
 */
function animations(engine: Engine) {
  const running = new Map<number, Callback>();
  // The entry is removed before its callback is scheduled, so whichever comes first wins. If an
  // animation of 300 ms is stopped after 100, it reports `finished: false`, and the timer later
  // finds no entry and does nothing.
  const finish = (id: number, result: object) => {
    const end = running.get(id);
    running.delete(id);
    if (end) engine.later(() => end(result));
  };
  return {
    startAnimatingNode(
      id: number,
      _node: number,
      config: { frames?: number[]; iterations?: number; toValue?: number },
      end: Callback,
    ) {
      running.set(id, end);
      // With frames, the length follows from their number: 20 frames take 320 ms. Without them,
      // any animation lasts 300 ms.
      const ms = config.frames ? config.frames.length * 16 : 300;
      // An endless animation (-1 iterations) gets no timer. Its callback waits in `running` until
      // `stopAnimation`.
      if (config.iterations !== -1) engine.later(() => finish(id, { finished: true, value: config.toValue }), ms);
    },
    stopAnimation: (id: number) => finish(id, { finished: false }),
    // No values are tracked here, so the answer is 0 even in the middle of an animation.
    getValue: (_node: number, tell: Callback) => engine.later(() => tell(0)),
    queueAndExecuteBatchedOperations: undefined,
  };
}

function asyncStorage(engine: Engine) {
  // A phone that has been through its first launch.
  const launched = ['korvel_launch_video_seen_v2', 'korvel_intro_space_chosen', 'korvel_onboarding_priority_seen_v1'];
  // The store lives in memory and belongs to one set of modules. A key that it lacks is answered
  // by `multiGet` with null, not left out.
  const store = new Map<string, string>(launched.map(key => [key, '1']));
  // Results follow the callback convention of an error first, here null. The store itself changes
  // at once, so a read made before a write's answer already sees the new values.
  const answer = (done: Callback, result?: unknown) => engine.later(() => done(null, result));
  return {
    getAllKeys: (done: Callback) => answer(done, [...store.keys()]),
    multiGet: (keys: string[], done: Callback) =>
      answer(
        done,
        keys.map(key => [key, store.get(key) ?? null]),
      ),
    multiSet(entries: [string, string][], done: Callback) {
      for (const [key, value] of entries) store.set(key, value);
      answer(done);
    },
    multiRemove(keys: string[], done: Callback) {
      for (const key of keys) store.delete(key);
      answer(done);
    },
  };
}

/** Nobody answers a system dialog here, and the application would wait behind it. */
const unexpectedDialog = (engine: Engine) => (dialog: { title?: string; message?: string }) =>
  engine.faults.add(`Unexpected dialog: ${dialog.title}: ${dialog.message}`);

export function reactNativeModules(engine: Engine, platform: Platform, network: Network, called: Set<string>) {
  const { width, height } = WINDOW;
  const screen = { width, height, scale: 3, fontScale: 1 };
  const links = { getInitialURL: async () => null, openURL: async () => true };
  // One instance serves both module names below, so an animation started under one can be stopped
  // under the other.
  const animated = animations(engine);
  // The names of both platforms stand side by side. `platform` itself makes a difference just for
  // `Networking` and `PlatformConstants`.
  const known: Record<string, object> = {
    AccessibilityInfo: { isReduceMotionEnabled: (tell: Callback) => tell(false) },
    AccessibilityManager: { getCurrentReduceMotionState: (tell: Callback) => tell(false) },
    AlertManager: { alertWithArgs: unexpectedDialog(engine) },
    Appearance: { getColorScheme: () => 'dark' },
    AppState: constants({ initialAppState: 'active' }),
    DeviceInfo: constants({ Dimensions: { window: screen, screen } }),
    DialogManagerAndroid: { showAlert: unexpectedDialog(engine) },
    ExceptionsManager: {
      reportException: ({ message }: { message: string }) => engine.faults.add(`Reported: ${message}`),
    },
    IntentAndroid: links,
    LinkingManager: links,
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    NativeDOMCxx: {
      linkRootNode: () => ({}),
      getChildNodes: () => [],
      isConnected: () => true,
      getBoundingClientRect: () => [0, 0, width, height],
      measure: (_view: unknown, tell: Callback) => tell(0, 0, width, height, 0, 0),
      measureInWindow: (_view: unknown, tell: Callback) => tell(0, 0, width, height),
      measureLayout: (_view: unknown, _from: unknown, _fail: unknown, tell: Callback) => tell(0, 0, width, height),
    },
    NativeIdleCallbacksCxx: {
      // What `engine.later` returns serves as the handle that `cancelIdleCallback` passes to
      // `engine.cancel`. The time remaining never shrinks, so a callback that works until it runs
      // out must have another way to end.
      requestIdleCallback: (run: Callback) => engine.later(() => run({ timeRemaining: () => 10 })),
      cancelIdleCallback: (timer: number) => engine.cancel(timer),
    },
    NativeMicrotasksCxx: { queueMicrotask: (run: Callback) => queueMicrotask(() => engine.call(run)) },
    Networking: network.xhrModule(platform),
    PlatformConstants: constants({
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      ...(platform === 'ios'
        ? { systemName: 'iOS', osVersion: '26.0', interfaceIdiom: 'phone' }
        : { Version: 36, Release: '16', Fingerprint: 'phone', uiMode: 'normal' }),
    }),
    RNCAsyncStorage: asyncStorage(engine),
    RNCSafeAreaContext: constants({ initialWindowMetrics: SAFE_AREA }),
    SettingsManager: constants({ settings: {} }),
    ShareModule: { share: async () => ({ action: 'dismissedAction' }) },
    SourceCode: constants({ scriptURL: 'file:///application/main.jsbundle' }),
  };
  // The order of the spreads matters: a module's own `getConstants` replaces the empty one. A
  // module unknown to `known` still has that empty one, since spreading `undefined` adds nothing.
  return withFallback({}, module =>
    ABSENT.includes(module)
      ? null
      : withFallback({ ...constants({}), ...known[module] }, name => emptyFunction(module, name, called)),
  );
}
