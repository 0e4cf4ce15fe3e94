/*
 * Checks that damaged or partial stored data falls back to the defaults, and that changes made at
 * the same moment do not overwrite each other.
 */
import { startKit } from '@tests/kit';
import { clubRoleVisibilityService, DEFAULT_CLUB_ROLE_VISIBILITY } from './clubRoleVisibilityService';

const kit = startKit();
const { load, setRole } = clubRoleVisibilityService;
const KEY = 'club_role_visibility_v1:lyon';

test.each([
  [undefined, {}],
  ['null', {}],
  ['{oops', {}],
  ['{"coach":false,"trésorier":true,"ds":"non"}', { coach: false, trésorier: true }],
])('%j stored on the device', async (text, over) => {
  // In the last case ds holds text, so its default stays, while the unlisted role with a boolean
  // is kept.
  if (text) kit.store.texts.set(KEY, text);
  expect(await load('lyon')).toEqual({ ...DEFAULT_CLUB_ROLE_VISIBILITY, ...over });
});

test('two quick changes are both kept, for their club only', async () => {
  await Promise.all([setRole('lyon', 'assistant', true), setRole('lyon', 'coach', false)]);
  expect(await load('lyon')).toMatchObject({ assistant: true, coach: false, ds: true });
  expect(await load('paris')).toEqual(DEFAULT_CLUB_ROLE_VISIBILITY);
  // Without a club the change is returned but not stored.
  expect(await setRole('', 'ds', false)).toMatchObject({ ds: false });
  expect(kit.store.texts.has('club_role_visibility_v1:')).toBe(false);
});
