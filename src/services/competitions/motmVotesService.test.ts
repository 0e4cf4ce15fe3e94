/*
 * Casts votes through the service or stores them directly, then reads them back as a ranking and
 * as the voter's own vote. Direct storing allows many voters and odd names without signing anybody
 * in.
 */
import { startKit } from '@tests/kit';
import { motmVotesService as service } from './motmVotesService';

const kit = startKit();

const storeVote = (voter_uid: string, nominee_uid: string, nominee_name: string, team_event_id = 'match') =>
  kit.backend.records.set(`motm_votes/${team_event_id}_${voter_uid}`, {
    team_event_id,
    voter_uid,
    nominee_uid,
    nominee_name,
  });

let voter_uid: string;
/**
 * The blanks around the name show that `vote` trims it before storing.
 */
const voteFor = (nominee_uid: string) =>
  service.vote({ team_event_id: 'match', voter_uid, nominee_uid, nominee_name: ` ${nominee_uid} ` });

beforeEach(async () => {
  voter_uid = (await kit.signIn('supporter')).uid;
  kit.backend.records.set('team_events/match', { title: 'Derby', tournament_id: 'cup' });
});
afterEach(() => jest.restoreAllMocks());

test('a second vote replaces the first, and none goes to oneself', async () => {
  expect(await service.getMyVote('match', voter_uid)).toBeNull();
  await voteFor('ana');
  // The id is made of the event and the voter, so the second vote overwrites the first document.
  expect(await voteFor('zoe')).toBe(`match_${voter_uid}`);
  await expect(voteFor(voter_uid)).rejects.toThrow('Impossible de voter pour soi-même');
  expect(await service.standings('match')).toEqual([{ uid: 'zoe', name: 'zoe', votes: 1 }]);
});

test('nominees rank by their votes in this event, then by the last name that a vote gave them', async () => {
  storeVote('1', 'zoe', 'Z.');
  storeVote('2', 'zoe', 'Zoé');
  // An empty name counts as a vote but leaves 'Zoé', the last name given, in place.
  storeVote('3', 'zoe', '');
  storeVote('4', 'max', 'Max');
  storeVote('5', 'ana', 'Ana');
  storeVote('4', 'max', 'Max', 'another');
  const ranking = await service.standings('match');
  expect(ranking.map(({ name, votes }) => `${name} ${votes}`)).toEqual(['Zoé 3', 'Ana 1', 'Max 1']);
});

test('one’s own vote is found in a crowd', async () => {
  // These 200 votes fill the limit of `readVotes`, and '!' sorts their ids before letters and
  // digits. The voter's own vote is found because `readVotesOf` asks for it by voter.
  for (let voter = 0; voter < 200; voter++) storeVote(`!${voter}`, 'ana', 'Ana');
  await voteFor('zoe');
  expect((await service.getMyVote('match', voter_uid))?.nominee_uid).toBe('zoe');
});

test('votes that can’t be read are none', async () => {
  const log = jest.spyOn(console, 'warn').mockImplementation();
  await voteFor('ana');
  // With the query refused, both reads fall back to their empty answers instead of failing.
  kit.refuseQuery('motm_votes');
  expect([await service.standings('match'), await service.getMyVote('match', voter_uid)]).toEqual([[], null]);
  expect(log).toHaveBeenCalledWith('[motmVotesService] listForEvent:', expect.any(Error));
});
