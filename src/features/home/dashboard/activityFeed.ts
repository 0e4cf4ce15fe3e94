/** The latest and the coming football life of a person, from what their home has read anyway. */
import type { CarpoolPassenger } from '@/core/records/eventCarpool';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { RecruitmentApplication } from '@/core/records/recruitment';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { MainTabKey } from '@/navigation/mainTabs';
import { isOver, nextEvents } from '@/services/events/comingEvents';
import { userRsvp } from '@/services/events/eventRules';

/**
 * Limits the whole feed, after the coming items have been put in front. The limits below apply to
 * single kinds before that, so that one kind can't fill the past by itself.
 */
const MAX_ITEMS = 12;
const MAX_PLAYED = 5;
const MAX_APPLICATIONS = 4;
const MAX_FRIENDLIES = 3;

export type ActivityFeedKind =
  'match_played' | 'rsvp_yes' | 'convocation' | 'carpool' | 'application' | 'friendly_join';

export interface ActivityFeedItem {
  /**
   * Made of a prefix for the kind and the id of the record. The prefix keeps two items about the
   * same event apart, such as rsvp-a and carpool-a, and the strip uses the id as its key.
   */
  id: string;
  kind: ActivityFeedKind;
  title: string;
  /** Orders the feed. */
  at: Date;
  metric?: string;
  tab: MainTabKey;
}

/**
 * A positive result puts b first. Calling it with the arguments swapped sorts the soonest first,
 * as the feed does for what is ahead.
 */
const newestFirst = (a: Date, b: Date) => b.getTime() - a.getTime();

/** The newest first. */
export const pastEvents = (events: readonly TeamEvent[], uid: string, time = now()): TeamEvent[] =>
  events
    .filter(
      event =>
        isOver(event, time) &&
        (event.organizer_uid === uid || event.invitee_uids.includes(uid) || userRsvp(event, uid) === 'yes'),
    )
    .sort((a, b) => newestFirst(a.starts_at, b.starts_at))
    .slice(0, MAX_PLAYED);

/**
 * No stat line, or one with neither goals nor assists, only says that the person was there. If one
 * of the two is known the other counts as 0: goals 2 alone gives "2 buts · 0 passe". A recorded 0
 * is known too, hence the checks for undefined.
 */
const metricOf = ({ goals, assists }: Partial<PlayerMatchStatLine> = {}): string =>
  goals === undefined && assists === undefined
    ? 'Présent'
    : `${formatCount(goals ?? 0, 'but')} · ${formatCount(assists ?? 0, 'passe')}`;

/** A refused or cancelled seat is no ride. */
const hasSeat = ({ status }: CarpoolPassenger) => status !== 'rejected' && status !== 'cancelled';

/**
 * The driver is aboard without being a passenger. An event without slots, or a slot without
 * passengers, counts as empty.
 */
const isAboard = ({ carpool_slots = [] }: TeamEvent, uid: string) =>
  carpool_slots.some(
    ({ driver_uid, passengers = [] }) => driver_uid === uid || passengers.some(one => one.uid === uid && hasSeat(one)),
  );

function comingItems(event: TeamEvent, uid: string): ActivityFeedItem[] {
  const { id, title, starts_at: at } = event;
  const items: ActivityFeedItem[] = [];
  // Yes gives a confirmation, and pending gives a convocation only to those who were invited.
  // Other answers, such as maybe, give neither.
  const answer = userRsvp(event, uid);
  if (answer === 'yes')
    items.push({ id: `rsvp-${id}`, kind: 'rsvp_yes', title: `Confirmé. ${title}`, at, tab: 'matchs' });
  else if (answer === 'pending' && event.invitee_uids.includes(uid))
    items.push({ id: `conv-${id}`, kind: 'convocation', title: `Convocation. ${title}`, at, tab: 'matchs' });
  // Checked apart from the answer, so one event can give two items: a yes from somebody who drives
  // yields a confirmation and then a ride.
  if (isAboard(event, uid))
    items.push({ id: `carpool-${id}`, kind: 'carpool', title: `Trajet. ${title}`, at, tab: 'covoiturage' });
  return items;
}

interface Sources {
  uid: string;
  teamEvents: readonly TeamEvent[];
  openMatches: readonly FriendlyMatch[];
  applications: readonly RecruitmentApplication[];
}

/** What is to come, the soonest first; then the past, the newest first. */
export function buildActivityFeed(sources: Sources, time = now()): ActivityFeedItem[] {
  // The time is a parameter with a default, so a single moment decides what is over, what is
  // coming and what is ahead within one call.
  const { uid, teamEvents, openMatches, applications } = sources;
  // Stats are looked up by the person's uid, so the metric is their own and not the team's.
  const played = pastEvents(teamEvents, uid, time).map(
    ({ id, title, starts_at: at, player_match_stats: stats }): ActivityFeedItem => ({
      id: `played-${id}`,
      kind: 'match_played',
      title,
      at,
      metric: metricOf(stats?.[uid]),
      tab: 'matchs',
    }),
  );
  const coming = nextEvents(teamEvents, time).flatMap(event => comingItems(event, uid));
  // Takes the first 4 in the order given; they are sorted by date only afterwards, with everything
  // else.
  const sent = applications.slice(0, MAX_APPLICATIONS).map(
    ({ id, created_at: at }): ActivityFeedItem => ({
      id: `app-${id}`,
      kind: 'application',
      title: 'Candidature Mercato',
      at,
      tab: 'recrutement',
    }),
  );
  const proposed = openMatches
    .slice(0, MAX_FRIENDLIES)
    .filter(match => match.requester_uid === uid)
    .map(
      ({ id, requester_club_name: title, date: at, level_type: metric }): ActivityFeedItem => ({
        id: `friendly-${id}`,
        kind: 'friendly_join',
        title,
        at,
        metric,
        tab: 'matchs',
      }),
    );
  // This order is final for the past. The part ahead is sorted once more below, the other way
  // round.
  const items = [...played, ...coming, ...sent, ...proposed].sort((a, b) => newestFirst(a.at, b.at));
  // Dates are compared by their time value. An event that is still running has started already, so
  // its item stands among the past ones, by its start.
  const isAhead = ({ at }: ActivityFeedItem) => at >= time;
  const ahead = items.filter(isAhead).sort((a, b) => newestFirst(b.at, a.at));
  // What is ahead comes first, so the cut takes the oldest past items first. With 12 or more items
  // ahead, nothing of the past is left.
  return [...ahead, ...items.filter(item => !isAhead(item))].slice(0, MAX_ITEMS);
}
