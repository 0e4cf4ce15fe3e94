import type { WellnessSignals } from '@/core/records/wellness';

/** What a check-in says of a player's load. The first rule that holds wins; what is missing counts as good. */
export function loadBadgeOf({ injured, suspended, fatigue = 0, pain = 0, recovery = 10 }: WellnessSignals) {
  if (injured) return { label: 'Blessé', color: '#EF4444' };
  if (suspended) return { label: 'Suspendu', color: '#6B7280' };
  if (fatigue >= 7 || pain >= 5) return { label: 'Vigilance charge', color: '#F59E0B' };
  return recovery >= 7 && fatigue <= 4
    ? { label: 'Pleine forme', color: '#10B981' }
    : { label: 'Disponible', color: '#3B82F6' };
}
