/*
 * Turns progress and form into points and a level: 50 and 40 give 640 points and level 7.
 */
import type { SmartPlayerCardData } from '@/core/records/tactics';

/** Up to 1300 points and level 14. */
export function experienceOf({ progress, form }: Pick<SmartPlayerCardData, 'progress' | 'form'>) {
  const xp = 12 * progress + form;
  return { xp, level: Math.floor(xp / 100) + 1 };
}
