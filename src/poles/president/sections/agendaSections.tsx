/** The sections that look ahead: matches, events and the season. */
import type { TeamEvent, TeamEventType } from '@/core/records/teamEvent';
import { useLatest } from '@/core/useLatest';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentEmptyState } from '@/kits/president/components/PresidentEmptyState';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { byStart } from '@/services/events/comingEvents';
import { eventLists } from '@/services/events/eventLists';
import { MATCH_EVENT_TYPES } from '@/services/events/eventRules';
import { PresidentSectionScreen } from './PresidentSectionScreen';
import { ComingEvents, EventRow, Muted, SectionRow } from './sectionParts';

/** The workspace has the latest events, which of a club that plans its whole season are months away. */
const loadComing = (clubId: string | undefined, max: number, kind?: 'match'): Promise<TeamEvent[]> => {
  // Without a kind this is `undefined`, and the list is asked for without naming types.
  const types: readonly TeamEventType[] | undefined = kind && MATCH_EVENT_TYPES;
  // Until there is a club id, an empty list is the answer and no request is made.
  return clubId ? eventLists.listNextOfClub(clubId, max, types) : Promise.resolve([]);
};

/**
 * `as const` keeps 'calendar' a literal; widened to a string, it would fit neither the icon's type
 * nor the pane's.
 */
const CALENDAR_LINK = { label: 'Calendrier Club', icon: 'calendar', clubNav: 'calendar' } as const;

/**
 * Two sources meet here: today's lists and the counts come from the workspace, the next matches
 * from a reading of their own. Today's lists are copied before sorting, since `sort` works in
 * place and would reorder the workspace's arrays. They are sorted apart, not merged, so a training
 * at 9:00 stands below a match at 15:00.
 */
export function PresidentSportScreen() {
  const { clubId, events, todayMatches, todayTrainings, teamsWithoutCoach } = useClubWorkspace();
  // The values after `loadComing` are its arguments in order: the club, at most 8 events, matches
  // alone. The frame gets `reload`, so a pull renews this list along with the workspace; it gets
  // no error, so its banner speaks for the workspace alone.
  const coming = useLatest(loadComing, clubId, 8, 'match');
  return (
    <PresidentSectionScreen
      eyebrow="Sportif"
      title="Pilotage sportif"
      subtitle="Matchs, entraînements et rythme de la semaine."
      liveLines={[
        `Matchs aujourd’hui : ${todayMatches.length}`,
        `Entraînements aujourd’hui : ${todayTrainings.length}`,
        `Événements récents : ${events.length}`,
        `Équipes sans coach : ${teamsWithoutCoach}`,
      ]}
      reading={{ refresh: coming.reload }}
      links={[{ label: 'Match Center Club', icon: 'trophy', clubNav: 'matches' }, CALENDAR_LINK]}
    >
      <PresidentSectionCard eyebrow="Aujourd’hui" title="Terrain">
        {[...todayMatches].sort(byStart).map(event => (
          <EventRow key={event.id} event={event} fallback="Match" icon="trophy" />
        ))}
        {[...todayTrainings].sort(byStart).map(event => (
          <EventRow key={event.id} event={event} fallback="Entraînement" icon="time" />
        ))}
        {todayMatches.length + todayTrainings.length === 0 && <Muted>Aucun match ni entraînement aujourd’hui.</Muted>}
      </PresidentSectionCard>
      <PresidentSectionCard eyebrow="À venir" title="Prochains matchs" index={1}>
        <ComingEvents
          events={coming}
          fallback="Match"
          icon="trophy"
          empty={<Muted>Aucun match pour le moment.</Muted>}
        />
      </PresidentSectionCard>
      <PresidentSectionCard title="Sections liées" index={2}>
        <SectionRow accent label="Équipes" hint="Structure & effectifs" icon="football" to="teams" />
        <SectionRow label="Saison" hint="Calendrier stratégique" icon="calendar" to="season" />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * The empty state goes to `ComingEvents` and not to the frame: with a live line and a card at all
 * times, the frame would never show its own.
 */
export function PresidentEventsScreen() {
  // `events` serves for the count in the synthesis, not for the list. The two needn't agree: with
  // 30 events in the workspace, the line says 30 above a list of 12 at most.
  const { clubId, events } = useClubWorkspace();
  // No kind is given, so matches can appear among the other events.
  const coming = useLatest(loadComing, clubId, 12);
  return (
    <PresidentSectionScreen
      eyebrow="Événements"
      title="Agenda stratégique"
      subtitle="Tournois, réunions et temps forts du club."
      liveLines={[`Événements : ${events.length}`]}
      reading={{ refresh: coming.reload }}
      links={[{ label: 'Événements Club', icon: 'flag', clubNav: 'events' }, CALENDAR_LINK]}
    >
      <PresidentSectionCard eyebrow="Agenda" title="Prochains temps forts">
        <ComingEvents
          events={coming}
          fallback="Événement"
          icon="calendar"
          empty={
            <PresidentEmptyState
              title="Aucun événement"
              body="Les événements club apparaîtront ici dès qu’ils sont planifiés."
            />
          }
        />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * Loads its events as the events screen does, but 8 at most, and leads on to that screen for the
 * full agenda. Here too the synthesis counts what the workspace holds, while the card shows what
 * comes next.
 */
export function PresidentSeasonScreen() {
  const { clubId, events, todayMatches } = useClubWorkspace();
  // A change of club changes the arguments, and `coming` is then the reading for the new club.
  const coming = useLatest(loadComing, clubId, 8);
  return (
    <PresidentSectionScreen
      eyebrow="Saison"
      title="Calendrier stratégique"
      subtitle="Temps forts de la saison en cours."
      liveLines={[`Événements suivis : ${events.length}`, `Matchs du jour : ${todayMatches.length}`]}
      reading={{ refresh: coming.reload }}
      links={[CALENDAR_LINK]}
    >
      <PresidentSectionCard eyebrow="Saison" title="Temps forts">
        <ComingEvents events={coming} fallback="Événement" icon="flag" empty={<Muted>Aucun temps fort prévu.</Muted>} />
      </PresidentSectionCard>
      <PresidentSectionCard title="Sections liées" index={1}>
        <SectionRow accent label="Sportif" hint="Matchs & entraînements" icon="trophy" to="sport" />
        <SectionRow label="Événements" hint="Agenda complet" icon="calendar" to="events" />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}
