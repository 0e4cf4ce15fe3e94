/*
 * Draws the hub's mode switch and a one-line reminder in the coach's theme. The bar keeps no
 * state: a press hands the mode's id to `onChange`, and the highlight moves once the parent passes
 * that id back as `mode`. Both components build their styles from the one sheet at the end.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachText } from '@/kits/coach/components/CoachText';
import type { CoachThemeTokens } from '@/kits/coach/look/coachTokens';
import { useCoachThemedStyles, useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { korvelHaptics } from '@/motion/haptics';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { PressableSpring } from '@/motion/PressableSpring';
import { badgeText, COACH_CARPOOL_MODE_KEYS, COACH_CARPOOL_MODES, type ModeBarProps } from './hubModes';

/** The hub's modes inside the coach's shell. */
export function CoachCarpoolModeBar({ mode, onChange, liveActive, badges }: ModeBarProps) {
  const { t } = useTranslation();
  const { accent } = useCoachTokens();
  const styles = useCoachThemedStyles(stylesFor);
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {COACH_CARPOOL_MODES.map(id => {
        const isActive = id === mode;
        const label = t(COACH_CARPOOL_MODE_KEYS[id]);
        // A missing `badges`, a missing entry and a 0 all give undefined, and no badge is drawn. A
        // 9 shows as "9", a 10 as "9+".
        const badge = badgeText(badges?.[id]);
        return (
          <PressableSpring
            key={id}
            accessibilityRole="tab"
            aria-selected={isActive}
            accessibilityLabel={label}
            onPress={() => {
              // This also runs for the tab that is already selected, so `onChange` has to cope
              // with the current mode.
              korvelHaptics.tabSwitch();
              onChange(id);
            }}
            style={[styles.segment, isActive && styles.active]}
          >
            {id === 'trips' && liveActive && <LivePulseDot active size={6} color={accent} />}
            <CoachText variant="caption" numberOfLines={1} accent={isActive} muted={!isActive} style={styles.label}>
              {label}
            </CoachText>
            {badge && (
              <CoachText variant="caption" muted>
                {badge}
              </CoachText>
            )}
          </PressableSpring>
        );
      })}
    </View>
  );
}

/**
 * The whole row is one button with a single callback, where `CarpoolReminderBanner` offers two.
 */
export function CoachCarpoolReminder({ count, onPress }: { count: number; onPress: () => void }) {
  const { t } = useTranslation();
  const { accentInk } = useCoachTokens();
  const styles = useCoachThemedStyles(stylesFor);
  // Stands after the hooks on purpose: they must run in the same order when the count drops to 0
  // and the row disappears.
  if (count <= 0) return null;
  return (
    <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={styles.reminder}>
      <Icon name="warning" size={18} color={accentInk} />
      <CoachText variant="caption" style={styles.text}>
        {t('carpool.reminder.compact', { n: count })}
      </CoachText>
      <CoachText variant="caption" accent>
        {t('carpool.reminder.compactCta')}
      </CoachText>
    </PressableSpring>
  );
}

/**
 * `active` follows `segment` in the style list, so its background replaces the plain one. `label`
 * may shrink, which lets a long translation be cut to its one line while the badge keeps its room.
 */
const stylesFor = (tokens: CoachThemeTokens) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', gap: spacing.xs },
    segment: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      minHeight: TOUCH_TARGET,
      borderRadius: radius.pill,
      backgroundColor: tokens.surface,
    },
    active: { backgroundColor: tokens.soft },
    label: { flexShrink: 1, fontWeight: '700' },
    reminder: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: TOUCH_TARGET,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: tokens.border,
    },
    text: { flex: 1 },
  });
