/*
 * Turns a destination id into the pane to show. The canonical id is tried as the menu, then as a
 * pane without props, then as a pane that needs the user's profile, and whatever is left becomes a
 * chapter of the portal. The menu and the panes of both tables load lazily, and prefetchCoachPanes
 * can fetch the likely ones ahead of the first tap.
 */
import type { ComponentType, ReactElement } from 'react';
import type { User } from '@/core/records/user';
import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import { LazyCoachChapter } from '@/features/profile/home/LazyCoachChapter';
import { type CoachNavId, canonicalizeCoachNav, findCoachNavItem } from '@/kits/coach/coachNav';
import { COACH_PRIMARY_NAV_IDS } from '@/kits/coach/coachNavCatalog';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import type { ResolvedCoachNavItem } from '../coachNavAccess';
import { CoachPortalScreen } from '../portal/CoachPortalScreen';

type MenuItems = readonly ResolvedCoachNavItem[];

/**
 * Lazy components are made once, at module level. Made during a render, they would be a new type
 * each time, and React would remount the pane and lose its state.
 */
const { CoachMenuPane } = lazyScreens(() => import('../menu/CoachMenuPane'));
const { CoachMesVideosScreen } = lazyScreens(() => import('../video/CoachMesVideosScreen'));
const { CoachGestionPane } = lazyScreens(() => import('./CoachGestionPane'));
const { CoachHourlyPane } = lazyScreens(() => import('../hourly/CoachHourlyPane'));

/**
 * These panes take no props, so one branch of renderCoachPane serves them all. A pane that needs
 * the profile belongs in the table below.
 */
const PLAIN_PANES = new Map<CoachNavId, ComponentType>([
  ['coach_ia', lazyScreens(() => import('@/features/assistants/CoachAiHubScreen')).CoachAiHubScreen],
  ['smart_tactics', lazyScreens(() => import('@/features/tactics/SmartTacticsPortalScreen')).SmartTacticsPortalScreen],
  ['messages', lazyScreens(() => import('@/features/messages/MessagesScreen')).MessagesScreen],
  ['mercato', lazyScreens(() => import('@/features/mercato/MercatoScreen')).MercatoScreen],
  ['community', lazyScreens(() => import('@/features/feed/FeedTabScreen')).FeedTabScreen],
  ['reels', lazyScreens(() => import('@/features/reels/LazyReelsScreen')).LazyReelsScreen],
  ['carpool', lazyScreens(() => import('@/features/carpool/CarpoolScreen')).CarpoolScreen],
  ['profil', lazyScreens(() => import('@/features/profile/ProfilTabScreen')).ProfilTabScreen],
]);

/** Each pane, with its fallback for when there is no profile. */
// biome-ignore format: a table reads best with one row a line
const PERSONAL_PANES = new Map([
  ['mes_videos', { Pane: CoachMesVideosScreen, title: 'Mes vidéos', body: 'Connectez-vous pour ouvrir vos captations match.' }],
  ['gestion', { Pane: CoachGestionPane, title: 'Gestion', body: 'Connectez-vous pour accéder à la gestion d’équipe.' }],
  ['coaching_perso', { Pane: CoachHourlyPane, title: 'Coaching perso', body: 'Connectez-vous pour gérer vos créneaux à l’heure.' }],
]);

/**
 * Read only when the portal is shown. For an id that isn't listed, the focus is undefined.
 */
const SQUAD_FOCUS = new Map<CoachNavId, 'all' | 'joueurs'>([
  ['equipe', 'all'],
  ['joueurs', 'joueurs'],
]);

/** A first tap on a tab shouldn't wait for the network. */
export const prefetchCoachPanes = (): Promise<void> =>
  prefetchScreens([
    CoachMenuPane,
    ...COACH_PRIMARY_NAV_IDS.map(id => PLAIN_PANES.get(id)),
    LazyMatchArea,
    LazyCoachChapter,
  ]);

/**
 * Calls no hooks itself, so it may be called as a plain function and return early. The profile
 * matters only to the personal panes, menuItems only to 'plus'.
 */
export function renderCoachPane(navId: CoachNavId, profile: User | undefined, menuItems: MenuItems): ReactElement {
  // Has to come first, since the comparison and the lookups below all use the canonical id.
  const id = canonicalizeCoachNav(navId);
  if (id === 'plus') return <CoachMenuPane items={menuItems} />;

  const Plain = PLAIN_PANES.get(id);
  if (Plain) return <Plain />;

  const own = PERSONAL_PANES.get(id);
  if (own && profile) return <own.Pane profile={profile} />;
  // Without a profile the id must still stop here. Further down, it would be taken for a chapter
  // of the portal instead of asking the coach to sign in.
  if (own)
    return (
      <CoachChapterScroll>
        <CoachEmptyState title={own.title} body={own.body} />
      </CoachChapterScroll>
    );

  // An id that isn't found, or whose item has no chapter, opens 'cockpit', so there is always
  // something to show. For 'equipe' the focus is 'all', for 'joueurs' it is 'joueurs'.
  const chapter = findCoachNavItem(id)?.chapter ?? 'cockpit';
  return <CoachPortalScreen embedded hideRail chapter={chapter} effectifFocus={SQUAD_FOCUS.get(id)} />;
}
