/*
 * Draws the bar above the content: the section's title, the health score, the number of waiting
 * actions and a search button. It only shows what it is given; the score and the search are
 * buttons that call back to the parent, while the count is plain information.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { formatCount } from '@/i18n/format';
import { findAdminNavItem } from '../data/adminNav';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminBrandMark } from '../kit/AdminBrandMark';
import { ADMIN_COLUMN } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { AdminPressable } from '../kit/adminMotion';
import { ADMIN_TOKENS, adminChrome, adminLayout, adminRadius, adminSpace } from '../kit/adminTokens';

interface Props {
  section: string;
  healthScore: number;
  /**
   * At 0 the badge and its spoken label are left out together.
   */
  actionCount: number;
  /**
   * Space taken by the system at the top. It is added to both the least height and the top
   * padding: 47 gives 62 + 47 = 109 and 47 + 8 = 55. Adding it to the padding alone would eat into
   * the room for the content.
   */
  topInset?: number;
  onOpenCommand: () => void;
  onOpenHealth: () => void;
}

export function AdminTopBar({ section, healthScore, actionCount, topInset = 0, onOpenCommand, onOpenHealth }: Props) {
  // The menu is shown under the title of 'accueil'. For a section without an item, the title falls
  // back to 'Console'.
  const item = findAdminNavItem(section === 'menu' ? 'accueil' : section);
  return (
    <View
      style={[styles.bar, { minHeight: adminChrome.topBarHeight + topInset, paddingTop: topInset + adminSpace.sm }]}
    >
      <View style={styles.column}>
        <View style={styles.titles}>
          <AdminBrandMark compact />
          <AdminText variant="h3" numberOfLines={1} style={styles.bold}>
            {item?.label ?? 'Console'}
          </AdminText>
        </View>
        <AdminPressable accessibilityRole="button" hitSlop={8} onPress={() => onOpenHealth()} style={styles.health}>
          <AdminText variant="caption" champagne style={styles.bold}>
            {`Santé ${healthScore} %`}
          </AdminText>
        </AdminPressable>
        {actionCount > 0 && (
          <View accessible aria-label={`${formatCount(actionCount, 'action')} en attente`} style={styles.count}>
            <AdminBadge label={String(actionCount)} tone="warn" />
          </View>
        )}
        <AdminPressable
          accessibilityRole="button"
          accessibilityLabel="Rechercher"
          hitSlop={8}
          onPress={() => onOpenCommand()}
          style={styles.search}
        >
          <Icon name="search" size={20} color={ADMIN_TOKENS.champagneBright} />
        </AdminPressable>
      </View>
    </View>
  );
}

/**
 * `health` is at least 32 high, and its `hitSlop` of 8 above and below brings the touch area to
 * 48, over the 44 of `hitTarget`. In `titles`, `minWidth: 0` lets a long section name be cut short
 * instead of pushing the buttons out of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    paddingBottom: adminSpace.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: ADMIN_TOKENS.hairline,
    backgroundColor: ADMIN_TOKENS.headerBg,
  },
  column: { ...ADMIN_COLUMN, flexDirection: 'row', alignItems: 'center', gap: adminSpace.md },
  titles: { flex: 1, gap: 2, minWidth: 0 },
  bold: { fontWeight: '700' },
  health: {
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: adminSpace.md,
    borderWidth: 1,
    borderColor: ADMIN_TOKENS.borderLuxury,
    borderRadius: adminRadius.pill,
  },
  count: { justifyContent: 'center' },
  search: {
    alignItems: 'center',
    justifyContent: 'center',
    width: adminLayout.hitTarget,
    height: adminLayout.hitTarget,
    borderRadius: adminRadius.pill,
  },
});
