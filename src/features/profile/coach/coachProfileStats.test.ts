/*
 * Checks the profile counters, the coach's name, the diploma fallback and the order of the
 * suggested next actions. Events are built through teamEventFromFirestore, so they take the same
 * path as stored records, and their times are offsets from one fixed noon.
 */
import { userOf } from '@tests/people';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { buildCoachAiNowActions } from '@/kits/coach/insights/coachAiNowActions';
import { buildCoachProfileStats, coachNameOf, diplomasOf } from './coachProfileStats';

const NOON = new Date('2026-03-14T12:00:00Z');
const inHours = (hours: number) => new Date(NOON.getTime() + hours * 3_600_000);
/**
 * The type doubles as the title, which is why titles such as « training » appear in the expected
 * texts. Events lie 48 hours before NOON unless stored overrides starts_at.
 */
const event = (event_type: string, stored = {}) =>
  teamEventFromFirestore(event_type, { event_type, title: event_type, starts_at: inHours(-48), ...stored });
const SHEET = { player_match_stats: { lea: { goals: 1 } } };

it('counts the coach’s own events, or the club’s where the coach organized none', () => {
  const events = [
    event('training', { organizer_uid: 'me' }),
    event('training'),
    event('friendly'),
    event('competition', SHEET),
    event('other', { organizer_uid: 'me', ...SHEET }),
  ];
  // The coach's one training hides the club's second one. None of the coach's own events is a
  // match, so the friendly and the competition count instead. Sheets are counted over all events,
  // whoever organized them: the competition and the 'other' event.
  expect(buildCoachProfileStats(events, ['a', 'b'], 'me')).toEqual({
    sessionsCreated: 1,
    matchesManaged: 2,
    matchesWithSheets: 2,
    rosterSize: 2,
  });
});

it.each([
  ['  Anna   Maria  Costa ', 'Anna Maria Costa'],
  ['   ', 'Coach'],
])('names "%s" %s', (displayName, name) => expect(coachNameOf(displayName)).toBe(name));

// The middle row tells a missing list from an empty one: [] is truthy, so BEF is not brought back.
it.each([
  [undefined, 'BEF', ['BEF']],
  [[], 'BEF', []],
  [undefined, undefined, []],
])('with the list %j and the diploma %s, shows %j', (diplomas_list, diploma, names) => {
  const coach = userOf('coach', { profile: { diplomas_list, diploma } });
  expect(diplomasOf(coach).map(({ name }) => name)).toEqual(names);
});

describe('the next actions', () => {
  const members = [{ uid: 'lea', display_name: 'Léa' }];
  const idsOf = (...input: Parameters<typeof buildCoachAiNowActions>) =>
    buildCoachAiNowActions(...input).map(({ id }) => id);

  it('begin with a club, then with people', () => {
    expect(idsOf({ events: [event('friendly')], members, hasClub: false })).toEqual(['join-club']);
    expect(idsOf({ events: [], members: [], hasClub: true })).toEqual(['invite-roster', 'plan-session']);
  });

  it('are the next event’s missing answers, then the matches without a sheet', () => {
    const next = event('training', { starts_at: inHours(5), invitee_uids: ['lea', 'zoe'], rsvps: { zoe: 'yes' } });
    const later = event('friendly', { starts_at: inHours(50), invitee_uids: ['lea'] });
    // The later event stands first on purpose: the result must follow start times, not the order
    // of the array. Of the matches, only the past friendly lacks a sheet and counts; the one 50
    // hours ahead does not. Zoe has answered, which leaves one player to remind.
    const events = [later, event('friendly'), event('competition', SHEET), next];
    const actions = buildCoachAiNowActions({ events, members, hasClub: true }, NOON);
    expect(actions.slice(0, 2).map(({ detail }) => detail)).toEqual([
      '1 joueur à relancer pour « training ».',
      '1 match sans stats — « friendly » en attente.',
    ]);
  });
});
