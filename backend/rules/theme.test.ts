/** The deployed access rules of a player's theme, asked as phones ask them: through the client SDK. */

import { startKit } from '@tests/kit';
import { REFUSED } from '@tests/refusals';
import { doc, getDoc, serverTimestamp, setDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();
const themeOf = (uid: string) => doc(requireDb(), `users/${uid}/v3_prefs/theme`);
/**
 * `over` replaces whole fields, not parts of them: `{ custom: { surface: '#121218' } }` also drops
 * the accent, which is what the case without an accent relies on.
 */
const write = (uid: string, over = {}) =>
  setDoc(themeOf(uid), { mode: 'custom', custom: { accent: '#E53935' }, updated_at: serverTimestamp(), ...over });

// The owner's write succeeds first, so the other person is refused a theme that exists.
test('a theme is its owner’s alone', async () => {
  const { uid } = await kit.signIn('player');
  await write(uid);
  const other = await kit.phone('coach');
  await expect(other.run(() => getDoc(themeOf(uid)))).rejects.toMatchObject(REFUSED);
  await expect(other.run(() => write(uid))).rejects.toMatchObject(REFUSED);
});

// Each row spoils one field of a valid theme. The bad background begins with a proper colour, so a
// check of only the start of the text would let it through.
test.each([
  ['an unknown mode', { mode: 'neon' }],
  ['colours beside another mode', { mode: 'club' }],
  ['no accent', { custom: { surface: '#121218' } }],
  ['a text that is no colour', { custom: { accent: '#E53935', background: '#100505; url(x)' } }],
  ['a member of its own', { custom: { accent: '#E53935', note: 'x' } }],
  ['a field of its own', { note: 'x' }],
])('a theme with %s is refused', async (_what, over) => {
  const { uid } = await kit.signIn('player');
  await expect(write(uid, over)).rejects.toMatchObject(REFUSED);
});
