/*
 * Gives a need its two buttons, edit and close, for both the internal and the external list.
 */
import { StyleSheet, View } from 'react-native';
import type { RosterNeed } from '@/core/records/rosterBoard';
import { KorvelButton } from '@/design/KorvelButton';
import { spacing } from '@/design/tokens';
import type { RosterBoard } from './useRosterBoard';

interface Props {
  need: RosterNeed;
  /**
   * Busy is asked by need id, so closing one need doesn't disable the button on another card.
   */
  commands: RosterBoard;
  /**
   * Gets the whole need, since the form fills its fields from it.
   */
  onEdit: (need: RosterNeed) => void;
}

/** What a club's staff do with their own need. */
export const NeedCommands = ({ need, commands, onEdit }: Props) => (
  <View style={styles.row}>
    <KorvelButton size="sm" variant="secondary" label="Modifier" onPress={() => onEdit(need)} />
    <KorvelButton
      size="sm"
      variant="ghost"
      label="Clôturer"
      disabled={commands.isRowBusy(need.id)}
      onPress={() => commands.closeNeed(need)}
    />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
