import { storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { AUTOMATIC } from '@tests/rules';
import { usersService } from '@/core/accounts/usersService';
import { executeAdminWorkApprove, executeAdminWorkReject } from '../data/workDecisions';
import type { AdminWorkItem } from '../data/workQueue';
import { adminService } from './adminService';
import { boostDisplayedSiteVisitsTotal } from './platformStats';

const kit = startKit();
const stored = (path: string) => kit.backend.records.get(path);
const account = (uid: string) => stored(`users/${uid}`);
const log = () => kit.storedIn('admin_audit_log').map(({ summary }) => summary);

beforeEach(() => kit.signIn('admin'));
afterEach(() => jest.restoreAllMocks());

describe('editing an account', () => {
  it('stores each field in its place, the notes out of everybody’s sight, and shows the change on the card', async () => {
    const { uid } = await kit.person('player', { profile: { bio: 'Ailier', position: 'DC' } });
    await adminService.updateUser(uid, { city: 'Metz', age: 0, bio: '', admin_note: '  ', admin_tags: ['vip'] });
    expect(account(uid)).toMatchObject({ city: 'Metz', profile: { age: 0, bio: null, position: 'DC' } });
    expect(account(uid)).not.toHaveProperty('admin_tags');
    expect(stored(`user_admin_notes/${uid}`)).toMatchObject({ admin_note: null, admin_tags: ['vip'] });
    expect(await adminService.getUser(uid)).toMatchObject({ admin_tags: ['vip'] });
    expect((await usersService.getPublicById(uid))?.city).toBe('Metz');
    expect(log()).toEqual(['Mise à jour utilisateur (city, age, bio, admin_note, admin_tags)']);
  });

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
    await adminService.linkParentToChild(parent.uid, child.uid);
    expect(account(parent.uid)?.parent_of).toEqual([child.uid]);
    expect(account(child.uid)?.parental_settings).toMatchObject({
      is_minor: true,
      parent_uid: parent.uid,
      guardian_email: parent.email,
      supervision_enabled: true,
    });
    await adminService.unlinkParentFromChild(parent.uid, child.uid);
    expect(account(parent.uid)?.parent_of).toEqual([]);
    expect(account(child.uid)?.parental_settings).toMatchObject({
      is_minor: true,
      parent_uid: null,
      guardian_email: null,
    });
  });

  it('are two people, and the first is a parent', async () => {
    const [parent, player] = [await kit.person('parent'), await kit.person('player')];
    const link = adminService.linkParentToChild;
    await expect(link(parent.uid, parent.uid)).rejects.toThrow('son propre parent');
    await expect(link(player.uid, parent.uid)).rejects.toThrow('n’est pas un parent');
    await expect(link(parent.uid, 'gone')).rejects.toThrow('Compte enfant introuvable.');
  });
});

it('deletes an account with its proofs, notes and card', async () => {
  const { uid } = await kit.person('coach');
  kit.backend.records.set(`users/${uid}/documents/d1`, { type: 'diploma' });
  expect(await adminService.deleteUserFull(uid)).toEqual({ authDeleted: true });
  expect([account(uid), stored(`users/${uid}/documents/d1`), stored(`user_cards/${uid}`)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

it('marks a payment paid or deletes it only while it is pending', async () => {
  const path = 'team_payment_requests/p1';
  kit.backend.records.set(path, { label: 'Licence', amount_eur: 45, due_at: new Date() });
  await adminService.updatePaymentStatus('p1', 'paid');
  expect(stored(path)).toMatchObject({ status: 'paid', paid_at: expect.any(Date) });
  await expect(adminService.updatePaymentStatus('p1', 'paid')).rejects.toThrow('plus en attente');
  await expect(adminService.deletePaymentRequest('p1')).rejects.toThrow('plus en attente');
  await adminService.updatePaymentStatus('p1', 'pending');
  await adminService.deletePaymentRequest('p1');
  expect(stored(path)).toBeUndefined();
});

it('edits a club, and names its owner in the log', async () => {
  storeClub(kit, AUTOMATIC);
  await adminService.updateClub(AUTOMATIC, { name: ' FC Lyon ', department: ' ', admin_tags: ['vip'] }, undefined);
  expect(stored(`clubs/${AUTOMATIC}`)).toMatchObject({ name: 'FC Lyon', department: null });
  await adminService.setClubOwner(AUTOMATIC, ' lea ');
  expect(stored(`clubs/${AUTOMATIC}`)?.owner_uid).toBe('lea');
  expect(await adminService.findClubOfUser('lea')).toMatchObject({ id: AUTOMATIC });
  expect(log().sort()).toEqual([
    'Mise à jour club (name, department, admin_tags)',
    'Mise à jour club (owner_uid)',
    'Président (owner) → lea',
  ]);
});

it('deletes a long conversation with all its messages', async () => {
  kit.backend.records.set('message_threads/t1', { participant_ids: ['a', 'b'] });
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
  expect(boostDisplayedSiteVisitsTotal(1234, new Date('2026-03-01T23:00:00Z'))).toBe(22_734);
  expect(boostDisplayedSiteVisitsTotal(1234, new Date('2027-01-01'))).toBe(21_234);
});

describe('a decision on a report', () => {
  const report = (entityId: string): AdminWorkItem => ({
    id: 'report-s1',
    kind: 'report',
    priority: 'high',
    title: 'Signalement publication',
    subtitle: '',
    targetSection: 'securite',
    entityId,
  });
  const reel = 'community_reels/r1';
  beforeEach(() => {
    kit.backend.records.set(reel, { status: 'approved' });
    kit.backend.records.set('reel_reports/s1', { bookmark_key: 'korvel-r1-lea' });
  });

  it.each([
    ['takes the reel down', 'korvel-r1-lea', 'rejected'],
    ['has nothing to take down when the reel is gone', 'korvel-gone-lea', 'approved'],
  ])('%s', async (_what, key, status) => {
    await executeAdminWorkApprove(report(key));
    expect([stored(reel)?.status, kit.storedIn('reel_reports')]).toEqual([status, []]);
  });

  it('can only dismiss one about a clip of a profile', async () => {
    const highlight = report('korvel-highlight-lea');
    await expect(executeAdminWorkApprove(highlight)).rejects.toThrow('Action non supportée');
    await executeAdminWorkReject(highlight);
    expect([stored(reel)?.status, kit.storedIn('reel_reports')]).toEqual(['approved', []]);
  });
});
