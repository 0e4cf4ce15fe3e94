/*
 * Runs the friendly match service against the test kit's backend and checks what a proposal, an
 * answer or a cancellation leaves in the records and in the outboxes. A test puts people and
 * matches in place, signs somebody in or gives them a phone of their own, calls the service, then
 * reads the raw records back. Matches are either created through the service or written straight
 * into the backend, which lets a test begin at whichever status it needs. The later tests turn to
 * the lists, including their behaviour without an index, and to the texts on a card.
 */
import { inClub, storeTeam } from '@tests/clubs';
import { actorOf, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { loseNextAnswer } from '@tests/requests';
import { type FriendlyMatch, friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { colors } from '@/design/tokens';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import type { EventRevision } from '../events/eventChanges';
import { teamEventsService } from '../events/teamEventsService';
import { formatMatchDateTime, formatMatchTeams, matchStatusStyle } from './friendlyFormat';
import { type FriendlyMatchDraft, friendlyMatchesService as friendlies } from './friendlyMatchesService';

const kit = startKit();
/**
 * Months count from 0, so 2 is March; the result is midnight local time.
 */
const march = (day: number) => new Date(2026, 2, day);
const stored = (id = 'm') => kit.backend.records.get(`friendly_matches/${id}`);
/**
 * A confirmed match can only be called off while its date is today or later, so the tests that
 * cancel one use a date far ahead.
 */
const FUTURE = new Date(2080, 2, 16);
const TERMS = { date: march(14), time_label: '15:00', city: 'Lyon' };

/**
 * Bypasses the service and its checks. The overrides are spread last, so they win over the offer
 * and its terms. By default the match is an open offer from lyon that names no opponent.
 */
function store(over: PlainRecord, id = 'm') {
  const offer = { requester_club_id: 'lyon', requester_club_name: 'OL', status: 'OPEN', level_type: 'loisir' };
  kit.backend.records.set(`friendly_matches/${id}`, { ...offer, ...TERMS, venue_side: 'home', ...over });
}

/**
 * Names no opponent unless a test adds one, and a direct draft without an opponent's id is stored
 * as OPEN, not INVITED.
 */
const draft = (requester_uid: string, over: Partial<FriendlyMatchDraft>): FriendlyMatchDraft => ({
  requester_uid,
  requester_club_id: 'lyon',
  requester_club_name: 'OL',
  ...TERMS,
  category: 'U15',
  level: 'Loisir',
  level_type: 'loisir',
  mode: 'direct',
  ...over,
});

/**
 * Keeps warnings out of the test output, and lets the index test assert that none was logged.
 */
let warn: jest.SpyInstance;
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

// Paris has both an office and a coach, and only the office may hear. Lille has a coach and a
// player but no office, so its coach hears in the office's place.
test('an invitation reaches the office of the invited club, or its coaches where nobody has the office', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const [coach, office] = [await kit.person('coach', inClub('paris')), await kit.person('club', inClub('paris'))];
  const loner = await kit.person('coach', inClub('lille'));
  await kit.person('player', inClub('lille'));
  const id = await friendlies.create(draft(uid, { opponent_club_id: 'paris' }));
  expect(stored(id)).toMatchObject({ status: 'INVITED', match_kind: 'amical', venue_side: 'home', location: null });
  const body = 'Le club OL propose un match (14/03/2026 · 15:00 · Lyon).';
  const notice = { recipient_uid: office.uid, title: 'Invitation de match', body };
  // Matching against an array also compares its length, so this proves that the coach of Paris got
  // no push.
  expect(kit.storedIn('push_outbox')).toMatchObject([{ ...notice, data: { matchId: id } }]);
  expect(kit.storedIn('staff_notifications')).toMatchObject([{ ...notice, friendly_match_id: id }]);

  await friendlies.create(draft(uid, { opponent_club_id: 'lille' }));
  expect(kit.storedIn('push_outbox').map(({ recipient_uid }) => recipient_uid)).toEqual(
    expect.arrayContaining([office.uid, loner.uid]),
  );
  // The outbox still holds the push to Paris, so the total is 2: one for each invitation. A push
  // to the player of Lille would make it 3.
  expect([kit.storedIn('push_outbox').length, kit.notifications.shown]).toEqual([2, []]);
  expect(kit.storedIn('push_outbox')).not.toContainEqual(expect.objectContaining({ recipient_uid: coach.uid }));
});

// Lyon's coach made the offer and the coach of Paris answers it, so these two hear of what
// follows. The colleague at Lyon took no part and must not turn up in the results.
test('whoever has spoken for a club, and its office, hear once of each answer of the other', async () => {
  const lyon = await kit.phone('coach', inClub('lyon'));
  const paris = await kit.phone('coach', inClub('paris'));
  const [officeOfLyon, colleague] = [
    await kit.person('club', inClub('lyon')),
    await kit.person('coach', inClub('lyon')),
  ];
  const names = new Map([
    [lyon.uid, 'lyon'],
    [officeOfLyon.uid, 'office'],
    [paris.uid, 'paris'],
    [colleague.uid, 'colleague'],
  ]);
  // Empties the outbox as it reads, so each call returns only what was sent since the one before.
  // Sorting makes the result independent of the order in which the pushes were written.
  const heard = () => {
    const pushes = kit.backend.records.list('push_outbox');
    for (const { path } of pushes) kit.backend.records.delete(path);
    return pushes.map(({ data }) => `${names.get(String(data.recipient_uid))}: ${data.title}`).sort();
  };
  // An open offer invites nobody in particular, so creating it announces nothing.
  const id = await lyon.run(() => friendlies.create(draft(lyon.uid, { mode: 'open' })));
  expect(heard()).toEqual([]);
  // The date has to lie ahead: accepting the counter-proposal copies it to the match, and the
  // cancellation at the end is refused once the match day has passed.
  const terms = { matchId: id, clubId: 'paris', clubName: 'PFC', ...TERMS, date: FUTURE };
  await paris.run(() => friendlies.counterPropose(terms));
  expect(heard()).toEqual(['lyon: Contre-proposition de match', 'office: Contre-proposition de match']);
  // Lyon accepts as the requester, so its answer is not signed and opponent_uid still points to
  // the coach of Paris, who hears of it.
  await lyon.run(() => friendlies.acceptMatch(id, 'lyon', 'OL'));
  expect(heard()).toEqual(['paris: Match amical confirmé']);
  // Read again because cancelMatch compares the status it is given with the stored one. A copy
  // from before the acceptance would be refused.
  const match = await friendlies.getById(id);
  if (match) await paris.run(() => friendlies.cancelMatch(match, 'paris'));
  expect(heard()).toEqual(['lyon: Match amical annulé', 'office: Match amical annulé']);
});

// Lyon's team is found by the id on the match. The match has no team id for Paris, so there the
// category decides: the coach of the U15 team hears, the coach of the Seniors doesn't.
test('the coaches of both teams hear of a confirmed match, and of its end, from whoever speaks for their club', async () => {
  const office = await kit.phone('club', inClub('paris'));
  // Gives the new team this one coach, so a push to that uid shows that the team was found.
  const coachOf = async (id: string, clubId: string, category?: string) => {
    const { uid } = await kit.person('coach', inClub(clubId));
    storeTeam(kit, id, clubId, { coach_uids: [uid], category: category ?? null });
    return uid;
  };
  const coaches = [await coachOf('u15', 'paris', 'U15'), await coachOf('b15', 'lyon')];
  await coachOf('seniors', 'paris', 'Seniors');
  const sides = { requester_team_id: 'b15', opponent_club_id: 'paris', opponent_club_name: 'PFC' };
  store({ ...sides, status: 'INVITED', category: 'U15', date: FUTURE });
  await office.run(() => friendlies.acceptMatch('m', 'paris', 'PFC'));
  const match = await friendlies.getById('m');
  if (match) await office.run(() => friendlies.cancelMatch(match, 'paris'));
  const bodies = kit.storedIn('push_outbox').map(({ recipient_uid, body }) => [recipient_uid, body]);
  const terms = 'le match contre OL (16/03/2080 · 15:00 · Lyon).';
  // Two coaches with two notices each make 4. Together with the length check, this rules out
  // pushes to the coach of the Seniors and to the office that acted.
  const expected = coaches.flatMap(uid => [
    [uid, `Le club PFC accepte ${terms} Vérifiez que vos joueurs sont convoqués.`],
    [uid, `Le club PFC annule ${terms}`],
  ]);
  expect(bodies).toEqual(expect.arrayContaining(expected));
  expect(bodies).toHaveLength(expected.length);
});

// A coach of Paris calls the match off, yet Lyon's convocation must fall too. Both are withdrawn
// in the transaction that cancels the match, and the notices go out only after it.
test('calling a match off withdraws the convocations of both clubs, and tells their players', async () => {
  store({ status: 'ACCEPTED', opponent_club_id: 'paris', opponent_club_name: 'PFC', date: FUTURE });
  for (const club_id of ['lyon', 'paris'])
    storeEvent(kit, `friendly_m_${club_id}`, { club_id, friendly_match_id: 'm' });
  // The status of this copy matters: cancelMatch looks up convocations only if the match it is
  // given is ACCEPTED.
  const match = friendlyMatchFromFirestore('m', stored() ?? {});
  await kit.signIn('coach', inClub('paris'));
  await friendlies.cancelMatch(match, 'paris');
  const events = kit.storedIn('team_events');
  expect(events).toHaveLength(2);
  for (const event of events)
    expect(event).toMatchObject({ cancelled_at: expect.any(Date), cancellation_reason: 'Le match amical est annulé.' });
  // Notices for players are addressed to an event, those for staff to a person. The filter keeps
  // the former, of which there must be one per convocation.
  const toPlayers = kit.storedIn('push_outbox').filter(({ recipient_event_id }) => recipient_event_id);
  expect(toPlayers.map(({ recipient_event_id, body }) => [recipient_event_id, body]).sort()).toEqual([
    ['friendly_m_lyon', 'sam. 16 mars · OL vs PFC'],
    ['friendly_m_paris', 'sam. 16 mars · OL vs PFC'],
  ]);
});

test('a new time on one club’s convocation reaches the staff of the other, who see the match', async () => {
  const rival = await kit.person('coach', inClub('paris'));
  store({ status: 'ACCEPTED', opponent_club_id: 'paris', opponent_club_name: 'PFC', opponent_uid: rival.uid });
  storeEvent(kit, 'friendly_m_lyon', { club_id: 'lyon', friendly_match_id: 'm' });
  const coach = actorOf(kit, await kit.signIn('coach', inClub('lyon')));
  // Passes the revised event on only when the revision returns one, since tellOfMove needs the
  // convocation with its new time and place.
  const revise = async (revision: EventRevision) => {
    const moved = await teamEventsService.revise('friendly_m_lyon', revision, coach);
    if (moved) await friendlies.tellOfMove(moved);
  };
  // A new description moves nothing, so the single push expected below has to come from the second
  // revision.
  await revise({ description: 'Maillots blancs' });
  await revise({ starts_at: FUTURE, city: 'Bron' });
  expect(kit.storedIn('push_outbox').filter(({ recipient_uid }) => recipient_uid === rival.uid)).toMatchObject([
    {
      title: 'Match amical déplacé',
      body: expect.stringMatching(/^Le club OL prévoit maintenant le match ainsi : sam\. 16 mars.* Bron\. Modifiez/),
      data: { type: 'friendly_answer', matchId: 'm' },
    },
  ]);
});

// Lyon's convocation carries a cancelled_at already and Paris has none stored. Neither may keep
// the match itself from becoming CANCELLED.
test('a match can still be called off when the other club has withdrawn its convocation already', async () => {
  store({ status: 'ACCEPTED', opponent_club_id: 'paris', opponent_club_name: 'PFC', date: FUTURE });
  storeEvent(kit, 'friendly_m_lyon', { club_id: 'lyon', friendly_match_id: 'm', cancelled_at: new Date() });
  await kit.signIn('coach', inClub('paris'));
  await friendlies.cancelMatch(friendlyMatchFromFirestore('m', stored() ?? {}), 'paris');
  expect(stored()?.status).toBe('CANCELLED');
});

// The card still shows INVITED while the record says ACCEPTED. The statuses are compared before
// the right to cancel is checked, because convocations were looked up for the status on the card:
// none for an invitation, so those of a confirmed match would be left standing.
test('an outdated card calls off no match that was confirmed meanwhile', async () => {
  store({ status: 'INVITED', opponent_club_id: 'paris' });
  const seen = friendlyMatchFromFirestore('m', stored() ?? {});
  kit.backend.records.update('friendly_matches/m', { status: 'ACCEPTED' });
  await kit.signIn('coach', inClub('lyon'));
  await expect(friendlies.cancelMatch(seen, 'lyon')).rejects.toThrow('a changé entre-temps');
  expect(stored()?.status).toBe('ACCEPTED');
});

// The organizer's own uid stands in for a club id. The draft names an opponent but has no id for
// it, so the match is OPEN and nobody is invited. When paris answers, its id differs from the
// empty one on the match, so PFC replaces the name that was only a wish.
test('a direct request without a club goes on the board, and whoever answers takes the opponent’s place', async () => {
  const { uid } = await kit.signIn('organizer');
  const matchId = await friendlies.create(draft(uid, { requester_club_id: uid, opponent_club_name: 'FC Rêvé' }));
  expect([stored(matchId)?.status, kit.notifications.shown]).toEqual(['OPEN', []]);
  await kit.signIn('coach', inClub('paris'));
  await friendlies.counterPropose({ matchId, clubId: 'paris', clubName: 'PFC', ...TERMS });
  expect(stored(matchId)).toMatchObject({ status: 'COUNTERED', opponent_club_id: 'paris', opponent_club_name: 'PFC' });
});

// The time is checked before anything is written, so the first refusal leaves no record and the
// second leaves the offer OPEN.
test('a time that doesn’t exist is refused, in a proposal and in a counter-proposal', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  await expect(friendlies.create(draft(uid, { time_label: '99:99' }))).rejects.toThrow('Heure invalide');
  expect(kit.backend.records.list('friendly_matches')).toEqual([]);
  // The offer belongs to paris because lyon may not counter its own. That leaves the time as the
  // only reason for a refusal.
  store({ requester_club_id: 'paris' });
  const counter = { matchId: 'm', clubId: 'lyon', clubName: 'OL', ...TERMS, time_label: 'bientôt' };
  await expect(friendlies.counterPropose(counter)).rejects.toThrow('Heure invalide');
  expect(stored()?.status).toBe('OPEN');
});

// Terms that the counter-proposal leaves empty keep their old value: the blank time leaves 15:00,
// and the missing venue side leaves home. The date, the city and the team label are replaced.
// Paris was invited under the name Paris FC, which outlasts the PFC given with its answer.
test('an accepted counter-proposal replaces the terms that it names, and the match is then played', async () => {
  store({ status: 'INVITED', opponent_club_id: 'paris', opponent_club_name: 'Paris FC' });
  await kit.signIn('coach', inClub('paris'));
  const terms = { date: march(15), time_label: '', city: 'Paris', team_label: 'U15 B' };
  await friendlies.counterPropose({ matchId: 'm', clubId: 'paris', clubName: 'PFC', ...terms });

  await kit.signIn('club', inClub('lyon'));
  await friendlies.acceptMatch('m', 'lyon', 'OL');
  expect(stored()).toMatchObject({
    status: 'ACCEPTED',
    opponent_club_id: 'paris',
    opponent_club_name: 'Paris FC',
    counter_proposal: null,
    date: march(15),
    time_label: '15:00',
    city: 'Paris',
    venue_side: 'home',
    requester_team_label: 'U15 B',
  });
  await friendlies.markPlayed('m');
  expect(await friendlies.getById('m')).toMatchObject({ status: 'PLAYED' });
});

/**
 * Each command takes only the acting club's id, which also serves as its name. The cancellation
 * reads the stored match first, so it never fails for being outdated, only for the rules under
 * test.
 */
const COMMANDS = {
  accepts: (club: string) => friendlies.acceptMatch('m', club, club),
  declines: (club: string) => friendlies.declineMatch('m', club),
  counters: (clubId: string) => friendlies.counterPropose({ matchId: 'm', clubId, clubName: clubId, ...TERMS }),
  cancels: (club: string) => friendlies.cancelMatch(friendlyMatchFromFirestore('m', stored() ?? {}), club),
};
// Each row holds the acting club, its command, the status at the start, and either the status that
// results or the message of the refusal. Lyon is the requester, paris the opponent unless the
// match is OPEN, and lille an outsider. For example, paris may decline a COUNTERED match because
// the match names it, but may not accept it, since that is the requester's turn.
test.each<[string, keyof typeof COMMANDS, string, string]>([
  ['paris', 'accepts', 'INVITED', 'ACCEPTED'],
  ['lille', 'accepts', 'INVITED', 'Cette invitation est destinée à un autre club.'],
  ['paris', 'accepts', 'COUNTERED', 'Seul le club demandeur peut accepter la contre-proposition.'],
  ['paris', 'accepts', 'CANCELLED', 'Ce match n’est plus disponible.'],
  ['lille', 'declines', 'OPEN', 'Vous ne pouvez pas refuser cette invitation.'],
  ['paris', 'declines', 'INVITED', 'DECLINED'],
  ['paris', 'declines', 'COUNTERED', 'DECLINED'],
  ['lyon', 'declines', 'COUNTERED', 'DECLINED'],
  ['lyon', 'declines', 'OPEN', 'Vous ne pouvez pas refuser cette invitation.'],
  ['lille', 'declines', 'INVITED', 'Vous ne pouvez pas refuser cette invitation.'],
  ['paris', 'declines', 'ACCEPTED', 'Impossible de refuser ce match.'],
  ['paris', 'counters', 'COUNTERED', 'Contre-proposition impossible sur ce statut.'],
  ['lille', 'counters', 'INVITED', 'Seul le club invité peut proposer une autre date.'],
  ['lyon', 'counters', 'OPEN', 'Utilisez une nouvelle invitation pour modifier votre proposition.'],
  ['lyon', 'cancels', 'ACCEPTED', 'CANCELLED'],
  ['paris', 'cancels', 'ACCEPTED', 'CANCELLED'],
  ['lille', 'cancels', 'ACCEPTED', 'Impossible d’annuler ce match.'],
  ['paris', 'cancels', 'INVITED', 'Impossible d’annuler ce match.'],
  ['lyon', 'cancels', 'PLAYED', 'Impossible d’annuler ce match.'],
  ['lyon', 'cancels', 'gone', 'Match introuvable.'],
])('%s %s a match that is %s: %s', async (club, command, status, outcome) => {
  // For "gone" nothing is stored, so the command finds no match. An OPEN match gets no opponent,
  // or the refusals meant for outsiders would not be reached.
  if (status !== 'gone') store({ status, opponent_club_id: status === 'OPEN' ? null : 'paris', date: FUTURE });
  await kit.signIn('coach', inClub(club));
  // Turns success into the stored status and failure into the error's message, so one assertion
  // serves both kinds of row.
  const answer = await COMMANDS[command](club).then(
    () => stored()?.status,
    ({ message }) => message,
  );
  expect(answer).toBe(outcome);
});

// Whichever club comes second is checked against a match that is ACCEPTED already. Even if it had
// tried before, the opponent on the match is the other club, so this isn't taken for its own
// stored answer and the acceptance is refused.
test('of two clubs that accept at once, the second hears that the match is gone', async () => {
  store({});
  const clubs = await Promise.all(
    ['paris', 'lille'].map(async id => ({ id, ...(await kit.phone('club', inClub(id))) })),
  );
  const answers = await Promise.all(
    clubs.map(({ id, run }) =>
      run(() => COMMANDS.accepts(id)).then(
        () => id,
        ({ message }) => message,
      ),
    ),
  );
  // Either club may win. The message sorts before the winner's id because capitals come before
  // small letters.
  expect(answers.sort()).toEqual(['Ce match n’est plus disponible.', stored()?.opponent_club_id]);
}, 30_000);

// The write is stored but its response is lost, so the transaction runs again. It then finds the
// match ACCEPTED with paris as opponent, recognizes its own answer and stops; checking the
// acceptance anew would tell the winner that the match is gone.
test('a club whose acceptance is stored, but whose answer gets lost, has the match', async () => {
  store({});
  await kit.signIn('club', inClub('paris'));
  const answer = loseNextAnswer();
  await COMMANDS.accepts('paris');
  expect([answer.isLost, stored()?.status, stored()?.opponent_club_id]).toEqual([true, 'ACCEPTED', 'paris']);
});

describe('a guest’s lists', () => {
  const ids = async (list: Promise<FriendlyMatch[]>) => (await list).map(({ id }) => id);
  // Matches are dated at midnight, so at 16:00 today's is already behind the clock and must still
  // count as coming.
  beforeEach(() => kit.setTime(new Date(2026, 2, 10, 16)));

  test('hold the coming matches, today’s included, then the latest past ones', async () => {
    // Stored out of order, so the order has to come from the list. A limit of 2 is filled by the
    // coming 10 and 12. A limit of 5 takes 10, 12 and 20, then the latest past ones, 9 and 8, and
    // leaves out 1; the result runs by date.
    for (const day of [12, 1, 10, 8, 20, 9]) store({ date: march(day) }, `${day}`);
    expect(await ids(friendlies.listUpcoming(2))).toEqual(['10', '12']);
    expect(await ids(friendlies.listUpcoming(5))).toEqual(['8', '9', '10', '12', '20']);
  });

  test('find a club’s matches and a level’s behind everybody else’s, by their indexes', async () => {
    // Enough other matches to fill a list by themselves, so one that read only the first matches
    // and filtered them afterwards could miss those of paris.
    for (let other = 0; other < 130; other++) store({ date: march(11) }, `other-${other}`);
    const level_type = 'competition';
    store({ date: march(2), requester_club_id: 'paris', status: 'PLAYED', level_type }, 'past');
    store({ date: march(20), opponent_club_id: 'paris', status: 'ACCEPTED', level_type }, 'accepted');
    store({ date: march(21), opponent_club_id: 'paris', status: 'INVITED', level_type }, 'invited');
    expect(await ids(friendlies.listForClub('paris'))).toEqual(['past', 'accepted', 'invited']);
    expect(await ids(friendlies.listOpenForSearch('Compétition'))).toEqual(['accepted']);
    // All 130 other matches have this level, and the list stops at 60.
    expect(await friendlies.listOpenForSearch('Amical')).toHaveLength(60);
    expect(warn).not.toHaveBeenCalled();
  });

  test('are the same while an index is missing', async () => {
    for (const day of [12, 1, 9]) store({ date: march(day) }, `${day}`);
    let asked = 0;
    // Fails the first query and then every second one with the code that Firestore gives when an
    // index is missing. The list must still come out complete.
    kit.backend.faults.query = () => (asked++ % 2 === 0 ? 'FAILED_PRECONDITION' : undefined);
    expect(await ids(friendlies.listUpcoming(2))).toEqual(['9', '12']);
  });
});

test('a match on a card', () => {
  expect([formatMatchDateTime(march(14), '15:00'), formatMatchDateTime(march(14), '')]).toEqual([
    'sam. 14 mars · 15:00',
    'sam. 14 mars',
  ]);
  // A record with nothing but the requester's name: the opponent gets a placeholder, and the
  // missing status is shown as pending.
  const match = friendlyMatchFromFirestore('m', { requester_club_name: 'OL' });
  expect(formatMatchTeams(match)).toBe('OL vs Adversaire à définir');
  expect(matchStatusStyle(match.status, colors)).toMatchObject({ label: 'En attente', color: colors.pending });
});
