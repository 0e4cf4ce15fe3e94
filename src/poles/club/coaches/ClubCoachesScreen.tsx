/*
 * Shows the club's coaches and switches in place to the page of one of them. The only state is the
 * uid of the open coach; the coach itself is looked up in the workspace at each render. The list
 * derives its cards and the teams without a coach from that same workspace, then feeds both to the
 * heading, the hero and the sections below. Opening a card and asking to assign end in the same
 * callback, which sets the uid.
 */
import { useMemo, useState } from 'react';
import { shownTeams, type Team } from '@/core/records/team';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubShortcuts } from '@/kits/club/components/ClubShortcuts';
import { ClubText } from '@/kits/club/components/ClubText';
import { type ClubWorkspace, useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { ClubCardGrid } from '../components/ClubCardGrid';
import { ClubListHeading } from '../components/ClubListHeading';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { ClubCoachDetail } from './ClubCoachDetail';
import { ClubCoachesGapHero } from './ClubCoachesGapHero';
import { ClubCoachListCard } from './ClubCoachListCard';
import {
  buildClubCoachListItems,
  listTeamsWithoutCoach,
  preferCoachForAssignment,
  resolveClubCoachesSubtitle,
} from './coachesList';

/** The club's coaches, or the page of one of them. */
export function ClubCoachesScreen() {
  const workspace = useClubWorkspace();
  const [coachUid, open] = useState<string>();
  // Looked up anew at each render, so the page gets fresh data after a refresh, and a coach who
  // has left the workspace brings the list back. The test for an open coach comes before the
  // placeholder, so an open page wins over it.
  const coach = workspace.coaches.find(({ uid }) => uid === coachUid);
  if (coach)
    return <ClubCoachDetail key={coach.uid} coach={coach} workspace={workspace} onBack={() => open(undefined)} />;
  return clubPlaceholder(workspace) ?? <CoachList workspace={workspace} onOpen={open} />;
}

/**
 * Kept apart from the screen so that its hooks run only when the list is drawn, after the early
 * returns above.
 */
function CoachList({ workspace, onOpen }: { workspace: ClubWorkspace; onOpen: (uid: string) => void }) {
  const nav = useClubShellNav();
  const { coaches, teams: allTeams, refresh, refreshing, error } = workspace;
  // The cards are built from all the teams, the gaps from the shown ones only. A hidden team can
  // therefore appear in a coach's label but is never counted as lacking a coach.
  const { items, gaps, teams } = useMemo(() => {
    const shown = shownTeams(allTeams);
    return { items: buildClubCoachListItems(coaches, allTeams), gaps: listTeamsWithoutCoach(shown), teams: shown };
  }, [coaches, allTeams]);
  // Without a shell navigation, nav is nullish and this press does nothing.
  const add = () => nav?.openCreate('coach');
  const seeTeams = () => nav?.requestNav('teams');

  // Opens a coach's page and writes nothing itself; the assignment is made from there. With no
  // coach in the club there is no one to open, so it leads to creating one.
  function assign() {
    // Works on the shown teams, so a coach who has only hidden teams counts as free here.
    const coach = preferCoachForAssignment(coaches, teams);
    if (coach) onOpen(coach.uid);
    else add();
  }
  return (
    <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
      <ClubBrandHeader
        isPaneTitle
        title="Coachs"
        subtitle={resolveClubCoachesSubtitle({ coachCount: coaches.length, withoutCoach: gaps.length })}
      />
      <ReadFailedBanner error={error} onRetry={refresh} />
      <ClubShortcuts
        shortcuts={[
          { label: 'Équipes', icon: 'football', onPress: seeTeams },
          { label: 'Inviter', icon: 'mail', onPress: add },
          { label: 'Créer', icon: 'add', onPress: add },
        ]}
      />
      <ClubCoachesGapHero
        count={gaps.length}
        teamNames={gaps.map(({ name }) => name)}
        onAssign={assign}
        onSeeTeams={seeTeams}
      />
      {items.length === 0 ? (
        <ClubEmptyState
          icon="school"
          title="Aucun coach pour l’instant"
          body="Invitez un coach ou créez un profil staff pour l’affecter à une catégorie."
          actionLabel="Ajouter un coach"
          onAction={add}
        />
      ) : (
        <ClubListHeading title="Annuaire" count={items.length} />
      )}
      <ClubCardGrid>
        {items.map((item, index) => (
          <ClubCoachListCard key={item.coach.uid} item={item} index={index} onPress={() => onOpen(item.coach.uid)} />
        ))}
      </ClubCardGrid>
      {gaps.length > 0 && <Gaps teams={gaps} onAssign={assign} />}
      <ClubSectionCard>
        <ClubActionRow
          icon="settings"
          label="Permissions"
          hint="Visibilité documents par rôle"
          onPress={() => nav?.requestNav('permissions')}
        />
      </ClubSectionCard>
      <ClubText variant="caption" muted>
        Rôles : Admin · Dirigeant · DS · Coach · Assistant.
      </ClubText>
    </ClubChapterScroll>
  );
}

/**
 * Each row runs the same onAssign without naming its team: pressing U15 or U17 opens the same
 * proposed coach. The team is then picked on that coach's page.
 */
const Gaps = ({ teams, onAssign }: { teams: readonly Team[]; onAssign: () => void }) => (
  <>
    <ClubListHeading title="À affecter" count={teams.length} />
    <ClubSectionCard>
      {teams.map(({ id, name }) => (
        <ClubActionRow
          key={id}
          icon="warning"
          label={name}
          hint="Sans coach — ouvrir un coach pour affecter"
          onPress={onAssign}
        />
      ))}
    </ClubSectionCard>
  </>
);
