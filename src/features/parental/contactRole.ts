import { ROLE_LABELS } from '@/core/roles';

const LABELS = new Map<string, string>(Object.entries(ROLE_LABELS));

/** A contact's role is an account's role, or a text such as "Messagerie". */
export const contactRoleLabel = (role: string): string => (role === 'unknown' ? '' : (LABELS.get(role) ?? role));
