/** The lines of a convocation's card that only some events have. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { Translate } from '@/i18n/translate';
import { isCalledOff } from '@/services/events/comingEvents';
import { calledOffLine, rsvpStatusIn } from '@/services/events/eventLabels';
import {
  isCoachMatchEvent,
  isCoachTrainingEvent,
  isInMatchWindow,
  resolveLiveState,
  userRsvp,
} from '@/services/events/eventRules';

/** The clock alone gives a score to matches only, and a training has none whatever its staff note. */
export function scoreLine(event: TeamEvent, at = now()): string | undefined {
  const isOn = isInMatchWindow(event, at);
  const isKept = event.live_state !== undefined || Boolean(event.live_actions?.length);
  if (isCoachTrainingEvent(event) || !(isKept || (isOn && isCoachMatchEvent(event)))) return undefined;
  const { home_label, home_score, away_score, opponent_name, minute } = resolveLiveState(event, at);
  const clock = isOn && minute !== undefined ? ` · ${minute}'` : '';
  return `${home_label} ${home_score} — ${away_score} ${opponent_name}${clock}`;
}

/** Where the event stands for this person: the organizer, for one, owes no answer. */
export function standingLine(t: Translate, event: TeamEvent, uid: string): string | undefined {
  if (isCalledOff(event)) return calledOffLine(event);
  const answer = userRsvp(event, uid);
  return answer !== 'pending' || event.invitee_uids.includes(uid) ? rsvpStatusIn(t, answer) : undefined;
}

export const lineupLine = ({ lineup }: TeamEvent): string | undefined =>
  lineup &&
  `Compo ${lineup.formation} · ${formatCount(lineup.slots.filter(({ role }) => role === 'starter').length, 'titulaire')}`;
