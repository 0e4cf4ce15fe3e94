import { SECONDARY_FRENCH_ONLY } from './fr/secondary/frenchOnly';
import { TERTIARY_FRENCH_ONLY } from './fr/tertiary/frenchOnly';
import { UI_FRENCH_ONLY } from './fr/ui/frenchOnly';

/** With the first texts, all the French that a reader of another language ever needs. */
export const FRENCH_ONLY = { ...UI_FRENCH_ONLY, ...SECONDARY_FRENCH_ONLY, ...TERTIARY_FRENCH_ONLY };
