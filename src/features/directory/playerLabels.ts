/*
 * Turns a player's stored foot and availability into labels and a tone for display. All three
 * lookups go through one helper that accepts only a table's own keys, so an unknown word gives no
 * label.
 */
import { type PlayerAvailability, STRONG_FOOT_LABELS, type StrongFoot } from '@/core/records/userProfile';

const AVAILABILITIES: Record<PlayerAvailability, string> = {
  available: 'Disponible',
  negotiating: 'En discussion',
  unavailable: 'Indisponible',
};
const TONES = { available: 'positive', negotiating: 'neutral', unavailable: 'muted' } as const;

export type AvailabilityTone = (typeof TONES)[PlayerAvailability];

// Both values are stored by their owner, and may be any word.
const entryOf = <Entry>(table: Readonly<Record<string, Entry>>, key = ''): Entry | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/**
 * The own-key check matters for a word such as 'constructor', which plain indexing would find on
 * the prototype.
 */
export const strongFootLabel = (foot?: StrongFoot): string | undefined => entryOf(STRONG_FOOT_LABELS, foot);
export const availabilityLabel = (availability?: PlayerAvailability): string | undefined =>
  entryOf(AVAILABILITIES, availability);
/**
 * A missing or unknown availability has no label but still gets a tone, the same as 'unavailable'.
 */
export const availabilityTone = (availability?: PlayerAvailability): AvailabilityTone =>
  entryOf(TONES, availability) ?? 'muted';
