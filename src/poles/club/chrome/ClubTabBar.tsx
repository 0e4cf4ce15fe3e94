import { ShellTabBar, type TabBarShape } from '@/features/shell/ShellTabBar';
import { type ClubNavId, type ClubNavItem, primaryTabForClubNav } from '../clubNav';
import { clubChrome } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import { clubShellSkin } from './clubShellSkin';

const SHAPE: TabBarShape = {
  role: 'tab',
  marksLitItem: true,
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

export const ClubTabBar = ({ items, activeId, onSelect }: Props) => (
  <ShellTabBar
    skin={clubShellSkin(useClubTokens())}
    shape={SHAPE}
    items={items}
    litId={primaryTabForClubNav(activeId)}
    onSelect={onSelect}
  />
);
