/*
 * Shows one coach with their profile, teams, coming events and contacts, and lets the club assign
 * them to teams or remove them. Teams and club come from the workspace, while the schedule and the
 * contact details are read separately, so each can be loading or failed on its own. The coach's
 * teams and the candidates are derived from the workspace's teams on each render, and the
 * workspace's refresh is handed to the hooks that change them.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import { shownTeams, type Team } from '@/core/records/team';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import type { IconName } from '@/design/iconNames';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useLeaving } from '@/features/clubs/useLeaving';
import { formatCount } from '@/i18n/format';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { ClubBackRow } from '../components/ClubBackRow';
import { ClubContactRows } from '../components/ClubContactRows';
import { eventWhenLabel } from '../components/eventWhenLabel';
import { candidateTeams, teamsForCoach } from './coachesList';
import { useCoachAssignment } from './useCoachAssignment';
import { useCoachSchedule } from './useCoachSchedule';

/**
 * Defined outside the component so that useLatest gets the same function on each render; the uids
 * are passed as arguments instead of being captured.
 */
const readWithContacts = (uid: string, viewerUid?: string): Promise<PublicUser | null> =>
  usersService.getPublicById(uid, { viewerUid });

interface Props {
  coach: PublicUser;
  workspace: ClubWorkspace;
  onBack: () => void;
}

/** A coach's page, where the club chooses their teams. */
export function ClubCoachDetail({ coach, workspace, onBack }: Props) {
  const nav = useClubShellNav();
  const { teams, club, clubId, refresh, refreshing, error } = workspace;
  // The workspace is refreshed before the page closes, so the way back waits for the refresh to
  // end.
  const leaving = useLeaving(async () => {
    await refresh();
    onBack();
  });
  // The coach's own teams are looked for among all the teams, the candidates just among those that
  // shownTeams keeps.
  const own = teamsForCoach(teams, coach.uid);
  const candidates = candidateTeams(shownTeams(teams), coach.uid);
  const { assign, remove, isBusy } = useCoachAssignment(coach, refresh);
  const schedule = useCoachSchedule(
    clubId,
    own.map(({ id }) => id),
  );
  // Until this read succeeds, the contact rows fall back on the coach that was passed in.
  const contacts = useLatest(readWithContacts, coach.uid, useSessionProfile()?.uid);
  const { job_title, diploma, license_number } = coach.profile;

  // Neither promise is awaited; the spinner follows the workspace's refreshing flag and isBusy
  // instead.
  function reload() {
    void refresh();
    void schedule.reload();
  }
  // The Set keeps a job title equal to the diploma from showing twice: "BEF" for both gives "BEF",
  // and "Staff technique" appears when both are blank. The banner shows one error at a time, the
  // workspace's first. A failed schedule hides its card, because the banner already reports it.
  // While a removal is under way its row has no onPress, so it can't be started twice.
  return (
    <ClubChapterScroll button="corner" refreshing={refreshing || isBusy} onRefresh={reload}>
      <ClubBackRow label="Coachs" onBack={onBack} />
      <ClubBrandHeader
        title={coach.display_name || 'Coach'}
        subtitle={[...new Set([job_title, diploma])].filter(Boolean).join(' · ') || 'Staff technique'}
      />
      <ReadFailedBanner error={error ?? loadError(schedule) ?? loadError(contacts)} onRetry={reload} />
      <ClubSectionCard title="Profil">
        <ClubStatusPill
          label={own.length > 0 ? formatCount(own.length, 'équipe') : 'Non affecté'}
          tone={own.length > 0 ? 'ok' : 'warn'}
        />
        <ClubText>{`Rôle : ${coach.role === 'coach' ? 'Coach' : coach.role}`}</ClubText>
        <ClubText>{`Diplôme : ${diploma || '—'}`}</ClubText>
        <ClubText>{`Titre : ${job_title || '—'}`}</ClubText>
        <ClubText>{`Licence coach : ${license_number || '—'}`}</ClubText>
      </ClubSectionCard>
      <ClubSectionCard title="Équipes affectées">
        {own.length === 0 && <ClubText muted>Aucune équipe — choisissez une affectation ci-dessous.</ClubText>}
        {own.map(team => (
          <ClubActionRow
            key={team.id}
            icon="football"
            label={team.name}
            hint={team.category}
            trailing={
              <ClubButton
                variant="ghost"
                label="Retirer"
                name={`Retirer de ${team.name}`}
                disabled={isBusy}
                onPress={() => remove(team)}
              />
            }
          />
        ))}
      </ClubSectionCard>
      {candidates.length > 0 && <Candidates teams={candidates} onAssign={assign} />}
      {schedule.status !== 'failed' && (
        <ClubSectionCard title="Planning à venir">
          <Schedule
            matches={loadedValue(schedule)?.matches}
            trainings={loadedValue(schedule)?.trainings}
            onOpen={id => nav?.requestNav(id)}
          />
        </ClubSectionCard>
      )}
      <ClubSectionCard title="Contact & actions">
        <ClubContactRows
          person={loadedValue(contacts) ?? coach}
          mailHint="Écrire un e-mail"
          phoneHint="Appeler"
          isLoading={contacts.status === 'loading'}
        />
        <ClubActionRow icon="chat" label="Ouvrir la communication" onPress={() => nav?.requestNav('communication')} />
        <ClubActionRow icon="people" label="Voir les équipes" onPress={() => nav?.requestNav('teams')} />
        {club && (
          <ClubActionRow
            icon="log-out"
            label="Retirer du club"
            hint="Ses droits dans le club s’arrêtent aussitôt"
            onPress={leaving.isBusy ? undefined : () => leaving.remove(coach, club)}
          />
        )}
      </ClubSectionCard>
    </ClubChapterScroll>
  );
}

/**
 * A team without any coach is marked as a priority in its hint; the order of the list is left as
 * it came.
 */
const Candidates = ({ teams, onAssign }: { teams: readonly Team[]; onAssign: (team: Team) => void }) => (
  <ClubSectionCard title="Affecter à">
    {teams.map(team => (
      <ClubActionRow
        key={team.id}
        icon="add"
        label={team.name}
        hint={team.coach_uids.length === 0 ? 'Sans coach — prioritaire' : 'Toucher pour affecter'}
        onPress={() => onAssign(team)}
      />
    ))}
  </ClubSectionCard>
);

interface ScheduleProps {
  /** Undefined until they are read. */
  matches?: readonly TeamEvent[];
  trainings?: readonly TeamEvent[];
  /**
   * Gets the id of a pane, not of an event: a press on a row opens the matches or the trainings as
   * a whole.
   */
  onOpen: (navId: string) => void;
}

function Schedule({ matches, trainings, onOpen }: ScheduleProps) {
  // Undefined means not read yet and an empty list means nothing planned. Keep them apart, or a
  // coach would seem to have no events while they load.
  if (!matches || !trainings) return <ClubText muted>Chargement…</ClubText>;
  if (matches.length + trainings.length === 0)
    return <ClubText muted>Aucun événement planifié sur les équipes de ce coach.</ClubText>;
  // Returns the function that map calls for each event, so both lists share one row and differ in
  // icon, fallback title and pane.
  const row = (icon: IconName, name: string, navId: string) => (event: TeamEvent) => (
    <ClubActionRow
      key={event.id}
      icon={icon}
      label={event.title || name}
      hint={eventWhenLabel(event.starts_at)}
      onPress={() => onOpen(navId)}
    />
  );
  // Matches come first, then trainings: the two lists are not merged by date, so a training
  // tomorrow stands below a match next week.
  return (
    <>
      {matches.map(row('trophy', 'Match', 'matches'))}
      {trainings.map(row('football', 'Entraînement', 'trainings'))}
    </>
  );
}
