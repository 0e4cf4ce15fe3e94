/** Where a tap on a notification leads. */
import { isOrganizerCapable, type UserRole } from '@/core/roles';
import type { MatchsLink, TabCommands } from '@/navigation/tabNavigation';
import type { NotificationData } from '@/platform/notifications';
import type { NotificationPayloadType } from '@/services/notices/notificationPayload';

export interface NotificationRouterActions
  extends Pick<
    TabCommands,
    'openMatchs' | 'openCarpool' | 'openMercato' | 'openProfile' | 'setActiveTab' | 'openChat' | 'openDashboard'
  > {
  role?: UserRole;
  /** For a parent, whose pages are about one child at a time. */
  chooseChild?: (data: NotificationData) => void;
  /** Only in the parent's shell. Other guardians have a page behind their profile. */
  openChild?: () => void;
}

/** A notice may also hint at a main tab, which is no chapter of the matches. */
export const matchsHomeTab = (homeTab?: string): MatchsLink['homeTab'] =>
  homeTab === 'convocations' || homeTab === 'matches' ? homeTab : undefined;

type Route = (data: NotificationData, actions: NotificationRouterActions) => void;

const toEvent =
  (chapterOf: (data: NotificationData) => string): Route =>
  (data, { openMatchs }) => {
    const homeTab = matchsHomeTab(data.homeTab) ?? 'convocations';
    if (data.eventId) openMatchs({ eventId: data.eventId, homeTab, hubChapter: chapterOf(data) });
    else openMatchs({ homeTab: 'convocations' });
  };
const toConvocation = toEvent(({ hubChapter }) => hubChapter || 'apercu');
const toSquad = toEvent(() => 'effectif');
const toFriendly: Route = ({ matchId }, { openMatchs }) => openMatchs({ homeTab: 'invitations', friendlyId: matchId });
const toMembers: Route = (_data, { openDashboard }) => openDashboard('members');
const toProfile: Route = (_data, { openProfile }) => openProfile();

const ROUTES: Record<NotificationPayloadType, Route> = {
  convocation: toConvocation,
  event_changed: toConvocation,
  event_called_off: toConvocation,
  club_announcement: (_data, { openDashboard }) => openDashboard('announcements'),
  club_request: toMembers,
  // Staff have asked themselves, or have invited somebody who now answers.
  club_answer: (data, actions) =>
    isOrganizerCapable(actions.role) ? toMembers(data, actions) : actions.openMercato('club'),
  club_invitation: (_data, { openDashboard }) => openDashboard('join_club'),
  carpool_ride: ({ rideId }, { openCarpool }) => openCarpool({ chapter: 'mes_trajets', rideId }),
  friendly_answer: toFriendly,
  screen_time_request: (_data, { openChild, setActiveTab, openProfile }) =>
    openChild ? setActiveTab('home') : openProfile('guardian'),
  co_guardian: (_data, { openChild, openProfile }) => (openChild ? openChild() : openProfile('guardian')),
  convocation_j1: toConvocation,
  convocation_h2: toConvocation,
  guardian_minor_invite: toConvocation,
  carpool_seat: ({ eventId }, { openCarpool }) => openCarpool({ chapter: 'mes_trajets', eventId }),
  player_late: toSquad,
  parent_pickup_late: toSquad,
  competition_result({ eventId }, { openMatchs }) {
    openMatchs({ homeTab: 'competitions', ...(eventId && { eventId, hubChapter: 'apercu' }) });
  },
  friendly_nearby: (_data, { openMatchs }) => openMatchs({ homeTab: 'matches' }),
  friendly_invite: toFriendly,
  friendly_counter: toFriendly,
  mercato_alert: (_data, { openMercato }) => openMercato('detections'),
  availability_alert: (_data, { openMercato }) => openMercato('favorites'),
  mercato_profile: toProfile,
  player_activity_analysis: toProfile,
  weekly_question: (_data, { openDashboard }) => openDashboard('community'),
  // The player's own club, or the recruitment of the club that proposes the move.
  internal_move: (_data, { openMercato }) => openMercato('club'),
  stage: (_data, { openMercato }) => openMercato('stages'),
  // Sponsors make their offers to clubs; everybody else has only heard of one.
  sponsor_offer: (_data, { role, openDashboard, setActiveTab }) =>
    role === 'club' ? openDashboard('sponsors') : setActiveTab('home'),
  // Where players find their paid sessions, and coaches the requests for theirs.
  coach_session_request: (_data, { openDashboard }) => openDashboard('train'),
  message({ threadId }, { openChat }) {
    if (threadId) openChat(threadId);
  },
};
const routes = new Map<string | undefined, Route>(Object.entries(ROUTES));

/** Pushed notices are texts from outside: an unknown one leads nowhere. */
export const routeNotificationData: Route = (data, actions) => {
  actions.chooseChild?.(data);
  routes.get(data.type)?.(data, actions);
};
