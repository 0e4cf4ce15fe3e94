import type { Translation } from '../../../translate';

/** The coach’s calendar and roster. The rest of the coach portal falls back on English. */
export const TERTIARY_COACH_DE = {
  'coach.portal.chapter.effectif': 'Kader',
  'coach.calendar.teamFallback': 'Mein Team',
  'coach.calendar.profile': 'Profil',
} satisfies Translation;
