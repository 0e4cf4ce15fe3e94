import { type ComponentType, useState } from 'react';
import { useLatest } from '@/core/useLatest';
import { KorvelButton } from '@/design/KorvelButton';
import { LoadingScreen } from '@/design/LoadingScreen';
import { MessageScreen } from '@/design/MessageScreen';

interface Fetch<Props> {
  fetchScreen: () => Promise<ComponentType<Props>>;
  props: Props;
}

function FetchedScreen<Props extends object>({ fetchScreen, props }: Fetch<Props>) {
  const screen = useLatest(fetchScreen);
  if (screen.status === 'ready') return <screen.value {...props} />;
  if (screen.status === 'loading') return <LoadingScreen />;
  return (
    <MessageScreen icon="warning" title="Chargement impossible" message="Vérifiez votre connexion, puis réessayez.">
      <KorvelButton label="Réessayer" onPress={screen.reload} />
    </MessageScreen>
  );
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
    // biome-ignore lint/correctness/noComponentHookFactories: made once for each screen, never while rendering
    function LazyScreen(props: Props) {
      const [Screen] = useState((): ComponentType<Props> | undefined => screens?.[name]);
      return Screen ? <Screen {...props} /> : <FetchedScreen fetchScreen={fetchScreen} props={props} />;
    }
    LazyScreen.displayName = name;
    return LazyScreen;
  };
}
