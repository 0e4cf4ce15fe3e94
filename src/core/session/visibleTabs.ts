/** Which main tabs a signed-in person sees, and in which order. */
import {
  AMATEUR_CLUB_OVERFLOW_TABS,
  AMATEUR_CLUB_SHELL_TABS,
  AMATEUR_COACH_OVERFLOW_TABS,
  AMATEUR_COACH_SHELL_TABS,
  AMATEUR_PLAYER_OVERFLOW_TABS,
  AMATEUR_PLAYER_SHELL_TABS,
  injectFamilyTab,
  type MainTabKey,
  PRO_CLUB_OVERFLOW_TABS,
  PRO_CLUB_SHELL_TABS,
  PRO_COACH_SHELL_TABS,
  PRO_ORGANIZER_SHELL_TABS,
  PRO_PLAYER_OVERFLOW_TABS,
  PRO_PLAYER_SHELL_TABS,
  SPONSOR_MAIN_TABS,
  SUPPORTER_SHELL_TABS,
} from '@/navigation/mainTabs';
import {
  canonicalizeActiveProductLine,
  isProFamilyLine,
  isRetiredProductLine,
  type ProductLine,
} from '../lines/productLines';
import { canParticipateWeeklyQuestion } from '../lines/weeklyQuestion';
import type { User } from '../records/user';
import { isRetiredUserRole, isSponsorRole, type UserRole } from '../roles';

type Tabs = readonly MainTabKey[];

/** The weekly question lives in the feed, so whoever may answer it needs that tab. */
export function injectCommunityFeedTab(tabs: Tabs, role?: UserRole): MainTabKey[] {
  // A copy is returned even when nothing is added, so a caller may change the result without
  // touching a shared tab list.
  if (!canParticipateWeeklyQuestion(role) || tabs.includes('feed')) return [...tabs];
  // The feed goes right after the reels, or after the matches where there are no reels. For home,
  // recrutement, matchs, messages, profil the neighbour is 2, so the feed takes place 3, before
  // the messages. With neither tab, indexOf gives -1 and the feed goes last.
  const neighbour = tabs.indexOf(tabs.includes('reels') ? 'reels' : 'matchs');
  const place = neighbour < 0 ? tabs.length : neighbour + 1;
  return [...tabs.slice(0, place), 'feed', ...tabs.slice(place)];
}

function amateurTabs(role: UserRole): Tabs {
  if (role === 'player') return [...AMATEUR_PLAYER_SHELL_TABS, ...AMATEUR_PLAYER_OVERFLOW_TABS];
  if (role === 'club') return [...AMATEUR_CLUB_SHELL_TABS, ...AMATEUR_CLUB_OVERFLOW_TABS];
  // Whatever role is neither player nor club gets the coach's tabs on the amateur line.
  return [...AMATEUR_COACH_SHELL_TABS, ...AMATEUR_COACH_OVERFLOW_TABS];
}

function proTabs(role: UserRole): Tabs {
  if (role === 'player') return [...PRO_PLAYER_SHELL_TABS, ...PRO_PLAYER_OVERFLOW_TABS];
  if (role === 'organizer') return PRO_ORGANIZER_SHELL_TABS;
  if (role === 'coach') return PRO_COACH_SHELL_TABS;
  if (role === 'club') return [...PRO_CLUB_SHELL_TABS, ...PRO_CLUB_OVERFLOW_TABS];
  return injectCommunityFeedTab(['home', 'recrutement', 'matchs', 'messages', 'profil'], role);
}

function tabsOfLine(line: ProductLine, role: UserRole): Tabs {
  // Retirement is tested first, so it outweighs every line and role below.
  if (isRetiredProductLine(line) || isRetiredUserRole(role)) return ['home', 'profil'];
  if (line === 'amateur') return amateurTabs(role);
  // The amateur and supporter lines return before the sponsor role is tested, so a sponsor who
  // browses one of them sees that line's tabs. On the remaining lines the role alone is enough for
  // the sponsor's tabs.
  if (line === 'supporter') return SUPPORTER_SHELL_TABS;
  if (line === 'sponsor' || isSponsorRole(role)) return SPONSOR_MAIN_TABS;
  if (isProFamilyLine(line)) return proTabs(role);
  return role === 'player'
    ? injectCommunityFeedTab(['home', 'recrutement', 'matchs', 'reels', 'covoiturage', 'messages', 'profil'], role)
    : ['home', 'recrutement', 'matchs', 'reels', 'feed', 'messages', 'profil'];
}

/** Before the platform's feature flags, which the shell applies. */
export function getVisibleMainTabs(
  line: ProductLine,
  role: UserRole = 'player',
  user?: User,
  isGuardian?: boolean,
): MainTabKey[] {
  // Both the tab list and the family tab are worked out from this canonical line; with the raw one
  // they could disagree.
  const activeLine = canonicalizeActiveProductLine(line, role);
  return [...injectFamilyTab(tabsOfLine(activeLine, role), user, activeLine, isGuardian)];
}
