/** Who was let into somebody's sensitive records, by that person. */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type PrivacyGrant, privacyGrantFromFirestore } from '@/core/records/privacyGrant';
import { now } from '@/core/time';
import { privacyAuditService } from './privacyAuditService';

/**
 * What the caller decides. The id, the timestamps and the revocation are set by `create` and
 * `revoke`.
 */
export type NewPrivacyGrant = Omit<PrivacyGrant, 'id' | 'revoked_at' | 'created_at' | 'updated_at'>;

const grants = new RecordSet('privacy_access_grants', privacyGrantFromFirestore);

/**
 * Both lists run the same query on a different field. It asks for no order, so callers can't count
 * on the newest grants coming first.
 */
const listOf = (field: 'owner_uid' | 'grantee_uid', uid: string, max: number) =>
  orEmpty(grants.find(where(field, '==', uid), limit(max)), '[privacyGrants] list');

/** Only the owner opens or closes their own records, so an id that somebody else passes in counts for nothing. */
function requireOwner(uid: string): void {
  if (!getDb()) throw new Error('Korvel n’est pas relié à son serveur');
  // The check for an empty uid matters when nobody is signed in: the session's uid is then
  // undefined, and a missing uid would otherwise equal it.
  if (!uid || signedInAccount()?.uid !== uid) throw new Error('Non autorisé');
}

export const privacyGrantsService = {
  /** Those that were revoked or have expired too. */
  listForOwner: (ownerUid: string, max = 50): Promise<PrivacyGrant[]> => listOf('owner_uid', ownerUid, max),

  /** Without those that were revoked. The rules of access ignore the expired ones. */
  listForGrantee: async (granteeUid: string, max = 50): Promise<PrivacyGrant[]> =>
    (await listOf('grantee_uid', granteeUid, max)).filter(({ revoked_at }) => revoked_at === undefined),

  /** Returns the id of the new grant. */
  async create(grant: NewPrivacyGrant): Promise<string> {
    // Fields are picked by name, so extra keys on the object passed in never reach the document.
    const { owner_uid, grantee_uid, resource_type, resource_id, scope, permissions, purpose, expires_at } = grant;
    requireOwner(owner_uid);
    // A blank id counts as missing: `resource` with ' ' is refused, while `all_medical` passes
    // without any `resource_id`.
    if (!grantee_uid.trim() || (scope === 'resource' && !resource_id?.trim())) throw new Error('Identifiant invalide.');
    // Absent options are written as null, since Firestore by default refuses undefined.
    const { id } = await grants.add({
      owner_uid,
      grantee_uid,
      resource_type,
      resource_id: resource_id ?? null,
      scope,
      permissions,
      purpose: purpose ?? null,
      expires_at: expires_at ?? null,
      revoked_at: null,
      created_at: serverTimestamp(),
      updated_at: serverTimestamp(),
    });
    // Logged only once the grant is stored. A failing log doesn't reject, so the caller still gets
    // the id.
    await privacyAuditService.log({
      actor_uid: owner_uid,
      action: 'grant',
      resource_type: 'privacy_grant',
      resource_id: id,
      owner_uid,
      context: `grantee=${grantee_uid};scope=${scope}`,
    });
    return id;
  },

  async revoke(grantId: string, actorUid: string): Promise<void> {
    // Proves only that the caller is who they say; whether the grant is theirs is known once it
    // has been read below.
    requireOwner(actorUid);
    // Reading and updating in one transaction ties the owner check to the version that gets
    // changed.
    await transact(async tx => {
      const grant = await grants.getIn(tx, grantId);
      if (!grant) throw new Error('Autorisation introuvable');
      if (grant.owner_uid !== actorUid) throw new Error('Non autorisé');
      tx.update(grants.at(grantId), { revoked_at: now(), updated_at: serverTimestamp() });
    });
    // Kept out of the transaction, whose body may run more than once and would then log the
    // revocation repeatedly.
    await privacyAuditService.log({
      actor_uid: actorUid,
      action: 'revoke',
      resource_type: 'privacy_grant',
      resource_id: grantId,
      owner_uid: actorUid,
    });
  },
};
