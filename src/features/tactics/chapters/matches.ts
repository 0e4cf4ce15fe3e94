/** Which of the loaded events a chapter is about. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import { hasBegun, isAhead, isRunning } from '@/services/events/comingEvents';
import { isCoachMatchEvent } from '@/services/events/eventRules';

type Events = readonly TeamEvent[];

/** The staff have started it: by the clock alone, a training would be played too. */
const isPlaying = (event: TeamEvent) => event.live_state !== undefined && isRunning(event);

const soonest = (events: Events): TeamEvent | undefined =>
  events.reduce<TeamEvent | undefined>(
    (first, event) => (first && first.starts_at <= event.starts_at ? first : event),
    undefined,
  );
const latest = (events: Events): TeamEvent | undefined =>
  events.reduce<TeamEvent | undefined>(
    (last, event) => (last && last.starts_at >= event.starts_at ? last : event),
    undefined,
  );

/** The next one to prepare: the match that is played has a chapter of its own. */
export const nextMatchOf = (events: Events): TeamEvent | undefined =>
  soonest(events.filter(event => isCoachMatchEvent(event) && isAhead(event)));

const MOST_LINKABLE = 6;

/** Which matches a composition can be for. Those of a busy yesterday don't push out the next one. */
export function linkableMatches(events: Events, next: TeamEvent | undefined): Events {
  const matches = events.filter(isCoachMatchEvent);
  const place = matches.findIndex(({ id }) => id === next?.id);
  const first = place < MOST_LINKABLE ? 0 : place;
  return matches.slice(first, first + MOST_LINKABLE);
}

/** The match that is played, else the last one. */
export const currentMatchOf = (events: Events): TeamEvent | undefined =>
  soonest(events.filter(isPlaying)) ?? latest(events.filter(event => isCoachMatchEvent(event) && hasBegun(event)));

/** The last one outside tournaments. */
export const previousMatchOf = (events: Events): TeamEvent | undefined =>
  latest(events.filter(event => ['friendly', 'competition'].includes(event.event_type) && hasBegun(event)));

/** What a tag belongs to. People still tag scenes just after a match, so it stays current for three hours from its start. */
export function taggedMatchOf(events: Events): TeamEvent | undefined {
  const matches = events.filter(isCoachMatchEvent);
  const isCurrent = ({ starts_at }: TeamEvent) => starts_at.getTime() > now().getTime() - 3 * HOUR_MS;
  return soonest(matches.filter(isPlaying)) ?? soonest(matches.filter(isCurrent));
}
