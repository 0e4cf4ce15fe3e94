import type { CoachSessionStatus } from '@/core/records/coachingSession';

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
