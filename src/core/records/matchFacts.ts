/** Against whom a team plays, on whose ground, and when it meets. */
import { formatDate } from '@/i18n/format';
import type { MatchSide, TeamEvent } from './teamEvent';

/** Shown for an opponent without a name, and once stored as if it were one. */
export const NO_OPPONENT = 'Adversaire';

/** As whoever keeps the score has it, else as the convocation does; undefined without a real name. */
export const storedOpponentOf = ({
  live_state,
  opponent_name,
}: Pick<TeamEvent, 'live_state' | 'opponent_name'>): string | undefined =>
  [live_state?.opponent_name, opponent_name]
    .map(name => name?.trim())
    .find(name => name !== undefined && name !== '' && name !== NO_OPPONENT);

const SIDES: Record<MatchSide, string> = { home: 'À domicile', away: 'À l’extérieur' };

export type MatchFacts = Pick<TeamEvent, 'title' | 'live_state' | 'opponent_name' | 'match_side' | 'meeting_at'>;

/** Contre Nice · À l’extérieur · Rendez-vous à 13:30. What the title says already is left out. */
export function matchFactsOf(event: MatchFacts): string {
  const { title, match_side, meeting_at } = event;
  const opponent = storedOpponentOf(event);
  return [
    opponent && !title.includes(opponent) && `Contre ${opponent}`,
    match_side && SIDES[match_side],
    meeting_at && `Rendez-vous à ${formatDate(meeting_at, 'time')}`,
  ]
    .filter(Boolean)
    .join(' · ');
}
