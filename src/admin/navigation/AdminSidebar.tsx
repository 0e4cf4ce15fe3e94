/*
 * Draws the console's side navigation: brand, search button, grouped entries and an optional
 * button that folds the bar. The parent owns the active section and the folded state, and the bar
 * reports presses through callbacks. `AdminSidebar` walks the groups and hands each item to
 * `Entry`, telling it whether it is active and what count to show. The folded state is passed down
 * to the entries too, so that text disappears everywhere at once and the icons are centred. Only
 * the entries scroll; the brand, the search and the fold button stay in place.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { currentTraits } from '@/design/choiceTraits';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { formatCount } from '@/i18n/format';
import { commandKey } from '@/platform/shortcuts';
import { ADMIN_NAV_GROUPS, type AdminNavItem, type AdminSectionId, adminNavItemsInGroup } from '../data/adminNav';
import { AdminText } from '../kit/AdminText';
import { AdminPressable } from '../kit/adminMotion';
import { ADMIN_TOKENS, adminChrome, adminLayout, adminRadius, adminShadow, adminSpace } from '../kit/adminTokens';

interface Props {
  /**
   * A plain string compared with the item ids. A value that matches no item is allowed and leaves
   * every entry unmarked.
   */
  activeId: string;
  onSelect: (id: AdminSectionId) => void;
  onOpenCommand: () => void;
  collapsed: boolean;
  /**
   * Leaving this out removes the button at the foot, and the bar then stays as `collapsed` says.
   */
  onToggleCollapse?: () => void;
  /**
   * Shown on the 'accueil' entry alone. Left out, it counts as 0 and no count appears.
   */
  actionCount?: number;
}

interface EntryProps {
  item: AdminNavItem;
  active: boolean;
  collapsed: boolean;
  /**
   * 0 means no count, both on screen and in the spoken label.
   */
  badge: number;
  onPress: () => void;
}

/**
 * The spoken label carries the count even when the bar is folded. With a badge of 3 and
 * `collapsed` set, only the icon is drawn, yet a screen reader still gets the item's name and the
 * three actions. Without that label a folded entry would have no text to read out.
 */
function Entry({ item, active, collapsed, badge, onPress }: EntryProps) {
  return (
    <AdminPressable
      accessibilityRole="button"
      accessibilityLabel={badge > 0 ? `${item.label}, ${formatCount(badge, 'action')}` : item.label}
      {...currentTraits(active)}
      testID={`admin-nav-${item.id}`}
      onPress={onPress}
      style={[styles.entry, collapsed && styles.collapsedEntry, active && styles.activeEntry]}
    >
      <Icon name={item.icon} size={20} color={active ? ADMIN_TOKENS.accent : ADMIN_TOKENS.muted} />
      {!collapsed && (
        <AdminText variant="nav" muted={!active} numberOfLines={1} style={styles.entryLabel}>
          {item.label}
        </AdminText>
      )}
      {!collapsed && badge > 0 && (
        <View style={styles.count}>
          <AdminText variant="caption" color={ADMIN_TOKENS.accentText} style={styles.countText}>
            {badge}
          </AdminText>
        </View>
      )}
    </AdminPressable>
  );
}

export function AdminSidebar(props: Props) {
  // The default covers only an undefined count, so `Entry` receives a number in `badge`.
  const { activeId, onSelect, onOpenCommand, collapsed, onToggleCollapse, actionCount = 0 } = props;
  // The inset keeps the brand clear of the status bar. It is added to a fixed 10, so an inset of
  // 47 gives a padding of 57, and no inset still leaves 10.
  const { top } = useSafeAreaInsets();
  // 76 folded and 276 open. The width is set outright, so the bar does not depend on how long the
  // labels are.
  const width = collapsed ? adminChrome.sidebarCollapsed : adminChrome.sidebarExpanded;
  return (
    <View role="navigation" style={[styles.bar, { width, paddingTop: top + 10 }]}>
      <View style={[styles.brand, collapsed && styles.collapsedBrand]}>
        <KorvelSymbol variant="admin" tone="white" size={collapsed ? 28 : 36} />
        {!collapsed && (
          <View>
            <AdminText variant="brand" color={ADMIN_TOKENS.accentHot} style={styles.control}>
              KORVEL
            </AdminText>
            <AdminText variant="h3" numberOfLines={1} style={styles.bold}>
              Console
            </AdminText>
          </View>
        )}
      </View>

      <AdminPressable
        accessibilityRole="button"
        accessibilityLabel="Ouvrir la recherche"
        onPress={() => onOpenCommand()}
        style={[styles.command, collapsed && styles.collapsedCommand]}
      >
        <Icon name="search" size={16} color={ADMIN_TOKENS.muted} />
        {!collapsed && (
          <>
            <AdminText variant="caption" muted style={styles.entryLabel}>
              Commande…
            </AdminText>
            {commandKey && (
              <AdminText variant="caption" champagne>
                {`${commandKey}K`}
              </AdminText>
            )}
          </>
        )}
      </AdminPressable>

      <ScrollView style={styles.list} contentContainerStyle={styles.groups} showsVerticalScrollIndicator={false}>
        {ADMIN_NAV_GROUPS.map(group => {
          // A group without items returns null as a whole, so that neither its heading nor an
          // empty gap is left in the list.
          const items = adminNavItemsInGroup(group.id);
          return items.length === 0 ? null : (
            <View key={group.id} style={styles.group}>
              {!collapsed && (
                <AdminText variant="label" muted style={styles.groupLabel}>
                  {group.label}
                </AdminText>
              )}
              {items.map(item => (
                <Entry
                  key={item.id}
                  item={item}
                  active={item.id === activeId}
                  collapsed={collapsed}
                  badge={item.id === 'accueil' ? actionCount : 0}
                  onPress={() => onSelect(item.id)}
                />
              ))}
            </View>
          );
        })}
      </ScrollView>

      {onToggleCollapse && (
        <AdminPressable
          accessibilityRole="button"
          accessibilityLabel={collapsed ? 'Agrandir le menu' : 'Réduire le menu'}
          onPress={() => onToggleCollapse()}
          style={[styles.toggle, collapsed && styles.collapsedEntry]}
        >
          <Icon name={collapsed ? 'chevron-forward' : 'chevron-down'} size={16} color={ADMIN_TOKENS.muted} />
          {!collapsed && (
            <AdminText variant="caption" muted>
              Réduire
            </AdminText>
          )}
        </AdminPressable>
      )}
    </View>
  );
}

/**
 * The base of several styles below, which spread it first and then override parts such as `gap`.
 * `as const` keeps 'row' and 'center' as literal types; as plain strings they would not fit the
 * style types.
 */
const row = { flexDirection: 'row', alignItems: 'center', gap: adminSpace.md } as const;

/**
 * `entry` always has a border of 1, transparent at rest, so `activeEntry` only colours it and the
 * content does not shift when the selection moves. `collapsedEntry` also serves the fold button.
 * It must come after the base style in the style lists, or the side padding of 12 would remain and
 * narrow the space for the icon.
 */
const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: adminSpace.md,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: ADMIN_TOKENS.hairline,
    backgroundColor: ADMIN_TOKENS.sidebarBg,
  },
  brand: { ...row, minHeight: 52, paddingHorizontal: adminSpace.xs },
  collapsedBrand: { justifyContent: 'center', paddingHorizontal: 0 },
  control: { fontSize: 9, letterSpacing: 1.6 },
  bold: { fontWeight: '700' },
  command: {
    ...row,
    gap: adminSpace.sm,
    minHeight: adminLayout.hitTarget,
    marginVertical: adminSpace.sm,
    paddingHorizontal: adminSpace.md,
    borderWidth: 1,
    borderColor: ADMIN_TOKENS.border,
    borderRadius: adminRadius.md,
    backgroundColor: ADMIN_TOKENS.surfaceMuted,
  },
  collapsedCommand: { justifyContent: 'center', paddingHorizontal: 0 },
  list: { flex: 1 },
  groups: { gap: adminSpace.sm, paddingBottom: adminSpace.md },
  group: { gap: 2 },
  groupLabel: { paddingHorizontal: adminSpace.sm, paddingVertical: adminSpace.xs },
  entry: {
    ...row,
    ...FOCUS_RING_INSIDE,
    minHeight: adminLayout.hitTarget,
    paddingHorizontal: adminSpace.md,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: adminRadius.md,
  },
  collapsedEntry: { justifyContent: 'center', paddingHorizontal: 0 },
  activeEntry: {
    borderColor: ADMIN_TOKENS.borderStrong,
    backgroundColor: ADMIN_TOKENS.accentSoft,
    ...adminShadow.champagne(ADMIN_TOKENS),
  },
  entryLabel: { flex: 1 },
  count: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 22,
    height: 22,
    paddingHorizontal: 6,
    borderRadius: 11,
    backgroundColor: ADMIN_TOKENS.accent,
  },
  countText: { fontSize: 11, fontWeight: '800' },
  toggle: {
    ...row,
    gap: adminSpace.sm,
    minHeight: adminLayout.hitTarget,
    paddingHorizontal: adminSpace.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ADMIN_TOKENS.hairline,
  },
});
