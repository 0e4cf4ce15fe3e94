/*
 * Offers the three directives as chips and explains the chosen one in a card below them. It holds
 * no state: the chips, the clear button and the card all follow the `directive` property, and a
 * press only reports the next value through `onChange`. The parent has to pass that value back for
 * anything to change on screen.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type ActiveDirective,
  directiveOf,
  TACTICAL_DIRECTIVES,
  type TacticalDirective,
} from '@/core/tactics/directives';
import { Chip, ChipStrip } from '@/design/Chip';
import { readableOn } from '@/design/colour';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The order here is the order on screen. The id type leaves out 'none', so each id can be looked
 * up in `TACTICAL_DIRECTIVES`.
 */
const CHIPS: readonly [id: ActiveDirective, label: string][] = [
  ['pressing', '⚡ Pressing'],
  ['bloc', '🛡️ Bloc'],
  ['projection', '🚀 Projection'],
];

interface Props {
  directive: TacticalDirective;
  /**
   * Receives 'none' when the directive is cleared, by the button or by a second press on its chip.
   */
  onChange: (directive: TacticalDirective) => void;
}

/** Three instructions to lay over the pitch, of which one at most is shown. */
export const DirectiveSelector = memo(({ directive, onChange }: Props) => {
  const { elevated, border, isLight } = useCoachTokens();
  // Without an entry, both the clear button and the explaining card are left out.
  const entry = directiveOf(directive);
  return (
    <View style={styles.selector}>
      <View style={styles.header}>
        <CoachText variant="caption" style={styles.title}>
          Animation & Flèches tactiques
        </CoachText>
        {entry && (
          <PressableSpring accessibilityRole="button" haptic onPress={() => onChange('none')} style={styles.reset}>
            <CoachText variant="caption" muted style={styles.link}>
              Masquer flèches
            </CoachText>
          </PressableSpring>
        )}
      </View>
      <ChipStrip>
        {CHIPS.map(([id, label]) => {
          // One value is compared with each id, so two chips can't be active together. With 'bloc'
          // active, pressing its chip reports 'none', while pressing the 'pressing' chip reports
          // 'pressing' directly, with no clearing step between.
          const isActive = id === directive;
          const { color } = TACTICAL_DIRECTIVES[id];
          // A veil that darkens a light theme and lightens a dark one. It fills the active chip
          // only.
          const tint = isLight ? 'rgba(0, 0, 0, 0.06)' : 'rgba(255, 255, 255, 0.12)';
          // The border takes the directive's colour as it is, while the label's colour goes
          // through `readableOn` first, since text needs more contrast than an outline.
          return (
            <Chip
              key={id}
              role="checkbox"
              selected={isActive}
              onPress={() => onChange(isActive ? 'none' : id)}
              pillStyle={
                isActive
                  ? { borderColor: color, backgroundColor: tint }
                  : { borderColor: border, backgroundColor: elevated }
              }
            >
              <CoachText variant="caption" style={isActive && [styles.active, { color: readableOn(color, elevated) }]}>
                {label}
              </CoachText>
            </Chip>
          );
        })}
      </ChipStrip>
      {entry && (
        <View style={[styles.card, { borderLeftColor: entry.color, backgroundColor: elevated }]}>
          <CoachText variant="caption" style={[styles.active, { color: readableOn(entry.color, elevated) }]}>
            {`${entry.badge} — ${entry.summary}`}
          </CoachText>
          <CoachText variant="caption" muted>
            {entry.detail}
          </CoachText>
        </View>
      )}
    </View>
  );
});

/**
 * The header has the same minimum height as the clear button, so the chips below don't jump when
 * the button comes and goes.
 */
const styles = StyleSheet.create({
  selector: { alignSelf: 'stretch', gap: spacing.xs },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  title: { flex: 1, fontWeight: '700' },
  reset: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  link: { textDecorationLine: 'underline' },
  active: { fontWeight: '800' },
  card: { gap: spacing.xs, padding: spacing.md, borderLeftWidth: 3, borderRadius: radius.sm },
});
