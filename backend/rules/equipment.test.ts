/** The exchange of gear: its members read it, and each changes only what is theirs to change. */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { serverTimestamp, updateDoc, where } from 'firebase/firestore';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { clubEquipmentService, type NewEquipmentListing } from '@/services/equipment/clubEquipmentService';

const kit = startKit();

/**
 * A complete listing to which over is applied last, so a test names just what differs.
 */
const draft = (author_uid: string, over: Partial<NewEquipmentListing> = {}): NewEquipmentListing => ({
  club_id: 'lyon',
  kind: 'sell',
  title: ' Crampons 40 ',
  description: 'Deux saisons',
  category: 'crampons',
  condition: 'good',
  price_cents: 1250,
  author_uid,
  author_is_minor: false,
  publish: true,
  ...over,
});

/**
 * Puts a listing straight into the records without the service, so the title keeps its spaces and
 * a test can begin from any status.
 */
const store = (id: string, over = {}) =>
  kit.backend.records.set(`club_equipment_listings/${id}`, {
    ...draft('author'),
    status: 'published',
    created_at: new Date(),
    updated_at: new Date(),
    ...over,
  });

beforeEach(() => storeClub(kit, 'lyon'));

it.each([
  ['player', inClub('lyon'), ['read', 'publish', 'report']],
  ['coach', inClub('lyon'), ['read', 'publish', 'report']],
  ['club', inClub('lyon'), ['read', 'publish', 'report', 'validate']],
  ['player', inClub('paris'), []],
] as const)('a %s (%j) may %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  // All three belong to author, so changing a price or removing is tried on somebody else's
  // listing. The second published one keeps the raw report, which also alters the title, apart
  // from what earlier attempts did to the first.
  store('published');
  store('other');
  store('draft', { status: 'draft' });
  const attempts = {
    read: () => list('club_equipment_listings', where('club_id', '==', 'lyon')),
    publish: () => clubEquipmentService.create(draft(uid)),
    'publish as somebody else': () => clubEquipmentService.create(draft('author')),
    'pass for a minor': () => clubEquipmentService.create(draft(uid, { author_is_minor: true })),
    'change a price': () => clubEquipmentService.update('published', { price_cents: 1 }),
    remove: () => clubEquipmentService.remove('published'),
    report: () => clubEquipmentService.report('published'),
    'report with another title': () =>
      updateDoc(at('club_equipment_listings/other'), {
        status: 'reported',
        title: 'Volé',
        updated_at: serverTimestamp(),
      }),
    validate: () => clubEquipmentService.validateByClub('draft'),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it.each([
  ['one of its players', 'lyon', ['read', 'publish', 'report']],
  ['a player of another club', 'paris', []],
])('a parent of %s may, in the club’s exchange, %j', async (_whose, childClub, expected) => {
  const { uid } = await kit.signIn('parent', { parent_of: ['child'] });
  kit.storeAccount('child', { role: 'player', profile: { age: 12, club_id: childClub } });
  // The parent is given no club: the two rows differ in the club of the child, and this call names
  // the child once that account is stored.
  await nameChildToRules(uid, 'child');
  store('published');
  expect(
    await allowed({
      read: () => list('club_equipment_listings', where('club_id', '==', 'lyon')),
      publish: () => clubEquipmentService.create(draft(uid)),
      report: () => clubEquipmentService.report('published'),
    }),
  ).toEqual(expected);
});

it('lets authors change and close their own listing, but neither validate it nor bring it back', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  store('mine', { author_uid: uid });
  store('waiting', { author_uid: uid, status: 'draft' });
  store('reported', { author_uid: uid, status: 'reported' });
  // The service trims the title and turns the empty size into null, as the record below shows.
  await clubEquipmentService.update('mine', { title: ' Crampons 41 ', size: '' });
  await clubEquipmentService.markAsSold('mine');
  expect(kit.backend.records.get('club_equipment_listings/mine')).toMatchObject({
    title: 'Crampons 41',
    size: null,
    status: 'sold',
    buyer_uid: null,
    sold_at: expect.any(Date),
  });
  // The sale has already closed the listing, so it cannot be given away afterwards.
  await expect(clubEquipmentService.markAsGiven('mine')).rejects.toThrow('Cette annonce n’est plus dans la bourse.');
  // The bare status change goes past the service, once on a listing that waits and once on a
  // reported one, so the refusal does not depend on the service's own checks.
  const publish = { status: 'published', updated_at: serverTimestamp() };
  expect(
    await allowed({
      validate: () => clubEquipmentService.validateByClub('waiting'),
      publish: () => updateDoc(at('club_equipment_listings/waiting'), publish),
      'bring back': () => updateDoc(at('club_equipment_listings/reported'), publish),
    }),
  ).toEqual([]);
});

it('lets somebody who has left the club close a listing, but write nothing more to its members', async () => {
  const { uid } = await kit.signIn('player', inClub('paris'));
  // The listing stays in lyon while its author is now in paris. Being the author is enough to set
  // the status to removed, but not to change the title.
  store('mine', { author_uid: uid });
  const change = (fields: object) => () =>
    updateDoc(at('club_equipment_listings/mine'), { ...fields, updated_at: serverTimestamp() });
  expect(await allowed({ rewrite: change({ title: 'Appelle-moi' }), close: change({ status: 'removed' }) })).toEqual([
    'close',
  ]);
});

it('lists what is published or waits, the newest first', async () => {
  await kit.signIn('club', inClub('lyon'));
  store('old', { created_at: new Date(2026, 1, 1) });
  // Months count from 0, so this is 1 March 2026 and the one above 1 February. A draft counts as
  // waiting, so it is listed, and comes first. Its price is a string, which is read as null and
  // not converted to 12.
  store('new', { created_at: new Date(2026, 2, 1), status: 'draft', price_cents: '12' });
  // Left out for its status, as the next one is for its club.
  store('gone', { status: 'sold' });
  store('elsewhere', { club_id: 'paris' });
  const read = async () => (await clubEquipmentService.listForClub('lyon')).map(({ id }) => id);
  expect(await read()).toEqual(['new', 'old']);
  expect((await clubEquipmentService.listForClub('lyon'))[0]).toMatchObject({ price_cents: null });
  // This listing is already published, so there is nothing to validate. toThrow looks for the text
  // anywhere in the message.
  await expect(clubEquipmentService.validateByClub('old')).rejects.toThrow('Seule une annonce en attente');
});
