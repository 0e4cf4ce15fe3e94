/*
 * Sets up the shared ShellSidebar for the coach: brand, folders, highlighted row, collapse button
 * and the two entries of the footer. The active destination and the collapsed state belong to the
 * parent, which hears of presses through the callbacks. The theme's tokens pass through
 * coachShellSkin to become the skin, while the entry for signing out gets an ink of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { PictureOr } from '@/design/PictureOr';
import { radius } from '@/design/tokens';
import { type CoachNavId, primaryTabForCoachNav } from '@/kits/coach/coachNav';
import type { CoachNavFolder } from '@/kits/coach/coachNavCatalog';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChrome } from '@/kits/coach/components/coachLayout';
import { coachDestructiveInk } from '@/kits/coach/look/coachTokens';
import { useCoachThemedStyles, useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { ShellSidebar } from '@/kits/shell/ShellSidebar';
import { coachShellSkin } from './coachShellSkin';

/**
 * The fallback is built before PictureOr gets it, so the token hook inside it runs on every
 * render, with or without a picture. That keeps the order of hooks stable.
 */
const Face = () => (
  <PictureOr
    uri={useSessionProfile()?.avatar_url}
    style={styles.face}
    fallback={
      <View aria-hidden style={[styles.face, { backgroundColor: useCoachTokens().soft }]}>
        <CoachText variant="section" accent allowFontScaling={false}>
          C
        </CoachText>
      </View>
    }
  />
);

interface Props {
  /**
   * May be a destination without a row of its own. The sidebar gets it unchanged, and next to it
   * litId, the row to highlight: for 'messages' that is Profil.
   */
  activeId: CoachNavId;
  coachName: string;
  folders: readonly CoachNavFolder[];
  onSelect: (id: CoachNavId) => void;
  onOpenHelp: () => void;
  onSignOut: () => void;
  /** The width when expanded. */
  width?: number;
  /**
   * Sets the width and the label of the toggle. The sidebar doesn't change it, so onToggleCollapse
   * has to make the parent do so.
   */
  collapsed?: boolean;
  /** Without it there is no button to collapse it. */
  onToggleCollapse?: () => void;
}

export function CoachSidebar(props: Props) {
  // A given width counts only while expanded: with 300, the sidebar is 300 wide, but once
  // collapsed it takes sidebarCollapsed.
  const { activeId, width = coachChrome.sidebarExpanded, collapsed = false, onToggleCollapse } = props;
  const skin = useCoachThemedStyles(coachShellSkin);
  const red = useCoachThemedStyles(coachDestructiveInk);
  return (
    <ShellSidebar
      skin={skin}
      width={collapsed ? coachChrome.sidebarCollapsed : width}
      collapsed={collapsed}
      brand={{ mark: <Face />, kicker: 'Coach', name: props.coachName }}
      toggle={onToggleCollapse && { label: collapsed ? 'Déployer' : 'Replier', onPress: onToggleCollapse }}
      folders={props.folders}
      activeId={activeId}
      litId={primaryTabForCoachNav(activeId)}
      onSelect={props.onSelect}
      footer={[
        { label: 'Aide', icon: 'help', onPress: props.onOpenHelp },
        { label: 'Se déconnecter', icon: 'log-out', colour: red, onPress: props.onSignOut },
      ]}
    />
  );
}

/**
 * Picture and fallback letter share this size, so the brand keeps its place whichever is shown.
 */
const styles = StyleSheet.create({
  face: { alignItems: 'center', justifyContent: 'center', width: 32, height: 32, borderRadius: radius.sm },
});
