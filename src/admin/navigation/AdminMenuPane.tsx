/*
 * Lists the destinations named in `ADMIN_MENU_DEST_IDS` as rows, below two ways to open the
 * search. It holds no state: a row reports its id through `onNavigate`, and both search controls
 * call `onOpenCommand`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { ADMIN_MENU_DEST_IDS, ADMIN_NAV_ITEMS, type AdminNavigate } from '../data/adminNav';
import { AdminButton } from '../kit/AdminButton';
import { AdminPaneHeader } from '../kit/AdminCard';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { AdminListRow, AdminPressable } from '../kit/adminMotion';
import { ADMIN_TOKENS, adminLayout, adminRadius, adminSpace, adminSurfaceCard } from '../kit/adminTokens';

interface Props {
  onNavigate: AdminNavigate;
  /**
   * Called by the header button and by the bar below it. That bar only looks like a field: it is a
   * button, and typing happens in what this opens.
   */
  onOpenCommand: () => void;
}

/**
 * Filtering the full item list means the rows follow the order of `ADMIN_NAV_ITEMS`, not that of
 * the id list, and an id without an item gives no row. `index` is counted after the filter, so it
 * runs from 0 without gaps. An item with an empty or missing hint shows its label alone.
 */
export const AdminMenuPane = ({ onNavigate, onOpenCommand }: Props) => (
  <AdminPaneScroll>
    <AdminPaneHeader
      title="Menu"
      subtitle="Domaines supplémentaires"
      right={
        <AdminButton
          variant="soft"
          label="Rechercher"
          accessibilityLabel="Ouvrir la recherche"
          onPress={onOpenCommand}
        />
      }
    />
    <AdminPressable accessibilityRole="button" onPress={() => onOpenCommand()} style={styles.search}>
      <Icon name="search" size={18} color={ADMIN_TOKENS.muted} />
      <AdminText variant="caption" muted style={styles.fill}>
        Rechercher un club, un utilisateur…
      </AdminText>
    </AdminPressable>
    <View style={styles.rows}>
      {ADMIN_NAV_ITEMS.filter(({ id }) => ADMIN_MENU_DEST_IDS.includes(id)).map(({ id, label, hint, icon }, index) => (
        <AdminListRow
          key={id}
          testID={`menu-row-${id}`}
          index={index}
          onPress={() => onNavigate(id)}
          style={styles.row}
        >
          <Icon name={icon} size={22} color={ADMIN_TOKENS.accent} />
          <View style={styles.fill}>
            <AdminText variant="h3" style={styles.bold}>
              {label}
            </AdminText>
            {hint ? (
              <AdminText variant="caption" muted>
                {hint}
              </AdminText>
            ) : null}
          </View>
          <Icon name="chevron-forward" size={18} color={ADMIN_TOKENS.muted} />
        </AdminListRow>
      ))}
    </View>
  </AdminPaneScroll>
);

/**
 * `row` spreads the card surface first and then adds its layout, keeping the card's border, radius
 * and shadow. Its least height is 52 + 8 = 60, a little more than a plain list row, and it can
 * grow when the hint wraps.
 */
const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.sm,
    minHeight: 48,
    paddingHorizontal: adminSpace.lg,
    borderWidth: 1,
    borderColor: ADMIN_TOKENS.border,
    borderRadius: adminRadius.pill,
    backgroundColor: ADMIN_TOKENS.surfaceRaised,
  },
  fill: { flex: 1 },
  rows: { gap: adminSpace.sm },
  row: {
    ...adminSurfaceCard(),
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.md,
    minHeight: adminLayout.listRowMinHeight + adminSpace.sm,
    paddingHorizontal: adminSpace.lg,
  },
  bold: { fontWeight: '700' },
});
