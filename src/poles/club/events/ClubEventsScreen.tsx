/*
 * Shows the club's tournaments and opens the wizard over them. The outer screen waits for a club
 * and a profile, then hands their ids and the name to `Events`. `Events` keeps what is opened: a
 * press in the organisation card sets it, which pushes the wizard, and going back clears it and
 * reloads the tournaments.
 */
import { useState } from 'react';
import type { ClubTournament } from '@/core/records/clubTournament';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { clubTournamentPoolsHonesty } from '@/features/assistants/honestyCopy';
import { ClubEventOrganization } from '@/features/tournaments/club/ClubEventOrganization';
import { ClubTournamentWizard } from '@/features/tournaments/club/ClubTournamentWizard';
import { useClubTournaments } from '@/features/tournaments/club/useClubTournaments';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { showMessage } from '@/platform/dialog';
import { clubPlaceholder } from '../components/clubPlaceholder';

/**
 * Read once when the module loads, and shared by the card and by the message it opens.
 */
const POOLS = clubTournamentPoolsHonesty();

const explainPools = () =>
  showMessage(POOLS.title, 'Dans Organisation, créez un tournoi club puis utilisez « Générer poules & calendrier ».');

const Header = () => <ClubBrandHeader isPaneTitle title="Événements" subtitle="Tournois · organisation · poules" />;

export function ClubEventsScreen() {
  const workspace = useClubWorkspace();
  const profile = useSessionProfile();
  const { clubId } = workspace;
  // The key drops an open wizard when the club changes, so that it can't go on with another club's
  // tournament.
  if (clubId && profile)
    return <Events key={clubId} clubId={clubId} userId={profile.uid} organizerName={profile.display_name} />;
  // Loading and failure come first; the hint to link a club appears only after the records have
  // been read.
  return (
    clubPlaceholder(workspace) ?? (
      <ClubChapterScroll>
        <Header />
        <ClubEmptyState icon="flag" title="Événements" body="Liez un club pour organiser tournois et stages." />
      </ClubChapterScroll>
    )
  );
}

/**
 * Passed on whole to both the organisation card and the wizard.
 */
interface Organizer {
  clubId: string;
  userId: string;
  organizerName: string;
}

function Events(organizer: Organizer) {
  // The tournament is wrapped in an object to tell two cases apart: undefined means that no wizard
  // is open, while an object without a tournament opens the wizard with none given.
  const [opened, setOpened] = useState<{ tournament?: ClubTournament }>();
  const { refresh } = useClubTournaments(organizer.clubId);
  // Serves both the wizard's own back button and the stack's. The list returns at once, and the
  // reload then brings in what the wizard may have changed.
  function close(): void {
    setOpened(undefined);
    void refresh();
  }
  return (
    <ScreenStack pushed={opened && <ClubTournamentWizard {...organizer} {...opened} onBack={close} />} onBack={close}>
      <ClubChapterScroll onRefresh={refresh}>
        <Header />
        <ClubSectionCard title="Organisation">
          <ClubEventOrganization {...organizer} onOpenTournament={tournament => setOpened({ tournament })} />
        </ClubSectionCard>
        <ClubSectionCard title={POOLS.title}>
          <ClubText muted>{POOLS.body}</ClubText>
          <ClubActionRow icon="flag" label={POOLS.cta} hint={POOLS.hint} onPress={explainPools} />
        </ClubSectionCard>
      </ClubChapterScroll>
    </ScreenStack>
  );
}
