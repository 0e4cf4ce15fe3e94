import type { Translation } from '../../../translate';

/** The coach’s calendar and roster. The rest of the coach portal falls back on English. */
export const TERTIARY_COACH_KO = {
  'coach.portal.chapter.effectif': '로스터',
  'coach.calendar.title': '캘린더',
  'coach.calendar.upcoming': '예정',
  'coach.calendar.empty': '예정된 일정이 없습니다',
  'coach.calendar.create': '일정 만들기',
  'coach.calendar.present': '참석',
  'coach.calendar.absent': '불참',
  'coach.calendar.convoked': '소집',
  'coach.calendar.confirmed': '확인',
  'coach.calendar.pointage': '출석',
  'coach.calendar.discover': 'Korvel 더 알아보기',
  'coach.calendar.dismiss': '숨기기',
  'coach.calendar.teamFallback': '내 팀',
  'coach.calendar.agenda': '일정',
  'coach.calendar.help': '도움말',
  'coach.calendar.gift': '혜택',
  'coach.calendar.notifications': '알림',
  'coach.calendar.profile': '프로필',
  'coach.calendar.more': '더 보기',
  'coach.portal.effectif.bourseHint':
    '선수가 부족한가요? 필요를 등록하고 클럽 풀(B팀·리저브·인근 연령)을 검색한 뒤 이동을 제안하세요. 클럽이 승인합니다.',
} satisfies Translation;
