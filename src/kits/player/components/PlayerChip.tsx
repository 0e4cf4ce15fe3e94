/*
 * Dresses the shared Chip in the player's colours and lays chips out in wrapping rows. PlayerChip
 * hands its remaining props on to Chip and reads selected among them to choose border, fill and
 * text colour. The selection itself is the caller's to keep; ChipRow only arranges its children
 * and gives the group a role and a name for assistive technology.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip, type ChipProps } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing } from '@/design/tokens';

/**
 * Both are left out because PlayerChip sets them itself, so passing either is a type error.
 */
interface PlayerChipProps extends Omit<ChipProps, 'pillStyle' | 'children'> {
  label: string;
}

/** One of several choices, in the player's colours. */
export function PlayerChip({ label, ...chip }: PlayerChipProps) {
  const { accent, accentSoft, surfaceRaised, borderStrong } = usePlayerThemeColors();
  // Only colours differ here; the border stays 1 wide in both states, so this look does not resize
  // the chip.
  const look = chip.selected
    ? { borderColor: accent, backgroundColor: accentSoft }
    : { borderColor: borderStrong, backgroundColor: surfaceRaised };
  return (
    <Chip {...chip} pillStyle={[styles.pill, look]}>
      <KorvelText variant="caption" accent={chip.selected} style={[styles.label, !chip.selected && styles.plain]}>
        {label}
      </KorvelText>
    </Chip>
  );
}

interface RowProps {
  name: string;
  role: 'radiogroup' | 'group' | 'tablist';
  /** For many short chips. */
  tight?: boolean;
  children: ReactNode;
}

/** Chips that wrap: a mouse can't scroll a row sideways. */
export const ChipRow = ({ name, role, tight, children }: RowProps) => (
  <View role={role} aria-label={name} style={[styles.row, tight && styles.tight]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  tight: { columnGap: 2 },
  pill: { borderWidth: 1 },
  label: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
  plain: { color: '#FFFFFF' },
});
