/*
 * Tests first the pure guess of a gender, then the whole migration against the kit's backend. The
 * migration tests sign somebody in, read the record through the service, migrate it, and compare
 * the returned user or the stored record with what is expected.
 */
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { usersService } from '../accounts/usersService';
import { inferGenderFromLegacyUser, productLineMigrationService } from './migration';

const kit = startKit();
const { migrateUserIfNeeded } = productLineMigrationService;

// The evidence has an order: a known gender ends the search, then the line counts, then the space.
// `girl` must reach the function as `woman`, since otherwise the boys' space would give `men`.
test.each([
  ['player', { product_line: 'woman', app_space: 'men' }, 'women'],
  ['player', { product_line: 'girl', app_space: 'boys' }, 'women'],
  ['supporter', { product_line: 'homme' }, 'men'],
  ['player', { app_space: 'girls' }, 'women'],
  ['player', { app_space: 'boys' }, 'men'],
  ['player', { app_space: 'under_u13' }, undefined],
  ['parent', { app_space: 'men' }, undefined],
  ['player', { app_space: 'men' }, undefined],
  ['coach', { app_space: 'boys' }, undefined],
  ['player', { product_line: 'homme', profile: { gender: 'women' } }, undefined],
] as const)('of a %s stored as %j the gender %s is inferred', (role, stored, gender) => {
  expect(inferGenderFromLegacyUser(userOf(role, stored))).toBe(gender);
});

async function read(uid: string) {
  const user = await usersService.getById(uid);
  if (!user) throw new Error('The account has no record');
  return user;
}

test('the gender is written once, beside the rest of the profile', async () => {
  const { uid } = await kit.signIn('player', {
    product_line: 'woman',
    app_space: 'men',
    profile: { position: 'Milieu' },
  });
  expect((await migrateUserIfNeeded(await read(uid))).profile.gender).toBe('women');
  expect(kit.backend.records.get(`users/${uid}`)?.profile).toEqual({ age: 26, position: 'Milieu', gender: 'women' });
  // Now that the gender is stored, nothing is left to change, and the user comes back as the same
  // object.
  const again = await read(uid);
  expect(await migrateUserIfNeeded(again)).toBe(again);
});

test('a former line on the record is rewritten', async () => {
  const { uid } = await kit.signIn('club', { product_line: 'pro' });
  // The former line is put back on the user, so that the migration meets `pro` whatever reading
  // has made of it.
  await migrateUserIfNeeded({ ...(await read(uid)), product_line: 'pro' });
  expect(kit.backend.records.get(`users/${uid}`)).toMatchObject({ product_line: 'pro_club', profile: {} });
});

test('a guess never replaces what she has said in the meantime', async () => {
  const { uid } = await kit.signIn('player', { app_space: 'boys' });
  // This copy is taken before the gender is stored, so the boys' space still suggests `men`. The
  // record then gets `women` behind its back, and the migration must find that when it reads the
  // stored user again.
  const before = await read(uid);
  const path = `users/${uid}`;
  kit.backend.records.set(path, { ...kit.backend.records.get(path), profile: { gender: 'women' } });
  expect((await migrateUserIfNeeded(before)).profile.gender).toBe('women');
  expect(kit.backend.records.get(path)?.profile).toEqual({ gender: 'women' });
});
