/**
 * The demonstration community after years of growth: its club has 600 members more, thousands of events and dues, and
 * the platform has dozens of communities like it. Everybody who can sign in is still there.
 */
import type { DemoDocument } from '../../backend/demo/document.ts';
import { eventsOn } from '../../backend/demo/events.ts';
import { invitationDocuments } from '../../backend/demo/invitations.ts';
import { people, uid } from '../../backend/demo/people.ts';
import { addDays, dayOf } from '../../backend/demo/time.ts';
import { syncTeamEventActivities } from '../../backend/functions/syncTeamEventActivities.ts';
import type { Plain, PlainRecord, Records } from '../../backend/server/documents/records.ts';
import type { Backend } from '../../backend/server/index.ts';
import type { Application } from '../browser.ts';
import { CLUB, fillClub } from '../crowd.ts';

/** The demonstration itself covers three weeks on both sides of today. */
const KNOWN_DAYS = 21;
const DAYS_BACK = 1000;
const DAYS_AHEAD = 60;
/**
 * Only events that ended within this many days get journal entries; older ones have invitations
 * and answers alone.
 */
const JOURNAL_DAYS = 100;
const TEAMS = 30;
const CLUB_EVENTS = 3000;
const DUES = 20_000;
const COMMUNITIES = 40;
/**
 * A total that includes the events in the numbered copies; single events are added until it is
 * reached.
 */
const OTHERS_EVENTS = 100_000;
/**
 * Generated events last a sixteenth of this, which is 90 minutes.
 */
const DAY_MS = 86_400_000;

/**
 * Counts from zero, so 3 gives 0, 1, 2. A negative count gives an empty list, so topping up a
 * collection that is already full enough adds nothing.
 */
const upTo = (count: number) => Array.from({ length: count }, (_, index) => index);
const fromNow = (days: number) => new Date(Date.now() + days * DAY_MS);

const COLLECTIONS = [
  'carpool_offers',
  'club_announcements',
  'club_equipment_listings',
  'club_finance_entries',
  'club_funding_goals',
  'club_roster_needs',
  'club_tournaments',
  'clubs',
  'coach_evaluations',
  'coach_hourly_profiles',
  'coach_session_bookings',
  'community_reels',
  'competition_fixtures',
  'competition_seasons',
  'competition_standings',
  'competition_teams',
  'competitions',
  'follows',
  'friendly_matches',
  'guardian_notifications',
  'memberships',
  'message_threads',
  'messages',
  'platform_feed',
  'player_activities',
  'player_competition_stats',
  'player_pulse',
  'recruitment_applications',
  'recruitment_posts',
  'reel_reports',
  'referrals',
  'shop_orders',
  'sponsor_contributions',
  'sponsor_offers',
  'staff_notifications',
  'tactical_shares',
  'team_events',
  'team_payment_requests',
  'team_staff',
  'teams',
  'tournaments',
  'user_cards',
  'users',
];

/** Stands behind everything that is one community's own, where each copy has its number. */
const MARK = '\u0001';

/**
 * Keys are changed as well as values, since ids also serve as keys, as in the answers to an event.
 * Dates, numbers and null pass through as they are, and an undefined list item becomes null.
 */
function mapTexts(value: Plain | undefined, change: (text: string) => string): Plain | undefined {
  if (typeof value === 'string') return change(value);
  if (Array.isArray(value)) return value.map(each => mapTexts(each, change) ?? null);
  if (!value || typeof value !== 'object' || value instanceof Date) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [change(key), mapTexts(inner, change)]));
}

/** Its documents, with a mark behind each id and name. */
function templateOf(records: Records): DemoDocument[] {
  // Reads whatever the records hold at this moment, so it has to run before anything else is
  // added, or the additions would be copied with every community.
  const found = COLLECTIONS.flatMap(collection => records.list(collection));
  const clubs = found.filter(({ path }) => path.startsWith('clubs/')).map(({ data }) => String(data.name));
  const own = new Set([...found.map(({ id }) => id), ...people.flatMap(({ name, email }) => [name, email]), ...clubs]);
  // Longest first, because a regular expression takes the first alternative that fits. If one id
  // begins another, the shorter would otherwise win and the mark would land in the middle of the
  // longer one. Special characters are escaped so that addresses match literally.
  const escaped = [...own].sort((a, b) => b.length - a.length).map(text => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  const ids = new RegExp(escaped.join('|'), 'g');
  const mark = (text: string) => text.replace(ids, `$&${MARK}`);
  return found.map(({ path, data }) => {
    const [collection, id] = path.split('/');
    return [`${collection}/${mark(id ?? '')}`, mapTexts(data, mark) as PlainRecord];
  });
}

/**
 * Each document is copied once per community, with the mark replaced by that community's number:
 * an id "x" becomes "x-0" up to "x-39". References change in the same way as the ids they point
 * to, so every copy stays consistent in itself.
 */
function addCommunities(records: Records): void {
  const template = templateOf(records);
  const events = template.filter(([path]) => path.startsWith('team_events/'));
  // The fields in `more` are laid over the copied ones last, so they win.
  const copy = ([path, fields]: DemoDocument, suffix: string, more: PlainRecord = {}) => {
    const number = (text: string) => text.replaceAll(MARK, suffix);
    records.set(number(path), { ...(mapTexts(fields, number) as PlainRecord), ...more });
  };
  for (const community of upTo(COMMUNITIES)) for (const document of template) copy(document, `-${community}`);
  // Walks round the template's events until the total is reached. Without any events in the
  // template, the lookup finds nothing and the loop adds none.
  for (const index of upTo(OTHERS_EVENTS - COMMUNITIES * events.length)) {
    const event = events[index % events.length];
    if (!event) continue;
    const [path, fields] = event;
    // A tenth of them is still to come.
    const starts_at = fromNow((index % 1000) * -0.9 + 90 + (index % 7) / 10);
    // The index in the path keeps these events apart from each other and from the plain copies,
    // while the suffix still ties each to one of the 40 communities.
    copy([`${path}-${index}`, fields], `-${index % COMMUNITIES}`, {
      starts_at,
      ends_at: new Date(starts_at.getTime() + DAY_MS / 16),
    });
  }
}

/** The trainings and matches of years, with all answers, conversations and notices. */
function addYears(backend: Backend): void {
  const { records } = backend;
  const now = new Date();
  // Leaves out the days the demonstration fills itself: -1000 to -22 and 21 to 59 remain, which
  // makes 1,018 days.
  const days = upTo(DAYS_BACK + DAYS_AHEAD)
    .map(day => day - DAYS_BACK)
    .filter(day => day < -KNOWN_DAYS || day >= KNOWN_DAYS)
    .map(day => addDays(dayOf(now), day));
  const events = days.flatMap(eventsOn);
  for (const [path, fields] of events.flatMap(event => invitationDocuments(event, now))) records.set(path, fields);

  // Players' journals have followed, as they do after each event.
  const operator = { uid: uid('Camille Roussel'), token: { admin: true } };
  // The sync is given just the event's id and the backend, so the documents must have been stored
  // above. Events still to come or still running are passed over.
  for (const { id, ends } of events)
    if (ends < now && ends > fromNow(-JOURNAL_DAYS))
      syncTeamEventActivities({ eventId: id }, { auth: operator, backend, origin: '' });
}

const teamId = (index: number) => `${CLUB}-team-${index}`;

/**
 * Needs the members that fillClub adds, recognised by "-member-" in their ids, and the events of
 * addYears, which count towards the club's total.
 */
function addTeams(records: Records): void {
  const created_at = fromNow(-900);
  for (const index of upTo(TEAMS))
    records.set(`teams/${teamId(index)}`, {
      club_id: CLUB,
      name: `Équipe ${index + 1}`,
      category: 'Seniors',
      gender_scope: 'mixed',
      coach_uids: ['olivier-brissac'],
      season_id: null,
      is_default: false,
      created_at,
      updated_at: created_at,
    });
  const members = records.list('memberships', [['club_id', '==', CLUB]]).filter(({ id }) => id.includes('-member-'));
  // Deals the members out in turn: team 0 gets places 0, 30, 60 and so on, so 600 members make
  // squads of 20. These membership ids are used below as the uids of those invited.
  const squads = upTo(TEAMS).map(index => members.filter((_, place) => place % TEAMS === index).map(({ id }) => id));
  for (const [team, squad] of squads.entries())
    for (const id of squad) records.update(`memberships/${id}`, { team_id: teamId(team) });

  // Counts what the club has by now, so that only the difference up to 3,000 is added.
  const missing = CLUB_EVENTS - records.list('team_events', [['club_id', '==', CLUB]]).length;
  for (const index of upTo(missing)) {
    // Starts 60 days ahead and goes back 0.3 days with each event: index 200 falls on today, and
    // index 1,000 lies 240 days in the past.
    const starts_at = fromNow(60 - index * 0.3);
    const invitee_uids = squads[index % TEAMS] ?? [];
    records.set(`team_events/${CLUB}-more-${index}`, {
      title: `Entraînement ${index}`,
      event_type: 'training',
      organizer_uid: 'olivier-brissac',
      organizer_name: 'Olivier Brissac',
      club_id: CLUB,
      club_name: 'AS Valserre',
      team_id: teamId(index % TEAMS),
      starts_at,
      ends_at: new Date(starts_at.getTime() + DAY_MS / 16),
      city: 'Valserre',
      invitee_uids,
      rsvps: Object.fromEntries(invitee_uids.map(uid => [uid, 'yes'])),
      rsvp_notes: {},
      attendance_marks: {},
      categories: ['Seniors'],
      created_at,
      updated_at: created_at,
    });
  }
}

/**
 * Existing records serve as patterns for the fields not set here. Member and dates are spread
 * after the pattern so that they replace its own.
 */
function addDues(records: Records): void {
  const members = records.list('memberships', [['club_id', '==', CLUB]]).map(({ data }) => data);
  const [entry] = records.list('club_finance_entries', [['type', '==', 'cotisation']]);
  const [request] = records.list('team_payment_requests', [['status', '==', 'pending']]);
  for (const index of upTo(DUES)) {
    // Spreads the dues evenly over 900 days, backwards from now: index 10,000 is 450 days old.
    const date = fromNow((index * -900) / DUES);
    const { player_uid, player_name } = members[index % members.length] ?? {};
    const member = { member_uid: player_uid, member_name: player_name };
    const dates = { created_at: date, updated_at: date };
    records.set(`club_finance_entries/due-${index}`, { ...entry?.data, ...member, ...dates, entry_date: date });
    // Most have paid.
    const isPaid = index % 20 > 0;
    // Every fourth due also has a payment request, 5,000 in all. Each multiple of 20 is also a
    // multiple of 4, so 1,000 of them are pending and 4,000 paid.
    if (index % 4 === 0)
      records.set(`team_payment_requests/due-${index}`, {
        ...request?.data,
        ...member,
        ...dates,
        due_at: date,
        status: isPaid ? 'paid' : 'pending',
        paid_at: isPaid ? date : null,
      });
  }
}

/** The day's first operator has all events counted, which the service charges like a read for each thousand. */
function addDailyCount(records: Records): void {
  // The day in UTC, which can differ from the local one around midnight.
  const day_key = new Date().toISOString().slice(0, 10);
  records.set(`platform_stats_daily/${day_key}`, { day_key, teamEvents: records.list('team_events').length });
}

/**
 * The order matters: communities are copied while the records hold only the demonstration, teams
 * need the members from fillClub, dues are shared among all members, and the daily count comes
 * last so that it includes every event.
 */
export function growHuge(application: Pick<Application, 'backend'>): void {
  const { records } = application.backend;
  addCommunities(records);
  addYears(application.backend);
  fillClub(application);
  addTeams(records);
  addDues(records);
  addDailyCount(records);
}
