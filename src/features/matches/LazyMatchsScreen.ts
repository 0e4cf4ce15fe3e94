import { lazyScreens } from '@/navigation/lazyScreens';

/** The matchs tab of every shell that has one. It brings the events' service, which no first screen should wait for. */
export const LazyMatchsScreen = lazyScreens(() => import('./MatchsScreen'))('MatchsScreen');
