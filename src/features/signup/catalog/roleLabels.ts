import { ROLE_LABELS, type UserRole } from '@/core/roles';
import type { Translate } from '@/i18n/translate';
import { copyText } from './copyText';

const FRENCH = new Map<string, string>(Object.entries({ ...ROLE_LABELS, physio: 'Praticien santé' }));

/** Names an account's role for people, in French without `t`. A role that nobody knows keeps its stored text. */
export const getRoleLabel = (role: UserRole | string, t?: Translate): string =>
  copyText(t, `role.${role}`, FRENCH.get(role) ?? role);
