import type { Translation } from '../../../translate';

/** The coach’s calendar and roster. The rest of the coach portal falls back on English. */
export const TERTIARY_COACH_KO = {
  'coach.portal.chapter.effectif': '로스터',
  'coach.calendar.teamFallback': '내 팀',
  'coach.calendar.profile': '프로필',
} satisfies Translation;
