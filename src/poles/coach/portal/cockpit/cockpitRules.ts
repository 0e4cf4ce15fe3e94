import { round, sum } from '@/core/numbers';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessByUid } from '@/core/records/wellness';
import { isStillOn } from '@/services/events/comingEvents';

/**
 * The event to put forward: the team's match that is being played or its next event, else the club's, else the last that
 * has begun. Both lists are in the order of their start.
 */
export function headlineEvent(ofTeam: readonly TeamEvent[], ofClub: readonly TeamEvent[], at: Date) {
  const isToCome = (event: TeamEvent) => isStillOn(event, at);
  return ofTeam.find(isToCome) ?? ofClub.find(isToCome) ?? ofClub.at(-1);
}

/** How the squad feels today, in percent; a dash as long as nobody has checked in. */
export function squadForm(checkins: WellnessByUid = {}): string {
  const scores = Object.values(checkins).flatMap(({ wellness_score }) => wellness_score ?? []);
  return scores.length > 0 ? `${round((sum(scores) / scores.length) * 10)}%` : '—';
}

const firstWord = (name: string) => name.split(' ')[0] ?? '';

export const greetingOf = (displayName = ''): string =>
  `${['Bonjour Coach', firstWord(displayName)].filter(Boolean).join(' ')},`;
