/**
 * Lazy, because the match area imports the events service, which no first screen should wait for.
 */
import { lazyScreens } from '@/navigation/lazyScreens';

/** The matchs tab of the main layout. */
export const LazyMatchsScreen = lazyScreens(() => import('./MatchsScreen')).MatchsScreen;

/** The same area as a pane of a pole's shell. */
export const LazyMatchArea = lazyScreens(() => import('./MatchArea')).MatchArea;
