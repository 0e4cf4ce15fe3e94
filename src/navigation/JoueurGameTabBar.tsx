/*
 * Draws the flat row of tabs as a dock in the player's colours. The bar works out the faces and
 * the size once per render and passes them to memoized slots as separate simple values. A slot
 * reports a press only when its tab isn't the active one; otherwise it just vibrates again. Low or
 * narrow windows get a smaller form of the same dock.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentInk } from '@/design/colour';
import { useJoueurSession } from '@/design/joueurSession';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { PLAYER_DARK, PLAYER_DARK_RADIUS } from '@/design/playerThemeColors';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { getJoueurGameTabIcon, getJoueurGameTabLabel } from './gameTabs';
import type { MainTabKey } from './mainTabs';
import { TabBadge, TabButton, TabIcon, TabLabel } from './TabButton';
import { type TabBarProps, useTabBar } from './useTabBar';
import type { TabFace } from './useTabFaces';

/** Narrower ones get a lower dock, with smaller margins for the labels. */
const USUAL_PHONE = 360;

/**
 * The face is spread into single props because memo compares them shallowly. A face passed as one
 * object would differ whenever faceOf built a new one, and every slot would render again.
 */
interface SlotProps extends TabFace, Pick<TabBarProps, 'onTabPress'> {
  tab: MainTabKey;
  isSmall: boolean;
}

/** Memoized, so that a switch renders only the tab that is left and the one that is entered. */
const Slot = memo(({ tab, isSmall, onTabPress, ...face }: SlotProps) => {
  const { accent, accentAlt, accentSoft } = usePlayerThemeColors();
  const { selected, unread } = face;
  // A club's second colour can be navy or black.
  const ink = selected ? accentInk(accentAlt) : PLAYER_DARK.textMuted;
  // The haptic prop gives the first vibration for any press. On the active tab joueurGamePress
  // adds a second, and onTabPress isn't called. Labels may shrink to fit, from a font size of 9
  // down to about 7.4 (9 × 0.82).
  return (
    <TabButton
      tab={tab}
      face={face}
      haptic
      scaleTo={0.98}
      style={[styles.slot, isSmall && styles.smallSlot]}
      onPress={() => (selected ? joueurGamePress() : onTabPress(tab))}
    >
      <View
        style={[
          styles.iconBox,
          isSmall && styles.smallIconBox,
          selected && { borderColor: accent, backgroundColor: accentSoft },
        ]}
      >
        <TabIcon face={face} size={22} color={ink} />
        <TabBadge count={unread} fill={PLAYER_DARK.statYellow} size={15} style={styles.badge} />
      </View>
      <TabLabel face={face} color={ink} adjustsFontSizeToFit minimumFontScale={0.82} style={styles.label} />
      {/* Every slot reserves space for the line, so that no icon jumps when the selection moves. */}
      {!isSmall && <View style={[styles.line, selected && { backgroundColor: accent }]} />}
    </TabButton>
  );
});

/** The players' dock. It has no menu: their other tabs are reached from the hub of the "plus" tab. */
export function JoueurGameTabBar(props: TabBarProps) {
  const { layout, faceOf } = useTabBar(props);
  const { t } = useTranslation();
  const ageGroup = useJoueurSession()?.ageGroup;
  const { bottom } = useSafeAreaInsets();
  // A width of exactly 360 still counts as usual; 320 is narrow.
  const isNarrow = useWindowDimensions().width < USUAL_PHONE;
  // Either reason is enough, so a wide phone held sideways can get the small dock too.
  const isSmall = useIsLowWindow() || isNarrow;
  // Inside the dock, label and icon come after the spread face because they must replace its usual
  // ones. onTabPress is handed on unwrapped: a new arrow per render would defeat the memo, as
  // would a caller that passes a new function each time. Without a flat row the dock is drawn
  // empty.
  return (
    <View
      style={[
        styles.margins,
        isSmall && styles.smallMargins,
        { paddingBottom: Math.max(bottom, isSmall ? spacing.xs : spacing.sm) },
      ]}
    >
      <View accessibilityRole="tablist" style={[styles.dock, isSmall && styles.smallDock]}>
        {layout.flat?.map(tab => (
          <Slot
            key={tab}
            {...faceOf(tab)}
            tab={tab}
            label={getJoueurGameTabLabel(tab, ageGroup, t)}
            icon={getJoueurGameTabIcon(tab)}
            isSmall={isSmall}
            onTabPress={props.onTabPress}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The icon's box has a transparent border so that selecting it changes only the colour and doesn't
 * move the icon. In the small dock that box is just 30 high, so smallSlot sets a minimum height to
 * keep the whole slot at the touch target.
 */
const styles = StyleSheet.create({
  margins: { paddingHorizontal: spacing.md },
  smallMargins: { paddingHorizontal: spacing.xs },
  dock: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderColor: PLAYER_DARK.dockBorder,
    borderRadius: PLAYER_DARK_RADIUS.dock,
    backgroundColor: PLAYER_DARK.dockBg,
    elevation: 10,
  },
  smallDock: { paddingVertical: spacing.xs, paddingHorizontal: spacing.xs },
  slot: { flex: 1, minWidth: 0, gap: spacing.xs, paddingBottom: 2 },
  smallSlot: { gap: 2, minHeight: TOUCH_TARGET },
  iconBox: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 14,
  },
  smallIconBox: { height: 30 },
  badge: { top: -3, right: -3 },
  label: { width: '100%', fontWeight: '800', letterSpacing: 0.3, textTransform: 'uppercase' },
  line: { width: 18, height: 2, marginTop: 2, borderRadius: 1 },
});
