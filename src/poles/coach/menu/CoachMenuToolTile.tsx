/*
 * Draws one tool of the coach's menu as a pressable tile: an icon on a round disc, a label of up
 * to two lines, and marks for AI and for a lock. The marks are positioned absolutely, so they
 * never shift the centred icon and label. Colours come from the theme's tokens through `stylesOf`.
 */
import { StyleSheet, View } from 'react-native';
import { FilledIcon } from '@/design/FilledIcon';
import { Icon } from '@/design/Icon';
import { perTheme } from '@/design/perTheme';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import type { CoachThemeTokens } from '@/kits/coach/look/coachTokens';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ResolvedCoachNavItem } from '../coachNavAccess';

/**
 * A locked tile stays visible but can't be pressed, and its reason replaces the usual hint for
 * screen readers. `onPress` is called without arguments, so the press event doesn't reach the
 * caller.
 */
export function CoachMenuToolTile({ item, onPress }: { item: ResolvedCoachNavItem; onPress: () => void }) {
  const { id, label, hint, icon, aiBadge, locked, lockReason } = item;
  const tokens = useCoachTokens();
  const { accentInk, muted, foreground } = tokens;
  const styles = stylesOf(tokens);
  return (
    <PressableSpring
      testID={`menu-row-${id}`}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={lockReason ?? hint}
      disabled={locked}
      scaleTo={0.94}
      haptic
      onPress={() => onPress()}
      style={[styles.tile, locked && styles.locked]}
    >
      <View style={styles.disc}>
        <FilledIcon name={icon} size={24} color={locked ? muted : accentInk} />
      </View>
      <CoachText variant="section" numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.8} style={styles.label}>
        {label}
      </CoachText>
      {aiBadge && (
        <View style={styles.badge}>
          <CoachText variant="caption" inverse style={styles.badgeText}>
            IA
          </CoachText>
        </View>
      )}
      {locked && (
        <View style={styles.lock}>
          <Icon name="lock" size={14} color={foreground} />
        </View>
      )}
    </PressableSpring>
  );
}

/**
 * Side of the lock's disc, shared by its size and its margins. `top` and `left` at 50% put its
 * corner in the tile's middle, and margins of -28 / 2 = -14 bring its centre there.
 */
const LOCK = 28;
/**
 * `as const` keeps the literal types, which the style types need once this is spread into larger
 * objects.
 */
const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

// Not `StyleSheet.create`: in a browser, rules added during a render make the whole page compute its styles again.
const stylesOf = perTheme(({ surface, elevated, border, soft, accent }: CoachThemeTokens) => {
  // Shared by the tile and the lock's disc, so both outlines follow the theme together.
  const outlined = { borderWidth: StyleSheet.hairlineWidth, borderColor: border };
  // `flexGrow` on the tile fills its cell, so tiles of one row are equally tall even when one
  // label takes two lines. The locked opacity covers the whole tile, the lock included.
  return {
    tile: {
      ...CENTRED,
      ...outlined,
      flexGrow: 1,
      gap: spacing.sm,
      minHeight: 108,
      padding: spacing.md,
      borderRadius: radius.lg,
      backgroundColor: surface,
    },
    locked: { opacity: 0.55 },
    disc: { ...CENTRED, width: 48, height: 48, borderRadius: radius.pill, backgroundColor: soft },
    label: { fontSize: 14, lineHeight: 18, textAlign: 'center' },
    badge: {
      position: 'absolute',
      top: spacing.sm,
      right: spacing.sm,
      paddingHorizontal: 7,
      borderRadius: radius.pill,
      backgroundColor: accent,
    },
    badgeText: { fontSize: 10, fontWeight: '800' },
    lock: {
      ...CENTRED,
      ...outlined,
      position: 'absolute',
      top: '50%',
      left: '50%',
      width: LOCK,
      height: LOCK,
      marginTop: -LOCK / 2,
      marginLeft: -LOCK / 2,
      borderRadius: radius.pill,
      backgroundColor: elevated,
    },
  } as const;
});
