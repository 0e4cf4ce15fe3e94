/** A JavaScript realm that has what Hermes and React Native's runtime give to a bundle, and nothing of Node. */
import { constants, createContext, runInContext } from 'node:vm';

/** What Node has and Hermes lacks. scripts/phoneBuiltIns.grit refuses the same in src/. */
const REMOVE_BUILT_INS = `
  delete Array.prototype.toSorted;
  delete Array.fromAsync;
  delete Object.groupBy;
  delete Map.groupBy;
  delete globalThis.Iterator;
  {
    const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
    for (const helper of Object.getOwnPropertyNames(iterators)) delete iterators[helper];
    const kept = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];
    for (const name of Object.getOwnPropertyNames(Intl)) if (!kept.includes(name)) delete Intl[name];
  }
  delete globalThis.console; // React Native installs its own, which writes to nativeLoggingHook
`;

/** The application reads the phone's language from the default locale, which would be that of the test machine. */
const SPEAK_FRENCH = `
  Intl.DateTimeFormat = new Proxy(Intl.DateTimeFormat, {
    construct: (Format, [locale = 'fr-FR', options]) => new Format(locale, options),
  });
`;

/** Warnings count as faults too: that is how the application logs a failure that it has caught. */
const WARNING_LEVEL = 2;

/** The globals that the bundle defines for the native side to call. */
interface BundleGlobals {
  __rctDeviceEventEmitter: { emit(event: string, data?: unknown): void };
  RN$AppRegistry: {
    registerComponent(name: string, provide: () => unknown): void;
    runApplication(name: string, parameters: object): void;
  };
}

export class Engine {
  /** Everything that went wrong. An unhandled rejection isn't here: jest fails the running test for it. */
  readonly faults = new Set<string>();
  private readonly realm = createContext(constants.DONT_CONTEXTIFY);
  private readonly timers = new Map<number, NodeJS.Timeout>();
  private lastTimer = 0;
  private isStopped = false;

  constructor() {
    this.evaluate(REMOVE_BUILT_INS + SPEAK_FRENCH);
    const schedule =
      (start: (run: () => void, ms: number) => NodeJS.Timeout) =>
      (callback: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) =>
        this.keep(start(() => this.call(() => callback(...args)), ms));
    const cancel = (timer: number) => this.cancel(timer);
    this.define({
      HermesInternal: { hasPromise: () => true },
      TextEncoder,
      atob,
      btoa,
      setTimeout: schedule(setTimeout),
      setInterval: schedule(setInterval),
      requestAnimationFrame: (draw: (time: number) => void) => this.later(() => draw(performance.now()), 16),
      clearTimeout: cancel,
      clearInterval: cancel,
      cancelAnimationFrame: cancel,
      nativePerformanceNow: () => performance.now(),
      nativeLoggingHook: (text: string, level: number) => {
        if (level >= WARNING_LEVEL) this.faults.add(`Logged: ${text}`);
      },
      RN$Bridgeless: true,
      RN$registerCallableModule: () => {},
    });
  }

  get globals(): BundleGlobals {
    return this.realm as BundleGlobals;
  }

  define(globals: object): void {
    Object.assign(this.realm, globals);
  }

  evaluate(script: string, filename?: string): unknown {
    return runInContext(script, this.realm, { filename });
  }

  /** Calls into the bundle. What it throws would crash the application. */
  call(callback: () => void): void {
    try {
      if (!this.isStopped) callback();
    } catch (error) {
      this.faults.add(`Uncaught: ${Object(error).stack ?? error}`);
    }
  }

  /** Calls into the bundle in a later turn, as native code does. */
  later(callback: () => void, ms = 0): number {
    return this.keep(setTimeout(() => this.call(callback), ms));
  }

  cancel(timer: number): void {
    clearTimeout(this.timers.get(timer));
  }

  emit(event: string, data?: unknown): void {
    this.call(() => this.globals.__rctDeviceEventEmitter.emit(event, data));
  }

  stop(): void {
    this.isStopped = true;
    for (const timer of this.timers.values()) clearTimeout(timer);
  }

  private keep(timer: NodeJS.Timeout): number {
    if (this.isStopped) clearTimeout(timer);
    this.timers.set(++this.lastTimer, timer);
    return this.lastTimer;
  }
}
