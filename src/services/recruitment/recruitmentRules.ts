/** What a post and a letter may hold, and who publishes and reviews. */
import { isStaffVerificationPending } from '@/core/accounts/verification';
import { getErrorMessage } from '@/core/errors';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { canPublishRecruitmentPost, roleAmong } from '@/core/roles';

/**
 * Both limits are inclusive and apply to the trimmed letter: 20 and 600 characters pass, 19 and
 * 601 don't.
 */
export const MIN_COVER_LETTER = 20;
export const MAX_COVER_LETTER = 600;
export const MAX_RECRUITMENT_TEXT = 500;
const MAX_DESCRIPTION = 1500;

export interface RecruitmentPostTexts {
  title: string;
  position: string;
  category: string;
  level: string;
  city: string;
  description?: string;
}

/**
 * Returns the trimmed letter, so callers must store the result and not what was typed.
 */
export function validateCoverLetter(text: string): string {
  const letter = text.trim();
  if (letter.length < MIN_COVER_LETTER)
    throw new Error(`Lettre de motivation trop courte (min ${MIN_COVER_LETTER} caractères).`);
  if (letter.length > MAX_COVER_LETTER)
    throw new Error(`Lettre de motivation trop longue (max ${MAX_COVER_LETTER} caractères).`);
  return letter;
}

/**
 * The label opens the error message, so it has to be a word that can be shown to the user. Blank
 * text is refused as missing before its length is looked at.
 */
export function requiredText(label: string, typed: string): string {
  const text = typed.trim();
  if (!text) throw new Error(`${label} requis.`);
  if (text.length > MAX_RECRUITMENT_TEXT)
    throw new Error(`${label} trop long (max ${MAX_RECRUITMENT_TEXT} caractères).`);
  return text;
}

/**
 * Missing and blank descriptions both become undefined. A new post is then stored without the
 * field, whereas an update turns it into an empty string so that the old text gets overwritten.
 */
export function optionalDescription(typed = ''): string | undefined {
  const text = typed.trim();
  if (text.length > MAX_DESCRIPTION) throw new Error(`Description trop longue (max ${MAX_DESCRIPTION} caractères).`);
  return text || undefined;
}

/** What is wrong with a text that one of these checks would refuse, to show at its field. */
export function problemOf(check: () => unknown): string | undefined {
  // The check must be synchronous: a promise that rejects later would not be caught here and would
  // count as no problem.
  try {
    check();
  } catch (refusal) {
    return getErrorMessage(refusal);
  }
}

/** Fails at the first field that is wrong, in the order of the form. */
export const validateRecruitmentPostInput = (input: RecruitmentPostTexts): RecruitmentPostTexts => ({
  title: requiredText('Titre', input.title),
  position: requiredText('Poste', input.position),
  category: requiredText('Catégorie', input.category),
  level: requiredText('Niveau', input.level),
  city: requiredText('Ville', input.city),
  description: optionalDescription(input.description),
});

/**
 * The role is checked first, so somebody who could not publish anyway isn't asked to get verified.
 */
export function checkPostAuthor(author: User): void {
  if (!canPublishRecruitmentPost(author.role)) throw new Error('Votre profil ne peut pas publier d’annonces Mercato.');
  if (isStaffVerificationPending(author)) throw new Error('Vérification requise pour publier une annonce.');
}

const reviewsForClub = roleAmong('coach', 'agent', 'organizer', 'club');

export function canManagePostApplications(user: User, post: Pick<RecruitmentPost, 'author_uid' | 'club_id'>): boolean {
  // Authors manage their own post whatever their role or club.
  if (user.uid === post.author_uid) return true;
  // The club must be filled in, or a user without one would match a post whose club is empty too.
  return reviewsForClub(user.role) && Boolean(user.profile.club_id) && user.profile.club_id === post.club_id;
}
