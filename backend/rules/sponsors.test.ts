/**
 * The rules of offers and money, tested with a raw client. The service's tests cover the normal
 * flows.
 */

import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { APPROVED, storeGoal, storeOffer } from '@tests/market';
import type { Role } from '@tests/people';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import {
  addDoc,
  collection,
  type DocumentData,
  deleteDoc,
  deleteField,
  getDocs,
  serverTimestamp,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import type { PlainRecord } from '../server/documents/records.ts';

/**
 * Offers, funding goals and the receipts that raise them are written here with a raw client, and
 * the names of the accepted attempts are compared with a list. Many attempts build on the state
 * the previous ones left, so their order is part of the test: a pause comes before a resume, a
 * closing before its notice, an honest receipt before its repetition. Refused attempts leave the
 * stored records as they were for the next one.
 */
const kit = startKit();
/**
 * Takes the valid fields first, then the change, and returns a function that writes only when the
 * attempt is run.
 */
const adding = (name: string, fields: DocumentData) => (change: DocumentData) => () =>
  addDoc(collection(requireDb(), name), { ...fields, created_at: serverTimestamp(), ...change });

// Publishing needs both the sponsor role and the approval: the approved coach fails for the role,
// the pending sponsor for the status. Pausing an own offer stays open to all four.
test.each<[Role, PlainRecord, string[]]>([
  ['sponsor', APPROVED, ['publish', 'pause', 'resume', 'correct']],
  ['sponsor', {}, ['pause']],
  ['sponsor', { ...APPROVED, verification_status: 'PENDING' }, ['pause']],
  ['coach', APPROVED, ['pause']],
])('a %s with %j may %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  storeOffer(kit, 'own', uid);
  storeOffer(kit, 'other', 'other');
  const counters = { views_count: 0, clicks_count: 0, leads_count: 0 };
  const publish = adding('sponsor_offers', { sponsor_uid: uid, logo_url: '', active: true, ...counters });
  expect(
    await allowed({
      publish: publish({}),
      'publish in another’s name': publish({ sponsor_uid: 'other' }),
      'publish with leads': publish({ leads_count: 9 }),
      // This succeeds in each row, so the next attempt really asks to turn an inactive offer on
      // again.
      pause: () => updateDoc(at('sponsor_offers/own'), { active: false }),
      resume: () => updateDoc(at('sponsor_offers/own'), { active: true }),
      'count views': () => updateDoc(at('sponsor_offers/own'), { views_count: 9 }),
      correct: () => updateDoc(at('sponsor_offers/own'), { description: 'Ballons', city: 'Brest' }),
      'correct and count': () => updateDoc(at('sponsor_offers/own'), { description: 'Buts', leads_count: 9 }),
      'correct another’s': () => updateDoc(at('sponsor_offers/other'), { description: 'Ballons' }),
      'hand over': () => updateDoc(at('sponsor_offers/own'), { sponsor_uid: 'other' }),
      'pause another’s': () => updateDoc(at('sponsor_offers/other'), { active: false }),
    }),
  ).toEqual(expected);
});

test.each<[Role, PlainRecord, string[]]>([
  ['coach', inClub('lyon'), ['for the club', 'and corrects one', 'and closes it', 'and tells the givers']],
  ['coach', { ...inClub('lyon'), is_verified: false }, []],
  ['coach', inClub('paris'), []],
  ['player', inClub('lyon'), []],
])('a %s with %j opens a goal %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  // The goal has 900 raised of a target of 1000. Lowering the target to 900 is accepted because it
  // still covers what is promised, while 899 is not.
  storeGoal(kit, 'g', 900, 1000);
  const goal = { club_id: 'lyon', title: 'Minibus', target_amount_eur: 1000, raised_amount_eur: 0 };
  const open = adding('club_funding_goals', goal);
  const change = (fields: DocumentData) => () => updateDoc(at('club_funding_goals/g'), fields);
  // The same notice is refused before the goal is closed and accepted afterwards. Its body quotes
  // the title « Car », which the goal carries at the latest since the attempt that corrects it.
  const tell = adding('push_outbox', {
    sender_uid: uid,
    recipient_goal_id: 'g',
    title: 'Campagne clôturée',
    body: 'La campagne « Car » est clôturée. Votre promesse reste enregistrée.',
    data: { type: 'sponsor_offer' },
  });
  expect(
    await allowed({
      'for the club': open({}),
      'for oneself': open({ club_id: uid }),
      'half full': open({ raised_amount_eur: 500 }),
      'without a target': open({ target_amount_eur: Number.NaN }),
      'and corrects one': change({ title: 'Car', target_amount_eur: 900 }),
      'below what is promised': change({ target_amount_eur: 899 }),
      'to no target': change({ target_amount_eur: Number.NaN }),
      'and its total': change({ target_amount_eur: 2000, raised_amount_eur: 1000 }),
      'and its club': change({ club_id: 'paris' }),
      'and closes it tomorrow': change({ closed_at: new Date(2100, 0) }),
      'and tells the givers too early': tell({}),
      'and closes it': change({ closed_at: serverTimestamp() }),
      'and tells the givers': tell({}),
      'and tells them something else': tell({ body: 'Appelez-moi' }),
      'and tells somebody else': tell({ recipient_uid: 'other' }),
      'and corrects a closed one': change({ title: 'Bus' }),
      'and opens it again': change({ closed_at: deleteField() }),
      'and makes it disappear': () => deleteDoc(at('club_funding_goals/g')),
    }),
  ).toEqual(expected);
});

describe('the total of a goal', () => {
  // Both receipts end in the id 'r', which is the id that the goal's total refers to.
  const CONTRIBUTION = 'sponsor_contributions/r';
  const GIFT = 'club_funding_goals/g/gifts/r';

  /** Writes these receipts and these totals together. */
  const give = (receipts: Record<string, DocumentData>, totals: Record<string, number>) => () => {
    // Receipts and totals share one batch, so either all of them are stored or none.
    const batch = writeBatch(requireDb());
    // The fields come last, which lets a receipt name another goal, such as the closed one.
    for (const [path, fields] of Object.entries(receipts))
      batch.set(at(path), { goal_id: 'g', goal_title: 'Minibus', created_at: serverTimestamp(), ...fields });
    for (const [id, raised_amount_eur] of Object.entries(totals))
      batch.update(at(`club_funding_goals/${id}`), {
        raised_amount_eur,
        last_receipt_id: 'r',
        updated_at: serverTimestamp(),
      });
    return batch.commit();
  };

  test.each([
    ['sponsor', CONTRIBUTION, 'sponsor_uid'],
    ['player', GIFT, 'giver_uid'],
  ] as const)('grows by a %s’s receipt, once, and by nothing else', async (role, path, giver) => {
    const { uid } = await kit.signIn(role, APPROVED);
    // All three goals start at 900 of 1000, so 910 is the right total after a receipt of 10 and
    // 1001 goes past the target.
    for (const id of ['g', 'h', 'closed']) storeGoal(kit, id, 900, 1000);
    kit.backend.records.update('club_funding_goals/closed', { closed_at: new Date() });
    const receipt = (amount_eur: number, over = {}) => ({ [path]: { [giver]: uid, amount_eur, ...over } });
    // Two receipts of 10 with a total that grows by 10 only: one of them would be stored without
    // having been counted.
    const both = { [CONTRIBUTION]: { sponsor_uid: uid, amount_eur: 10 }, [GIFT]: { giver_uid: uid, amount_eur: 10 } };
    // The attempts before the honest one must leave the total at 900, or its 910 would not fit.
    // The ones after it start from 910 and ask for 920 without a new receipt. A receipt of 0.004
    // with an unchanged total shows that amounts below a cent are refused and not rounded away.
    expect(
      await allowed({
        'without a receipt': give({}, { g: 910 }),
        'a receipt without the total': give(receipt(10), {}),
        'by another amount': give(receipt(10), { g: 910.01 }),
        'beyond the target': give(receipt(101), { g: 1001 }),
        downward: give(receipt(-10), { g: 890 }),
        'by a part of a cent': give(receipt(0.004), { g: 900 }),
        'to a part of a cent': give(receipt(10), { g: 910.004 }),
        'by no number': give(receipt(Number.NaN), { g: Number.NaN }),
        'in another’s name': give(receipt(10, { [giver]: 'other' }), { g: 910 }),
        'two goals by one receipt': give(receipt(10), { g: 910, h: 1000 }),
        'with two receipts': give(both, { g: 910 }),
        'with a second receipt aboard': give({ ...receipt(10), [`${path}2`]: receipt(10)[path] ?? {} }, { g: 910 }),
        'once it is closed': give(receipt(10, { goal_id: 'closed' }), { closed: 910 }),
        honestly: give(receipt(10), { g: 910 }),
        'by the same receipt': give({}, { g: 920 }),
        'by the same receipt written again': give(receipt(10), { g: 920 }),
        'and loses its receipt': () => deleteDoc(at(path)),
      }),
    ).toEqual(['honestly']);
  });

  test.each<[PlainRecord, string[]]>([
    [APPROVED, ['contribution', 'gift']],
    [{}, []],
    [{ ...APPROVED, verification_status: 'PENDING' }, []],
  ])('grows by a sponsor with %j through %j', async (over, expected) => {
    const { uid } = await kit.signIn('sponsor', over);
    const reset = () => storeGoal(kit, 'g', 900, 1000);
    // Restores the 900 before each attempt. Without that, an accepted contribution would leave
    // 910, and the gift would come with a total that does not grow.
    const tryAlone = (receipts: Record<string, DocumentData>) => () => {
      reset();
      return give(receipts, { g: 910 })();
    };
    expect(
      await allowed({
        contribution: tryAlone({ [CONTRIBUTION]: { sponsor_uid: uid, amount_eur: 10 } }),
        gift: tryAlone({ [GIFT]: { giver_uid: uid, amount_eur: 10 } }),
      }),
    ).toEqual(expected);
  });

  test('is not for guests to raise, nor a contribution for members to claim', async () => {
    storeGoal(kit, 'g', 900, 1000);
    // The amounts are right and the giver is null, as for somebody without an account, so what is
    // missing is the sign-in.
    expect(await allowed({ guest: give({ [GIFT]: { giver_uid: null, amount_eur: 10 } }, { g: 910 }) })).toEqual([]);
    const { uid } = await kit.signIn('player');
    // A player may raise a goal through a gift, as shown above; the same 10 written as a sponsor's
    // contribution is refused although the uid is the player's own.
    const claim = give({ [CONTRIBUTION]: { sponsor_uid: uid, amount_eur: 10 } }, { g: 910 });
    expect(await allowed({ claim })).toEqual([]);
  });
});

test('a sponsor reads nobody else’s contributions or visitors, and makes up no visitor', async () => {
  const { uid } = await kit.signIn('sponsor', APPROVED);
  // Filters by sponsor, so the own and the foreign list differ only in the uid asked for.
  const listOf = (name: string, sponsorUid: string) => () => list(name, where('sponsor_uid', '==', sponsorUid));
  expect(
    await allowed({
      'own contributions': listOf('sponsor_contributions', uid),
      'another’s contributions': listOf('sponsor_contributions', 'other'),
      'members’ gifts': () => getDocs(collection(requireDb(), 'club_funding_goals/g/gifts')),
      'own visitors': listOf('sponsor_profile_views', uid),
      'another’s visitors': listOf('sponsor_profile_views', 'other'),
      'a visitor': adding('sponsor_profile_views', { sponsor_uid: uid })({}),
    }),
  ).toEqual(['own contributions', 'own visitors']);
});
