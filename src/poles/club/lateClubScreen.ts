import { lazyScreens } from '@/navigation/lazyScreens';
import type { ClubNavItem } from './clubNav';

type Name = keyof typeof import('./clubScreens');

/** Of all panes, only the menu is handed anything. */
export const lateClubScreen = lazyScreens<Name, { items?: readonly ClubNavItem[] }>(() => import('./clubScreens'));
