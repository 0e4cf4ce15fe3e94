/*
 * Runs the audit log against the test kit's backend, writing through the service and then
 * comparing both what it reads back and the raw record. The failure cases check that logging and
 * `listRecent` settle quietly, whatever the backend answers.
 */
import { startKit } from '@tests/kit';
import { adminAuditService, type NewAuditEntry } from './adminAuditService';

const kit = startKit();
const entry: NewAuditEntry = {
  action: 'club_deleted',
  actor_uid: 'admin',
  target_type: 'club',
  target_id: 'c1',
  summary: 'Club supprimé',
};

// The service reports swallowed failures through `console.warn`, which the failing cases below
// trigger on purpose.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

it('stores an entry by the server’s clock, without an address that is not known', async () => {
  await kit.signIn('admin');
  await adminAuditService.log({ ...entry, actor_email: null });

  const [read] = await adminAuditService.listRecent();
  expect(read).toEqual({ ...entry, id: expect.any(String), created_at: expect.any(Date) });
  // `toStrictEqual` tells a missing key from an undefined one, so this proves that the null
  // `actor_email` left no field behind.
  expect(kit.backend.records.get(`admin_audit_log/${read?.id}`)).toStrictEqual({
    ...entry,
    created_at: read?.created_at,
  });
});

it('lists the newest 80, or as many as are asked for, also those that lack fields', async () => {
  await kit.signIn('admin');
  // One entry more than the default limit of 80. Days beyond 31 roll over into later months, so
  // day 81 is 22 March and the dates keep rising.
  for (let day = 1; day <= 81; day++)
    kit.backend.records.set(`admin_audit_log/e${day}`, { created_at: new Date(2026, 0, day), actor_email: '' });

  expect(await adminAuditService.listRecent()).toHaveLength(80);
  const blank = { action: 'other', actor_uid: '', target_type: '', target_id: '', summary: '' };
  expect(await adminAuditService.listRecent(2)).toEqual([
    { ...blank, id: 'e81', created_at: new Date(2026, 0, 81) },
    { ...blank, id: 'e80', created_at: new Date(2026, 0, 80) },
  ]);
});

it.each([
  ['refused', () => kit.signIn('player')],
  ['offline', () => kit.signIn('admin').then(() => kit.goOffline())],
])('neither fails nor keeps its caller waiting for the network when %s', async (_when, prepare) => {
  await prepare();
  await expect(adminAuditService.log(entry)).resolves.toBeUndefined();
  // The read fails too, and `listRecent` turns that into an empty list.
  expect(await adminAuditService.listRecent()).toEqual([]);
  expect(kit.backend.records.list('admin_audit_log')).toEqual([]);
});
