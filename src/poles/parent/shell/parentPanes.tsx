/*
 * Maps the id of a parent's tab to the screen that fills it. The home and menu screens are
 * imported outright, the other seven through `lazyScreens`, whose code `prefetchParentPanes` can
 * fetch ahead of a tap. A new lazy screen needs a place in both the prefetch list and the switch.
 */
import type { ReactElement } from 'react';
import type { ParentNavId } from '@/kits/parent/parentNav';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import { ParentHomeScreen } from '../home/ParentHomeScreen';
import { ParentMenuScreen } from './ParentMenuScreen';

/**
 * Made once, at module level: made inside `renderParentPane`, each call would give a new component
 * type, and React would remount the screen.
 */
const { ParentChildProfileScreen } = lazyScreens(() => import('../child/ParentChildProfileScreen'));
const { ParentAgendaScreen } = lazyScreens(() => import('../agenda/ParentAgendaScreen'));
const { ParentGuideScreen } = lazyScreens(() => import('../guide/ParentGuideScreen'));
const { ParentMessagesScreen } = lazyScreens(() => import('../messages/ParentMessagesScreen'));
const { ParentAnnouncementsScreen } = lazyScreens(() => import('../announcements/ParentAnnouncementsScreen'));
const { ParentCarpoolScreen } = lazyScreens(() => import('../carpool/ParentCarpoolScreen'));
const { ParentSettingsScreen } = lazyScreens(() => import('../settings/ParentSettingsScreen'));

/** A first tap on a tab shouldn't wait for the network. */
export const prefetchParentPanes = (): Promise<void> =>
  prefetchScreens([
    ParentAgendaScreen,
    ParentChildProfileScreen,
    ParentGuideScreen,
    ParentSettingsScreen,
    ParentMessagesScreen,
    ParentAnnouncementsScreen,
    ParentCarpoolScreen,
  ]);

/**
 * `id` is any string, so the compiler reports no tab without a case.
 */
export function renderParentPane(id: string, onOpenTab: (id: ParentNavId) => void): ReactElement {
  switch (id) {
    case 'enfant':
      return <ParentChildProfileScreen />;
    case 'guide':
      return <ParentGuideScreen />;
    case 'plus':
      return <ParentMenuScreen />;
    case 'reglages':
      return <ParentSettingsScreen />;
    case 'messages':
      return <ParentMessagesScreen />;
    case 'agenda':
      return <ParentAgendaScreen />;
    case 'annonces':
      return <ParentAnnouncementsScreen />;
    case 'trajet':
      return <ParentCarpoolScreen />;
    // The id `home` has no case of its own and lands here, along with unknown ids.
    default:
      return <ParentHomeScreen onOpenTab={onOpenTab} />;
  }
}
