/** What a stage and a request for a place may hold, and who runs a stage. */
import type { StageApplicationStatus, StageOffer } from '@/core/records/stage';
import type { User } from '@/core/records/user';
import { canPublishStages } from '@/core/roles';
import { now, startOfDay } from '@/core/time';
import { optionalDescription, requiredText } from './recruitmentRules';

export const MIN_STAGE_MESSAGE = 10;
export const MAX_STAGE_MESSAGE = 600;

export const STAGE_APPLICATION_STATUS_LABEL: Record<StageApplicationStatus, string> = {
  PENDING: 'En attente',
  ACCEPTED: 'Acceptée',
  REJECTED: 'Refusée',
  WAITLIST: "Liste d'attente",
};

export interface StageTexts {
  title: string;
  city: string;
  category: string;
  description?: string;
}

/** Fails at the first text that is wrong, in this order. */
export const validateStageOfferInput = (input: StageTexts): Required<StageTexts> => ({
  title: requiredText('Titre', input.title),
  city: requiredText('Ville', input.city),
  category: requiredText('Catégorie', input.category),
  description: optionalDescription(input.description) ?? '',
});

/**
 * Trims before measuring, so spaces around the text don't help to reach the minimum. Both limits
 * are inclusive: 10 and 600 characters pass, 9 and 601 throw. Callers should store the returned
 * text, not their own.
 */
export function validateStageApplicationMessage(text: string): string {
  const message = text.trim();
  if (message.length < MIN_STAGE_MESSAGE) throw new Error(`Message trop court (min ${MIN_STAGE_MESSAGE} caractères).`);
  if (message.length > MAX_STAGE_MESSAGE) throw new Error(`Message trop long (max ${MAX_STAGE_MESSAGE} caractères).`);
  return message;
}

/**
 * Never below 0, even if more places are taken than exist: 10 in total with 12 taken gives 0.
 */
export const placesLeft = ({ spots_total, spots_taken }: StageOffer): number => Math.max(0, spots_total - spots_taken);

/** Its last day counts until midnight. */
export const hasStageEnded = ({ end_date }: StageOffer, time = now()): boolean => end_date < startOfDay(time);

/**
 * The date counts besides the status, so a stage closes by itself the day after its end_date,
 * though its status still says OPEN.
 */
export const isStageOpen = (offer: StageOffer, time = now()): boolean =>
  offer.status === 'OPEN' && !hasStageEnded(offer, time);

/**
 * The author may always manage the stage, whatever their role or club is now. Others need a role
 * that publishes stages and the same club. The Boolean check matters when both clubs are missing:
 * two undefined values are equal and would let strangers in.
 */
export const canManageStage = (user: User, offer: Pick<StageOffer, 'author_uid' | 'club_id'>): boolean =>
  user.uid === offer.author_uid ||
  (canPublishStages(user.role) && Boolean(user.profile.club_id) && user.profile.club_id === offer.club_id);
