/*
 * Draws the tabs as a scrolling column, in either the look of the product line or that of the
 * players' game. useTabBar supplies the tabs, their faces and the chrome, and the session decides
 * whether icons, labels, order and ground are replaced by the game's. A press goes straight to
 * onTabPress, even on the active tab, which the players' dock handles differently.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentInk } from '@/design/colour';
import { useJoueurSession } from '@/design/joueurSession';
import { desktopShellChrome } from '@/design/page/layoutInsets';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { getJoueurGameTabIcon, getJoueurGameTabLabel, hasGameLook } from './gameTabs';
import type { MainTabKey } from './mainTabs';
import { TabBadge, TabButton, TabIcon, TabLabel } from './TabButton';
import { type TabBarProps, useTabBar } from './useTabBar';

/** The tabs as a column along the left edge of a wide window. It scrolls where the window is too low for them all. */
export function DesktopSideTabRail(props: TabBarProps) {
  const { t } = useTranslation();
  const session = useJoueurSession();
  const isGame = hasGameLook(session);
  const player = usePlayerThemeColors();
  const { chrome, accent, layout, allTabs, faceOf } = useTabBar(props, isGame ? player.accent : undefined);
  const { top, bottom } = useSafeAreaInsets();
  // The game's order and labels go together, and need a flat row that isn't empty. A player whose
  // visible tabs are only the shop and the reels has none, so the rail lists all the visible tabs
  // under their usual names, still with the game's icons and colours.
  const gameTabs = isGame && layout.flat?.length ? layout.flat : undefined;

  function renderItem(tab: MainTabKey) {
    const face = faceOf(tab);
    if (isGame) face.icon = getJoueurGameTabIcon(tab);
    // Changing the face, and not just the text, also changes what screen readers say, because
    // TabButton builds its accessibility label from it.
    if (gameTabs) face.label = getJoueurGameTabLabel(tab, session?.ageGroup, t);
    // The sponsors' purple, or a club's navy, would be fainter than the tabs that aren't selected.
    const ink = face.selected ? accentInk(accent) : chrome.inactiveIcon;
    // The "22" appended to the accent below is a hexadecimal alpha, 34 of 255 or about 13%, so the
    // accent must be a six-digit hex colour.
    return (
      <TabButton
        key={tab}
        tab={tab}
        face={face}
        scaleTo={0.94}
        style={styles.item}
        onPress={() => props.onTabPress(tab)}
      >
        <View style={[styles.iconBox, face.selected && { backgroundColor: `${accent}22` }]}>
          <TabIcon face={face} size={22} color={ink} />
          <TabBadge count={face.unread} fill={chrome.badgeColor} size={15} style={styles.badge} />
        </View>
        <TabLabel face={face} color={ink} style={styles.label} />
      </TabButton>
    );
  }

  const ground = {
    backgroundColor: isGame ? PLAYER_DARK.bg : chrome.rootBackground,
    borderColor: isGame ? PLAYER_DARK.border : chrome.barBorderColor,
  };
  // These go on the scrolled content, not on the rail, so the tabs can scroll under the insets
  // while the ground fills the full height.
  const insets = { paddingTop: Math.max(top, spacing.md), paddingBottom: Math.max(bottom, spacing.md) };
  return (
    <View style={[styles.rail, ground]}>
      <ScrollView
        accessibilityRole="tablist"
        aria-orientation="vertical"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.column, insets]}
      >
        {(gameTabs ?? allTabs).map(renderItem)}
      </ScrollView>
    </View>
  );
}

/**
 * The badge is placed against the icon's box, so its offsets depend on that box's size and not on
 * the width of the rail.
 */
const styles = StyleSheet.create({
  rail: { width: desktopShellChrome.sideRailWidth, borderRightWidth: StyleSheet.hairlineWidth },
  column: { gap: spacing.xs, paddingHorizontal: spacing.xs },
  item: { gap: spacing.xs, paddingVertical: spacing.sm },
  iconBox: { alignItems: 'center', justifyContent: 'center', width: 44, height: 36, borderRadius: 12 },
  badge: { top: -2, right: -2 },
  label: { maxWidth: 72 },
});
