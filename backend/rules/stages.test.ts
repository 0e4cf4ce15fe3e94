/** The rules of internships, tested with a raw client. The service's tests cover the normal flows. */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { storeStage } from '@tests/market';
import type { Role } from '@tests/people';
import { allowed } from '@tests/refusals';
import { at } from '@tests/rules';
import {
  addDoc,
  collection,
  type DocumentData,
  deleteDoc,
  doc,
  getDocs,
  increment,
  query,
  serverTimestamp,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import type { PlainRecord } from '../server/documents/records.ts';

/**
 * Every test below signs in and stores its records through this one kit.
 */
const kit = startKit();
/**
 * Months count from zero, so 6 is July and this is 14 July 2026. Serving as both start and end, it
 * makes a stage of a single day.
 */
const DAY = new Date(2026, 6, 14);

// Each row gives a role, what its account holds, and the exact attempts that must pass. The last
// two rows expect none, so even the honest offer is refused to an unverified coach and to a player
// of the same club.
test.each<[Role, PlainRecord, string[]]>([
  ['coach', inClub('lyon'), ['honestly']],
  ['coach', { ...inClub('lyon'), is_verified: false }, []],
  ['player', inClub('lyon'), []],
])('a %s with %j publishes %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  const texts = { club_name: 'FC Lyon', title: 'Stage', description: '', city: 'Lyon', category: 'U15' };
  // Returns a function, so nothing is written until `allowed` runs the attempt. `change` is spread
  // last and wins over the honest fields: `publish({ spots_taken: 10 })` differs from the honest
  // offer in that number alone, and a refusal can only come from it.
  const publish = (change: DocumentData) => () =>
    addDoc(collection(requireDb(), 'stage_offers'), {
      ...texts,
      author_uid: uid,
      club_id: 'lyon',
      start_date: DAY,
      end_date: DAY,
      price_eur: null,
      spots_total: 20,
      spots_taken: 0,
      status: 'OPEN',
      created_at: serverTimestamp(),
      ...change,
    });
  expect(
    await allowed({
      honestly: publish({}),
      'for another club': publish({ club_id: 'paris' }),
      'in another’s name': publish({ author_uid: 'other' }),
      'half full': publish({ spots_taken: 10 }),
    }),
  ).toEqual(expected);
});

test('a place is taken only by the request that asks for it', async () => {
  // The clock stands at 10 July, which puts the `ended` stage, over on 8 July, in the past.
  kit.setTime(new Date(2026, 6, 10));
  const { uid } = await kit.signIn('player');
  for (const [id, over] of Object.entries({
    open: {},
    full: { spots_taken: 2 },
    ended: { end_date: new Date(2026, 6, 8) },
    closed: { status: 'CLOSED' },
  }))
    storeStage(kit, id, over);
  // Puts the request and the place it takes in one batch, so both are kept or neither is. The
  // document's id joins the stage and the player, which leaves one possible request per player and
  // stage; asking again lands on the same document.
  const ask =
    (stage_id: string, places = 1, change: DocumentData = {}) =>
    () => {
      const batch = writeBatch(requireDb());
      batch.set(doc(requireDb(), `stage_applications/${stage_id}__${uid}`), {
        stage_id,
        stage_author_uid: 'author',
        player_uid: uid,
        player_name: 'Léa',
        message: 'Je suis gardienne.',
        status: 'PENDING',
        created_at: serverTimestamp(),
        ...change,
      });
      // With `places` at 0 the offer is left out of the batch, which makes a request that takes no
      // place.
      if (places > 0) batch.update(at(`stage_offers/${stage_id}`), { spots_taken: increment(places) });
      return batch.commit();
    };
  // The order counts: `again` repeats `honestly` word for word, and is refused because the first
  // request is already there. Both queries read the same collection, but only the one limited to
  // the player's own uid can't return somebody else's request.
  expect(
    await allowed({
      'a place without a request': () => updateDoc(at('stage_offers/open'), { spots_taken: increment(1) }),
      'a request without a place': ask('open', 0),
      'two places': ask('open', 2),
      'an accepted request': ask('open', 1, { status: 'ACCEPTED' }),
      'a full stage': ask('full'),
      'an ended stage': ask('ended'),
      'a closed stage': ask('closed'),
      honestly: ask('open'),
      again: ask('open'),
      'their own requests': () =>
        getDocs(query(collection(requireDb(), 'stage_applications'), where('player_uid', '==', uid))),
      'everybody’s requests': () =>
        getDocs(query(collection(requireDb(), 'stage_applications'), where('stage_id', '==', 'open'))),
    }),
  ).toEqual(['honestly', 'their own requests']);
  // One accepted request adds 1. Had a refused attempt left its increment behind, such as the one
  // for two places, the count would be higher.
  expect(kit.backend.records.get('stage_offers/open')?.spots_taken).toBe(1);
});

test.each<[Role, PlainRecord, string[]]>([
  ['coach', inClub('lyon'), ['accepts', 'refuses and frees the place', 'corrects the stage']],
  ['coach', inClub('paris'), []],
  ['player', inClub('lyon'), []],
])('a %s with %j %j', async (role, over, expected) => {
  await kit.signIn(role, over);
  // Two places are taken, so freeing two would end at 0, not below it. The refusal of that attempt
  // therefore doesn't hang on a negative count.
  storeStage(kit, 's', { spots_taken: 2, title: 'Stage', city: 'Lyon', category: 'U15', description: '' });
  const ids = ['s__lea', 's__ana', 's__eva'];
  // `slice(3)` drops the `s__` in front, so `s__lea` belongs to the player `lea`.
  for (const id of ids)
    kit.backend.records.set(`stage_applications/${id}`, { stage_id: 's', player_uid: id.slice(3), status: 'PENDING' });
  const [lea, ana, eva] = ids.map(id => at(`stage_applications/${id}`));
  // Narrows the three references for the compiler, so that the closures below can use them without
  // checks.
  if (!lea || !ana || !eva) throw new Error('A request is missing.');
  // Refuses Ana's request and gives back `places` in the same batch. `last_freed_uid` names the
  // player whose place is freed, which ties the lower count to her request.
  const refuse = (places: number) => () => {
    const batch = writeBatch(requireDb());
    batch.update(ana, { status: 'REJECTED' });
    if (places > 0) batch.update(at('stage_offers/s'), { spots_taken: increment(-places), last_freed_uid: 'ana' });
    return batch.commit();
  };
  // The attempts build on each other. Lea's request is accepted before it is answered again, and
  // Ana's must still be pending when `refuse(1)` comes, so the two wrong refusals go first. Eva's
  // stays pending throughout, which is why no place can be freed in her name.
  expect(
    await allowed({
      accepts: () => updateDoc(lea, { status: 'ACCEPTED' }),
      'answers again': () => updateDoc(lea, { status: 'REJECTED' }),
      'refuses and keeps the place': refuse(0),
      'refuses and frees two': refuse(2),
      'refuses and frees the place': refuse(1),
      'frees a place that is taken': () =>
        updateDoc(at('stage_offers/s'), { spots_taken: increment(-1), last_freed_uid: 'eva' }),
      'withdraws for the player': () => deleteDoc(eva),
      'corrects the stage': () => updateDoc(at('stage_offers/s'), { title: 'Stage de Pâques' }),
      'takes places away': () => updateDoc(at('stage_offers/s'), { spots_total: 0 }),
    }),
  ).toEqual(expected);
});
