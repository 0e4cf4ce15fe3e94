/*
 * Shows a player's applications in a list and, beside or over it, the post opened from one of
 * them. The applications come from useSentApplications, and the loaded value feeds both the rows
 * and the subtitle. Pressing a card stores its post id here, which puts the post's screen in the
 * detail slot; going back from there clears the id.
 */
import { useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { loadedValue } from '@/core/useLatest';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { formatCount } from '@/i18n/format';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { MercatoListFrame } from '../MercatoListFrame';
import { RecruitmentPostScreen } from '../posts/RecruitmentPostScreen';
import { SentApplicationCard } from './SentApplicationCard';
import { type ApplicationWithPost, useSentApplications } from './useSentApplications';

/**
 * Undefined until the applications are loaded, so the frame gets no subtitle rather than a false
 * zero. Only PENDING counts as waiting: of five applications with two PENDING and one VIEWED it
 * says "2 en attente de réponse", and with none PENDING it falls back to the count of all five.
 */
function summaryOf(sent: ApplicationWithPost[] | undefined): string | undefined {
  if (!sent) return undefined;
  const pending = sent.filter(({ application }) => application.status === 'PENDING').length;
  return pending > 0 ? `${pending} en attente de réponse` : formatCount(sent.length, 'candidature(s) envoyée(s)');
}

/** What a player has applied for, and the answers. */
export function MyApplicationsScreen({ playerUid, onBack }: { playerUid: string; onBack: () => void }) {
  const sent = useSentApplications(playerUid);
  const profile = useSessionProfile();
  // This id also keys the post screen, so going from one post straight to another mounts a new
  // screen instead of keeping the first one's state.
  const [postId, setPostId] = useState<string>();
  const closePost = () => setPostId(undefined);
  return (
    <ListBesideDetail
      detail={
        postId ? <RecruitmentPostScreen key={postId} postId={postId} profile={profile} onBack={closePost} /> : undefined
      }
      onBack={closePost}
      empty={<ListEmptyPanel icon="briefcase" title="Mes candidatures" subtitle="Choisissez une annonce." />}
    >
      <MercatoListFrame title="Mes candidatures" subtitle={summaryOf(loadedValue(sent))} onBack={onBack}>
        <List
          source={sent}
          rows={loadedValue(sent)}
          keyOf={({ application }) => application.id}
          renderRow={row => <SentApplicationCard {...row} onOpenPost={setPostId} />}
          empty={
            <ListEmptyPanel
              icon="briefcase"
              title="Aucune candidature"
              subtitle="Parcourez le Mercato et postulez aux annonces qui vous correspondent."
            />
          }
        />
      </MercatoListFrame>
    </ListBesideDetail>
  );
}
