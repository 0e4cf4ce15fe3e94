/*
 * Puts the admin colours on the shared choice chip and lays such chips out in a wrapping row. The
 * parent holds the choice: `active` sets both the selected state and the colours, so the two can't
 * disagree.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip as ChoiceChip } from '@/design/Chip';
import type { ChoiceRole } from '@/design/choiceTraits';
import { AdminText } from './AdminText';
import { ADMIN_TOKENS, adminSpace } from './adminTokens';

interface Props {
  label: string;
  active: boolean;
  onPress: () => void;
  /** "checkbox" for a filter that goes on and off by itself. */
  role?: ChoiceRole;
}

export const Chip = ({ label, active, onPress, role = 'radio' }: Props) => (
  <ChoiceChip role={role} selected={active} onPress={onPress} pillStyle={active ? styles.active : styles.inactive}>
    <AdminText variant="caption" color={active ? ADMIN_TOKENS.champagneBright : ADMIN_TOKENS.muted}>
      {label}
    </AdminText>
  </ChoiceChip>
);

/**
 * The label isn't drawn; it names the group for screen readers.
 */
export const ChipRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <View role="group" aria-label={label} style={styles.row}>
    {children}
  </View>
);

/**
 * The gap is horizontal only, so space between wrapped lines has to come from the chips.
 */
const styles = StyleSheet.create({
  active: { borderColor: ADMIN_TOKENS.accent, backgroundColor: ADMIN_TOKENS.accentSoft },
  inactive: { borderColor: ADMIN_TOKENS.border, backgroundColor: ADMIN_TOKENS.surfaceRaised },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: adminSpace.sm },
});
