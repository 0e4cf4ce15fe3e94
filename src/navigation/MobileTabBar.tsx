/*
 * Lays the tabs out either as one flat row or as two clusters around a raised centre, with a menu
 * button last when some tabs don't fit the layout. The chrome and the immersive state settle the
 * look first, and the render functions below all draw from the same inks and styles. Ordinary tabs
 * and the menu share one way of drawing their face, while the centre has its own. Presses,
 * including those made in the menu's sheet, end in onTabPress.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/Icon';
import { useTranslation } from '@/i18n/LocaleProvider';
import { TabActiveIndicator } from '@/motion/TabActiveIndicator';
import type { MainTabKey } from './mainTabs';
import { createMobileTabBarStyles } from './mobileTabBarStyles';
import { TabBadge, TabButton, TabIcon, TabLabel, TopAccentLine } from './TabButton';
import { TabOverflowMenu } from './TabOverflowMenu';
import { resolveTabInkColors } from './tabIcons';
import { type TabBarProps, useTabBar } from './useTabBar';
import type { TabFace } from './useTabFaces';

const PRESSED_SCALE = 0.97;

/**
 * The phone's bar in the look of the pole. It sits below the content and pads itself for the bottom
 * inset.
 */
export function MobileTabBar(props: TabBarProps) {
  const { activeTab, onTabPress, unreadCount } = props;
  const { colors, productLine, role, chrome, accent, immersive, layout, faceOf } = useTabBar(props);
  const { left, center, right, overflow, flat = [] } = layout;
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();

  // A clean bar shows bare icons and a dot. Under the videos the same bar gets its labels and
  // counts back, because immersive overrides the clean style.
  const clean = chrome.cleanStyle && !immersive;
  // Without a centre disc, the centre's black icon would be on a black bar, so it becomes an
  // ordinary tab.
  const row = center && chrome.centerButtonSize === 0 ? [...left, center, ...right] : flat;
  // A filled row takes precedence, so the raised disc is drawn only when there is none. The styles
  // must be told the same thing that the layout below decides.
  const hasCenter = center !== undefined && row.length === 0;
  // A switch between ordinary tabs keeps these styles, while entering or leaving the videos
  // rebuilds them through immersive. Anything new that the styles depend on must be added to both
  // lists.
  const styles = useMemo(
    () => createMobileTabBarStyles({ colors, chrome, accent, clean, immersive, hasCenter }),
    [colors, chrome, accent, clean, immersive, hasCenter],
  );
  // Resolved once, as if selected, for the whole bar; inkOf then picks the active or the inactive
  // ink for each face.
  const inks = resolveTabInkColors(true, immersive, clean ? chrome.activeIcon : accent, chrome.inactiveIcon);
  const inkOf = (face: TabFace) => (face.selected ? inks.active : inks.inactive);

  function renderFace(face: TabFace, compact: boolean) {
    // Icons are 28 in a clean bar, which has no labels, and otherwise 22 in a flat row or 26 in
    // the clusters.
    const labelledSize = compact ? 22 : 26;
    return (
      <>
        <View style={styles.iconBox}>
          {!clean && <TabActiveIndicator active={face.selected} color={inks.activePill} />}
          <TabIcon face={face} size={clean ? 28 : labelledSize} color={inkOf(face)} />
          <TabBadge
            count={face.unread}
            fill={immersive ? accent : chrome.badgeColor}
            size={clean ? 8 : 17}
            dot={clean}
            style={styles.badge}
          />
        </View>
        {!clean && <TabLabel face={face} color={inkOf(face)} style={compact ? styles.compactLabel : styles.label} />}
      </>
    );
  }

  // Callers wrap this in an arrow, since map would otherwise pass the index as compact and only
  // the first tab would get the roomy style.
  function renderSideTab(tab: MainTabKey, compact = false) {
    const face = faceOf(tab);
    return (
      <TabButton
        key={tab}
        tab={tab}
        face={face}
        scaleTo={PRESSED_SCALE}
        style={compact ? styles.compactTab : styles.sideTab}
        onPress={() => onTabPress(tab)}
      >
        {renderFace(face, compact)}
      </TabButton>
    );
  }

  // The centre shows no badge, though TabButton still speaks its unread count. Its icon stays
  // black and filled, and selection colours the disc instead. The undefined numberOfLines lifts
  // TabLabel's limit of one line, so a long label can wrap.
  function renderCenterButton(tab: MainTabKey) {
    const face = faceOf(tab);
    const labelInk = face.selected ? accent : colors.textMuted;
    return (
      <TabButton tab={tab} face={face} scaleTo={PRESSED_SCALE} style={styles.center} onPress={() => onTabPress(tab)}>
        <View style={[styles.disc, face.selected && { backgroundColor: accent }]}>
          <Icon name={face.icon} size={28} color="#000000" variant="filled" />
        </View>
        <TabLabel
          face={face}
          color={immersive ? '#FFFFFF' : labelInk}
          numberOfLines={undefined}
          style={[styles.label, !face.selected && styles.idleCenterLabel]}
        />
      </TabButton>
    );
  }

  function renderMenuButton() {
    if (overflow.length === 0) return null;
    // The button counts as selected when the active tab is one of those it hides: with the shop in
    // the overflow, opening the shop lights up the menu. Its unread count is fixed at 0, so hidden
    // messages show only in the sheet.
    const face: TabFace = { label: t('nav.menu'), icon: 'menu', selected: overflow.includes(activeTab), unread: 0 };
    // TabOverflowMenu keeps the open state and hands the button its open function. The button has
    // no tab, so it is announced as a plain button, and its accessibilityLabel replaces the one
    // TabButton would derive from the face.
    return (
      <TabOverflowMenu
        tabs={overflow}
        activeTab={activeTab}
        productLine={productLine}
        role={role}
        onSelect={onTabPress}
        unreadCount={unreadCount}
        renderButton={open => (
          <TabButton
            face={face}
            accessibilityLabel={t('nav.menuA11y')}
            scaleTo={PRESSED_SCALE}
            style={row.length > 0 ? styles.flatMenu : styles.sideTab}
            onPress={open}
          >
            {renderFace(face, false)}
          </TabButton>
        )}
      />
    );
  }

  // The bottom padding is the larger of the inset and 4 or 8, not their sum. Without a centre, a
  // spacer stands between the clusters. The right cluster counts as crowded from two tabs plus the
  // menu.
  return (
    <View style={[styles.strip, { paddingBottom: Math.max(bottom, clean ? 4 : 8) }]}>
      <View accessibilityRole="tablist" style={styles.bar}>
        {!immersive && <TopAccentLine chrome={chrome} />}
        {row.length > 0 ? (
          <View style={styles.flatRow}>
            {row.map(tab => renderSideTab(tab, true))}
            {renderMenuButton()}
          </View>
        ) : (
          <>
            <View style={styles.cluster}>{left.map(tab => renderSideTab(tab))}</View>
            {center ? renderCenterButton(center) : <View style={styles.spacer} />}
            <View style={[styles.cluster, right.length > 1 && overflow.length > 0 && styles.crowdedCluster]}>
              {right.map(tab => renderSideTab(tab))}
              {renderMenuButton()}
            </View>
          </>
        )}
      </View>
    </View>
  );
}
