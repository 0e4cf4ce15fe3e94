/*
 * Lays out tools as titled groups of tiles, in as many columns as the window's width allows. Each
 * group names its tools by id, and the map supplies what may be shown, so the caller controls
 * access by leaving items out of the map. A tap goes to the caller's `onSelect`, or else to the
 * shell's navigation.
 */
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import type { CoachNavId } from '@/kits/coach/coachNav';
import type { CoachToolGroup } from '@/kits/coach/coachNavCatalog';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChrome } from '@/kits/coach/components/coachLayout';
import { resolveItems } from '@/kits/shell/navCatalog';
import type { ResolvedCoachNavItem } from '../coachNavAccess';
import { CoachMenuToolTile } from './CoachMenuToolTile';

interface Props {
  groups: readonly CoachToolGroup[];
  resolvedById: ReadonlyMap<CoachNavId, ResolvedCoachNavItem>;
  /** Defaults to the shell's navigation. */
  onSelect?: (id: CoachNavId) => void;
}

/** Each cell is a little narrower than its share; the remainder is the gap between the columns. */
function cellOf(columns: number): ViewStyle {
  // Two columns give 50 - 1 = 49%, which the maximum then holds to 48%; that maximum also keeps a
  // lone last tile from filling its row. Three give 33 - 1 = 32%, and in a row 400 wide that is
  // 128, so the minimum of 140 applies and only two fit.
  const flexBasis = `${Math.floor(100 / columns) - 1}%` as const;
  return { flexBasis, flexGrow: 1, ...(columns > 2 ? { minWidth: 140 } : { minWidth: '46%', maxWidth: '48%' }) };
}

export function CoachMenuToolGrid({ groups, resolvedById, onSelect }: Props) {
  const { t } = useTranslation();
  const nav = useCoachShellNav();
  const cell = cellOf(coachChrome.menuToolCols(useWindowDimensions().width));
  // With neither a handler nor a shell this is undefined, and a tap does nothing.
  const select = onSelect ?? nav?.requestNav;

  return groups.map(group => {
    const items = resolveItems(group.toolIds, id => resolvedById.get(id));
    // Leaves out the title along with the tiles.
    if (items.length === 0) return null;
    return (
      <View key={group.id} style={styles.group}>
        <CoachText variant="eyebrow" accent accessibilityRole="header" style={styles.title}>
          {t(`coach.portal.menu.section.${group.id}`)}
        </CoachText>
        <View style={styles.cells}>
          {items.map(item => (
            <View key={item.id} style={cell}>
              <CoachMenuToolTile item={item} onPress={() => select?.(item.id)} />
            </View>
          ))}
        </View>
      </View>
    );
  });
}

/**
 * The same component under a second name, which the menu pane uses.
 */
export const CoachToolsList = CoachMenuToolGrid;

const styles = StyleSheet.create({
  group: { gap: spacing.sm, marginBottom: spacing.sm },
  title: { paddingHorizontal: spacing.xs, fontSize: 11 },
  cells: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: spacing.md,
    columnGap: spacing.sm,
  },
});
