import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuthOptional } from '@/core/session/useAuth';
import { MAIN_TAB_KEYS, type MainTabKey } from '@/navigation/mainTabs';
import { FadeOnChange } from './FadeOnChange';

interface Props {
  activeTab: MainTabKey;
  /** The visible tabs; a hidden screen whose tab isn't among them goes. */
  tabOrder?: readonly MainTabKey[];
  /** The active tab's screen. */
  children: ReactNode;
}

/** Fades the active tab in, and keeps the one before it hidden, so that the way back finds it as it was left. */
export function AnimatedTabContent(props: Props) {
  // Nobody inherits the screens of another account.
  return <TabLayers key={useAuthOptional()?.profile?.uid} {...props} />;
}

function TabLayers({ activeTab, tabOrder = MAIN_TAB_KEYS, children }: Props) {
  const shown = useRef(new Map<MainTabKey, ReactNode>());
  const previousTab = useRef<MainTabKey>(undefined);
  const lastTab = useRef(activeTab);

  const keptTab = lastTab.current === activeTab ? previousTab.current : lastTab.current;
  // Layers keep their order, since a browser forgets the scroll position of an element that is moved.
  const layers = new Map(
    [...shown.current].filter(([tab]) => tab === activeTab || (tab === keptTab && tabOrder.includes(tab))),
  );
  layers.set(activeTab, children);

  useLayoutEffect(() => {
    shown.current = layers;
    previousTab.current = keptTab;
    lastTab.current = activeTab;
  });

  return (
    <FadeOnChange contentKey={activeTab}>
      {[...layers].map(([tab, screen]) => (
        <View key={tab} style={tab === activeTab ? styles.active : styles.hidden}>
          {screen}
        </View>
      ))}
    </FadeOnChange>
  );
}

const styles = StyleSheet.create({ active: { flex: 1 }, hidden: { display: 'none' } });
