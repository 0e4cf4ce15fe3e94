/*
 * Shows a player's menu as a grid of tiles, two to a row. The items are built from the tabs the
 * player may see, the feature flags, the unread count and the family situation, and each tile then
 * renders one item. A press comes back to the menu, which either explains that the feature is
 * switched off or carries out the item's action: a tab, a dashboard view, the help chatbot or the
 * shop.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isKnownMinor } from '@/core/accounts/minors';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import type { User } from '@/core/records/user';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing } from '@/design/tokens';
import { openHelpChatbot } from '@/features/assistants/assistantOpeners';
import { useIsGuardian } from '@/features/parental/useIsGuardian';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { usePlayerAgeGroup } from '@/kits/player/identity/usePlayerAgeGroup';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { PressableSpring } from '@/motion/PressableSpring';
import { getShellTabs } from '@/navigation/shellTabs';
import { formatTabBadge } from '@/navigation/tabIcons';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { showMessage } from '@/platform/dialog';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';
import { buildJoueurPlusMenuItems, type JoueurPlusMenuItem, plusMenuFeatureFlag } from './plusMenu';

/** The menu of a player's dock. */
export function JoueurPlusHubScreen() {
  // The hooks of the menu need a loaded profile, so they live in a component of their own that is
  // mounted once there is one. Until then a blank page in the theme's background fills the screen.
  const profile = useSessionProfile();
  const { bg } = usePlayerThemeColors();
  return profile ? <Menu profile={profile} /> : <View style={[styles.blank, { backgroundColor: bg }]} />;
}

function Menu({ profile }: { profile: User }) {
  const { t } = useTranslation();
  const { productLine } = useProductLine();
  const { flags, isEnabled, disabledCopy } = usePlatformFeatureFlags();
  const { setActiveTab, openDashboard, openShop } = useTabNavigationActions();
  const ageGroup = usePlayerAgeGroup(profile);
  const { count } = useUnreadMessageCount();
  const isGuardian = useIsGuardian();
  // Every input of the builder is listed as a dependency, so a changed flag, language or unread
  // count rebuilds the tiles. A value added to the builder's input has to be added there too, or
  // the menu keeps showing the old items.
  const items = useMemo(
    () =>
      buildJoueurPlusMenuItems({
        t,
        ageGroup,
        visibleTabs: getShellTabs(productLine, profile, false, flags, isGuardian),
        unreadCount: count,
        hasFamily: isGuardian || isKnownMinor(profile),
        isFeatureEnabled: isEnabled,
      }),
    [t, ageGroup, productLine, profile, flags, count, isEnabled, isGuardian],
  );

  // The order of the tests matters: an unavailable item still carries an action, and testing the
  // action first would open a feature that is switched off. The shop is the last branch, so a new
  // kind of action without a branch of its own would end up there.
  function run({ id, unavailable, action }: JoueurPlusMenuItem) {
    const flag = plusMenuFeatureFlag(id);
    // Both parts are needed, since the message is looked up by flag. An item marked unavailable
    // whose id has no flag goes on to its action.
    if (unavailable && flag) {
      const { title, message } = disabledCopy(flag);
      // Not awaited, as nothing here follows the message.
      void showMessage(title, message);
    } else if (action.kind === 'tab') setActiveTab(action.tab, { returnTo: 'plus' });
    else if (action.kind === 'dashboard') openDashboard(action.view);
    else if (action.kind === 'help') openHelpChatbot();
    else openShop();
  }

  return (
    <JoueurScreenChrome variant="page" kicker={t('parentNav.menu')} title={t('playerMenu.title')}>
      <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <KorvelText>{t('playerMenu.intro')}</KorvelText>
        <View style={styles.grid}>
          {items.map(item => (
            <Tile key={item.id} item={item} onPress={() => run(item)} />
          ))}
        </View>
      </PageScroll>
    </JoueurScreenChrome>
  );
}

/**
 * The mark sits opposite the icon and may be absent without moving it, because the top row spreads
 * its children from the left edge. The subtitle is cut at two lines to keep neighbouring tiles
 * close in height.
 */
function Tile({ item, onPress }: { item: JoueurPlusMenuItem; onPress: () => void }) {
  const { accent, accentAlt, accentSoft, surface, border, text, textMuted } = usePlayerThemeColors();
  // An item without a badge counts as 0, which Mark treats as nothing to show.
  const { id, label, subtitle, icon, badge = 0, unavailable } = item;
  return (
    <PressableSpring
      testID={`menu-row-${id}`}
      accessibilityRole="button"
      haptic
      onPress={onPress}
      style={[styles.tile, { backgroundColor: surface, borderColor: border }]}
    >
      <View style={styles.top}>
        <View style={[styles.plate, { backgroundColor: accentSoft, borderColor: withAlpha(accent, 0.27) }]}>
          <Icon name={icon} size={26} color={accentInk(accentAlt)} />
        </View>
        <Mark badge={badge} unavailable={unavailable} />
      </View>
      <View>
        <KorvelText variant="caption" style={[styles.label, { color: text }]}>
          {label}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={2} style={{ color: textMuted }}>
          {subtitle}
        </KorvelText>
      </View>
    </PressableSpring>
  );
}

/**
 * Unread messages win over the "soon" label: a badge of 3 on an unavailable item shows the count,
 * a badge of 0 on the same item shows the label, and 0 on an available item shows nothing. The
 * spoken label uses the full count, while the visible text goes through formatTabBadge.
 */
function Mark({ badge, unavailable }: { badge: number; unavailable: boolean | undefined }) {
  const { t } = useTranslation();
  const { statYellow, surfaceRaised, textMuted } = usePlayerThemeColors();
  if (badge > 0)
    return (
      <View aria-label={formatCount(badge, 'non lu(s)')} style={[styles.badge, { backgroundColor: statYellow }]}>
        <KorvelText variant="caption" style={styles.count}>
          {formatTabBadge(badge)}
        </KorvelText>
      </View>
    );
  return unavailable ? (
    <View style={[styles.badge, { backgroundColor: surfaceRaised }]}>
      <KorvelText variant="caption" style={{ color: textMuted }}>
        {t('playerMenu.soon')}
      </KorvelText>
    </View>
  ) : null;
}

/**
 * Two tiles take 96.8% of the row and the remaining 3.2% becomes the gap between them; a third
 * would not fit and wraps. With an odd number of items the last tile stands alone on the left. The
 * minimum sizes let tiles and badges grow with longer text.
 */
const styles = StyleSheet.create({
  blank: { flex: 1 },
  page: { gap: spacing.lg },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.md },
  tile: {
    width: '48.4%',
    gap: spacing.md,
    minHeight: 128,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.lg,
  },
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  plate: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderWidth: 1, borderRadius: 16 },
  label: { fontSize: 12, lineHeight: 18, fontWeight: '900', letterSpacing: 0.3, textTransform: 'uppercase' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 6,
    borderRadius: JOUEUR_RADIUS.pill,
  },
  count: { fontWeight: '900', color: '#000000' },
});
