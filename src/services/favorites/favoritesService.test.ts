/*
 * Tests bookmarks from two sides: first through favoritesService as their owner, then with direct
 * Firestore calls, where no check in the service can step in and the access rules alone decide.
 */
import { startKit } from '@tests/kit';
import { isAllowed } from '@tests/refusals';
import { doc, getDoc, setDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { favoritesService } from './favoritesService';

const kit = startKit();

test('a bookmark is set and taken back, never on oneself', async () => {
  const { uid } = await kit.signIn('player');
  expect(await favoritesService.toggle(uid, 'ana', 'coach')).toBe(true);
  expect(await favoritesService.listIds(uid)).toEqual(['ana']);
  expect(await favoritesService.toggle(uid, 'ana')).toBe(false);
  expect(await favoritesService.listIds(uid)).toEqual([]);
  expect(await favoritesService.toggle(uid, 'ana', 'coach', false)).toBe(false); // another device removed it first
  expect(await favoritesService.listIds(uid)).toEqual([]);
  await expect(favoritesService.toggle(uid, uid)).rejects.toThrow('Impossible de vous ajouter en favori.');
});

test('nobody reads or writes another person’s bookmarks', async () => {
  const other = await kit.person('player');
  kit.backend.records.set(`user_favorites/${other.uid}__ana`, { user_uid: other.uid, target_uid: 'ana' });
  const { uid } = await kit.signIn('coach');
  const at = (id: string) => doc(requireDb(), 'user_favorites', id);
  // The document id and the owner field are passed separately, because both carry the owner's uid
  // and the rules must hold them together. Writing one's own uid under an id that begins with
  // another person's is refused, and only the pair that agrees goes through.
  const write = (id: string, user_uid: string) => isAllowed(setDoc(at(id), { user_uid, target_uid: 'eva' }));
  expect(await isAllowed(getDoc(at(`${other.uid}__ana`)))).toBe(false);
  expect(await write(`${other.uid}__eva`, other.uid)).toBe(false);
  expect(await write(`${other.uid}__eva`, uid)).toBe(false);
  expect(await write(`${uid}__eva`, uid)).toBe(true);
});
