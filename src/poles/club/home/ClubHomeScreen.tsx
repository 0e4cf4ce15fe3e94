import { useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { ClubEmptyState, ClubErrorState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSkeleton } from '@/kits/club/components/ClubSkeleton';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { ScreenStack } from '@/motion/ScreenStack';
import { lazyScreens } from '@/navigation/lazyScreens';

const { CreateClubScreen } = lazyScreens(() => import('@/features/clubs/CreateClubScreen'));

function Briefing() {
  const { club, loading, failed, refresh, statusLabel, statusTone, briefingHeadline, briefingSummary } =
    useClubWorkspace();
  const { refreshClub } = useClubTheme();
  if (failed) return <ClubErrorState onRetry={() => Promise.all([refresh(), refreshClub()])} />;
  if (!club) return loading ? <ClubSkeleton height={120} /> : null;
  return (
    <ClubSectionCard>
      <ClubStatusPill label={statusLabel} tone={statusTone} />
      <ClubText variant="h3">{briefingHeadline}</ClubText>
      <ClubText variant="caption" muted>
        {briefingSummary}
      </ClubText>
    </ClubSectionCard>
  );
}

/** For an account without a club, which can found one here. */
function NoClub({ onCreate }: { onCreate: () => void }) {
  return (
    <ClubEmptyState
      icon="football"
      title="Aucun club rattaché"
      body="Le Pôle Club a besoin d’une structure liée. Créez votre club pour voir Accueil, équipes et matchs."
      actionLabel="Créer mon club"
      onAction={onCreate}
    />
  );
}

export function ClubHomeScreen() {
  const { club } = useClubTheme();
  const profile = useSessionProfile();
  const { isRead, clubId, refresh } = useClubWorkspace();
  const [isCreating, setCreating] = useState(false);
  const close = () => setCreating(false);
  return (
    <ScreenStack
      onBack={close}
      pushed={
        isCreating && profile ? <CreateClubScreen profile={profile} onBack={close} onCreated={refresh} /> : undefined
      }
    >
      <ClubPurposePane
        id="today"
        subtitle={[club?.name, profile?.display_name].filter(Boolean).join(' · ')}
        lead={isRead && !clubId ? <NoClub onCreate={() => setCreating(true)} /> : <Briefing />}
        text="Vous trouverez ici la journée de votre club : équipes, licenciés et demandes à traiter."
      />
    </ScreenStack>
  );
}
