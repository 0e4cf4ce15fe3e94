/** A cup at the moment of the first start: the semi-final is over and open to votes, the final is being played. */
import type { PlainRecord } from '../server/documents/records.ts';
import { clubOf, teamOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import type { Event } from './events.ts';
import { type Answer, historyOf } from './history.ts';
import { invitationDocuments } from './invitations.ts';
import { person, playersIn, uid } from './people.ts';
import { starterOf } from './tactics.ts';

/**
 * `Date.getTime` counts in milliseconds, so the durations here do as well.
 */
const MINUTE = 60 * 1000;
const QUARTER = 15 * MINUTE;

const team = teamOf('as-valserre-seniors');
const club = clubOf(team.club);
/**
 * Invitations, answers, attendance and line-up all read this one list, which is what keeps them in
 * agreement for both matches.
 */
const squad = playersIn(team.id);
/**
 * The whole squad accepts, in step with the `'yes'` that `playedBy` writes for each player.
 */
const answers = squad.map((one): Answer => ({ person: one, answer: 'yes' }));

/**
 * Both rounds share everything but id, name, start and `match`. The end is 1 hour 45 minutes after
 * the start, and the score reads ours first, in the order of the names in the title.
 */
function cupMatch(id: string, round: string, starts: Date, match: NonNullable<Event['match']>): Event {
  return {
    id: `coupe-${id}`,
    starts,
    ends: new Date(starts.getTime() + 105 * MINUTE),
    club: club.id,
    organizer: person(team.coach),
    invited: squad,
    title: `${round} : ${club.name} – ${match.opponent}`,
    city: club.city,
    match,
    fields: {
      event_type: 'tournament',
      description: 'Coupe du Val d’Aize.',
      team_id: team.id,
      location_label: club.ground,
      categories: [team.category],
    },
  };
}

/**
 * `player` is a full name: it is shown as it stands and also turned into a uid.
 */
type Action = [minute: number, type: 'goal' | 'assist' | 'yellow_card', player: string];

/**
 * Each action is dated from the kick-off, so minute 27 of a match that began at 19:30 is stamped
 * 19:57. Action ids combine the event id with a position from 1, such as `coupe-finale-2`. `map`
 * hands `starterOf` the index along with the player, so the order of the squad can matter there.
 */
const playedBy = ({ id, starts }: Event, actions: Action[]): PlainRecord => ({
  rsvps: Object.fromEntries(squad.map(player => [player.uid, 'yes'])),
  rsvp_notes: {},
  attendance_marks: Object.fromEntries(squad.map(player => [player.uid, 'present'])),
  lineup: {
    formation: '4-3-3',
    slots: squad.map(starterOf),
  },
  live_actions: actions.map(([minute, type, player], place) => ({
    id: `${id}-${place + 1}`,
    type,
    player_uid: uid(player),
    player_name: player,
    minute,
    created_at: new Date(starts.getTime() + minute * MINUTE),
  })),
});

/**
 * The path joins event and voter, so a second vote by the same person in a match would share the
 * path of the first. Votes are dated at the final whistle.
 */
const vote = ({ id, ends }: Event, voter: string, nominee: string): DemoDocument => [
  `motm_votes/${id}_${uid(voter)}`,
  { team_event_id: id, voter_uid: uid(voter), nominee_uid: uid(nominee), nominee_name: nominee, created_at: ends },
];

export function cupDocuments(now: Date): DemoDocument[] {
  // Rounds down to a quarter of an hour and goes back two more: at 20:07 the kick-off is 19:30. It
  // thus lies at least 30 and less than 45 minutes back, which keeps the actions of the final, the
  // last in minute 27, in the past and fits the minute 30 in `live_state`.
  const kickOff = Math.floor(now.getTime() / QUARTER) * QUARTER - 2 * QUARTER;
  // The match centre, where people vote, keeps an event for eight hours.
  const earlier = new Date(kickOff - 3 * 60 * MINUTE);
  // With a kick-off of the final at 19:30, this one runs from 16:30 to 18:15. Our two goals must
  // match the two `goal` actions listed below.
  const semiFinal = cupMatch('demi-finale', 'Demi-finale', earlier, { opponent: 'ES Montaval', score: [2, 1] });
  // The score is repeated in `live_state` and backed by one `goal` action, so the three have to
  // change together.
  const final = cupMatch('finale', 'Finale', new Date(kickOff), { opponent: 'Stade Lorvinois', score: [1, 0] });
  return [
    ...invitationDocuments(semiFinal, now),
    [
      `team_events/${semiFinal.id}`,
      {
        ...historyOf(semiFinal, answers),
        ...playedBy(semiFinal, [
          [23, 'goal', 'Karim Benali'],
          [23, 'assist', 'Théo Lemaire'],
          [78, 'goal', 'Théo Lemaire'],
          [78, 'assist', 'Ibrahim Sarr'],
        ]),
      },
    ],
    vote(semiFinal, 'Ibrahim Sarr', 'Théo Lemaire'),
    vote(semiFinal, 'Julien Perrot', 'Théo Lemaire'),
    vote(semiFinal, 'Théo Lemaire', 'Karim Benali'),
    ...invitationDocuments(final, now),
    [
      `match_talk_briefs/${final.id}`,
      {
        event_id: final.id,
        club_id: final.club,
        opponent_notes: 'Leur numéro 9 décroche : ne le suivez pas, gardez la ligne.',
      },
    ],
    [
      `team_events/${final.id}`,
      {
        ...playedBy(final, [
          [12, 'yellow_card', 'Ibrahim Sarr'],
          [27, 'goal', 'Théo Lemaire'],
          [27, 'assist', 'Karim Benali'],
        ]),
        live_state: {
          status: 'live',
          minute: 30,
          home_score: 1,
          away_score: 0,
          home_label: club.name,
          opponent_name: final.match?.opponent,
        },
      },
    ],
  ];
}
