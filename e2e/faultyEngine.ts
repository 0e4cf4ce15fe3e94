import type { Page } from 'playwright-core';
import type { AnimationEngine } from '../src/platform/animation.shared';

export type Fault = 'never reports an end' | 'reports every end twice';

type Factory = (...handed: unknown[]) => void;

/** Runs in the page before its scripts. It watches the modules that the bundle defines, and waits for the engine's. */
function breakEngine(fault: Fault): void {
  const secondReports = new WeakMap<object, () => void>();
  const faultyPlay =
    (play: AnimationEngine['play']): AnimationEngine['play'] =>
    (move, onEnd) => {
      document.documentElement.dataset.faultyEngine = 'asked';
      // Nothing moves either: all that arrives is the work of the safety timers.
      if (fault === 'never reports an end') return;
      play(move, finished => {
        onEnd?.(finished);
        // At the worst moment: when the next move of the same value has just arrived.
        const late = secondReports.get(move.value);
        secondReports.set(move.value, () => onEnd?.(finished));
        late?.();
      });
    };

  const watched =
    (factory: Factory): Factory =>
    (...handed) => {
      factory(...handed);
      // The build shortens the names of exports, so the engine is recognised by its module's
      // source.
      if (!String(factory).includes('isInteraction:')) return;
      const { exports } = handed[4] as { exports: Record<string, AnimationEngine | undefined> };
      const engine = Object.values(exports).find(each => each?.play);
      if (engine) engine.play = faultyPlay(engine.play);
    };

  let define: ((factory: Factory, ...rest: unknown[]) => void) | undefined;
  Object.defineProperty(globalThis, '__d', {
    set: given => {
      define = given;
    },
    get: () => define && ((factory: Factory, ...rest: unknown[]) => define?.(watched(factory), ...rest)),
  });
}

/** Gives a page that is about to open an animation engine with a fault. The build itself knows nothing of it. */
export const withFaultyEngine = (fault: Fault) => async (page: Page) =>
  void (await page.addInitScript(breakEngine, fault));

/**
 * False when the application bypassed the faulty engine, in which case the journey proved nothing.
 */
export const wasFaultyEngineAsked = (page: Page) =>
  page.evaluate(() => 'faultyEngine' in document.documentElement.dataset);
