import { lazyScreens } from '@/navigation/lazyScreens';

/** Lazy, because every role loads the profile tab and only coaches need their colour tables. */
export const LazyCoachChapter = lazyScreens(() => import('./CoachChapter')).CoachChapter;
