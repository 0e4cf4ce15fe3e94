import type { Translation } from '../../../translate';

/** The console, chat, and the short families that several screens share. */
export const TERTIARY_SHARED_KO = {
  'chat.blocked': '메시지 이용 제한',
  'chat.messaging': 'Korvel 메시징',
  'chat.placeholder': '메시지 입력…',
  'chat.recipientNotFound': '이 대화의 수신자를 찾을 수 없습니다.',
  'chat.send': '보내기',
  'chat.sendBlocked': '보낼 수 없음',
  'chat.sendFailed': '보내지 못했습니다.',
  'chat.teamChat': '팀 채팅',
  'chat.verifyRequired': '확인 필요',
  'chat.empty.subtitle': '{{name}}에게 메시지를 보내세요.',
  'chat.empty.title': '대화를 시작하세요',

  'match.attendance.maybe': '미정',
  'match.competition': '경쟁',
  'match.convocations.empty.auth': '대기 중인 콜업이나 확정된 이벤트가 없습니다.',
  'match.convocations.empty.guest': '클럽의 초대에 응답하려면 로그인하세요.',
  'match.event.default': '이벤트',
  'match.level.loisir': '레크리에이션',
  'match.level.mixte': '혼합',

  'matchs.calendar.kind.friendly': 'Friendly match',
  'matchs.calendar.link.convocation': 'View call-up',
  'matchs.calendar.link.friendly': '친선경기 보기',
  'matchs.calendar.link.open': '열기',

  'coaches.caption': '스태프 네트워크',
  'coaches.filter.filters': '필터',
  'coaches.filter.level': '레벨',
  'coaches.filter.location': '지역',
  'coaches.filter.specialty': '전문 분야',
  'coaches.search.agent': 'Search for an agent…',
  'coaches.search.coach': '코치 검색…',

  'mercato.alert.active': '알림 켜짐',
  'mercato.alert.category': '카테고리',
  'mercato.alert.create': '알림 만들기',
  'mercato.alert.hint': '필터에 맞는 공고가 올라오면 알림을 받으세요',
  'mercato.alert.matches': '{{n}} listing(s) match',
  'mercato.tracking.tip1': '지원하기 전에 선수 이력서를 완성하세요',
  'mercato.tracking.tip2': '클럽에서 연락이 오면 빠르게 답하세요',

  'recruitment.categoryPlaceholder': '카테고리(예: U19, Seniors)',
  'recruitment.levelPlaceholder': '레벨(예: R2, Régional) *',
  'recruitment.positionPlaceholder': '모집 포지션 *',
  'recruitment.published': '공고가 게시되었습니다',
  'recruitment.publishedBody': '인기 공고에 표시됩니다.',

  'reels.report.hide': '이 콘텐츠는 내 피드에서 숨겨집니다. 운영팀이 검토할 수 있습니다.',
  'reels.upload.sent.body': 'Korvel 팀이 승인하면 릴이 표시됩니다.',
  'reels.upload.sent.title': '검토 요청 완료',

  'common.continue': '계속하다',
  'common.delete': '삭제',
  'common.deleteFailed': '삭제하지 못했습니다.',
  'common.error': '오류',
  'common.no': '아니요',
  'common.publishFailed': '게시하지 못했습니다.',
  'common.update': '업데이트',
  'common.yes': '예',

  'messages.network.discover': '둘러보기',

  'shop.order.cancelled': '취소됨',
  'shop.order.paid': '결제 완료',
} satisfies Translation;
