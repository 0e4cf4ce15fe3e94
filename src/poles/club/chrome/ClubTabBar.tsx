/*
 * Renders the club's tab bar by giving the shared ShellTabBar the club's skin and measures. A
 * press goes straight to onSelect.
 */
import { type ClubNavId, type ClubNavItem, primaryTabForClubNav } from '@/kits/club/clubNav';
import { clubChrome } from '@/kits/club/look/clubDesignSystem';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { ShellTabBar, type TabBarShape } from '@/kits/shell/ShellTabBar';
import { clubShellSkin } from './clubShellSkin';

const SHAPE: TabBarShape = {
  role: 'tab',
  railHeight: clubChrome.dockRailHeight,
  iconSize: clubChrome.tabBarIcon,
  litWeight: '700',
  leastBottom: 10,
  hitSlop: { top: 12, bottom: 8, left: 4, right: 4 },
};

interface Props {
  items: readonly ClubNavItem[];
  activeId: ClubNavId;
  onSelect: (id: ClubNavId) => void;
}

/**
 * The lit tab is the one primaryTabForClubNav gives for the active pane, so it need not have the
 * same id as that pane.
 */
export const ClubTabBar = ({ items, activeId, onSelect }: Props) => (
  <ShellTabBar
    skin={clubShellSkin(useClubTokens())}
    shape={SHAPE}
    items={items}
    litId={primaryTabForClubNav(activeId)}
    onSelect={onSelect}
  />
);
