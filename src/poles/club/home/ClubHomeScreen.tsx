import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { ClubErrorState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSkeleton } from '@/kits/club/components/ClubSkeleton';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';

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

export function ClubHomeScreen() {
  const { club } = useClubTheme();
  const person = useSessionProfile()?.display_name;
  return (
    <ClubPurposePane
      id="today"
      subtitle={[club?.name, person].filter(Boolean).join(' · ')}
      lead={<Briefing />}
      text="Vous trouverez ici la journée de votre club : équipes, licenciés et demandes à traiter."
    />
  );
}
