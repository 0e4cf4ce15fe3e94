/** What an event leaves behind once it is over: who was there and, for a match, how it ended. */
import type { PlainRecord } from '../server/documents/records.ts';
import { clubOf } from './clubs.ts';
import type { Event } from './events.ts';
import type { Person } from './people.ts';

const MARKS = { yes: 'present', late_under_10: 'late', no: 'excused', pending: 'absent' } as const;

const MINUTE = 60 * 1000;
const HALF_TIME = 15;

export interface Answer {
  person: Person;
  answer: keyof typeof MARKS;
  note?: string;
}

/** Goals go round the field players, and whoever comes next in the round has passed the ball. */
function matchSheet(played: Person[], minutes_played: number, goals: number): PlainRecord {
  const round = played.filter(({ player }) => player?.position !== 'Gardien');
  const turns = (first: number) => Array.from({ length: goals }, (_, goal) => round[(goal + first) % round.length]);
  const scorers = turns(0);
  const helpers = round.length > 1 ? turns(1) : [];
  return Object.fromEntries(
    played.map(person => {
      const goals = scorers.filter(scorer => scorer === person).length;
      const assists = helpers.filter(helper => helper === person).length;
      const line = { minutes_played, goals, assists, rating: 6 + goals + assists / 2 };
      return [person.uid, { uid: person.uid, player_name: person.name, ...line }];
    }),
  );
}

export function historyOf({ club, starts, ends, match }: Event, answers: Answer[]): PlainRecord {
  const attendance_marks = Object.fromEntries(answers.map(({ person, answer }) => [person.uid, MARKS[answer]]));
  if (!match) return { attendance_marks };
  const played = answers.filter(({ answer }) => answer === 'yes' || answer === 'late_under_10');
  const [home_score, away_score] = match.score;
  const minutes = (ends.getTime() - starts.getTime()) / MINUTE - HALF_TIME;
  const reported = new Date(ends.getTime() + 60 * MINUTE);
  return {
    attendance_marks,
    // The team of the event counts as the home side wherever it plays.
    live_state: {
      status: 'finished',
      home_score,
      away_score,
      home_label: clubOf(club).name,
      opponent_name: match.opponent,
    },
    player_match_stats: matchSheet(
      played.map(({ person }) => person),
      minutes,
      home_score,
    ),
    match_report_finalized_at: reported,
    stats_applied_at: reported,
  };
}
