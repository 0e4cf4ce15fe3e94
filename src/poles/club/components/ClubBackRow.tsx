/*
 * Draws an arrow and a label as one pressable row, and hands the same callback to the row and to
 * `useBackPress`. Both ways back therefore end in the caller's `onBack`, which decides what is
 * shown next.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import { TOUCH_TARGET } from '@/design/tokens';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubRadius, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { useBackPress } from '@/motion/useBackPress';

/** Leads from a detail to its list, like the device's back button. */
export function ClubBackRow({ label, onBack }: { label: string; onBack: () => void }) {
  const { accentInk } = useClubTokens();
  useBackPress(onBack);
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Retour : ${label}`}
      onPress={() => onBack()}
      style={styles.row}
    >
      <Icon name="arrow-back" size={18} color={accentInk} />
      <ClubText style={[styles.label, { color: accentInk }]}>{label}</ClubText>
    </PressableSpring>
  );
}

/**
 * `alignSelf` keeps the row as narrow as its content, so the space beside it isn't pressable, and
 * `minHeight` keeps it tall enough to touch around an 18-point icon.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: clubSpace.sm,
    minHeight: TOUCH_TARGET,
    paddingRight: clubSpace.md,
    borderRadius: clubRadius.sm,
  },
  label: { fontWeight: '700' },
});
