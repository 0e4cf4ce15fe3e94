import type { ReactNode } from 'react';
import { getMotionPreset } from '@/motion/presets';
import { MAIN_TAB_KEYS, type MainTabKey } from '@/navigation/mainTabs';
import { CachedLayers } from './CachedLayers';

interface Props {
  activeTab: MainTabKey;
  /** The visible tabs; a hidden screen whose tab isn't among them is unmounted. */
  tabOrder?: readonly MainTabKey[];
  /** The active tab's screen. */
  children: ReactNode;
}

/**
 * Fades the active tab in, and keeps a second one mounted but hidden, so that going back preserves
 * its state.
 */
export const AnimatedTabContent = ({ activeTab, tabOrder = MAIN_TAB_KEYS, children }: Props) => (
  <CachedLayers activeKey={activeTab} keptKeys={tabOrder} preset={getMotionPreset('tab')} fill>
    {children}
  </CachedLayers>
);
