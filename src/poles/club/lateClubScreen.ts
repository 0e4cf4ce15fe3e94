import type { ClubNavItem } from '@/kits/club/clubNav';
import { lazyScreens } from '@/navigation/lazyScreens';

type Name = keyof typeof import('./clubScreens');

/** Of all panes, only the menu is handed anything. */
export const lateClubScreen = lazyScreens<Name, { items?: readonly ClubNavItem[] }>(() => import('./clubScreens'));
