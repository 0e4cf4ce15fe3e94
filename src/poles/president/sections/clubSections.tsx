/** The sections that sum up the club: overview, alerts, indicators and what to announce. */
import { shownTeams } from '@/core/records/team';
import { formatCount } from '@/i18n/format';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { nextEvents } from '@/services/events/comingEvents';
import { buildPresidentHealth } from '../health/presidentHealth';
import { PresidentSectionScreen } from './PresidentSectionScreen';
import { Muted, SectionRow } from './sectionParts';

/**
 * Everything shown here comes from the club workspace; the screen makes no request of its own.
 * `club` may still be missing, so each use of it has a way out: the title becomes 'Vue club', the
 * town line ends in '…', and the verified line reads 'non', which therefore also covers a club not
 * known yet.
 */
export function PresidentOverviewScreen() {
  const { club, statusLabel, teams, counts, coaches, pendingMemberships } = useClubWorkspace();
  // `filter(Boolean)` drops a missing town or department before joining, so a club with the town
  // 'Lyon' and no department reads 'Ville : Lyon', without a dangling dot. Teams are counted
  // through `shownTeams`, as in PresidentTeamsScreen, so both sections give the same number. With
  // no pending membership the members row falls back to its general hint instead of announcing
  // zero.
  return (
    <PresidentSectionScreen
      eyebrow="Mon club"
      title={club?.name ?? 'Vue club'}
      subtitle="Identité, structure et statut."
      liveLines={[
        `Ville : ${[club?.city, club?.department].filter(Boolean).join(' · ') || '…'}`,
        `Vérifié : ${club?.verified ? 'oui' : 'non'}`,
        `Statut opérationnel : ${statusLabel}`,
        `${formatCount(shownTeams(teams).length, 'équipe')} · ${formatCount(counts.players, 'licencié')} · ${formatCount(coaches.length, 'coach')}`,
      ]}
      links={[{ label: 'Ouvrir la vitrine Club', hint: 'Identité & logo', icon: 'business', clubNav: 'club' }]}
    >
      <PresidentSectionCard eyebrow="Pilotage" title="Continuer dans le pôle">
        <SectionRow accent label="Équipes" hint="Structure sportive" icon="football" to="teams" />
        <SectionRow
          label="Adhérents"
          hint={
            pendingMemberships > 0
              ? `${formatCount(pendingMemberships, 'validation')} en attente`
              : 'Licenciés & validations'
          }
          icon="people"
          to="members"
        />
        <SectionRow label="Sportif" hint="Matchs & entraînements du jour" icon="trophy" to="sport" />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * The signals keep a fixed order: the insights drawn from the club's health, then pending
 * memberships, then teams without a coach.
 */
export function PresidentAlertsScreen() {
  // The workspace is kept whole because `buildPresidentHealth` takes all of it; the two counts are
  // then taken out of the same object, so the insights and the counts describe the same state.
  const workspace = useClubWorkspace();
  const { pendingMemberships, teamsWithoutCoach } = workspace;
  // A count of zero spreads an empty array and adds no line. Two insights, 3 pending memberships
  // and 0 teams without a coach make three lines; with nothing to report the list is empty.
  return (
    <PresidentSectionScreen
      eyebrow="Alertes"
      title="Signaux prioritaires"
      subtitle="Ce qui demande une décision de direction."
      liveLines={[
        ...buildPresidentHealth(workspace).insights,
        ...(pendingMemberships > 0 ? [`${formatCount(pendingMemberships, 'adhésion')} en attente`] : []),
        ...(teamsWithoutCoach > 0 ? [`${formatCount(teamsWithoutCoach, 'équipe')} sans coach`] : []),
      ]}
      links={[{ label: 'Notifications Club', icon: 'notifications', clubNav: 'notifications' }]}
    >
      <PresidentSectionCard title="Traiter dans le pôle">
        <SectionRow accent label="Adhérents" hint="Validations" icon="people" to="members" />
        <SectionRow label="Staff" hint="Équipes sans coach" icon="school" to="staff" />
        <SectionRow label="Recrutement" hint="Vivier & suivi" icon="briefcase" to="recruitment" />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * The subtitle and the lines come from one computation, so the overall score can't disagree with
 * the axes listed under it. Each axis gives one line, in the order received: a label 'Staff', a
 * score of 80 and a summary 'Stable' read 'Staff : 80% · Stable'. Scores are printed as they come,
 * so any rounding belongs in `buildPresidentHealth`.
 */
export function PresidentInsightsScreen() {
  // The hook is called inside the argument, yet it still runs on every render and before any
  // branch, as React requires of hooks.
  const { overall, axes } = buildPresidentHealth(useClubWorkspace());
  return (
    <PresidentSectionScreen
      eyebrow="Analyses"
      title="Indicateurs de direction"
      subtitle={`Santé globale ${overall}%.`}
      liveLines={axes.map(({ label, score, summary }) => `${label} : ${score}% · ${summary}`)}
      links={[{ label: 'Stats Club', icon: 'stats-chart', clubNav: 'stats' }]}
    >
      <PresidentSectionCard title="Approfondir">
        <SectionRow accent label="Cockpit santé" hint="Retour à l’accueil exécutif" icon="home" to="cockpit" />
        <SectionRow label="Alertes" hint="Signaux prioritaires" icon="notifications" to="alerts" />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * The briefing is split in two: its headline goes among the live lines, its summary into the card
 * as muted text.
 */
export function PresidentCommunicationScreen() {
  const { events, todoCount, briefingHeadline, briefingSummary } = useClubWorkspace();
  // This counts what `nextEvents` returns, not `events.length`, so a change to that function's
  // selection also changes the number announced here.
  const coming = nextEvents(events).length;
  return (
    <PresidentSectionScreen
      eyebrow="Communication"
      title="Annonces & messages"
      subtitle="Ce qu’il faut annoncer. Les messages s’envoient depuis le Pôle Club."
      liveLines={[
        `Événements à communiquer : ${coming}`,
        `Alertes / todos : ${todoCount}`,
        `Brief : ${briefingHeadline}`,
      ]}
      links={[
        { label: 'Communication Club', icon: 'chat', clubNav: 'communication' },
        { label: 'Notifications Club', icon: 'notifications', clubNav: 'notifications' },
      ]}
    >
      <PresidentSectionCard eyebrow="À diffuser" title="Signaux direction">
        <Muted>{briefingSummary}</Muted>
        <SectionRow accent label="Voir les alertes" hint="Signaux prioritaires" icon="notifications" to="alerts" />
        <SectionRow label="Événements" hint="Agenda à annoncer" icon="calendar" to="events" />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}
