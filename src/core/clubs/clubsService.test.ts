/*
 * Runs the club service against the test kit's backend, with accounts signed in by role and, where
 * needed, a second phone. The cases follow a club from its founding through searches to changes of
 * its crest and colours. Several of them depend on the remembered list of clubs: they search once
 * to fill it, change something, and search again to see whether the old answer is still given.
 */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { storageService } from '../files/storageService';
import { clubsService } from './clubsService';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

const input = { name: ' AS Valserre ', city: 'Valserre', categories: ['Seniors'] };
const found = async (text: string) => (await clubsService.searchByName(text)).map(({ id }) => id);

describe('founding a club', () => {
  it('stores it unverified, for its owner to find', async () => {
    const { uid } = await kit.signIn('coach');
    // The actor takes the signed-in uid, because `create` compares it with `owner_uid`.
    const id = await clubsService.create({ ...input, owner_uid: uid }, { ...userOf('coach'), uid });
    expect(kit.backend.records.get(`clubs/${id}`)).toEqual({
      name: 'AS Valserre',
      city: 'Valserre',
      department: null,
      location: { latitude: 0, longitude: 0 },
      verified: false,
      categories: ['Seniors'],
      sponsor_ids: [],
      owner_uid: uid,
      is_active: true,
      created_at: expect.any(Date),
    });
    expect(await clubsService.getByOwner(uid)).toMatchObject({ id });
    expect(await clubsService.getByOwner('another')).toBeUndefined();
  });

  // The player is refused for the role, which is checked before the identity; the coach passes
  // that check and fails on the foreign owner.
  it.each([
    ['player', 'player-1', 'Votre profil ne peut pas créer de club.'],
    ['coach', 'another', 'Identité propriétaire invalide.'],
  ] as const)('is refused to a %s who names %s as the owner', async (role, owner_uid, message) => {
    await expect(clubsService.create({ ...input, owner_uid }, userOf(role))).rejects.toThrow(message);
  });
});

it('takes an id with a slash for no club', async () => {
  storeClub(kit, 'lyon');
  // With `lyon` stored, a lookup that ignored the slash would wrongly find it.
  expect(await clubsService.getById('/lyon')).toBeUndefined();
});

describe('a search', () => {
  it('finds every club by name or city, also for a guest', async () => {
    // These 420 clubs and `last` are read in pages of 200, 200 and 21. The id `last` sorts behind
    // the `c` ids, so finding it proves that reading goes on to the final page.
    for (let number = 100; number < 520; number++) storeClub(kit, `c${number}`);
    storeClub(kit, 'last', { city: 'SAINT-ÉTIENNE' });
    expect(await found(' étienne ')).toEqual(['last']);
    expect(await found('Saint-Etienne')).toEqual(['last']);
    expect(await found('fc c')).toHaveLength(420);
    // A blank search takes the plain list, which ends at 50, instead of matching all 421 clubs.
    expect(await found(' ')).toHaveLength(50);
  });

  it('remembers the clubs for a while, and only on this device', async () => {
    storeClub(kit, 'a');
    await found('lyon');
    storeClub(kit, 'b');
    // Club `b` was stored behind the service's back, so nothing made this device forget its
    // earlier reading.
    expect(await found('lyon')).toEqual(['a']);
    // The other phone has a connection, and so a memory, of its own: it reads afresh and sees both
    // clubs.
    expect(await (await kit.phone('player')).run(() => found('lyon'))).toEqual(['a', 'b']);
    // Exactly the remembered time: the age is compared with `>=`, so the list has expired at this
    // very moment.
    kit.passTime(5 * 60_000);
    expect(await found('lyon')).toEqual(['a', 'b']);
  });

  it('shows at once what was made or changed here', async () => {
    const { uid } = await kit.signIn('coach');
    // This empty answer is now remembered; unless `create` forgets it, the next search would miss
    // the new club.
    expect(await found('valserre')).toEqual([]);
    const id = await clubsService.create({ ...input, owner_uid: uid });
    expect(await found('valserre')).toEqual([id]);
    // The colours also show the normalising: `aabbcc` gains its # and its capitals.
    await clubsService.updateBrandColors(id, uid, { primary: 'aabbcc', secondary: '#00ff00' });
    expect(await clubsService.searchByName('valserre')).toMatchObject([
      { primary_color: '#AABBCC', secondary_color: '#00FF00' },
    ]);
  });

  it('fails without a network, and works again with one', async () => {
    storeClub(kit, 'a');
    await kit.goOffline();
    // The failed reading must not stay in memory, or the search after reconnecting would get the
    // same rejection again.
    await expect(found('lyon')).rejects.toThrow('Pas de réseau');
    await kit.goOnline();
    expect(await found('lyon')).toEqual(['a']);
  });
});

describe('crest and colours', () => {
  const colors = { primary: '#112233', secondary: '#445566' };
  const file = { uri: 'data:image/png;base64,AAAA', mimeType: 'image/png' };
  beforeEach(() => storeClub(kit, 'lyon'));

  it('are changed by a club account of the club', async () => {
    const { uid } = await kit.signIn('club', inClub('lyon'));
    const address = await clubsService.updateLogo('lyon', uid, file);
    // The path is encoded within the address, so its slashes can be compared only after decoding.
    expect(decodeURIComponent(address)).toContain(`avatars/${uid}/`);
    expect(await clubsService.updateBrandColors('lyon', uid, colors)).toEqual(colors);
    expect(await clubsService.getById('lyon')).toMatchObject({ logo_url: address, primary_color: '#112233' });
  });

  // One account has the right club but the wrong role, the other the right role but the wrong
  // club.
  it.each([
    ['coach', 'lyon'],
    ['club', 'paris'],
  ] as const)('are closed to a %s of %s, who uploads nothing', async (role, club) => {
    // The spy shows that the refusal comes before the upload, not merely before the write.
    const upload = jest.spyOn(storageService, 'uploadProfileImage');
    const { uid } = await kit.signIn(role, inClub(club));
    await expect(clubsService.updateLogo('lyon', uid, file)).rejects.toThrow('peuvent changer le logo.');
    await expect(clubsService.updateBrandColors('lyon', uid, colors)).rejects.toThrow('peuvent changer les couleurs.');
    expect(upload).not.toHaveBeenCalled();
  });

  it('checks the colours first, then the club', async () => {
    // Neither call names an existing club, so the first message proves that colours are judged
    // before the club is read.
    await expect(clubsService.updateBrandColors('gone', 'u', { ...colors, secondary: '#123' })).rejects.toThrow(
      'Couleurs invalides — utilisez un hex #RRGGBB.',
    );
    await expect(clubsService.updateBrandColors('gone', 'u', colors)).rejects.toThrow('Club introuvable.');
  });
});
