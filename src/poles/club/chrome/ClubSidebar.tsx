/*
 * Renders the club's side menu by filling the shared ShellSidebar with the club's skin, brand
 * mark, folders and footer. It keeps no state: the active pane, the collapsed flag and the
 * reactions to a press come from the caller. The profile entry in the footer goes through the same
 * onSelect as the folders, while the copilot and sign-out have callbacks of their own.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import type { ClubNavFolder, ClubNavId } from '@/kits/club/clubNav';
import { clubChrome, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { ShellSidebar } from '@/kits/shell/ShellSidebar';
import { clubShellSkin } from './clubShellSkin';

interface Props {
  activeId: ClubNavId;
  clubName: string;
  folders: readonly ClubNavFolder[];
  onSelect: (id: ClubNavId) => void;
  onOpenHelp: () => void;
  onSignOut: () => void;
  /** The width when expanded. */
  width?: number;
  /**
   * A drawer reaches the edges of the screen, so the sidebar applies the safe-area insets itself.
   */
  inDrawer?: boolean;
  collapsed?: boolean;
  /**
   * Without it the sidebar gets no toggle, whatever collapsed says.
   */
  onToggleCollapse?: () => void;
}

export function ClubSidebar({
  activeId,
  clubName,
  folders,
  onSelect,
  onOpenHelp,
  onSignOut,
  width = clubChrome.sidebarExpanded,
  inDrawer = false,
  collapsed = false,
  onToggleCollapse,
}: Props) {
  // The insets are applied just in a drawer. There the bottom padding is the larger of the inset
  // and clubSpace.md, so a screen with an inset of 0 still keeps a margin.
  const { top, bottom } = useSafeAreaInsets();
  const mark = <KorvelSymbol variant="club" tone="white" size={collapsed ? 28 : 36} />;
  // When collapsed, the fixed narrow width wins over the width that was passed in.
  return (
    <ShellSidebar
      skin={clubShellSkin(useClubTokens())}
      width={collapsed ? clubChrome.sidebarCollapsed : width}
      collapsed={collapsed}
      brand={{ mark, kicker: 'Club', name: clubName }}
      toggle={
        onToggleCollapse && { label: collapsed ? 'Déplier le menu' : 'Replier le menu', onPress: onToggleCollapse }
      }
      folders={folders}
      activeId={activeId}
      onSelect={onSelect}
      footer={[
        { label: 'Profil', icon: 'person', onPress: () => onSelect('club') },
        { label: 'Copilote', name: 'Ouvrir le copilote Club', icon: 'chat', onPress: () => onOpenHelp() },
        { label: 'Quitter', icon: 'log-out', onPress: () => onSignOut() },
      ]}
      style={inDrawer && { paddingTop: top, paddingBottom: Math.max(bottom, clubSpace.md) }}
    />
  );
}
