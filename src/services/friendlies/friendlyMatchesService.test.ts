import { inClub, storeMembership } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { loseNextAnswer } from '@tests/requests';
import { type FriendlyMatch, friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { colors } from '@/design/tokens';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { formatMatchDateTime, formatMatchTeams, matchStatusStyle } from './friendlyFormat';
import { type FriendlyMatchDraft, friendlyMatchesService as friendlies } from './friendlyMatchesService';

const kit = startKit();
const march = (day: number) => new Date(2026, 2, day);
const stored = (id = 'm') => kit.backend.records.get(`friendly_matches/${id}`);
const TERMS = { date: march(14), time_label: '15:00', city: 'Lyon' };

function store(over: PlainRecord, id = 'm') {
  const offer = { requester_club_id: 'lyon', requester_club_name: 'OL', status: 'OPEN', level_type: 'loisir' };
  kit.backend.records.set(`friendly_matches/${id}`, { ...offer, ...TERMS, venue_side: 'home', ...over });
}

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

let warn: jest.SpyInstance;
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('an invitation reaches the coaches and the office of the invited club, also when it has players', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const staff = [await kit.person('coach', inClub('paris')), await kit.person('club', inClub('paris'))];
  storeMembership(kit, 'member', 'paris', (await kit.person('player', inClub('paris'))).uid, { status: 'active' });
  const id = await friendlies.create(draft(uid, { opponent_club_id: 'paris' }));

  expect(stored(id)).toMatchObject({ status: 'INVITED', match_kind: 'amical', venue_side: 'home', location: null });
  const body = 'Le club OL propose un match (14/03/2026 · 15:00 · Lyon).';
  const inbox = kit.backend.records.list('staff_notifications').map(({ data }) => [data.recipient_uid, data.body]);
  expect(inbox.sort()).toEqual(staff.map(person => [person.uid, body]).sort());
  expect(kit.notifications.shown).toMatchObject([{ id: `friendly-invite-${id}`, body, data: { matchId: id } }]);
});

test('a direct request without a club goes on the board, and whoever answers takes the opponent’s place', async () => {
  const { uid } = await kit.signIn('organizer');
  const matchId = await friendlies.create(draft(uid, { requester_club_id: uid, opponent_club_name: 'FC Rêvé' }));
  expect([stored(matchId)?.status, kit.notifications.shown]).toEqual(['OPEN', []]);
  await kit.signIn('coach', inClub('paris'));
  await friendlies.counterPropose({ matchId, clubId: 'paris', clubName: 'PFC', ...TERMS });
  expect(stored(matchId)).toMatchObject({ status: 'COUNTERED', opponent_club_id: 'paris', opponent_club_name: 'PFC' });
});

test('a time that doesn’t exist is refused, in a proposal and in a counter-proposal', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  await expect(friendlies.create(draft(uid, { time_label: '99:99' }))).rejects.toThrow('Heure invalide');
  expect(kit.backend.records.list('friendly_matches')).toEqual([]);
  store({ requester_club_id: 'paris' });
  const counter = { matchId: 'm', clubId: 'lyon', clubName: 'OL', ...TERMS, time_label: 'bientôt' };
  await expect(friendlies.counterPropose(counter)).rejects.toThrow('Heure invalide');
  expect(stored()?.status).toBe('OPEN');
});

test('an accepted counter-proposal replaces the terms that it names, and the match is then played', async () => {
  store({ status: 'INVITED', opponent_club_id: 'paris', opponent_club_name: 'Paris FC' });
  await kit.signIn('coach', inClub('paris'));
  const terms = { date: march(15), time_label: '', city: 'Paris', team_label: 'U15 B' };
  await friendlies.counterPropose({ matchId: 'm', clubId: 'paris', clubName: 'PFC', ...terms });
  expect(kit.notifications.shown).toMatchObject([{ id: 'friendly-counter-m' }]);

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

const COMMANDS = {
  accepts: (club: string) => friendlies.acceptMatch('m', club, club),
  declines: (club: string) => friendlies.declineMatch('m', club),
  counters: (clubId: string) => friendlies.counterPropose({ matchId: 'm', clubId, clubName: clubId, ...TERMS }),
  cancels: () => friendlies.cancelMatch('m'),
};
test.each<[string, keyof typeof COMMANDS, string, string]>([
  ['paris', 'accepts', 'INVITED', 'ACCEPTED'],
  ['lille', 'accepts', 'INVITED', 'Cette invitation est destinée à un autre club.'],
  ['paris', 'accepts', 'COUNTERED', 'Seul le club demandeur peut accepter la contre-proposition.'],
  ['paris', 'accepts', 'CANCELLED', 'Ce match n’est plus disponible.'],
  ['lille', 'declines', 'OPEN', 'DECLINED'],
  ['paris', 'declines', 'COUNTERED', 'DECLINED'],
  ['lyon', 'declines', 'COUNTERED', 'DECLINED'],
  ['lyon', 'declines', 'OPEN', 'Vous ne pouvez pas refuser cette invitation.'],
  ['lille', 'declines', 'INVITED', 'Vous ne pouvez pas refuser cette invitation.'],
  ['paris', 'declines', 'ACCEPTED', 'Impossible de refuser ce match.'],
  ['paris', 'counters', 'COUNTERED', 'Contre-proposition impossible sur ce statut.'],
  ['lille', 'counters', 'INVITED', 'Seul le club invité peut proposer une autre date.'],
  ['lyon', 'counters', 'OPEN', 'Utilisez une nouvelle invitation pour modifier votre proposition.'],
  ['lyon', 'cancels', 'ACCEPTED', 'CANCELLED'],
  ['lille', 'cancels', 'ACCEPTED', 'Accès refusé aux données. Réessayez ou contactez le support.'],
  ['lyon', 'cancels', 'gone', 'Match introuvable.'],
])('%s %s a match that is %s: %s', async (club, command, status, outcome) => {
  if (status !== 'gone') store({ status, opponent_club_id: status === 'OPEN' ? null : 'paris' });
  await kit.signIn('coach', inClub(club));
  const answer = await COMMANDS[command](club).then(
    () => stored()?.status,
    ({ message }) => message,
  );
  expect(answer).toBe(outcome);
});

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
  expect(answers.sort()).toEqual(['Ce match n’est plus disponible.', stored()?.opponent_club_id]);
}, 30_000);

test('a club whose acceptance is stored, but whose answer gets lost, has the match', async () => {
  store({});
  await kit.signIn('club', inClub('paris'));
  const answer = loseNextAnswer();
  await COMMANDS.accepts('paris');
  expect([answer.isLost, stored()?.status, stored()?.opponent_club_id]).toEqual([true, 'ACCEPTED', 'paris']);
});

describe('a guest’s lists', () => {
  const ids = async (list: Promise<FriendlyMatch[]>) => (await list).map(({ id }) => id);
  beforeEach(() => kit.setTime(new Date(2026, 2, 10, 16)));

  test('hold the coming matches, today’s included, then the latest past ones', async () => {
    for (const day of [12, 1, 10, 8, 20, 9]) store({ date: march(day) }, `${day}`);
    expect(await ids(friendlies.listUpcoming(2))).toEqual(['10', '12']);
    expect(await ids(friendlies.listUpcoming(5))).toEqual(['8', '9', '10', '12', '20']);
  });

  test('find a club’s matches and a level’s behind everybody else’s, by their indexes', async () => {
    for (let other = 0; other < 130; other++) store({ date: march(11) }, `other-${other}`);
    const level_type = 'competition';
    store({ date: march(2), requester_club_id: 'paris', status: 'PLAYED', level_type }, 'past');
    store({ date: march(20), opponent_club_id: 'paris', status: 'ACCEPTED', level_type }, 'accepted');
    store({ date: march(21), opponent_club_id: 'paris', status: 'INVITED', level_type }, 'invited');
    expect(await ids(friendlies.listForClub('paris'))).toEqual(['past', 'accepted', 'invited']);
    expect(await ids(friendlies.listOpenForSearch('Compétition'))).toEqual(['accepted']);
    expect(await friendlies.listOpenForSearch('Amical')).toHaveLength(60);
    expect(warn).not.toHaveBeenCalled();
  });

  test('are the same while an index is missing', async () => {
    for (const day of [12, 1, 9]) store({ date: march(day) }, `${day}`);
    let asked = 0;
    kit.backend.faults.query = () => (asked++ % 2 === 0 ? 'FAILED_PRECONDITION' : undefined);
    expect(await ids(friendlies.listUpcoming(2))).toEqual(['9', '12']);
  });
});

test('a match on a card', () => {
  expect([formatMatchDateTime(march(14), '15:00'), formatMatchDateTime(march(14), '')]).toEqual([
    'sam. 14 mars · 15:00',
    'sam. 14 mars',
  ]);
  const match = friendlyMatchFromFirestore('m', { requester_club_name: 'OL' });
  expect(formatMatchTeams(match)).toBe('OL vs Adversaire à définir');
  expect(matchStatusStyle(match.status, colors)).toMatchObject({ label: 'En attente', color: colors.pending });
});
