import type { PlainRecord } from '../../server/documents/records.ts';
import { type FunctionContext, FunctionError } from '../../server/index.ts';
import type { Session } from '../../server/session.ts';
import { record, text } from './stored.ts';

export function signedIn({ auth }: FunctionContext): Session {
  if (!auth) throw new FunctionError('UNAUTHENTICATED', 'Connectez-vous pour continuer.');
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
 * A refusal whose reason people read. PERMISSION_DENIED is left to missing administrator rights: the application shows
 * a text about them in place of any other reason.
 */
export const refusal = (reason: string): FunctionError => new FunctionError('FAILED_PRECONDITION', reason);

export const missing = (what: string): FunctionError => new FunctionError('NOT_FOUND', what);

/** Who runs the matters of a club: its events, its recruitment. */
const STAFF = ['coach', 'organizer', 'agent', 'club'];

/** Anybody can sign up as a coach; an operator has checked these. */
export const isCheckedStaff = (user: PlainRecord | undefined): boolean =>
  STAFF.includes(text(user?.role)) && user?.is_verified === true;

export const isClubStaff = (user: PlainRecord | undefined, clubId: string): boolean =>
  clubId !== '' && STAFF.includes(text(user?.role)) && text(record(user?.profile).club_id) === clubId;
