/**
 * Loads a screen's code when it is first shown. Give each screen its own `import()`, where it is used:
 *
 *   const { ShopScreen } = lazyScreens(() => import('@/features/shop/ShopScreen'));
 *
 * The result has the module's components, with their props. Unlike React's `lazy`, they draw their own spinner, offer a
 * retry when the download fails, and render at once after `prefetchScreens`. Don't import a file that only re-exports
 * screens: whoever opens one of them would download them all.
 */
import { type ComponentType, memo, useDeferredValue, useState } from 'react';
import { useLatest } from '@/core/useLatest';
import { LoadingScreen } from '@/design/LoadingScreen';
import { FetchFailedScreen } from './FetchFailedScreen';
import { WithTexts } from './WithTexts';

type ScreensOf<Module> = {
  readonly [Name in keyof Module as Name extends Capitalize<Name & string>
    ? Name
    : never]: Module[Name] extends ComponentType<infer Props> ? ComponentType<Props> : never;
};

function FetchedScreen({ fetchScreen, props }: { fetchScreen: () => Promise<ComponentType>; props: object }) {
  const screen = useLatest(fetchScreen);
  // A screen that has just arrived renders in slices, so that taps are still answered.
  const hasArrived = useDeferredValue(screen.status === 'ready');
  if (screen.status === 'ready' && hasArrived) return <screen.value {...props} />;
  return screen.status === 'failed' ? <FetchFailedScreen onRetry={screen.reload} /> : <LoadingScreen />;
}

const fetchers = new WeakMap<object, () => Promise<unknown>>();

/** Prefetches screens one after the other. After a failure, the rest load when they are shown. */
export async function prefetchScreens(screens: readonly (object | undefined)[]): Promise<void> {
  try {
    for (const screen of screens) await (screen && fetchers.get(screen)?.());
  } catch {
    // Only a prefetch, so there is nobody to tell.
  }
}

export function lazyScreens<Module extends object>(load: () => Promise<Module>): ScreensOf<Module> {
  let loaded: Module | undefined;

  function lazyScreen(name: string): ComponentType {
    const screenOf = (module: Module) => module[name as keyof Module] as ComponentType;
    async function fetchScreen() {
      loaded ??= await load();
      return screenOf(loaded);
    }
    // `memo`: returning to a screen that stayed mounted behind another doesn't render it again.
    // biome-ignore lint/correctness/noComponentHookFactories: made once for each screen, never while rendering
    const LazyScreen = memo((props: object) => {
      const [Screen] = useState(() => loaded && screenOf(loaded));
      return (
        <WithTexts>
          {Screen ? <Screen {...props} /> : <FetchedScreen fetchScreen={fetchScreen} props={props} />}
        </WithTexts>
      );
    });
    LazyScreen.displayName = name;
    fetchers.set(LazyScreen, fetchScreen);
    return LazyScreen;
  }

  // The module's names are unknown until it has loaded, so each component is made when its name is first read.
  const screens: Record<string, ComponentType> = {};
  return new Proxy(screens, { get: (made, name: string) => (made[name] ??= lazyScreen(name)) }) as ScreensOf<Module>;
}
