import { type ComponentType, memo, useState } from 'react';
import { useLatest } from '@/core/useLatest';
import { LoadingScreen } from '@/design/LoadingScreen';
import { FetchFailedScreen } from './FetchFailedScreen';
import { WithTexts } from './WithTexts';

interface Fetch<Props> {
  fetchScreen: () => Promise<ComponentType<Props>>;
  props: Props;
}

function FetchedScreen<Props extends object>({ fetchScreen, props }: Fetch<Props>) {
  const screen = useLatest(fetchScreen);
  if (screen.status === 'ready') return <screen.value {...props} />;
  if (screen.status === 'loading') return <LoadingScreen />;
  return <FetchFailedScreen onRetry={screen.reload} />;
}

const fetchers = new WeakMap<object, () => Promise<unknown>>();

/** Fetches screens ahead of their use, one after the other. After a failure the rest come when they are shown. */
export async function prefetchScreens(screens: readonly object[]): Promise<void> {
  try {
    for (const screen of screens) await fetchers.get(screen)?.();
  } catch {
    // Nobody waits for them yet.
  }
}

/**
 * Screens that are fetched together when the first of them is shown. Unlike with React's `lazy`, the others then appear
 * without a wait, and a fetch that fails for want of a network can be tried again.
 */
export function lazyScreens<Name extends string, Props extends object = object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
) {
  let screens: Record<Name, ComponentType<Props>> | undefined;
  return (name: Name): ComponentType<Props> => {
    async function fetchScreen() {
      screens ??= await load();
      return screens[name];
    }
    // Coming back to a screen that waited behind another doesn't draw it again.
    // biome-ignore lint/correctness/noComponentHookFactories: made once for each screen, never while rendering
    const LazyScreen = memo((props: Props) => {
      const [Screen] = useState((): ComponentType<Props> | undefined => screens?.[name]);
      return (
        <WithTexts>
          {Screen ? <Screen {...props} /> : <FetchedScreen fetchScreen={fetchScreen} props={props} />}
        </WithTexts>
      );
    });
    LazyScreen.displayName = name;
    fetchers.set(LazyScreen, fetchScreen);
    return LazyScreen;
  };
}

/** One screen of a group whose screens take different inputs. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> =>
  lazyScreens(async () => ({ LazyScreen: await load() }))('LazyScreen');
