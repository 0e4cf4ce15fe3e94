/*
 * Shows a club's outside applications as columns of cards and lets staff move a card forward or
 * refuse it. The board hook supplies the applications and the move command; a press in a column
 * goes through advance, which decides whether the move can run at once or needs an answer first. A
 * refusal and a trial open their dialogs through state, and the dialog's confirmation makes the
 * move. Hiring waits for a yes or no, and other stages move directly.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  AMATEUR_RECRUITMENT_COLUMNS,
  type AmateurRecruitmentColumn,
  CLUB_APPLICATION_STAGE_LABELS,
  type ClubApplicationStage,
} from '@/core/records/applicationPipeline';
import type { RecruitmentApplication } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { loadError } from '@/core/useLatest';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useTabCommands } from '@/navigation/tabNavigation';
import { confirm } from '@/platform/dialog';
import { RefusalDialog } from '../posts/review/RefusalDialog';
import { TrialDialog } from '../posts/review/TrialDialog';
import { useRecruitmentBoard } from './useRecruitmentBoard';

/** The applications to the club's posts, moved from column to column. */
export function ClubRecruitmentKanban({ profile }: { profile: User }) {
  // The board carries the state of the read (loading, failed, ready, older pages), while
  // applications is what the columns show. It can be undefined, and then neither the empty message
  // nor the columns appear.
  const { board, applications, move, isRowBusy } = useRecruitmentBoard(profile);
  const { openMercato } = useTabCommands();
  // The application whose refusal is being written; the dialog is visible while this is set, and
  // closing clears it. An empty reason is passed on as undefined, not as an empty string.
  const [refused, setRefused] = useState<RecruitmentApplication>();
  // The application for which a trial is being arranged. Its move carries the date and place from
  // the dialog, so it can't start before they are given.
  const [tried, setTried] = useState<RecruitmentApplication>();

  /** What the player hears of is asked for first. */
  async function advance(application: RecruitmentApplication, to: ClubApplicationStage): Promise<void> {
    // Nothing is moved yet here: the state opens the dialog, and leaving that dialog without
    // confirming keeps the application where it is.
    if (to === 'rejected') return setRefused(application);
    if (to === 'trial') return setTried(application);
    // With || an empty name is replaced as well as a missing one, so the question never reads
    // "Recruter  ?".
    const name = application.player_name || 'ce joueur';
    // The left side is true for any stage but 'hired', so the dialog is skipped for those. For
    // 'hired' the result is the answer to the question, and a no ends here without a move.
    const isSure =
      to !== 'hired' ||
      (await confirm({
        title: `Recruter ${name} ?`,
        message: 'Votre réponse lui est envoyée, et ne se reprend pas.',
        confirm: 'Recruter',
      }));
    if (isSure) await move(application.id, to);
  }
  // The empty message looks at the whole list, not at the columns. An application whose stage
  // belongs to no column still counts as one, so the columns are then drawn with 0 in their
  // titles.
  return (
    <View style={styles.board}>
      <KorvelText variant="section" accessibilityRole="header">
        Recrutement extérieur
      </KorvelText>
      <KorvelText variant="caption">
        Observé → Contacté → Essai → Intégré. Les montées internes passent par l’onglet Interne.
      </KorvelText>
      <ReadFailedBanner error={loadError(board)} onRetry={board.reload} />
      {board.status === 'loading' && <ListSpinner />}
      {applications?.length === 0 && (
        <>
          <KorvelText>Aucune candidature pour le moment. Publiez une annonce pour démarrer le suivi.</KorvelText>
          <KorvelButton icon="add" label="Publier une annonce" onPress={() => openMercato('create_post')} />
        </>
      )}
      {applications && applications.length > 0 && (
        <ScrollView horizontal contentContainerStyle={styles.columns}>
          {AMATEUR_RECRUITMENT_COLUMNS.map(column => (
            <Column
              key={column.key}
              column={column}
              applications={applications.filter(({ pipeline_stage }) => column.stages.includes(pipeline_stage))}
              onMove={advance}
              isBusy={isRowBusy}
            />
          ))}
        </ScrollView>
      )}
      {board.status === 'ready' && board.more && (
        <KorvelButton
          variant="ghost"
          label="Candidatures plus anciennes"
          loading={board.more.isLoading}
          onPress={board.more.load}
        />
      )}
      <RefusalDialog
        visible={refused !== undefined}
        onClose={() => setRefused(undefined)}
        onConfirm={reason => refused && void move(refused.id, 'rejected', { rejectionReason: reason || undefined })}
      />
      <TrialDialog
        playerName={tried?.player_name}
        onClose={() => setTried(undefined)}
        onConfirm={({ date, place }) => tried && void move(tried.id, 'trial', { trialDate: date, trialPlace: place })}
      />
    </View>
  );
}

/**
 * One column gets its definition and the applications already filtered to its stages, in the order
 * of the full list.
 */
interface ColumnProps {
  column: AmateurRecruitmentColumn;
  applications: readonly RecruitmentApplication[];
  /**
   * Receives the target stage, and may open a dialog instead of moving, so a press doesn't mean
   * that the card leaves the column.
   */
  onMove: (application: RecruitmentApplication, to: ClubApplicationStage) => Promise<void>;
  /**
   * Asked by application id, so a move in progress disables the buttons of that card and leaves
   * its neighbours usable.
   */
  isBusy: (id: string) => boolean;
}

/**
 * The forward target comes from the column, not from the card: cards in one column share it, and a
 * column without advanceTo has no forward button. Refusing is offered unless the application is
 * hired. The letter is flattened for its two lines, so "Bonjour,\n\n  coach" reads "Bonjour,
 * coach", and one made of blanks reads "Sans message".
 */
function Column({ column: { label, advanceTo }, applications, onMove, isBusy }: ColumnProps) {
  return (
    <View style={styles.column}>
      <KorvelText variant="section">{`${label} · ${applications.length}`}</KorvelText>
      {applications.map(application => (
        <KorvelSurface
          key={application.id}
          role="group"
          aria-label={application.player_name}
          variant="module"
          style={styles.card}
        >
          <KorvelText variant="section" numberOfLines={2}>
            {application.player_name || 'Joueur'}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={2}>
            {application.cover_letter.replace(/\s+/g, ' ').trim() || 'Sans message'}
          </KorvelText>
          {advanceTo && (
            <KorvelButton
              size="sm"
              label={`→ ${CLUB_APPLICATION_STAGE_LABELS[advanceTo]}`}
              disabled={isBusy(application.id)}
              onPress={() => void onMove(application, advanceTo)}
            />
          )}
          {application.pipeline_stage !== 'hired' && (
            <KorvelButton
              size="sm"
              variant="ghost"
              label="Refuser"
              disabled={isBusy(application.id)}
              onPress={() => void onMove(application, 'rejected')}
            />
          )}
        </KorvelSurface>
      ))}
    </View>
  );
}

/**
 * The fixed column width keeps the columns equal inside the horizontal scroll, whatever the length
 * of the names and letters.
 */
const styles = StyleSheet.create({
  board: { gap: spacing.sm },
  columns: { gap: spacing.md, paddingVertical: spacing.sm },
  column: { width: 168, gap: spacing.sm },
  card: { gap: spacing.sm, padding: spacing.md },
});
