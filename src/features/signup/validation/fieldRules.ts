/** The rules for single fields of an account. Each returns a French message, or undefined for a text that may stay. */
import { MEDICAL_SPECIALTY_IDS } from '../catalog/medicalSpecialties';

export const SIGNUP_EMAIL_MAX = 254;
export const SIGNUP_DISPLAY_NAME_MIN = 2;
export const SIGNUP_DISPLAY_NAME_MAX = 60;
const CITY_MAX = 80;

/**
 * Undefined means right, which lets callers chain checks with ??.
 */
export type Problem = string | undefined;

/** Throw-away mailboxes, whose owners can't be reached again. */
const DISPOSABLE_EMAIL_DOMAINS = [
  '10minutemail.com',
  'discard.email',
  'dispostable.com',
  'getnada.com',
  'guerrillamail.com',
  'maildrop.cc',
  'mailinator.com',
  'sharklasers.com',
  'temp-mail.org',
  'throwawaymail.com',
  'trashmail.com',
  'yopmail.com',
];

/**
 * 1 to 63 characters with no hyphen at either end.
 */
const DOMAIN_LABEL = '[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?';
/**
 * Needs at least one dot after the @, so a bare host name fails. Only small letters are listed, so
 * the text must go through normalizeEmail first.
 */
const EMAIL = new RegExp(`^[a-z0-9.!#$%&'*+/=?^_\`{|}~-]+@${DOMAIN_LABEL}(?:\\.${DOMAIN_LABEL})+$`);

/** A name or a city as it is checked and stored. Phones type ’ where a keyboard has '. */
export const tidyName = (text: string): string => text.replaceAll('’', "'").trim().replace(/\s+/g, ' ');

export const normalizeEmail = (text: string): string => text.trim().toLowerCase();

/**
 * A field left undefined counts as blank.
 */
export const isBlank = (text = ''): boolean => text.trim() === '';

/** For names of clubs, companies and brands. */
export const isShorterThanTwo = (text = ''): boolean => text.trim().length < 2;

export function validateSignupEmail(text: string, { label = 'Email' } = {}): Problem {
  const email = normalizeEmail(text);
  if (!email) return `${label} requis`;
  if (email.length > SIGNUP_EMAIL_MAX) return `${label} trop long (max. ${SIGNUP_EMAIL_MAX} car.)`;
  if (!EMAIL.test(email)) return `Format de ${label.toLowerCase()} invalide`;
  // The pattern allows a single @, so what follows it is the whole domain. A subdomain of a listed
  // one isn't matched.
  const isDisposable = DISPOSABLE_EMAIL_DOMAINS.includes(email.slice(email.indexOf('@') + 1));
  return isDisposable ? `${label} : les adresses jetables ne sont pas autorisées` : undefined;
}

/**
 * Two blanks are equal but give no problem here; reporting a missing address is left to
 * validateSignupEmail.
 */
export const validateEmailsDistinct = (first: string, second: string, message: string): Problem =>
  !isBlank(first) && normalizeEmail(first) === normalizeEmail(second) ? message : undefined;

export function validateDisplayName(text: string): Problem {
  // Lengths are measured on the tidied name, so spaces at the ends or doubled inside don't count
  // towards them.
  const name = tidyName(text);
  if (!name) return 'Nom affiché requis';
  if (name.length < SIGNUP_DISPLAY_NAME_MIN) return `Minimum ${SIGNUP_DISPLAY_NAME_MIN} caractères`;
  if (name.length > SIGNUP_DISPLAY_NAME_MAX) return `Maximum ${SIGNUP_DISPLAY_NAME_MAX} caractères`;
  // \p{L} takes letters of any script and needs the u flag. The first character must be a letter,
  // so -Zoé fails.
  return /^\p{L}[\p{L}\s'.-]*$/u.test(name) ? undefined : 'Lettres, espaces, apostrophes et tirets uniquement';
}

export function validateGuardianName(text: string): Problem {
  // Only the message for an empty name mentions Nom affiché; the others pass through unchanged.
  const problem = validateDisplayName(text)?.replace('Nom affiché', 'Nom du responsable');
  if (problem) return problem;
  // Tidying has removed the outer spaces, so one that remains stands between two words.
  return tidyName(text).includes(' ') ? undefined : 'Indiquez le prénom et le nom du responsable';
}

export function validateCity(text: string, { required = false, minLength = 2 } = {}): Problem {
  const city = tidyName(text);
  if (!city) return required ? 'Ville requise' : undefined;
  if (city.length < minLength) return `Minimum ${minLength} caractères`;
  if (city.length > CITY_MAX) return 'Ville trop longue';
  // Comes before the character check, which would accept 75001 because digits are allowed for
  // names like Lyon 3e.
  if (!/\p{L}/u.test(city)) return 'Indiquez un nom de ville valide';
  return /^[\p{L}0-9\s'.-]+$/u.test(city) ? undefined : 'Caractères non autorisés dans la ville';
}

/**
 * 01 to 95, 2A, 2B, 971 to 976 and 98. Capitals only, so the text has to be tidied first.
 */
const FRENCH_DEPARTMENT = /^(0[1-9]|[1-8]\d|9[0-5]|2[AB]|97[1-6]|98)$/;

/** "2a" and "7 5" are 2A and 75. */
export const tidyDepartment = (text: string): string => text.toUpperCase().replace(/\s/g, '');

export function validateFrenchDepartment(text: string, { required = false } = {}): Problem {
  const code = tidyDepartment(text);
  if (!code) return required ? 'Département requis' : undefined;
  return FRENCH_DEPARTMENT.test(code) ? undefined : 'Département invalide (ex. 75, 69, 2A, 971)';
}

export function validateSelection(
  value: string,
  allowed: readonly string[],
  label: string,
  missing = `${label} requis`,
): Problem {
  if (isBlank(value)) return missing;
  // The value is compared untrimmed, so it has to match an option exactly.
  return allowed.includes(value) ? undefined : `${label} invalide. Sélectionnez une option`;
}

export function validateMedicalSpecialty(id: string): Problem {
  if (!id) return 'Sélectionnez une spécialité du pôle médical';
  return MEDICAL_SPECIALTY_IDS.some(known => known === id) ? undefined : 'Spécialité invalide';
}

export const validateTermsAccepted = (accepted: boolean): Problem =>
  accepted ? undefined : 'Vous devez accepter les conditions pour créer un compte';
