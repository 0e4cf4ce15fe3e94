/*
 * Draws sponsor chips and the titled group that wraps them. Neither part holds state: the group
 * renders the children it is given, and a chip shows the `chosen` it receives. A press goes out
 * through `onPress`, and the look changes once the owner passes a new `chosen`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { choiceTraits } from '@/design/choiceTraits';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

/** Chips that wrap under their title. */
export const SponsorChipGroup = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <KorvelText variant="eyebrow" accessibilityRole="header" style={styles.title}>
      {title}
    </KorvelText>
    <View role="group" aria-label={title} style={styles.row}>
      {children}
    </View>
  </View>
);

interface ChipProps {
  label: string;
  /** A chosen radio chip is filled; a chosen checkbox chip is tinted. */
  kind: 'radio' | 'checkbox';
  chosen: boolean;
  onPress: () => void;
}

export function SponsorChip({ label, kind, chosen, onPress }: ChipProps) {
  // The ink must suit the fill below it: a chosen radio chip has the full primary colour behind
  // its label, a chosen checkbox chip a softer one. A chip that isn't chosen ignores this value.
  const chosenInk = kind === 'radio' ? SPONSOR_THEME.onPrimary : SPONSOR_THEME.text;
  return (
    <PressableSpring
      {...choiceTraits(kind, chosen, onPress)}
      accessibilityLabel={label}
      style={[styles.chip, chosen && styles[kind]]}
    >
      <KorvelText variant="caption" style={{ color: chosen ? chosenInk : SPONSOR_THEME.textSecondary }}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * `radio` and `checkbox` are looked up with `styles[kind]`, so their names must match the values
 * of `ChipProps.kind`. They follow `chip` in the style array and so override its border colour and
 * background.
 */
const styles = StyleSheet.create({
  group: { gap: spacing.md },
  title: { fontSize: 11, color: SPONSOR_THEME.textSecondary },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: SPONSOR_THEME.borderSubtle,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.surface,
  },
  // The purple alone hardly shows on black.
  radio: { borderColor: SPONSOR_THEME.goldLight, backgroundColor: SPONSOR_THEME.primary },
  checkbox: { borderColor: SPONSOR_THEME.goldLight, backgroundColor: SPONSOR_THEME.primarySoft },
});
