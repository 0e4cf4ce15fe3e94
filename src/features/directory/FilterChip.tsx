/*
 * Draws one filter of a directory as a chip that looks and reads as checked while active. The
 * parent owns the value and works out the next one on each press.
 */
import { Chip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  label: string;
  /** After the label. */
  value?: string;
  /**
   * Passed apart from value, so a filter without a value can also be on.
   */
  active: boolean;
  onPress: () => void;
}

/** A filter that each press sets to its next value. */
export function FilterChip({ label, value, active, onPress }: Props) {
  const { surface, border, accentSoft } = useThemeColors();
  const accent = useAccent();
  // Empty parts are dropped before joining: 'Ville' with 'Lyon' reads 'Ville · Lyon', and 'Ville'
  // alone has no trailing dot.
  return (
    <Chip
      role="checkbox"
      selected={active}
      onPress={onPress}
      pillStyle={
        active
          ? { backgroundColor: accentSoft, borderColor: accent }
          : { backgroundColor: surface, borderColor: border }
      }
    >
      <KorvelText variant="caption" accent={active}>
        {[label, value].filter(Boolean).join(' · ')}
      </KorvelText>
    </Chip>
  );
}
