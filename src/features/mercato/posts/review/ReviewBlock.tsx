/*
 * Joins the two halves of a post's review: suggested players above, received applications below.
 * The applications are loaded first in the flow of data, because the uids found in them are what
 * the suggestions leave out. Each card turns its buttons into status changes, or into one of two
 * local states that open the trial dialog or the documents sheet for that application.
 */
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RecruitmentApplication, RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { loadedValue } from '@/core/useLatest';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { spacing } from '@/design/tokens';
import { useTabCommands } from '@/navigation/tabNavigation';
import { ApplicationDocsSheet } from './ApplicationDocsSheet';
import { ApplicationReviewCard } from './ApplicationReviewCard';
import { RecruiterRecommendationsPanel } from './RecruiterRecommendationsPanel';
import { TrialDialog } from './TrialDialog';
import { type Applicant, useApplicationReview } from './useApplicationReview';
import { useRecruiterRecommendations } from './useRecruiterRecommendations';

interface Props {
  post: RecruitmentPost;
  profile: User;
  onViewPlayer?: (uid: string) => void;
}

/**
 * Stands in until the applications are loaded, so that the list of uids is empty rather than
 * undefined.
 */
const NOBODY: Applicant[] = [];

/** What the people who manage a post see of it: who could be asked, and who has applied. */
export function ReviewBlock({ post, profile, onViewPlayer }: Props) {
  const { applicants, isRowBusy, setStatus, scheduleTrial, shareDocuments } = useApplicationReview(post.id, profile);
  const { openCarpool } = useTabCommands();
  // This state and the next hold the application as it was listed when its button was pressed; a
  // later reload of the list doesn't replace it.
  const [documentsOf, setDocumentsOf] = useState<RecruitmentApplication>();
  const [tried, setTried] = useState<RecruitmentApplication>();
  const rows = loadedValue(applicants);
  // Memoized because the recommendations hook compares this array by identity: a new one at each
  // render would rank the players again each time. Until the applications are loaded nobody is
  // left out, and the ranking is redone once they are.
  const appliedUids = useMemo(() => (rows ?? NOBODY).map(({ application }) => application.player_uid), [rows]);
  const recommendations = useRecruiterRecommendations(post, appliedUids);

  // Every callback closes over one application, so the card needs to know neither ids nor the
  // review hook. Only a refusal carries a reason.
  const cardOf = ({ application, pulseScore }: Applicant) => (
    <ApplicationReviewCard
      application={application}
      pulseScore={pulseScore}
      busy={isRowBusy(application.id)}
      onViewProfile={onViewPlayer && (() => onViewPlayer(application.player_uid))}
      onMarkViewed={() => setStatus(application, 'VIEWED')}
      onMarkInProgress={() => setStatus(application, 'IN_PROGRESS')}
      onAccept={() => setStatus(application, 'ACCEPTED')}
      onReject={reason => setStatus(application, 'REJECTED', reason)}
      onScheduleTrial={() => setTried(application)}
      onOpenDocs={() => setDocumentsOf(application)}
      onOpenCarpool={() => openCarpool({ chapter: 'proposer' })}
    />
  );
  // The trial dialog stays mounted and opens by its player name, whereas the documents sheet is
  // mounted per opening. The trial dialog calls `onClose` before `onConfirm`; that works because
  // `tried` is this render's constant, and clearing the state doesn't change what `onConfirm`
  // still sees.
  return (
    <>
      <RecruiterRecommendationsPanel {...recommendations} onViewPlayer={onViewPlayer} />
      <KorvelSurface variant="module" style={styles.card}>
        <KorvelText variant="eyebrow">{rows ? `Candidatures (${rows.length})` : 'Candidatures'}</KorvelText>
        <InlineList
          source={applicants}
          rows={rows}
          keyOf={({ application }) => application.id}
          renderRow={cardOf}
          empty={<KorvelText muted>Aucune candidature pour le moment.</KorvelText>}
        />
      </KorvelSurface>
      <TrialDialog
        playerName={tried?.player_name}
        onClose={() => setTried(undefined)}
        onConfirm={trial => tried && void scheduleTrial(tried, trial)}
      />
      {documentsOf && (
        <ApplicationDocsSheet
          application={documentsOf}
          uploaderUid={profile.uid}
          onClose={() => setDocumentsOf(undefined)}
          onSave={documents => shareDocuments(documentsOf, documents)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md, padding: spacing.lg } });
