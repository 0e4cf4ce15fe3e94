import type { CoachSessionBooking, CoachSessionStatus } from '@/core/records/coachingSession';
import { startOfDay } from '@/core/time';

const LABELS = new Map<string, string>([
  ['requested', 'Demande'],
  ['accepted', 'Confirmé'],
  ['declined', 'Refusé'],
  ['paid', 'Payé'],
  ['completed', 'Terminé'],
  ['cancelled', 'Annulé'],
] satisfies [CoachSessionStatus, string][]);

/** A status that only a newer version knows is shown as it is stored. */
export const sessionStatusLabel = (status: CoachSessionStatus): string => LABELS.get(status) ?? status;

export const PAST_SESSION = 'Cette date est passée. Choisissez un autre jour.';

/** A session may still be asked for, accepted and paid on its day. */
export const isSessionPast = ({ starts_at }: Pick<CoachSessionBooking, 'starts_at'>): boolean =>
  starts_at < startOfDay();

/** What the notes of a coach's own proposal begin with. */
export const PROPOSED_BY_COACH = 'Proposé par le coach';

/** Nobody has answered for the player yet. */
export const isProposal = ({ status, notes }: Pick<CoachSessionBooking, 'status' | 'notes'>): boolean =>
  status === 'accepted' && notes?.startsWith(PROPOSED_BY_COACH) === true;
