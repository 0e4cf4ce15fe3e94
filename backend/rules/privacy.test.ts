/** The deployed access rules of grants and of their log, asked through the client SDK. */
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import { deleteDoc, getDoc, limit, serverTimestamp, setDoc, updateDoc, where } from 'firebase/firestore';

const kit = startKit();
/**
 * Replaces the first 'a' only, which gives each attempt an id of its own while the rest stays as
 * in AUTOMATIC.
 */
const idOf = (letter: string) => AUTOMATIC.replace('a', letter);

/**
 * Built with neither an end nor a revocation, so the grant is open when it is created, and a later
 * change to revoked_at is a real one.
 */
const grantOf = (owner_uid: string, grantee_uid: string, over = {}) =>
  stamped({
    owner_uid,
    grantee_uid,
    resource_type: 'medical_document',
    resource_id: null,
    scope: 'all_medical',
    permissions: ['read'],
    purpose: null,
    expires_at: null,
    revoked_at: null,
    created_at: serverTimestamp(),
    ...over,
  });

// The attempts build on each other: 'create' stores the grant under the letter b, and the changes
// and the deletion all aim at it. 'revoke' comes before 'reopen', so there is a revocation to
// undo. The other creations use fresh letters, so they never run into an existing document.
test('only owners open their records, and nobody widens or reopens a grant', async () => {
  const { uid } = await kit.signIn('player');
  const set = (letter: string, fields: object) => () => setDoc(at(`privacy_access_grants/${idOf(letter)}`), fields);
  const change = (fields: object) => () => updateDoc(at(`privacy_access_grants/${idOf('b')}`), stamped(fields));
  expect(
    await allowed({
      create: set('b', grantOf(uid, 'coach')),
      createForAnother: set('c', grantOf('another', uid)),
      createToOneself: set('d', grantOf(uid, uid)),
      createToNobody: set('e', grantOf(uid, '')),
      widen: change({ scope: 'all_personal' }),
      giveAway: change({ grantee_uid: 'another' }),
      revoke: change({ revoked_at: new Date() }),
      reopen: change({ revoked_at: null }),
      delete: () => deleteDoc(at(`privacy_access_grants/${idOf('b')}`)),
    }),
  ).toEqual(['create', 'revoke']);
});

test.each([
  ['the grantee', true, ['get', 'list']],
  ['another coach', false, []],
])('%s may read this', async (_who, isGrantee, expected) => {
  const player = await kit.phone('player');
  const { uid } = await kit.signIn('coach');
  const grantee = isGrantee ? uid : 'another';
  // The owner writes the grant from a phone of their own, because a coach could not create it,
  // while the coach stays signed in here.
  await player.run(() => setDoc(at(`privacy_access_grants/${AUTOMATIC}`), grantOf(player.uid, grantee)));
  expect(
    await allowed({
      get: () => getDoc(at(`privacy_access_grants/${AUTOMATIC}`)),
      // Asks for the grants of whoever received this one. In the second row that is 'another', so
      // the coach is asking for somebody else's list.
      list: () => list('privacy_access_grants', where('grantee_uid', '==', grantee), limit(50)),
      // Being a grantee opens the grant and the list of one's own grants, but neither what else
      // the owner has granted nor the owner's log.
      listOfOwner: () => list('privacy_access_grants', where('owner_uid', '==', player.uid), limit(50)),
      log: () => list('privacy_audit_log', where('owner_uid', '==', player.uid), limit(50)),
    }),
  ).toEqual(expected);
});

test('the log takes an owner’s own entries, once', async () => {
  const { uid } = await kit.signIn('player');
  const entry = { actor_uid: uid, action: 'grant', resource_id: 'g', owner_uid: uid, created_at: serverTimestamp() };
  const add =
    (letter: string, over = {}) =>
    () =>
      setDoc(at(`privacy_audit_log/${idOf(letter)}`), { ...entry, ...over });
  // 'change' and 'delete' aim at the entry that 'add' has just stored, so they fail because
  // entries are final and not because nothing is there. The later attempts use other letters and
  // each falsify one field: the owner, the actor or the time.
  expect(
    await allowed({
      add: add('b'),
      change: () => updateDoc(at(`privacy_audit_log/${idOf('b')}`), { action: 'revoke' }),
      delete: () => deleteDoc(at(`privacy_audit_log/${idOf('b')}`)),
      addForAnother: add('c', { owner_uid: 'another' }),
      addAsAnother: add('d', { actor_uid: 'another' }),
      addWithOldDate: add('e', { created_at: new Date(2020, 0, 1) }),
    }),
  ).toEqual(['add']);
});
