/**
 * Who may see somebody's medical and personal records. These decisions drive what screens show; the access rules decide
 * what is read.
 */
import type { PrivacyGrant, SensitiveResourceType } from '@/core/records/privacyGrant';
import type { UserRole } from '@/core/roles';
import { now as currentTime } from '@/core/time';

export type PrivacyActorRole =
  'patient' | 'physio' | 'parent' | 'coach' | 'club' | 'recruiter' | 'agent' | 'admin' | 'other';

export const MEDICAL_BLOCKED_ROLES: readonly PrivacyActorRole[] = ['coach', 'club', 'recruiter', 'agent', 'other'];

export interface TreatingLink {
  physio_uid: string;
  patient_uid: string;
  treating_revoked: boolean;
}

export interface SensitiveAccessContext {
  actor_uid: string;
  actor_role: PrivacyActorRole;
  owner_uid: string;
  resource_type: SensitiveResourceType;
  resource_id: string;
  grants: readonly PrivacyGrant[];
  treating_links?: readonly TreatingLink[];
  /** The actor is a guardian of the owner… */
  parent_of_owner?: boolean;
  /** …and the owner's settings let guardians see medical records. */
  parent_can_access_medical?: boolean;
  now?: Date;
}

const ACTOR_OF_ROLE = new Map<UserRole, PrivacyActorRole>([
  ['player', 'patient'],
  ['physio', 'physio'],
  ['parent', 'parent'],
  ['coach', 'coach'],
  ['club', 'club'],
  ['recruiter', 'recruiter'],
  ['agent', 'agent'],
]);

/** `isAdmin` is the claim of the session's token. A role is only what an account says of itself. */
export const mapUserRoleToPrivacyActor = (role: UserRole | undefined, isAdmin = false): PrivacyActorRole =>
  isAdmin ? 'admin' : ((role && ACTOR_OF_ROLE.get(role)) ?? 'other');

const isMedical = (type: SensitiveResourceType) => type === 'medical_document' || type === 'medical_appointment';

/** An unreadable date compares as false, so it closes the grant. */
const isActive = ({ revoked_at, expires_at }: PrivacyGrant, now: Date) =>
  revoked_at === undefined && (expires_at === undefined || expires_at >= now);

function covers(grant: PrivacyGrant, { resource_type, resource_id }: SensitiveAccessContext): boolean {
  if (grant.scope === 'all_medical') return isMedical(resource_type);
  if (grant.scope === 'all_personal') return resource_type === 'personal_document';
  return grant.resource_type === resource_type && Boolean(grant.resource_id) && grant.resource_id === resource_id;
}

/** Blank ids would make two strangers the same person. */
const namesBoth = ({ actor_uid, owner_uid }: SensitiveAccessContext) =>
  actor_uid.trim() !== '' && owner_uid.trim() !== '';

export function hasActiveGrant(context: SensitiveAccessContext, permission = 'read'): boolean {
  const { actor_uid, owner_uid, grants, now = currentTime() } = context;
  return (
    namesBoth(context) &&
    grants.some(
      grant =>
        grant.grantee_uid === actor_uid &&
        grant.owner_uid === owner_uid &&
        grant.permissions.includes(permission) &&
        isActive(grant, now) &&
        covers(grant, context),
    )
  );
}

export const isTreatingPhysio = (context: SensitiveAccessContext): boolean =>
  context.actor_role === 'physio' &&
  namesBoth(context) &&
  (context.treating_links ?? []).some(
    link =>
      link.physio_uid === context.actor_uid &&
      link.patient_uid === context.owner_uid &&
      link.treating_revoked === false,
  );

export function canAccessSensitiveResource(context: SensitiveAccessContext, permission = 'read'): boolean {
  if (!namesBoth(context)) return false;
  if (context.actor_uid === context.owner_uid || context.actor_role === 'admin') return true;
  if (hasActiveGrant(context, permission)) return true;
  if (!isMedical(context.resource_type)) return false;
  const isTrustedParent =
    context.actor_role === 'parent' && context.parent_of_owner === true && context.parent_can_access_medical === true;
  return isTreatingPhysio(context) || isTrustedParent;
}

/** Why access is refused, or undefined where it isn't. */
export function denyReason(context: SensitiveAccessContext, permission = 'read'): string | undefined {
  if (canAccessSensitiveResource(context, permission)) return undefined;
  const { actor_role, parent_can_access_medical } = context;
  if (actor_role !== 'other' && MEDICAL_BLOCKED_ROLES.includes(actor_role))
    return 'Accès médical refusé : autorisation explicite du patient requise.';
  if (actor_role === 'parent' && parent_can_access_medical !== true) return 'Accès médical parental désactivé.';
  if (actor_role !== 'physio' || isTreatingPhysio(context)) return 'Accès refusé.';
  return 'Praticien non autorisé pour ce patient.';
}
