/** No screen uses this yet. */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useJoueurSession } from '@/design/joueurSession';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { shadows, spacing, TOUCH_TARGET } from '@/design/tokens';
import { TabActiveIndicator } from '@/motion/TabActiveIndicator';
import type { MainTabKey } from './mainTabs';
import { TabBadge, TabButton, TabIcon, TabLabel, TopAccentLine } from './TabButton';
import type { TabBarChrome } from './tabBarChrome';
import { resolveTabInkColors } from './tabIcons';
import { type TabBarProps, useTabBar } from './useTabBar';

/**
 * A chrome without a shadow spreads a false value here, which adds no styles.
 */
const dockOf = (chrome: TabBarChrome): ViewStyle => ({
  ...(chrome.barShadow && shadows.soft),
  backgroundColor: chrome.barBackground,
  borderColor: chrome.barBorderColor,
  borderWidth: chrome.barBorderWidth,
  borderRadius: chrome.barBorderRadius,
});

/** One row of all visible tabs, all alike, without a centre button or a menu. */
export function CompactTabBar(props: TabBarProps) {
  const session = useJoueurSession();
  // The player's own accent and dark ground apply only past the gate. For anyone else identity is
  // undefined, so no accent is handed to useTabBar and the strip keeps the chrome's background
  // unless the bar is immersive.
  const identity = session?.isJoueurPlayer && !session.needsGate ? session.identity : undefined;
  const { colors, chrome, accent, immersive, allTabs, faceOf } = useTabBar(props, identity?.accent);
  const { bottom } = useSafeAreaInsets();

  function renderTab(tab: MainTabKey) {
    const face = faceOf(tab);
    const inks = resolveTabInkColors(face.selected, immersive, accent, chrome.inactiveIcon);
    const ink = face.selected ? inks.active : inks.inactive;
    // The border sets the badge off from the icon it overlaps. It takes the surface colour, or a
    // half-transparent black when immersive, where the dock is nearly black.
    const badgeBorder = { borderColor: immersive ? 'rgba(0,0,0,0.5)' : colors.surface };
    return (
      <TabButton
        key={tab}
        tab={tab}
        face={face}
        scaleTo={0.92}
        style={styles.tab}
        onPress={() => props.onTabPress(tab)}
      >
        <View style={styles.iconBox}>
          <TabActiveIndicator active={face.selected} color={inks.activePill} />
          <TabIcon face={face} size={20} color={ink} />
          <TabBadge count={face.unread} fill={chrome.badgeColor} size={15} style={[styles.badge, badgeBorder]} />
        </View>
        <TabLabel face={face} color={ink} style={styles.label} />
      </TabButton>
    );
  }

  // The bottom inset replaces the usual padding and isn't added to it: with an inset of 34 the
  // strip pads 34, and with none it falls back to spacing.xs. The wider sides are for the pill
  // layout, except when immersive.
  const strip = {
    paddingTop: spacing.xs,
    paddingHorizontal: chrome.layout === 'pill' && !immersive ? spacing.md : spacing.sm,
    paddingBottom: Math.max(bottom, spacing.xs),
    backgroundColor: immersive || identity ? PLAYER_DARK.bg : chrome.rootBackground,
  };
  // An immersive dock takes nothing from the chrome's bar styles, so it has no border, radius or
  // shadow, and the accent line is left out as well.
  return (
    <View style={strip}>
      <View accessibilityRole="tablist" style={[styles.dock, immersive ? styles.immersiveDock : dockOf(chrome)]}>
        {!immersive && <TopAccentLine chrome={chrome} />}
        {allTabs.map(renderTab)}
      </View>
    </View>
  );
}

/**
 * The dock clips its children, which keeps the accent line inside the rounded corners. The badge
 * may stick out of the icon's box, but must stay within the dock. With flex 1 the tabs share the
 * width equally, however many are visible.
 */
const styles = StyleSheet.create({
  dock: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingVertical: spacing.xs, overflow: 'hidden' },
  immersiveDock: { backgroundColor: 'rgba(0,0,0,0.92)' },
  tab: { flex: 1, minHeight: TOUCH_TARGET, gap: 2, paddingHorizontal: 2 },
  iconBox: { alignItems: 'center', justifyContent: 'center', width: 40, height: 28 },
  badge: { top: -2, right: -4, borderWidth: 1.5 },
  label: { maxWidth: 64 },
});
