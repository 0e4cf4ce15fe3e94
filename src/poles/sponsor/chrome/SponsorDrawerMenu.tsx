/*
 * Draws the sponsor shell's menu as a fading panel in a modal window. The sections and items come
 * from the route tables, so a new entry there appears here without a change. The component keeps
 * no record of the current page: the parent passes the active tab, segment and badge counts, and
 * gets a route back when an item is pressed. One animated opacity drives both the panel and the
 * backdrop, and the menu stays rendered for as long as `usePresence` reports it, not just while
 * `visible` is true.
 */
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { poleAccentSoft, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { ABOVE_BACKDROP, ModalWindow } from '@/design/windows/ModalWindow';
import { PressableSpring } from '@/motion/PressableSpring';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';
import {
  isSponsorRouteActive,
  SPONSOR_NAV_ITEMS,
  SPONSOR_NAV_SECTIONS,
  type SponsorBadgeKey,
  type SponsorNavItem,
  type SponsorRoute,
  type SponsorSegment,
  type SponsorTab,
  sponsorTabRoute,
} from '../shell/sponsorRoutes';
import { sponsorChrome } from './sponsorLook';

/**
 * A key may be missing: the menu counts it as 0, as it does an item without a `badgeKey`, and
 * shows no badge for either.
 */
export type SponsorBadges = Partial<Record<SponsorBadgeKey, number>>;

interface Props {
  /**
   * Turning this false starts the exit fade; the content goes away after that and not at once.
   */
  visible: boolean;
  activeTab: SponsorTab;
  activeSegment?: SponsorSegment;
  badges: SponsorBadges;
  onClose: () => void;
  /**
   * Called before `onClose` when an item is pressed. The close button and the window's own close
   * request call `onClose` alone.
   */
  onNavigate: (route: SponsorRoute) => void;
}

interface ItemProps {
  item: SponsorNavItem;
  isActive: boolean;
  count: number;
  onPress: () => void;
}

/**
 * The active item is marked twice, by colour and by `aria-current`, so that a screen reader can
 * tell it too.
 */
function DrawerItem({ item, isActive, count, onPress }: ItemProps) {
  // Two-digit counts are cut to keep the badge small: 9 shows '9', 10 shows '9+'. The
  // accessibility label repeats this text, because a label on the button is read in place of the
  // texts inside it. At 0 both the badge and the number in the label are left out.
  const shownCount = count > 9 ? '9+' : String(count);
  return (
    <PressableSpring
      testID={`menu-row-${item.id}`}
      accessibilityRole="button"
      accessibilityLabel={count > 0 ? `${item.label}, ${shownCount}` : item.label}
      aria-current={isActive ? 'page' : undefined}
      scaleTo={0.98}
      haptic
      onPress={onPress}
      style={[styles.item, isActive && styles.activeItem]}
    >
      <View style={[styles.disc, isActive && styles.activeDisc]}>
        <Icon name={item.icon} size={18} color={isActive ? SPONSOR_THEME.onPrimary : SPONSOR_THEME.textMuted} />
      </View>
      <View style={styles.texts}>
        <KorvelText style={styles.label}>{item.label}</KorvelText>
        <KorvelText numberOfLines={1} style={styles.small}>
          {item.description}
        </KorvelText>
      </View>
      {count > 0 && (
        <View style={styles.badge}>
          <KorvelText style={styles.badgeText}>{shownCount}</KorvelText>
        </View>
      )}
    </PressableSpring>
  );
}

/** The shell's menu, over the left part of the window. */
export function SponsorDrawerMenu({ visible, activeTab, activeSegment, badges, onClose, onNavigate }: Props) {
  // The top inset is added to the panel's own padding. The bottom one is not: the footer takes the
  // larger of it and `spacing.md`, so a device without an inset still gets some room.
  const { top, bottom } = useSafeAreaInsets();
  // Starts at the end value, so a menu that is already visible when it mounts is opaque from its
  // first frame.
  const opacity = useAnimatedValue(visible ? 1 : 0);
  // `atOnce` carries the reduced-motion setting into the fade.
  const isPresent = usePresence(visible, {
    enter: [{ value: opacity, to: 1, pace: { ms: FADE_MS } }],
    exit: [{ value: opacity, to: 0, pace: { ms: FADE_MS } }],
    atOnce: useReducedMotion(),
  });
  // Must come after the hooks above, which have to run while the menu is closed as well.
  if (!isPresent) return null;

  // The item is turned into a route by the same helper that other links in the shell use. Closing
  // is asked for here because the parent's `onNavigate` is told only where to go. This holds for
  // the active item too: pressing it navigates to its route and closes the menu.
  const choose = (item: SponsorNavItem) => {
    onNavigate(sponsorTabRoute(item.tab, item.segment));
    onClose();
  };
  return (
    <ModalWindow
      label="Menu"
      closeLabel="Fermer le menu"
      backdropColor="rgba(0,0,0,0.72)"
      backdropOpacity={opacity}
      onRequestClose={onClose}
    >
      <Animated.View style={[ABOVE_BACKDROP, styles.panel, { paddingTop: top + spacing.sm, opacity }]}>
        <View style={styles.header}>
          <KorvelSymbol size={36} variant="sponsor" tone="white" />
          <View style={styles.texts}>
            <KorvelText accessibilityRole="header" style={styles.title}>
              Korvel Sponsor
            </KorvelText>
            <KorvelText style={styles.small}>Marque · clubs · ROI</KorvelText>
          </View>
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel="Fermer"
            scaleTo={0.92}
            onPress={onClose}
            style={styles.closeTarget}
          >
            <View style={styles.close}>
              <Icon name="close" size={20} color={sponsorChrome.textMuted} />
            </View>
          </PressableSpring>
        </View>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
          {SPONSOR_NAV_SECTIONS.map(section => (
            <View key={section.id} role="group" aria-label={section.label}>
              <KorvelText variant="eyebrow" style={styles.section}>
                {section.label}
              </KorvelText>
              {SPONSOR_NAV_ITEMS.filter(item => item.section === section.id).map(item => (
                <DrawerItem
                  key={item.id}
                  item={item}
                  isActive={isSponsorRouteActive(item, activeTab, activeSegment)}
                  count={(item.badgeKey && badges[item.badgeKey]) ?? 0}
                  onPress={() => choose(item)}
                />
              ))}
            </View>
          ))}
        </ScrollView>
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, spacing.md) }]}>
          <KorvelText style={styles.footerText}>Espace Sponsor</KorvelText>
        </View>
      </Animated.View>
    </ModalWindow>
  );
}

/**
 * Declared below its use, which works because the component reads it when it renders, after the
 * module has been evaluated.
 */
const FADE_MS = 200;

/**
 * The panel takes 86 % of the width up to 340 points: a 360-point window gives about 310, and from
 * about 396 on the cap holds. The close button has an outer box of `TOUCH_TARGET` around a disc of
 * 36, so the disc's size can change without shrinking the area that takes the press. A badge has a
 * minimum width instead of a fixed one, so '9+' can widen it.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignSelf: 'flex-start',
    width: '86%',
    maxWidth: 340,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: SPONSOR_THEME.borderSubtle,
    backgroundColor: SPONSOR_THEME.background,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 21, fontWeight: '800', color: SPONSOR_THEME.text },
  small: { fontSize: 11, lineHeight: 15, color: SPONSOR_THEME.textMuted },
  closeTarget: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.surface,
  },
  list: { paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
  section: {
    paddingHorizontal: spacing.sm,
    paddingTop: spacing.lg,
    paddingBottom: spacing.xs,
    color: SPONSOR_THEME.sectionLabel,
  },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
  },
  activeItem: { backgroundColor: poleAccentSoft('sponsor') },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.surface,
  },
  activeDisc: { backgroundColor: SPONSOR_THEME.primary },
  label: { fontSize: 14, lineHeight: 19, fontWeight: '700', color: SPONSOR_THEME.text },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primary,
  },
  badgeText: { fontSize: 10, lineHeight: 14, fontWeight: '800', color: SPONSOR_THEME.onPrimary },
  footer: {
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: SPONSOR_THEME.borderSubtle,
  },
  footerText: { fontSize: 10, fontWeight: '600', color: SPONSOR_THEME.textMuted },
});
