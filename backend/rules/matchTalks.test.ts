/** What a coach thinks of an opponent reaches neither the players nor the opponent. */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { setDoc, where } from 'firebase/firestore';

const kit = startKit();

// Neither role nor club is enough alone: the second row has the right club and the third the right
// role, and both get nothing. No row expects 'write', so even the coach who may read these notes
// cannot store them through this client.
it.each([
  ['coach', inClub('lyon'), ['read']],
  ['player', inClub('lyon'), []],
  ['coach', inClub('paris'), []],
] as const)('a %s (%j) may %j', async (role, over, expected) => {
  storeClub(kit, 'lyon');
  kit.backend.records.set('match_talk_briefs/t', { event_id: 'e', club_id: 'lyon', opponent_notes: 'Leur 9 décroche' });
  await kit.signIn(role, over);
  const attempts = {
    read: () => list('match_talk_briefs', where('event_id', '==', 'e'), where('club_id', '==', 'lyon')),
    write: () => setDoc(at('match_talk_briefs/t'), { event_id: 'e', club_id: 'lyon' }),
  };
  expect(await allowed(attempts)).toEqual(expected);
});
