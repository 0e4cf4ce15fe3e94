/*
 * Feeds the shared tab bar with the president's primary items; the lit tab comes from
 * `presidentTabOf(activeId)` rather than from the id itself, and a press goes out through
 * `onSelect`.
 */
import { presidentChrome } from '@/kits/president/look/presidentTokens';
import { ShellTabBar, type TabBarShape } from '@/kits/shell/ShellTabBar';
import { PRESIDENT_PRIMARY_ITEMS, type PresidentNavId, presidentTabOf } from '../presidentNav';
import { DOCK_SKIN } from './presidentShellSkin';

/**
 * Built once at module level, so the bar gets the same object on each render.
 */
const SHAPE: TabBarShape = {
  role: 'tab',
  railHeight: presidentChrome.dockRailHeight,
  iconSize: presidentChrome.tabBarIcon,
  litWeight: '700',
  leastBottom: 10,
  hitSlop: { top: 12, bottom: 8, left: 4, right: 4 },
};

interface Props {
  activeId: PresidentNavId;
  onSelect: (id: PresidentNavId) => void;
}

export const PresidentTabBar = ({ activeId, onSelect }: Props) => (
  <ShellTabBar
    skin={DOCK_SKIN}
    shape={SHAPE}
    items={PRESIDENT_PRIMARY_ITEMS}
    litId={presidentTabOf(activeId)}
    onSelect={onSelect}
  />
);
