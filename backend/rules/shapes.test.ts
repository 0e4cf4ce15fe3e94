/** The usual shapes, on sample collections written as the README shows them. */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { deleteDoc, getDoc, setDoc, updateDoc, where } from 'firebase/firestore';
import { joinRules, ruleSources } from './join.ts';

/**
 * Tests the shared rule functions on two collections that exist only for this purpose. The sample
 * text is joined to the real rule sources, so it calls the same functions as they define. One set
 * of attempts serves both shapes, with the field that ties a record to its owner or club passed
 * in.
 */
const SAMPLES = `
  match /owned/{id} {
    allow get: if isMissing();
    allow read: if ownerReads('owner_uid');
    allow write: if ownerWrites('owner_uid');
  }
  match /staffs/{id} {
    allow get: if isMissing();
    allow read: if clubStaffReads();
    allow write: if clubStaffWrites();
  }`;
const kit = startKit({ documentRules: joinRules([...ruleSources(), { name: 'samples', text: SAMPLES }]) });

/**
 * Stores one record that belongs to the person or club under test and one that belongs to 'other'.
 * Changing the tie in either direction must fail, and the deletions come last because the earlier
 * attempts need the records.
 */
function attemptsOn(name: string, field: string, mine: string) {
  kit.backend.records.set(`${name}/mine`, { [field]: mine });
  kit.backend.records.set(`${name}/theirs`, { [field]: 'other' });
  return {
    get: () => getDoc(at(`${name}/mine`)),
    list: () => list(name, where(field, '==', mine)),
    listAll: () => list(name),
    create: () => setDoc(at(`${name}/new`), { [field]: mine }),
    plant: () => setDoc(at(`${name}/planted`), { [field]: 'other' }),
    update: () => updateDoc(at(`${name}/mine`), { title: 'Nouveau' }),
    giveAway: () => updateDoc(at(`${name}/mine`), { [field]: 'other' }),
    takeOver: () => updateDoc(at(`${name}/theirs`), { [field]: mine }),
    delete: () => deleteDoc(at(`${name}/mine`)),
    deleteTheirs: () => deleteDoc(at(`${name}/theirs`)),
  };
}
/**
 * Leaves out the unfiltered list and whatever touches a foreign record. The order is that of the
 * attempts, since the lists are compared in order.
 */
const EVERYDAY = ['get', 'list', 'create', 'update', 'delete'];

test.each([
  ['an active owner', {}, EVERYDAY],
  ['a deactivated owner', { is_active: false }, ['get', 'list']],
])('the owner’s shape, for %s', async (_who, account, expected) => {
  const { uid } = await kit.signIn('player', account);
  expect(await allowed(attemptsOn('owned', 'owner_uid', uid))).toEqual(expected);
});

test.each([
  ['its coach', 'coach', inClub('lyon'), EVERYDAY],
  ['its deactivated coach', 'coach', { ...inClub('lyon'), is_active: false }, []],
  ['its player', 'player', inClub('lyon'), []],
  ['another club’s coach', 'coach', inClub('paris'), []],
  ['an operator', 'admin', {}, ['get', 'list', 'listAll']],
] as const)('the club staff’s shape, for %s', async (_who, role, account, expected) => {
  await kit.signIn(role, account);
  expect(await allowed(attemptsOn('staffs', 'club_id', 'lyon'))).toEqual(expected);
});
