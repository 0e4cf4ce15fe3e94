/** Where a tap on a notification leads. */
import type { MatchsLink, TabCommands } from '@/navigation/tabNavigation';
import type { NotificationData } from '@/platform/notifications';

export type NotificationRouterActions = Pick<
  TabCommands,
  'openMatchs' | 'openMercato' | 'openProfile' | 'setActiveTab' | 'openChat' | 'openDashboard'
>;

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
const toFriendlies: Route = (_data, { openMatchs }) => openMatchs({ homeTab: 'matches' });
const toProfile: Route = (_data, { openProfile }) => openProfile();

const ROUTES = new Map<string | undefined, Route>([
  ['convocation_j1', toConvocation],
  ['convocation_h2', toConvocation],
  [
    'carpool_seat',
    ({ eventId }, { openMatchs }) => {
      if (eventId) openMatchs({ eventId, homeTab: 'convocations', hubChapter: 'apercu' });
    },
  ],
  ['player_late', toSquad],
  ['parent_pickup_late', toSquad],
  ['friendly_nearby', toFriendlies],
  ['friendly_invite', toFriendlies],
  ['friendly_counter', toFriendlies],
  ['mercato_alert', (_data, { openMercato }) => openMercato('detections')],
  ['availability_alert', (_data, { openMercato }) => openMercato('favorites')],
  ['mercato_profile', toProfile],
  ['player_activity_analysis', toProfile],
  ['weekly_question', (_data, { openDashboard }) => openDashboard('community')],
  ['coach_session_request', (_data, { setActiveTab }) => setActiveTab('home')],
  [
    'message',
    ({ threadId }, { openChat }) => {
      if (threadId) openChat(threadId);
    },
  ],
]);

/** Pushed notices are texts from outside: an unknown one leads nowhere. */
export const routeNotificationData: Route = (data, actions) => ROUTES.get(data.type)?.(data, actions);
