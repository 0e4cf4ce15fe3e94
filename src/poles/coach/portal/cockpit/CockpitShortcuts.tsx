/*
 * Lays out four tiles and hands the id of the tapped one to onSelect, so where a tile leads is up
 * to the caller. The tiles come from a constant table, and one without a colour of its own takes
 * the accent of the coach's theme.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, spacing } from '@/design/tokens';
import type { CoachNavId } from '@/kits/coach/coachNav';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

interface Shortcut {
  id: CoachNavId;
  label: string;
  icon: IconName;
  /** The coach's accent by default. */
  color?: string;
}

/**
 * The order here is the order on screen. The ids serve as React keys, so each may appear once.
 */
const SHORTCUTS: readonly Shortcut[] = [
  { id: 'match_center', label: 'Matchs', icon: 'trophy', color: '#F5C518' },
  { id: 'entrainements', label: 'Séances', icon: 'football' },
  { id: 'equipe', label: 'Effectif', icon: 'people', color: '#10B981' },
  { id: 'planning', label: 'Planning', icon: 'calendar', color: '#3B82F6' },
];

export function CockpitShortcuts({ onSelect }: { onSelect: (id: CoachNavId) => void }) {
  const { surface, accentInk } = useCoachTokens();
  return (
    <View style={styles.tiles}>
      {SHORTCUTS.map(({ id, label, icon, color = accentInk }) => (
        <PressableSpring
          key={id}
          accessibilityRole="button"
          haptic
          onPress={() => onSelect(id)}
          style={[styles.tile, { backgroundColor: surface }]}
        >
          <View style={[styles.disc, { backgroundColor: withAlpha(color, 0.16) }]}>
            <Icon name={icon} size={20} color={readableOn(color, surface)} />
          </View>
          <CoachText variant="section">{label}</CoachText>
        </PressableSpring>
      ))}
    </View>
  );
}

/**
 * A basis of 46% puts two tiles on a row with room for the gap, and growth fills what is left; a
 * third would need 138% and wraps.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    flexBasis: '46%',
    flexGrow: 1,
    minHeight: 64,
    padding: spacing.md,
    borderRadius: radius.lg,
  },
  disc: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.pill },
});
