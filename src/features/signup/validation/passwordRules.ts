/*
 * Judges a new password in two ways: by the first broken rule, as a message for the form, and by a
 * score that picks a strength label. The score counts validity as one of its points by calling the
 * validator without an owner, so the label doesn't depend on the email or name. A rule added to
 * the list therefore also affects the strength shown.
 */
import { normalizeEmail, type Problem, tidyName } from './fieldRules';

export const SIGNUP_PASSWORD_MIN = 10;
export const SIGNUP_PASSWORD_MAX = 128;

/** In lower case. */
const COMMON_WEAK_PASSWORDS = [
  'motdepasse',
  'motdepasse1',
  'password',
  'password123',
  'football123',
  'bonjour123',
  '1234567890',
  'azertyuiop',
  'qwertyuiop',
  'korvel123',
  'korvel2026',
];

/**
 * ASCII punctuation only; a space or an accented letter doesn't count.
 */
const SPECIAL = /[!-/:-@[-`{-~]/;

/**
 * The first broken rule gives the message, so the order matters: an empty password is reported as
 * missing, not as too short.
 */
const RULES: readonly [isBroken: (password: string) => boolean, message: string][] = [
  [password => password === '', 'Mot de passe requis'],
  [password => password.length < SIGNUP_PASSWORD_MIN, `Minimum ${SIGNUP_PASSWORD_MIN} caractères`],
  [password => password.length > SIGNUP_PASSWORD_MAX, 'Mot de passe trop long'],
  [password => !/[a-zàâäéèêëïîôùûüç]/.test(password), 'Au moins une lettre minuscule'],
  [password => !/[A-ZÀÂÄÉÈÊËÏÎÔÙÛÜÇ]/.test(password), 'Au moins une lettre majuscule'],
  [password => !/\d/.test(password), 'Au moins un chiffre'],
  [password => !SPECIAL.test(password), 'Au moins un caractère spécial (!@#$…)'],
  [password => /\s/.test(password), 'Le mot de passe ne doit pas contenir d’espaces'],
  [
    password => COMMON_WEAK_PASSWORDS.includes(password.toLowerCase()),
    'Mot de passe trop courant. Choisissez-en un plus unique',
  ],
];

/** Shorter parts turn up in any password. */
const containsPart = (password: string, part = '') => part.length >= 3 && password.toLowerCase().includes(part);

interface Owner {
  email?: string;
  displayName?: string;
}

export function validateSignupPassword(password: string, { email = '', displayName = '' }: Owner = {}): Problem {
  const broken = RULES.find(([isBroken]) => isBroken(password));
  if (broken) return broken[1];
  // An empty or very short local part, such as al, is ignored by containsPart.
  if (containsPart(password, normalizeEmail(email).split('@')[0]))
    return 'Le mot de passe ne doit pas contenir votre email';
  if (containsPart(password, tidyName(displayName).toLowerCase().split(' ')[0]))
    return 'Le mot de passe ne doit pas contenir votre prénom';
  return undefined;
}

export function validateConfirmPassword(password: string, confirmation: string): Problem {
  if (!confirmation) return 'Confirmez votre mot de passe';
  return confirmation === password ? undefined : 'Les mots de passe ne correspondent pas';
}

export interface PasswordStrength {
  /** From 0 for an empty password to 4. */
  level: number;
  label: string;
}

/**
 * Indexed by points, from 0 to 5.
 */
const STRENGTHS = ['Faible', 'Faible', 'Moyen', 'Bon', 'Très solide', 'Très solide'];

export function getPasswordStrength(password: string): PasswordStrength {
  if (!password) return { level: 0, label: '' };
  const points = [
    password.length >= 10,
    password.length >= 12,
    /[A-Z]/.test(password) && /[a-z]/.test(password) && /\d/.test(password),
    SPECIAL.test(password),
    !validateSignupPassword(password),
  ].filter(Boolean).length;
  // The level is kept within 1 to 4: abc earns no points and gets level 1, Ballon-d0r earns four
  // and gets level 4, and five points also give 4.
  return { level: Math.min(Math.max(points, 1), 4), label: STRENGTHS[points] ?? '' };
}
