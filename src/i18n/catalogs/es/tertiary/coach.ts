import type { Translation } from '../../../translate';

/** The coach’s calendar and roster. The rest of the coach portal falls back on English. */
export const TERTIARY_COACH_ES = {
  'coach.portal.chapter.effectif': 'Plantilla',
  'coach.calendar.teamFallback': 'Mi equipo',
  'coach.calendar.profile': 'Perfil',
} satisfies Translation;
