import type { PlainRecord } from '../../server/documents/records.ts';
import { type FunctionContext, FunctionError } from '../../server/index.ts';
import type { Session } from '../../server/session.ts';
import { record, text } from './stored.ts';

/** Older records spell the field `isActive`. */
export const isActive = (user: PlainRecord | undefined): boolean =>
  user?.is_active !== false && user?.isActive !== false;

/** A deactivated account keeps a valid token, so every function asks its record. */
export function signedIn({ auth, backend }: FunctionContext): Session {
  if (!auth) throw new FunctionError('UNAUTHENTICATED', 'Connectez-vous pour continuer.');
  if (!isActive(backend.records.get(`users/${auth.uid}`))) throw refusal('Ce compte est désactivé.');
  return auth;
}

export const isAdministrator = ({ auth }: FunctionContext): boolean => auth?.token.admin === true;

export function administrator(context: FunctionContext): Session {
  const session = signedIn(context);
  if (!isAdministrator(context))
    throw new FunctionError('PERMISSION_DENIED', 'Cette action est réservée aux administrateurs.');
  return session;
}

/**
 * A refusal whose reason is shown to the user. PERMISSION_DENIED is reserved for missing
 * administrator rights: the application replaces its reason with a fixed text.
 */
export const refusal = (reason: string): FunctionError => new FunctionError('FAILED_PRECONDITION', reason);

export const missing = (what: string): FunctionError => new FunctionError('NOT_FOUND', what);

/** The roles that run a club's events and recruitment. */
const STAFF = ['coach', 'organizer', 'agent', 'club'];

const isStaff = (user: PlainRecord | undefined): boolean => STAFF.includes(text(user?.role)) && isActive(user);

/** Anybody can sign up as a coach; an operator has checked these. */
export const isCheckedStaff = (user: PlainRecord | undefined): boolean => isStaff(user) && user?.is_verified === true;

export const isClubStaff = (user: PlainRecord | undefined, clubId: string): boolean =>
  clubId !== '' && isStaff(user) && text(record(user?.profile).club_id) === clubId;

/** The author of what a club has published or organized, until they leave it. */
export function worksFor({ backend: { records } }: FunctionContext, uid: string, clubId: string): boolean {
  const own = text(record(records.get(`users/${uid}`)?.profile).club_id);
  return ['', uid, own].includes(clubId) || records.get(`clubs/${clubId}`)?.owner_uid === uid;
}
