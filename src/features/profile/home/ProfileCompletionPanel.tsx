/*
 * Shows how far a profile is filled in, with a ring, a count and one row per missing criterion,
 * all taken from a single `getProfileCompletion` result. Once nothing is missing, a closing card
 * replaces the whole panel. A press on a row goes to the handler for single criteria if there is
 * one, otherwise to the general one; with neither, the rows are plain views. The ring is a dashed
 * circle whose offset hides the part still to do.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getProfileCompletion, type ProfileCompletionItem } from '@/core/accounts/profileCompletion';
import type { User } from '@/core/records/user';
import { accentInk } from '@/design/colour';
import { FilledIcon } from '@/design/FilledIcon';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { Circle, Svg } from '@/platform/vector';

/**
 * Keyed by criterion id as a plain string, so the compiler does not notice an id that is missing
 * here; `iconForItem` then falls back to a checkmark.
 */
const COMPLETION_ITEM_ICONS = new Map<string, IconName>([
  ['name', 'person'],
  ['city', 'location'],
  ['avatar', 'person'],
  ['position', 'football'],
  ['category', 'shirt'],
  ['level', 'trophy'],
  ['stats', 'star'],
  ['bio', 'document'],
  ['videos', 'time'],
  ['media', 'image'],
  ['diploma', 'school'],
  ['specialties', 'briefcase'],
  ['club', 'people'],
]);

const iconForItem = (id: string): IconName => COMPLETION_ITEM_ICONS.get(id) ?? 'checkmark-circle';

interface Props {
  user: User;
  /**
   * Without it the button at the bottom is left out, and the rows can be pressed only if
   * `onItemPress` is given.
   */
  onCompletePress?: () => void;
  /** Without it, a criterion does the same as the button. */
  onItemPress?: (id: string) => void;
}

/** How complete a profile is, and one row for each criterion that is still missing. */
export function ProfileCompletionPanel({ user, onCompletePress, onItemPress }: Props) {
  const colors = useThemeColors();
  // Recomputed only when `user` is another object. A user changed in place would keep the old
  // percentage and rows.
  const { percent, items } = useMemo(() => getProfileCompletion(user), [user]);
  const remaining = items.filter(({ done }) => !done);
  // Decided by the open criteria and not by `percent`, so an empty list of criteria also counts as
  // complete. It stands after the hooks, which must run on every render, and it means the text
  // below has at least one step to count.
  if (remaining.length === 0) return <Complete />;

  // Gives each row its own closure: the row 'city' calls `onItemPress('city')`. Without
  // `onItemPress` all rows share `onCompletePress`, which may itself be undefined.
  const pressOf = (id: string) => (onItemPress ? () => onItemPress(id) : onCompletePress);
  // With 13 criteria of which 3 are open, the hero reads "3 étapes restantes" and "10/13 critères
  // validés". The singular text is for exactly one.
  return (
    <KorvelSurface variant="module" style={styles.panel}>
      <View style={styles.hero}>
        <ProgressRing percent={percent} size={76} stroke={5} color={colors.accent} trackColor={colors.surfaceMuted} />
        <KorvelText variant="eyebrow" accent>
          Complétion du profil
        </KorvelText>
        <KorvelText muted style={styles.centred}>
          {remaining.length === 1
            ? '1 étape restante pour booster votre visibilité'
            : `${remaining.length} étapes restantes pour booster votre visibilité`}
        </KorvelText>
        <KorvelText variant="caption">
          {`${items.length - remaining.length}/${items.length} critères validés`}
        </KorvelText>
      </View>
      {remaining.map(item => (
        <TaskRow key={item.id} item={item} onPress={pressOf(item.id)} />
      ))}
      {onCompletePress && <KorvelButton label="Compléter mon profil" onPress={onCompletePress} />}
    </KorvelSurface>
  );
}

function Complete() {
  const colors = useThemeColors();
  return (
    <KorvelSurface variant="accent" style={styles.complete}>
      <View style={[styles.disc, { backgroundColor: colors.accentSoft }]}>
        <Icon name="checkmark-circle" variant="filled" size={28} color={accentInk(colors.accent, colors)} />
      </View>
      <KorvelText variant="section" accent style={styles.heavy}>
        Profil complet
      </KorvelText>
      <KorvelText variant="caption">Tous les critères Korvel sont remplis. Bravo !</KorvelText>
    </KorvelSurface>
  );
}

function TaskRow({ item, onPress }: { item: ProfileCompletionItem; onPress?: () => void }) {
  const colors = useThemeColors();
  // Built once for both outcomes below, so a row looks the same inside whether or not it can be
  // pressed.
  const content = (
    <>
      <View style={[styles.well, { backgroundColor: colors.accentSoft }]}>
        <FilledIcon name={iconForItem(item.id)} size={18} color={accentInk(colors.accent, colors)} />
      </View>
      <KorvelText variant="caption" style={[styles.task, { color: colors.text }]}>
        {item.label}
      </KorvelText>
      <Icon name="chevron-forward" size={16} color={colors.textMuted} />
    </>
  );
  const look = [styles.row, { borderColor: colors.border }];
  // Without a handler the row must not announce itself as a button, so it is a plain view on the
  // muted background.
  if (!onPress) return <View style={[look, { backgroundColor: colors.surfaceMuted }]}>{content}</View>;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Compléter · ${item.label}`}
      haptic
      scaleTo={0.97}
      onPress={() => onPress()}
      style={[look, { backgroundColor: colors.surface }]}
    >
      {content}
    </PressableSpring>
  );
}

interface RingProps {
  /**
   * Expected from 0 to 100; nothing here clamps it, and it is printed as given.
   */
  percent: number;
  size: number;
  stroke: number;
  color: string;
  trackColor: string;
}

/**
 * Draws the full track first and the arc over it with the same geometry. The outer view speaks the
 * percentage once for screen readers, which is why the drawing and the printed number inside are
 * hidden from them.
 */
function ProgressRing({ percent, size, stroke, color, trackColor }: RingProps) {
  // A stroke lies half on each side of its path, so the radius gives up half the stroke to stay
  // inside the box. For size 76 and stroke 5 it is 35.5, and the outer edge lands at 35.5 + 2.5 =
  // 38, exactly half the size.
  const circle = { cx: size / 2, cy: size / 2, r: (size - stroke) / 2, fill: 'none', strokeWidth: stroke };
  // The circumference serves as one dash as long as the circle, and the offset pushes the
  // unfinished share out of sight. At radius 35.5 it is about 223; at 75 % the offset is about 56,
  // which leaves about 167 drawn. The rotation by -90 degrees makes the arc start at the top,
  // since a circle's path starts on the right.
  const length = 2 * Math.PI * circle.r;
  return (
    <View accessible role="img" aria-label={`${percent} %`} style={[styles.ring, { width: size, height: size }]}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`}>
          <Circle {...circle} stroke={trackColor} />
          <Circle
            {...circle}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={`${length} ${length}`}
            strokeDashoffset={length * (1 - percent / 100)}
            transform={`rotate(-90 ${circle.cx} ${circle.cy})`}
          />
        </Svg>
      </View>
      <KorvelText variant="section" accent aria-hidden style={styles.heavy}>{`${percent}%`}</KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1 },
  hero: { alignItems: 'center', gap: spacing.xs, marginBottom: spacing.sm },
  ring: { alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  heavy: { fontWeight: '900' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  well: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.md },
  task: { flex: 1, fontSize: 15, lineHeight: 20, fontWeight: '700' },
  complete: { alignItems: 'center', gap: spacing.xs, padding: spacing.lg },
  disc: { alignItems: 'center', justifyContent: 'center', width: 52, height: 52, borderRadius: radius.pill },
});
