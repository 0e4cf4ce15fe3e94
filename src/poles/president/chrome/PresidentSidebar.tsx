/*
 * Fills the shared shell sidebar with the president's skin, folders and actions, and keeps no
 * state of its own. Whether it is folded arrives in `collapsed` and is changed through
 * `onToggleCollapse`, so a press shows once the owner renders it again with the new value. The
 * active id is canonicalized before it is handed to the shell, while a selection goes back out
 * through `onSelect` as it came.
 */
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { PRESIDENT_TOKENS, presidentChrome } from '@/kits/president/look/presidentTokens';
import { useSearchKey } from '@/kits/president/useSearchKey';
import type { SidebarFold } from '@/kits/shell/PoleShellLayout';
import { ShellSidebar } from '@/kits/shell/ShellSidebar';
import { canonicalizePresidentNav, PRESIDENT_NAV_FOLDERS, type PresidentNavId } from '../presidentNav';
import { SIDEBAR_SKIN } from './presidentShellSkin';

interface Props extends SidebarFold {
  activeId: PresidentNavId;
  clubName: string;
  onSelect: (id: PresidentNavId) => void;
  onExitClub: () => void;
  onSignOut: () => void;
  onOpenCommand: () => void;
}

export function PresidentSidebar(props: Props) {
  const { activeId, clubName, collapsed, onSelect, onExitClub, onSignOut, onOpenCommand, onToggleCollapse } = props;
  // Joined to the command label with a space below. `filter(Boolean)` drops an empty or missing
  // key, so the label is then plain 'Commande…' without a trailing space.
  const searchKey = useSearchKey();
  const { sidebarExpanded, sidebarCollapsed, brandMark } = presidentChrome;
  return (
    <ShellSidebar
      skin={SIDEBAR_SKIN}
      width={collapsed ? sidebarCollapsed : sidebarExpanded}
      collapsed={collapsed}
      brand={{
        mark: <KorvelSymbol variant="president" tone="white" size={collapsed ? 28 : 36} />,
        kicker: brandMark,
        name: clubName,
      }}
      toggle={{ label: collapsed ? 'Déplier le menu' : 'Replier le menu', onPress: onToggleCollapse }}
      lead={{
        label: ['Commande…', searchKey].filter(Boolean).join(' '),
        name: 'Commande…',
        icon: 'search',
        onPress: onOpenCommand,
      }}
      folders={PRESIDENT_NAV_FOLDERS}
      activeId={canonicalizePresidentNav(activeId)}
      onSelect={onSelect}
      footer={[
        { label: 'Pôle Club', icon: 'football', colour: PRESIDENT_TOKENS.champagne, onPress: onExitClub },
        { label: 'Déconnexion', icon: 'log-out', onPress: onSignOut },
      ]}
    />
  );
}
