/*
 * Checks who may read a sensitive record and with what reason others are refused. Each row changes
 * a few fields of one base question, a coach asking for lea's scan without any grant, and passes
 * it to `canAccessSensitiveResource` or `denyReason`. Grants go through the Firestore reader
 * first, so the rows also cover how badly stored values are understood. The last test covers how
 * an account's role becomes the actor's role.
 */
import { privacyGrantFromFirestore } from '@/core/records/privacyGrant';
import {
  canAccessSensitiveResource,
  denyReason,
  mapUserRoleToPrivacyActor,
  type SensitiveAccessContext,
} from './sensitiveAccess';

/**
 * Fixed, so that the expiry rows can sit exactly on the limit and one millisecond before it.
 */
const NOW = new Date('2026-03-14T12:00:00Z');
const grant = (stored = {}) =>
  privacyGrantFromFirestore('g', {
    owner_uid: 'lea',
    grantee_uid: 'coach',
    resource_type: 'medical_document',
    resource_id: 'scan',
    ...stored,
  });

const ask = (over: Partial<SensitiveAccessContext>): SensitiveAccessContext => ({
  actor_uid: 'coach',
  actor_role: 'coach',
  owner_uid: 'lea',
  resource_type: 'medical_document',
  resource_id: 'scan',
  grants: [],
  now: NOW,
  ...over,
});

/**
 * Names no record and always carries the type `personal_document`, so a medical appointment opened
 * by `all_medical` shows that the scope decides, not the grant's own type.
 */
const all = (scope: string) => grant({ scope, resource_type: 'personal_document', resource_id: null });

// Doubt closes access. Two empty uids are equal but make nobody an owner, and an end or a
// revocation that can't be read refuses as an expired or revoked grant would. An `expires_at`
// equal to `now` still opens.
it.each<[string, boolean, Partial<SensitiveAccessContext>]>([
  ['the owner', true, { actor_uid: 'lea', resource_type: 'personal_document' }],
  ['an operator', true, { actor_role: 'admin' }],
  ['nobody at all, of nobody', false, { actor_uid: '', owner_uid: '' }],
  ['an operator, of nobody', false, { actor_role: 'admin', owner_uid: ' ' }],
  ['a grantee', true, { grants: [grant()] }],
  ['the grantee of another record', false, { grants: [grant()], resource_id: 'other' }],
  ['the grantee of a blank record', false, { grants: [grant({ resource_id: '' })], resource_id: '' }],
  ['a grantee who may only write', false, { grants: [grant({ permissions: ['write'] })] }],
  ['a grantee of all that is medical', true, { grants: [all('all_medical')], resource_type: 'medical_appointment' }],
  ['the same, for a paper', false, { grants: [all('all_medical')], resource_type: 'personal_document' }],
  ['a grantee of all papers', true, { grants: [all('all_personal')], resource_type: 'personal_document' }],
  ['the same, for a scan', false, { grants: [all('all_personal')] }],
  ['a grant in its last moment', true, { grants: [grant({ expires_at: NOW })] }],
  ['an expired grant', false, { grants: [grant({ expires_at: new Date(NOW.getTime() - 1) })] }],
  ['a grant whose end can’t be read', false, { grants: [grant({ expires_at: 'bientôt' })] }],
  ['a revoked grant', false, { grants: [grant({ revoked_at: NOW })] }],
  ['a grant whose revocation can’t be read', false, { grants: [grant({ revoked_at: 'hier' })] }],
  ['a grant in the other direction', false, { grants: [grant({ owner_uid: 'coach', grantee_uid: 'lea' })] }],
])('%s: %s', (_who, expected, over) => expect(canAccessSensitiveResource(ask(over))).toBe(expected));

const PHYSIO = { actor_uid: 'doc', actor_role: 'physio' } as const;
/**
 * The link always joins this physio and this patient, so the flag alone separates a current
 * treatment from an ended one.
 */
const treats = (treating_revoked: boolean) => ({
  treating_links: [{ physio_uid: 'doc', patient_uid: 'lea', treating_revoked }],
});

// Undefined means that access is given. A treating physio gets medical records but not personal
// papers, and a parent needs both flags: being the owner's parent and being allowed medical
// access.
it.each<[string | undefined, Partial<SensitiveAccessContext>]>([
  [undefined, { ...PHYSIO, ...treats(false) }],
  ['Accès refusé.', { ...PHYSIO, ...treats(false), resource_type: 'personal_document' }],
  ['Praticien non autorisé pour ce patient.', { ...PHYSIO, ...treats(true) }],
  ['Accès médical refusé : autorisation explicite du patient requise.', { resource_type: 'personal_document' }],
  ['Accès refusé.', { actor_role: 'patient' }],
  ['Accès refusé.', { actor_role: 'other' }],
  [undefined, { actor_role: 'parent', parent_of_owner: true, parent_can_access_medical: true }],
  ['Accès médical parental désactivé.', { actor_role: 'parent', parent_of_owner: true }],
  ['Accès refusé.', { actor_role: 'parent', parent_can_access_medical: true }],
])('answers "%s"', (reason, over) => expect(denyReason(ask(over))).toBe(reason));

it('takes an operator from the token, never from the role that an account gives itself', () => {
  // Widened to string, because TypeScript rejects a direct cast from 'admin' to 'coach'. This
  // stands for a stored role outside the declared ones; only the second argument makes an
  // operator.
  const role: string = 'admin';
  expect(mapUserRoleToPrivacyActor(role as 'coach')).toBe('other');
  expect(mapUserRoleToPrivacyActor('coach', true)).toBe('admin');
  expect(mapUserRoleToPrivacyActor(undefined)).toBe('other');
});
