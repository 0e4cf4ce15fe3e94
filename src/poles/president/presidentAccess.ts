/*
 * Decides who may open the president's pole, and holds the words of a refusal.
 */
import { isClubRole, type UserRole } from '@/core/roles';

export const PRESIDENT_POLE_DENIED_TITLE = 'Accès refusé';
export const PRESIDENT_POLE_DENIED_BODY = 'Le Pôle Président est réservé au compte président de ce club.';

interface Asker {
  role?: UserRole;
  uid?: string;
  clubId?: string;
  clubOwnerUid?: string;
}

/**
 * Without the test on `uid`, two missing uids would be equal and pass.
 */
export const canAccessPresidentPole = ({ role, uid, clubId, clubOwnerUid }: Asker): boolean =>
  isClubRole(role) && Boolean(uid && clubId) && clubOwnerUid === uid;
