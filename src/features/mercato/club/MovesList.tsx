/*
 * Lists the proposed moves between a club's teams, with their status and score. Roles that decide
 * on moves also get a button for each step open from the present status, and a press hands the
 * move and the step to the board commands. The rules for who decides and which steps are open come
 * from rosterMoves, not from this list.
 */
import { StyleSheet, View } from 'react-native';
import { INTERNAL_MOVE_STATUS_LABELS, type InternalMove } from '@/core/records/rosterBoard';
import type { UserRole } from '@/core/roles';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { decidesMoves, MOVE_STEP_LABELS, openMoveSteps } from '@/services/recruitment/rosterMoves';
import type { RosterBoard } from './useRosterBoard';

interface Props {
  help: string;
  /**
   * A move may lack a score. The check is against undefined, so a score of 0 still reads "0 %",
   * while a missing one leaves the status alone without a separator.
   */
  moves: readonly InternalMove[];
  /**
   * A role that doesn't decide sees the same cards without the buttons.
   */
  role: UserRole;
  /**
   * Asked twice per button: with the step, to spin the pressed one, and without it, to disable the
   * whole row so that a second decision can't be pressed meanwhile.
   */
  commands: RosterBoard;
}

/** The proposed moves inside the club, which its management decides. */
export const MovesList = ({ help, moves, role, commands }: Props) => (
  <>
    <KorvelText muted>{help}</KorvelText>
    {moves.length === 0 && (
      <KorvelText muted>Aucune proposition. Proposez une montée depuis le vivier (onglet Dans mon club).</KorvelText>
    )}
    {moves.map(move => (
      <KorvelSurface key={move.id} variant="module" style={styles.card}>
        <KorvelText variant="section">{move.player_name}</KorvelText>
        <KorvelText>{`${move.from_team_label} vers ${move.to_team_label}`}</KorvelText>
        <KorvelText variant="caption" accent>
          {[INTERNAL_MOVE_STATUS_LABELS[move.status], move.match_score !== undefined && `${move.match_score} %`]
            .filter(Boolean)
            .join(' · ')}
        </KorvelText>
        {decidesMoves(role) && (
          <View style={styles.steps}>
            {openMoveSteps(move.status).map(step => (
              <KorvelButton
                key={step}
                size="sm"
                variant={step === 'declined' ? 'ghost' : 'primary'}
                label={MOVE_STEP_LABELS[step]}
                loading={commands.isRowBusy(move.id, step)}
                disabled={commands.isRowBusy(move.id)}
                onPress={() => void commands.decide(move, step)}
              />
            ))}
          </View>
        )}
      </KorvelSurface>
    ))}
  </>
);

const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
});
