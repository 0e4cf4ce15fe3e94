/*
 * Runs grants through their whole life with two people on separate phones: a player who owns the
 * records and a coach who is let in. The tests go through the public services, so they cover the
 * owner checks, the lists each side sees and the audit entries together. The player has to be
 * signed in on the main device, since the services compare the uid they are given with the account
 * in session.
 */
import { startKit } from '@tests/kit';
import { privacyAuditService } from './privacyAuditService';
import { type NewPrivacyGrant, privacyGrantsService } from './privacyGrantsService';

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

const openTo = (owner_uid: string, grantee_uid: string, over: Partial<NewPrivacyGrant> = {}): NewPrivacyGrant => ({
  owner_uid,
  grantee_uid,
  resource_type: 'medical_document',
  scope: 'all_medical',
  permissions: ['read'],
  ...over,
});

it('opens records to a coach until their owner closes them, and logs both', async () => {
  const coach = await kit.phone('coach');
  const { uid } = await kit.signIn('player');
  const id = await privacyGrantsService.create(openTo(uid, coach.uid));
  expect(await coach.run(() => privacyGrantsService.listForGrantee(coach.uid))).toMatchObject([
    { id, owner_uid: uid, scope: 'all_medical' },
  ]);

  await privacyGrantsService.revoke(id, uid);
  expect(await coach.run(() => privacyGrantsService.listForGrantee(coach.uid))).toEqual([]);
  // The owner still sees the revoked grant, now with its date, whereas the coach's list has lost
  // it.
  expect(await privacyGrantsService.listForOwner(uid)).toMatchObject([{ id, revoked_at: expect.any(Date) }]);
  const log = await privacyAuditService.listForOwner(uid);
  // Sorted by action, so the check doesn't depend on how close the two timestamps are. A
  // revocation is logged without a context, which reads back as undefined.
  expect(log.map(({ action, context }) => [action, context]).sort()).toEqual([
    ['grant', `grantee=${coach.uid};scope=all_medical`],
    ['revoke', undefined],
  ]);
});

it('takes orders from the owner alone', async () => {
  const coach = await kit.phone('coach');
  const { uid } = await kit.signIn('player');
  const create = (grant: NewPrivacyGrant) => expect(privacyGrantsService.create(grant)).rejects;
  await create(openTo(coach.uid, uid)).toThrow('Non autorisé');
  await create(openTo('', uid)).toThrow('Non autorisé');
  await create(openTo(uid, ' ')).toThrow('Identifiant invalide.');
  // The scope `resource` needs a `resource_id`, and `openTo` gives none.
  await create(openTo(uid, coach.uid, { scope: 'resource' })).toThrow('Identifiant invalide.');

  const id = await privacyGrantsService.create(openTo(uid, coach.uid));
  const revoke = (as: string) => () => privacyGrantsService.revoke(id, as);
  // The coach passes as themselves but doesn't own the grant; with the player's uid, they fail
  // earlier because it isn't their session.
  await expect(coach.run(revoke(coach.uid))).rejects.toThrow('Non autorisé');
  await expect(coach.run(revoke(uid))).rejects.toThrow('Non autorisé');
  await expect(privacyGrantsService.revoke('unknown', uid)).rejects.toThrow('Autorisation introuvable');
});

it('stays done when the log can’t be written', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { uid } = await kit.signIn('player');
  // Only writes to the log fail, so the grant itself is stored.
  kit.backend.faults.write = path => (path.startsWith('privacy_audit_log') ? 'PERMISSION_DENIED' : undefined);
  await privacyGrantsService.create(openTo(uid, 'coach'));
  expect(await privacyGrantsService.listForOwner(uid)).toHaveLength(1);
  expect(warn).toHaveBeenCalledWith('[privacyAudit]:', expect.anything());
});
