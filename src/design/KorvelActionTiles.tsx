/*
 * Draws a grid of shortcut tiles and reports the `id` of the one that is pressed. The grid picks
 * one cell style from the number of items, then wraps each `Tile` in a staggered reveal that
 * carries that cell style. The active tile is controlled by the caller through `activeId`, so a
 * press changes nothing here until the caller passes a new value. Colours come from the theme at
 * render time, while sizes sit in one static sheet with compact overrides.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { accentInk, readableInk } from './colour';
import { FilledIcon } from './FilledIcon';
import type { IconName } from './iconNames';
import { KorvelSurface } from './KorvelSurface';
import { KorvelText } from './KorvelText';
import { radius, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

/**
 * The `id` is both the React key and the value handed to `onPress`, so it has to be unique within
 * the list.
 */
export interface ActionTile {
  id: string;
  label: string;
  icon?: IconName;
  subtitle?: string;
  badge?: number;
  /**
   * Swaps the subtitle for a spinner. It does not disable the tile, so presses still reach the
   * caller.
   */
  loading?: boolean;
}

interface TileProps {
  item: ActionTile;
  isActive: boolean;
  compact: boolean;
  onPress: () => void;
}

/**
 * The badge is a sibling of the surface and not its child: `KorvelSurface` clips its overflow, and
 * the badge sticks out 4 past the corner, so inside it would be cut.
 */
function Tile({ item, isActive, compact, onPress }: TileProps) {
  const colors = useThemeColors();
  const { label, icon, subtitle, badge = 0, loading } = item;
  // Caps the count at one digit: 9 gives "9" and 10 gives "9+". The accessible name uses the same
  // capped text, and a badge of 0 adds nothing to it.
  const count = badge > 9 ? '9+' : `${badge}`;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={badge > 0 ? `${label}, ${count}` : label}
      haptic
      scaleTo={0.97}
      onPress={onPress}
      style={styles.press}
    >
      <KorvelSurface
        variant={isActive ? 'accent' : 'module'}
        style={[styles.tile, compact && styles.compactTile, isActive && { borderColor: colors.accent }]}
      >
        {icon ? (
          <View
            style={[
              styles.well,
              compact && styles.compactWell,
              { backgroundColor: isActive ? colors.accent : colors.accentSoft },
            ]}
          >
            <FilledIcon
              name={icon}
              size={compact ? 18 : 22}
              color={isActive ? readableInk(colors.accent) : accentInk(colors.accent, colors)}
            />
          </View>
        ) : null}
        <KorvelText
          numberOfLines={2}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          style={[styles.label, compact && styles.compactLabel, { color: colors.text }]}
        >
          {label}
        </KorvelText>
        {loading ? <ActivityIndicator aria-hidden size="small" color={colors.textMuted} /> : null}
        {!loading && subtitle ? (
          <KorvelText variant="caption" numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </KorvelText>
        ) : null}
      </KorvelSurface>
      {badge > 0 ? (
        <View style={[styles.badge, { backgroundColor: colors.accent }]}>
          <KorvelText style={[styles.badgeText, { color: readableInk(colors.accent) }]}>{count}</KorvelText>
        </View>
      ) : null}
    </PressableSpring>
  );
}

interface Props {
  items: readonly ActionTile[];
  activeId?: string;
  onPress: (id: string) => void;
  /** Keeps the screen's side margins. */
  inset?: boolean;
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A block of square shortcuts: up to three share a row, and more wrap in rows of two or three. */
export function KorvelActionTiles({ items, activeId, onPress, inset = true, compact = false, style }: Props) {
  // Without this an empty list would still leave a padded, empty block in the layout.
  if (items.length === 0) return null;
  // One to three items share a single row equally. Four or five take 47% each, so two fit in a row
  // and 6% is left for the gap; with five, the last one stands centred on its own. From six on,
  // 30% each gives rows of three, so seven items make 3, 3 and 1.
  const cell = items.length <= 3 ? styles.third : items.length <= 5 ? styles.half : styles.wrappedThird;
  return (
    <View style={[styles.grid, inset && styles.inset, style]}>
      {items.map((item, index) => (
        <StaggerReveal key={item.id} index={index} delayStep={60} style={cell}>
          <Tile item={item} isActive={item.id === activeId} compact={compact} onPress={() => onPress(item.id)} />
        </StaggerReveal>
      ))}
    </View>
  );
}

/**
 * `press` and `tile` both grow, so tiles in one row fill the same height even when their texts
 * differ. The badge's minimum width equals its line height of 20, which keeps a short count from
 * being narrower than it is high.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  inset: { paddingHorizontal: spacing.lg },
  third: { flex: 1 },
  half: { flexGrow: 0, flexBasis: '47%', minWidth: '46%' },
  wrappedThird: { flexGrow: 0, flexBasis: '30%', minWidth: '29%' },
  press: { flexGrow: 1, borderRadius: radius.lg },
  tile: { flexGrow: 1, alignItems: 'center', gap: spacing.sm, padding: spacing.md },
  compactTile: { gap: spacing.xs, paddingHorizontal: spacing.xs },
  well: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.md },
  compactWell: { width: 32, height: 32, borderRadius: radius.sm },
  label: { fontSize: 14, lineHeight: 18, fontWeight: '700', textAlign: 'center' },
  compactLabel: { fontSize: 12, lineHeight: 16 },
  subtitle: { textAlign: 'center' },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 20,
    alignItems: 'center',
    paddingHorizontal: 5,
    borderRadius: radius.pill,
  },
  badgeText: { fontSize: 11, lineHeight: 20, fontWeight: '800' },
});
