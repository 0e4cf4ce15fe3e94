/*
 * Loads the pages of `./laterPages` through one shared dynamic import.
 */
import { lazyScreens } from '@/navigation/lazyScreens';

export const latePage = lazyScreens(() => import('./laterPages'));
