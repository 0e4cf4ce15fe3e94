/*
 * Fits the shared ShellTabBar to the coach with the coach's skin and a fixed shape. The parent
 * keeps the active destination and hears of presses through onSelect.
 */
import { type CoachNavId, primaryTabForCoachNav } from '@/kits/coach/coachNav';
import type { CoachNavItem } from '@/kits/coach/coachNavCatalog';
import { useCoachThemedStyles } from '@/kits/coach/look/useCoachTheme';
import { ShellTabBar, type TabBarShape } from '@/kits/shell/ShellTabBar';
import { coachShellSkin } from './coachShellSkin';

/**
 * Stands outside the component, so that each render passes the same object.
 */
const SHAPE: TabBarShape = {
  role: 'button',
  railHeight: 56,
  iconSize: 22,
  litWeight: '600',
  leastBottom: 6,
  hitSlop: { top: 10, bottom: 6, left: 6, right: 6 },
};

interface Props {
  items: readonly CoachNavItem[];
  activeId: CoachNavId;
  onSelect: (id: CoachNavId) => void;
}

/**
 * The id is split off because the bar takes a litId instead: the main tab of a destination that
 * may not be on the bar itself.
 */
export function CoachTabBar({ activeId, ...bar }: Props) {
  const skin = useCoachThemedStyles(coachShellSkin);
  return <ShellTabBar {...bar} skin={skin} shape={SHAPE} litId={primaryTabForCoachNav(activeId)} />;
}
