/** What the team management counts, and how a match sheet grows. */
import { round } from '@/core/numbers';
import type { LiveActionKind, PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { byStart, isAhead } from '@/services/events/comingEvents';
import { isCoachMatchEvent } from '@/services/events/eventRules';

export function answerCounts(events: readonly TeamEvent[]) {
  const answers = events.flatMap(({ rsvps }) => Object.values(rsvps));
  const ofType = (type: TeamEvent['event_type']) => events.filter(({ event_type }) => event_type === type).length;
  return {
    convocations: ofType('friendly'),
    trainings: ofType('training'),
    confirmed: answers.filter(answer => answer === 'yes').length,
    waiting: answers.filter(answer => answer === 'pending').length,
  };
}

/** Whose matches they are: a coach's own and those of their teams; undefined for the office, which runs them all. */
export interface CoachOfMatches {
  uid: string;
  teamIds: readonly string[];
}

/** The matches whose sheets can be filled: the last one played first, then those to come. */
export function matchesToReport(events: readonly TeamEvent[], coach: CoachOfMatches | undefined): TeamEvent[] {
  const isOwn = ({ organizer_uid, team_id = '' }: TeamEvent) =>
    !coach || organizer_uid === coach.uid || coach.teamIds.includes(team_id);
  const byId = new Map(events.filter(event => isCoachMatchEvent(event) && isOwn(event)).map(one => [one.id, one]));
  const matches = [...byId.values()].sort(byStart);
  const time = now();
  return [
    ...matches.filter(match => !isAhead(match, time)).reverse(),
    ...matches.filter(match => isAhead(match, time)),
  ];
}

type Figures = Required<
  Pick<PlayerMatchStatLine, 'minutes_played' | 'rating' | 'goals' | 'assists' | 'yellow_cards' | 'red_cards'>
>;

const EMPTY: Figures = { minutes_played: 0, rating: 6, goals: 0, assists: 0, yellow_cards: 0, red_cards: 0 };

const figuresOf = (line: Partial<PlayerMatchStatLine> = {}): Figures => ({
  minutes_played: line.minutes_played ?? EMPTY.minutes_played,
  rating: line.rating ?? EMPTY.rating,
  goals: line.goals ?? EMPTY.goals,
  assists: line.assists ?? EMPTY.assists,
  yellow_cards: line.yellow_cards ?? EMPTY.yellow_cards,
  red_cards: line.red_cards ?? EMPTY.red_cards,
});

/** Never less than there was: another button may have gone further. */
const upTo = (most: number, value: number, before: number): number => Math.max(before, Math.min(value, most));

export interface SheetStep {
  label: string;
  grow: (figures: Figures) => Partial<Figures>;
}

export const SHEET_STEPS: readonly SheetStep[] = [
  { label: '+15 min', grow: ({ minutes_played: m }) => ({ minutes_played: upTo(120, m + 15, m) }) },
  { label: '+1 but', grow: ({ goals }) => ({ goals: goals + 1 }) },
  { label: '+1 passe', grow: ({ assists }) => ({ assists: assists + 1 }) },
  { label: '+0.5 note', grow: ({ rating }) => ({ rating: upTo(10, round(rating + 0.5, 1), rating) }) },
  { label: '+1 jaune', grow: ({ yellow_cards }) => ({ yellow_cards: yellow_cards + 1 }) },
  { label: '+1 rouge', grow: ({ red_cards }) => ({ red_cards: red_cards + 1 }) },
];

const lowered = (value: number, by = 1): number => Math.max(0, round(value - by, 1));

/** Each takes back one wrong tap. */
export const SHEET_CORRECTIONS: readonly SheetStep[] = [
  { label: '−15 min', grow: ({ minutes_played }) => ({ minutes_played: lowered(minutes_played, 15) }) },
  { label: '−1 but', grow: ({ goals }) => ({ goals: lowered(goals) }) },
  { label: '−1 passe', grow: ({ assists }) => ({ assists: lowered(assists) }) },
  { label: '−0.5 note', grow: ({ rating }) => ({ rating: lowered(rating, 0.5) }) },
  { label: '−1 jaune', grow: ({ yellow_cards }) => ({ yellow_cards: lowered(yellow_cards) }) },
  { label: '−1 rouge', grow: ({ red_cards }) => ({ red_cards: lowered(red_cards) }) },
];

/** Fifteen minutes, half a point and a goal at once. */
export const QUICK_STEP: SheetStep['grow'] = ({ minutes_played: m, rating, goals }) => ({
  minutes_played: upTo(90, m + 15, m),
  rating: upTo(10, rating + 0.5, rating),
  goals: goals + 1,
});

/** The whole line after a step, from the line as it is stored by then. */
export const grownLine =
  (player_name: string, grow: SheetStep['grow']) =>
  (stored?: PlayerMatchStatLine): Partial<PlayerMatchStatLine> => {
    const figures = figuresOf(stored);
    return { player_name, ...figures, ...grow(figures) };
  };

const MOST_LEADERS = 3;

export interface Leader {
  name: string;
  count: number;
}

/** Who has most live actions of this kind over all events; equals keep the order in which they were first met. */
export function liveLeaders(events: readonly TeamEvent[], type: LiveActionKind): Leader[] {
  const counts = new Map<string, number>();
  for (const action of events.flatMap(({ live_actions = [] }) => live_actions))
    if (action.type === type) counts.set(action.player_name, (counts.get(action.player_name) ?? 0) + 1);
  return [...counts]
    .map(([name, count]) => ({ name, count }))
    .sort((a, b) => b.count - a.count)
    .slice(0, MOST_LEADERS);
}
