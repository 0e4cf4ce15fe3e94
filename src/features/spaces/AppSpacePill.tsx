/*
 * Draws one choice of a radio group. The pill stores nothing: the caller says through `active`
 * whether it is chosen, and learns of a press through `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { APP_SPACE_LABELS, type AppSpace } from '@/core/lines/appSpaces';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  space: AppSpace;
  active: boolean;
  onPress: () => void;
}

/** One of the spaces between which a player chooses. */
export function AppSpacePill({ space, active, onPress }: Props) {
  const colors = useThemeColors();
  // Both looks set a border colour, so the border's width stays and the pill doesn't change size
  // when the choice moves.
  const look = active
    ? { backgroundColor: colors.accent, borderColor: colors.accent }
    : { backgroundColor: colors.surface, borderColor: colors.border };
  // The label loses its leading "Korvel " only, so "Korvel Jeunes" reads "Jeunes" here while the
  // banner keeps the full name.
  return (
    <Pressable role="radio" aria-checked={active} onPress={onPress} style={[styles.pill, look]}>
      <KorvelText
        variant="caption"
        style={[styles.label, { color: active ? readableInk(colors.accent) : colors.text }]}
      >
        {APP_SPACE_LABELS[space].replace(/^Korvel /, '')}
      </KorvelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
    borderWidth: 1,
  },
  label: { fontWeight: '600' },
});
