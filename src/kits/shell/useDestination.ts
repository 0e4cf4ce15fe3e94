import { useCallback, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { NavDirection } from '@/motion/KorvelMotionProvider';
import { useShellNavDirection } from '@/motion/useShellNavDirection';
import type { MainTabKey } from '@/navigation/mainTabs';
import { destinationOnTab, type TabRule } from './destinations';

/** The props that the main layout passes to a shell inside it. */
export interface ShellTabProps {
  activeTab: MainTabKey;
  onTabChange: (tab: MainTabKey) => void;
}

export interface Destination {
  activeId: string;
  direction: NavDirection;
  /** Stable between renders. */
  select: (id: string) => void;
}

/**
 * A shell's active destination. `order` sets the direction of the transition, and must keep its
 * identity.
 */
export function useDestination(order: readonly string[], first: string): Destination {
  const [activeId, setActiveId] = useState(first);
  const { direction, noteNav } = useShellNavDirection(order);
  const select = useCallback(
    (id: string) => {
      noteNav(id);
      setActiveId(id);
    },
    [noteNav],
  );
  return { activeId, direction, select };
}

/** A destination in step with the main tab: choosing one changes the tab, and a tab changed elsewhere moves the shell. */
export function useTabbedDestination(order: readonly string[], rule: TabRule, tabs: ShellTabProps): Destination {
  const { activeTab } = tabs;
  const { select: show, ...shown } = useDestination(order, rule.canonicalize(rule.ofTab(activeTab)));

  const latest = useRef(tabs);
  useLayoutEffect(() => {
    latest.current = tabs;
  });

  // Before the frame is painted, so that the pane of the last tab never shows under the new one.
  const follow = useEffectEvent((tab: MainTabKey) => {
    const id = destinationOnTab(rule, shown.activeId, tab);
    if (id !== shown.activeId) show(id);
  });
  useLayoutEffect(() => follow(activeTab), [activeTab]);

  const select = useCallback(
    (asked: string) => {
      const id = rule.canonicalize(asked);
      const tab = rule.tabOf(id);
      show(id);
      if (tab === latest.current.activeTab) return;
      // A second choice before the next render must know that the tab is about to change.
      latest.current = { ...latest.current, activeTab: tab };
      latest.current.onTabChange(tab);
    },
    [rule, show],
  );
  return { ...shown, select };
}
