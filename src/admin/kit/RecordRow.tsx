/*
 * Draws one list record as a card with up to two press targets side by side: an optional checkbox
 * mark and the body. It keeps no state of its own; open and selected come in as props, and a press
 * only calls back, so nothing changes on screen until the parent renders again with new values.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { currentTraits } from '@/design/choiceTraits';
import { AdminBadge } from './AdminBadge';
import { AdminPressable } from './adminMotion';
import { ADMIN_TOKENS, adminLayout, adminSpace, adminSurfaceCard } from './adminTokens';

interface Props {
  /**
   * Used only in the spoken label of the mark. The visible text of the row comes from `children`.
   */
  name: string;
  isOpen: boolean;
  /**
   * Can be true together with `isOpen`. The selected style comes last in the list, so the accent
   * border wins while the raised background of the open row stays.
   */
  isSelected: boolean;
  /** Shows the mark that selects the row. A long press does it too. */
  hasMark: boolean;
  onOpen: () => void;
  /**
   * Gets no new value, so the parent has to flip its own selection. It is shared by the mark and
   * the long press.
   */
  onToggle: () => void;
  /** At the end of the row. */
  badges?: ReactNode;
  children: ReactNode;
}

/** One record of a list that can be opened, and selected for a group command. */
export const RecordRow = ({ name, isOpen, isSelected, hasMark, onOpen, onToggle, badges, children }: Props) => (
  <View style={[styles.card, isOpen && styles.open, isSelected && styles.selected]}>
    {hasMark && (
      <AdminPressable
        accessibilityRole="checkbox"
        aria-checked={isSelected}
        accessibilityLabel={`Sélectionner ${name}`}
        onPress={onToggle}
        style={styles.mark}
      >
        <AdminBadge label={isSelected ? '✓' : '○'} tone={isSelected ? 'accent' : 'info'} />
      </AdminPressable>
    )}
    <AdminPressable
      accessibilityRole="button"
      {...currentTraits(isOpen)}
      onPress={onOpen}
      onLongPress={onToggle}
      style={[styles.row, hasMark && styles.afterMark]}
    >
      <View style={styles.texts}>{children}</View>
      <View style={styles.badges}>{badges}</View>
    </AdminPressable>
  </View>
);

/**
 * In `card` the shadow resets must follow the spread, or the shadow of `adminSurfaceCard` would
 * come back. `afterMark` drops the left padding from 12 to 0 because the mark, 44 wide, already
 * sets the text in.
 */
const styles = StyleSheet.create({
  card: { ...adminSurfaceCard(), flexDirection: 'row', boxShadow: 'none', elevation: 0 },
  open: { backgroundColor: ADMIN_TOKENS.surfaceRaised, borderColor: ADMIN_TOKENS.borderStrong },
  selected: { borderColor: ADMIN_TOKENS.accent },
  mark: { alignItems: 'center', justifyContent: 'center', width: adminLayout.hitTarget },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.md,
    minHeight: adminLayout.listRowMinHeight,
    padding: adminSpace.md,
  },
  afterMark: { paddingLeft: 0 },
  texts: { flex: 1, gap: 2, minWidth: 0 },
  badges: { alignItems: 'flex-end', gap: adminSpace.xs },
});
