/*
 * Draws one radio option as a coloured pill. It holds no state: the parent says whether it is
 * chosen and changes that in `onPress`.
 */
import { Chip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';

/** One of several answers in a form. */
export function ChoicePill({ label, chosen, onPress }: { label: string; chosen: boolean; onPress: () => void }) {
  const { surface, border, textSecondary } = useThemeColors();
  const accent = useAccent();
  // The accent fills the chosen pill, so its text colour is derived from the accent by
  // `readableInk` instead of the theme.
  const look = chosen
    ? { backgroundColor: accent, borderColor: accent }
    : { backgroundColor: surface, borderColor: border };
  return (
    <Chip role="radio" selected={chosen} onPress={onPress} pillStyle={look}>
      <KorvelText variant="caption" style={{ color: chosen ? readableInk(accent) : textSecondary }}>
        {label}
      </KorvelText>
    </Chip>
  );
}
