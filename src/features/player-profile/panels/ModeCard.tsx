/*
 * Draws one selectable row of a radio group: a round mark, a title with its subtitle, and small
 * colour discs. The row keeps no state of its own; whether it is selected comes in as a prop, and
 * a press goes out through onPress. The accent tints only the selected row, so the others keep the
 * neutral borders of the stylesheet.
 */
import { StyleSheet, View } from 'react-native';
import { ColourDisc } from '@/design/ColourSwatch';
import { choiceTraits } from '@/design/choiceTraits';
import { withAlpha } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { radius, spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import type { PlayerThemeModeOption } from './themeDraft';

interface Props {
  option: PlayerThemeModeOption;
  selected: boolean;
  accent: string;
  onPress: () => void;
}

/** One of the sources of a player's colours. */
export function ModeCard({ option, selected, accent, onPress }: Props) {
  // An option without colours falls back to an empty list, so the row shows its texts with no
  // discs. Selected and disabled are styled independently: a disabled option is dimmed to 0.45 but
  // can still carry the selected mark.
  const { title, subtitle, disabled, colours = [] } = option;
  return (
    <PressableSpring
      {...choiceTraits('radio', selected, onPress)}
      accessibilityLabel={`${title}. ${subtitle}`}
      disabled={disabled}
      haptic
      style={[
        styles.card,
        selected && { backgroundColor: withAlpha(accent, 0.09), borderColor: accent },
        disabled && styles.disabled,
      ]}
    >
      <View style={[styles.mark, selected && { borderColor: accent }]}>
        {selected && <View style={[styles.dot, { backgroundColor: accent }]} />}
      </View>
      <View style={styles.texts}>
        <KorvelText style={styles.title}>{title}</KorvelText>
        <KorvelText variant="caption" style={styles.subtitle}>
          {subtitle}
        </KorvelText>
      </View>
      <View style={styles.colours}>
        {colours.map((colour, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: both may be the same colour
          <ColourDisc key={index} colour={colour} size={22} />
        ))}
      </View>
    </PressableSpring>
  );
}

/**
 * The selected colours come after card and mark in the style arrays above and so win over the
 * neutral borders set here.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    padding: spacing.md,
    backgroundColor: PLAYER_DARK.surface,
    borderWidth: 1,
    borderColor: PLAYER_DARK.border,
    borderRadius: radius.md,
  },
  disabled: { opacity: 0.45 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderWidth: 2,
    borderColor: PLAYER_DARK.textMuted,
    borderRadius: 9,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  texts: { flex: 1 },
  title: { fontSize: 14, lineHeight: 19, fontWeight: '700', color: PLAYER_DARK.text },
  subtitle: { color: PLAYER_DARK.textMuted },
  colours: { flexDirection: 'row', gap: 4 },
});
