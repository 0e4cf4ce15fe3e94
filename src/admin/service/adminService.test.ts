/*
 * Drives the console's service and the decisions on its work queue against the test kit's backend,
 * signed in as an operator unless a test changes that. Most tests store people or raw records,
 * call one operation, then read the stored records directly and compare the audit log. Who is
 * signed in matters: some tests switch to a parent or coach to see what that person may still
 * read, or to upload as the owner. Refusals are checked by their French message, so rewording one
 * in the service breaks a test here.
 */
import { storeClub } from '@tests/clubs';
import { childOf, contact } from '@tests/families';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at } from '@tests/rules';
import { getDoc } from 'firebase/firestore';
import { getDownloadURL, ref, uploadBytes } from 'firebase/storage';
import { reviewedState } from '@/core/accounts/reviewRules';
import { usersService } from '@/core/accounts/usersService';
import { getFirebaseStorage } from '@/core/backend/files';
import { executeAdminWorkApprove, executeAdminWorkReject } from '../data/workDecisions';
import type { AdminWorkItem } from '../data/workQueue';
import { adminService } from './adminService';
import { boostDisplayedSiteVisitsTotal } from './platformStats';

const kit = startKit();
/**
 * Reads the backend's record itself, so a check sees what was really written and not the defaults
 * that a reader fills in.
 */
const stored = (path: string) => kit.backend.records.get(path);
const account = (uid: string) => stored(`users/${uid}`);
/**
 * Only the summaries are compared. The full list is expected, so an operation that logs twice, or
 * not at all, fails.
 */
const log = () => kit.storedIn('admin_audit_log').map(({ summary }) => summary);

// Each test starts as an operator. A later `signIn` replaces that person, and the calls after it
// run under the new one's rights.
beforeEach(() => kit.signIn('admin'));
afterEach(() => jest.restoreAllMocks());

describe('editing an account', () => {
  it('stores each field in its place, the notes out of everybody’s sight, and shows the change on the card', async () => {
    // The stored position is there to prove that an edit of other profile fields leaves it alone.
    const { uid } = await kit.person('player', { profile: { bio: 'Ailier', position: 'DC' } });
    // Covers the kinds of empty input: an age of 0 is a value and is stored as 0, whereas an empty
    // text and one made of spaces are both stored as null.
    await adminService.updateUser(uid, { city: 'Metz', age: 0, bio: '', admin_note: '  ', admin_tags: ['vip'] });
    expect(account(uid)).toMatchObject({ city: 'Metz', profile: { age: 0, bio: null, position: 'DC' } });
    // The tags must not be on the account record; they belong to `user_admin_notes` under the same
    // uid, and `getUser` joins the two again.
    expect(account(uid)).not.toHaveProperty('admin_tags');
    expect(stored(`user_admin_notes/${uid}`)).toMatchObject({ admin_note: null, admin_tags: ['vip'] });
    expect(await adminService.getUser(uid)).toMatchObject({ admin_tags: ['vip'] });
    // The public reading has to follow the edit, or others would go on seeing the old city.
    expect((await usersService.getPublicById(uid))?.city).toBe('Metz');
    expect(log()).toEqual(['Mise à jour utilisateur (ville, âge, présentation, note, étiquettes)']);
  });

  // The columns are the role before, the role after and the state expected. A player who becomes a
  // coach has to be checked anew, a coach who becomes a club keeps the verification, and saving
  // the same role again must not lose it.
  it.each([
    ['player', 'coach', { is_verified: false, verification_status: 'PENDING', product_line: 'pro_staff' }],
    ['coach', 'club', { is_verified: true, verification_status: 'VERIFIED', product_line: 'pro_club' }],
    ['coach', 'coach', { is_verified: true, verification_status: 'VERIFIED', product_line: 'pro_staff' }],
  ] as const)('from %s to %s', async (before, role, after) => {
    const { uid } = await kit.person(before);
    await adminService.updateUser(uid, { role });
    expect(account(uid)).toMatchObject({ ...after, role, sponsor_approved: false });
  });

  it('never switches off the operator who does it', async () => {
    // Signing in again gives the uid of the acting operator, so the call below is aimed at their
    // own account.
    const { uid } = await kit.signIn('admin');
    await expect(adminService.updateUser(uid, { is_active: false })).rejects.toThrow('votre propre compte');
  });
});

describe('a review', () => {
  it('of a club opens what only checked staff may do', async () => {
    const { uid } = await kit.person('club', { is_verified: false, verification_status: 'PENDING' });
    expect(await adminService.validateProfile(uid, 'approve')).toMatchObject({ via: 'callable', is_verified: true });
    expect(account(uid)).toMatchObject({ is_verified: true, verification_status: 'VERIFIED', rejection_reason: null });
  });

  // Both decisions carry the state seen before either was taken. The rejection changes the record,
  // so the approval no longer matches it and must fail without touching the first decision.
  it('counts only for what was on the screen: of two operators, the second is told', async () => {
    const { uid } = await kit.person('coach', { is_verified: false, verification_status: 'PENDING' });
    // `getUser` may find nothing, and the fallback is there to satisfy the type; the account was
    // created one line above.
    const seen = reviewedState((await adminService.getUser(uid)) ?? userOf('coach'));
    await adminService.validateProfile(uid, 'reject', 'Diplôme illisible', seen);
    await expect(adminService.validateProfile(uid, 'approve', undefined, seen)).rejects.toThrow('Ce dossier a changé');
    expect(account(uid)).toMatchObject({ is_verified: false, rejection_reason: 'Diplôme illisible' });
  });

  // For a sponsor the decision moves `sponsor_approved`. The reason is stored without the spaces
  // around it.
  it('of a sponsor approves or stops the offers', async () => {
    const { uid } = await kit.person('sponsor', { sponsor_approved: false });
    await adminService.validateProfile(uid, 'approve');
    expect(account(uid)?.sponsor_approved).toBe(true);
    await adminService.validateProfile(uid, 'reject', ' Sans Kbis ');
    expect(account(uid)).toMatchObject({ sponsor_approved: false, rejection_reason: 'Sans Kbis' });
  });
});

describe('a parent and a child', () => {
  it('are linked once and unlinked with the address that made the parent a guardian', async () => {
    const [parent, child] = [await kit.person('parent'), await kit.person('player')];
    await adminService.linkParentToChild(parent.uid, child.uid);
    // The same link a second time must not add the child twice: `parent_of` still holds one uid.
    await adminService.linkParentToChild(parent.uid, child.uid);
    expect(account(parent.uid)?.parent_of).toEqual([child.uid]);
    expect(account(child.uid)?.parental_settings).toMatchObject({
      is_minor: true,
      parent_uid: parent.uid,
      guardian_email: parent.email,
      supervision_enabled: true,
    });
    // Unlinking clears the parent's uid and address together, since the address alone would still
    // name a guardian. The child remains a minor.
    await adminService.unlinkParentFromChild(parent.uid, child.uid);
    expect(account(parent.uid)?.parent_of).toEqual([]);
    expect(account(child.uid)?.parental_settings).toMatchObject({
      is_minor: true,
      parent_uid: null,
      guardian_email: null,
    });
  });

  it('part when an operator takes the guardian off, who can’t come back with the family’s code', async () => {
    const [father, mother] = [await kit.person('parent'), await kit.person('parent')];
    // The mother is the second guardian at first. Once the father is taken off, her address moves
    // to the first place and the second becomes null, so the child isn't left without a main
    // guardian.
    const settings = { guardian_email_secondary: mother.email, approved_contacts: [contact(father), contact(mother)] };
    const child = await kit.person('player', childOf(father, settings));
    // A code that still leads to this child. It has to go along with the guardian, who could
    // otherwise use it to return.
    kit.backend.records.set('family_codes/482913', { child_uid: child.uid, created_at: new Date() });
    const ties = await adminService.readFamily(child.uid);
    const tie = ties.find(({ guardian }) => guardian.uid === father.uid);
    expect(ties).toHaveLength(2);
    // The condition only narrows the type. If no tie were found, nothing would be removed and the
    // checks below would fail.
    if (tie) await adminService.removeGuardian(tie);
    expect(account(child.uid)?.parental_settings).toMatchObject({
      is_minor: true,
      guardian_email: mother.email,
      guardian_email_secondary: null,
      approved_contacts: [{ uid: mother.uid }],
    });
    expect(kit.storedIn('family_codes')).toEqual([]);
    const reading = () => getDoc(at(`users/${child.uid}`));
    await kit.signIn(father);
    // `allowed` gives the names of the attempts that went through: an empty list means that the
    // father was refused, and `['mother']` that she still reads the account.
    expect(await allowed({ father: reading })).toEqual([]);
    await kit.signIn(mother);
    expect(await allowed({ mother: reading })).toEqual(['mother']);
  });

  it('are parted by the eighteenth birthday, which an operator enters', async () => {
    const parent = await kit.person('parent');
    const child = await kit.person('player', childOf(parent));
    // Entering the birth date must also update the parental settings: `is_minor` turns false, and
    // with it the parent loses the right to read the account.
    await adminService.updateUser(child.uid, { birth_date: '2008-01-01', age: 18 });
    expect(account(child.uid)?.parental_settings).toMatchObject({ is_minor: false });
    await kit.signIn(parent);
    expect(await allowed({ parent: () => getDoc(at(`users/${child.uid}`)) })).toEqual([]);
  });

  it('are two people, and the first is a parent', async () => {
    const [parent, player] = [await kit.person('parent'), await kit.person('player')];
    // The method is taken off the service and called alone, so it must work without `this`.
    const link = adminService.linkParentToChild;
    await expect(link(parent.uid, parent.uid)).rejects.toThrow('son propre parent');
    await expect(link(player.uid, parent.uid)).rejects.toThrow('n’est pas un parent');
    await expect(link(parent.uid, 'gone')).rejects.toThrow('Compte enfant introuvable.');
  });
});

it('deletes an account with its proofs, files, notes and card', async () => {
  // The coach uploads the file as its owner; the operator signs in only afterwards, for the
  // deletion.
  const { uid } = await kit.signIn('coach');
  const storage = getFirebaseStorage();
  if (!storage) throw new Error('No file storage');
  const diploma = ref(storage, `documents/${uid}/diploma.pdf`);
  await uploadBytes(diploma, new Uint8Array([1]), { contentType: 'application/pdf' });
  kit.backend.records.set(`users/${uid}/documents/d1`, { type: 'diploma' });
  await kit.signIn('admin');
  // Shows that the file can be reached before the deletion. Without this, "not found" at the end
  // would prove nothing.
  expect(await getDownloadURL(diploma)).toContain(uid);
  expect(await adminService.deleteUserFull(uid)).toEqual({ authDeleted: true });
  expect([account(uid), stored(`users/${uid}/documents/d1`), stored(`user_cards/${uid}`)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  await expect(getDownloadURL(diploma)).rejects.toMatchObject({ code: 'storage/object-not-found' });
  expect(log()).toEqual(['Compte supprimé']);
});

it('marks a payment paid or deletes it only while it is pending', async () => {
  const path = 'team_payment_requests/p1';
  // Stored without a status, which counts as pending, so the first change to `paid` is accepted.
  kit.backend.records.set(path, { label: 'Licence', amount_eur: 45, due_at: new Date() });
  await adminService.updatePaymentStatus('p1', 'paid');
  expect(stored(path)).toMatchObject({ status: 'paid', paid_at: expect.any(Date) });
  await expect(adminService.updatePaymentStatus('p1', 'paid')).rejects.toThrow('plus en attente');
  await expect(adminService.deletePaymentRequest('p1')).rejects.toThrow('plus en attente');
  // A paid request can be set back to pending, and only then does the deletion go through that was
  // refused just before.
  await adminService.updatePaymentStatus('p1', 'pending');
  await adminService.deletePaymentRequest('p1');
  expect(stored(path)).toBeUndefined();
});

it('edits a club, and names its owner in the log', async () => {
  storeClub(kit, AUTOMATIC);
  // The name loses its outer spaces, and a department made of spaces is cleared to null. The tags
  // appear in the log but are not expected in the club's record.
  await adminService.updateClub(AUTOMATIC, { name: ' FC Lyon ', department: ' ', admin_tags: ['vip'] });
  expect(stored(`clubs/${AUTOMATIC}`)).toMatchObject({ name: 'FC Lyon', department: null });
  await adminService.setClubOwner(AUTOMATIC, ' lea ');
  expect(stored(`clubs/${AUTOMATIC}`)?.owner_uid).toBe('lea');
  expect(await adminService.findClubOfUser('lea')).toMatchObject({ id: AUTOMATIC });
  // Sorted, so that the check doesn't depend on the order in which the backend returns the two
  // entries.
  expect(log().sort()).toEqual(['Mise à jour club (nom, département, étiquettes)', 'Nouveau président → lea']);
});

it('deletes a long conversation with all its messages', async () => {
  kit.backend.records.set('message_threads/t1', { participant_ids: ['a', 'b'] });
  // Enough messages to show that the deletion doesn't stop after a first few. The one of `t2` must
  // survive, which proves that the thread is looked at.
  for (let n = 0; n < 230; n++) kit.backend.records.set(`messages/m${n}`, { thread_id: 't1', created_at: new Date() });
  kit.backend.records.set('messages/other', { thread_id: 't2' });
  await adminService.deleteMessageThreadAdmin('t1', 'admin', undefined, 'Léa · Zoé');
  expect([kit.storedIn('message_threads'), kit.storedIn('messages')]).toEqual([[], [{ thread_id: 't2' }]]);
  expect(log()).toEqual(['Conversation supprimée · Léa · Zoé']);
});

it('counts the platform and records the day', async () => {
  await kit.person('club', { verification_status: 'PENDING', is_verified: false });
  expect(await adminService.getPlatformStats()).toMatchObject({ users: 2, players: 1, pendingVerifications: 1 });
});

it('displays site visits from a fixed base', () => {
  kit.setTime('2026-03-11T00:30:00Z');
  // With the clock set above, 21,500 is added to the real 1,234. In the next check the date given
  // lies after the clock, and just 20,000 is added.
  expect(boostDisplayedSiteVisitsTotal(1234, new Date('2026-03-01T23:00:00Z'))).toBe(22_734);
  expect(boostDisplayedSiteVisitsTotal(1234, new Date('2027-01-01'))).toBe(21_234);
});

describe('a decision on a video', () => {
  // Builds an entry of the work queue with a kind and an id such as `report-s1`; the texts don't
  // matter to these tests.
  const ticket = (kind: 'report' | 'reel', id: string): AdminWorkItem => ({
    id: `${kind}-${id}`,
    kind,
    priority: 'high',
    title: '',
    subtitle: '',
    targetSection: 'support',
    entityId: '',
  });
  const reel = 'community_reels/r1';
  const clip = 'https://files.test/a.mp4';
  // Reports point at the video `r1` unless `over`, spread last, replaces the key.
  const report = (id: string, over = {}) =>
    kit.backend.records.set(`reel_reports/${id}`, { bookmark_key: 'korvel-r1-lea', reason: 'Insultes', ...over });
  const decided = /Un collègue vient de décider/;

  it('takes a reported one down and closes all reports on it, once', async () => {
    kit.backend.records.set(reel, { status: 'approved' });
    report('s1');
    report('s2');
    report('other', { bookmark_key: 'korvel-r2-lea' });
    // Approving a report means agreeing with it, so the video becomes `rejected`. Both `s1` and
    // `s2` concern it and are closed together; the one about `r2` is what remains.
    await executeAdminWorkApprove(ticket('report', 's1'));
    expect(stored(reel)?.status).toBe('rejected');
    expect(kit.storedIn('reel_reports')).toHaveLength(1);
    // The report `s2` was closed by the decision on `s1`, so an operator with an older list is
    // refused whichever way they decide.
    await expect(executeAdminWorkApprove(ticket('report', 's2'))).rejects.toThrow(decided);
    await expect(executeAdminWorkReject(ticket('report', 's2'))).rejects.toThrow(decided);
  });

  it('takes a reported clip off the profile that shows it', async () => {
    const { uid } = await kit.person('player', {
      profile: { highlight_video_urls: [clip, 'https://files.test/b.mp4'] },
    });
    // This key names a profile and a position instead of a reel, and `source_url` holds the clip
    // itself. Only that address leaves the player's list; the other clip stays.
    report('s1', { bookmark_key: `korvel-highlight-${uid}-0`, source_url: clip });
    await executeAdminWorkApprove(ticket('report', 's1'));
    expect(account(uid)?.profile).toMatchObject({ highlight_video_urls: ['https://files.test/b.mp4'] });
    expect(kit.storedIn('reel_reports')).toEqual([]);
  });

  it('leaves it on line when the report leads to nothing', async () => {
    kit.backend.records.set(reel, { status: 'approved' });
    report('s1');
    // Rejecting the report closes it without touching the video, and the log quotes the report's
    // reason.
    await executeAdminWorkReject(ticket('report', 's1'));
    expect([stored(reel)?.status, kit.storedIn('reel_reports')]).toEqual(['approved', []]);
    expect(log()).toEqual(['Signalement classé sans suite · Insultes']);
  });

  it('counts only while the video waits: an older list doesn’t publish what a colleague has refused', async () => {
    kit.backend.records.set(reel, { status: 'pending' });
    await executeAdminWorkReject(ticket('reel', 'r1'));
    // The reel was refused a moment ago and no longer waits. The late approval has to fail, and
    // the status must still be `rejected` afterwards.
    await expect(executeAdminWorkApprove(ticket('reel', 'r1'))).rejects.toThrow(decided);
    expect(stored(reel)?.status).toBe('rejected');
  });
});
