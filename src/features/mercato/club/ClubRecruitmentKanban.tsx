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
import { useRecruitmentBoard } from './useRecruitmentBoard';

/** The applications to the club's posts, moved from column to column. */
export function ClubRecruitmentKanban({ profile }: { profile: User }) {
  const { board, applications, move, isRowBusy } = useRecruitmentBoard(profile);
  const { openMercato } = useTabCommands();
  return (
    <View style={styles.board}>
      <KorvelText variant="section" accessibilityRole="header">
        Pipeline externe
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
              onMove={move}
              isBusy={isRowBusy}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

interface ColumnProps {
  column: AmateurRecruitmentColumn;
  applications: readonly RecruitmentApplication[];
  onMove: (id: string, to: ClubApplicationStage) => Promise<void>;
  isBusy: (id: string) => boolean;
}

function Column({ column: { label, advanceTo }, applications, onMove, isBusy }: ColumnProps) {
  return (
    <View style={styles.column}>
      <KorvelText variant="section">{`${label} · ${applications.length}`}</KorvelText>
      {applications.map(({ id, player_name, cover_letter, pipeline_stage }) => (
        <KorvelSurface key={id} role="group" aria-label={player_name} variant="module" style={styles.card}>
          <KorvelText variant="section" numberOfLines={2}>
            {player_name || 'Joueur'}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={2}>
            {cover_letter.replace(/\s+/g, ' ').trim() || 'Sans message'}
          </KorvelText>
          {advanceTo && (
            <KorvelButton
              size="sm"
              label={`→ ${CLUB_APPLICATION_STAGE_LABELS[advanceTo]}`}
              disabled={isBusy(id)}
              onPress={() => void onMove(id, advanceTo)}
            />
          )}
          {pipeline_stage !== 'hired' && (
            <KorvelButton
              size="sm"
              variant="ghost"
              label="Refuser"
              disabled={isBusy(id)}
              onPress={() => void onMove(id, 'rejected')}
            />
          )}
        </KorvelSurface>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  board: { gap: spacing.sm },
  columns: { gap: spacing.md, paddingVertical: spacing.sm },
  column: { width: 168, gap: spacing.sm },
  card: { gap: spacing.sm, padding: spacing.md },
});
