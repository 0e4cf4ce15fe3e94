import { lazyScreens } from '@/navigation/lazyScreens';

/** The profile tab is everybody's, and only coaches need the colour tables. */
export const LazyCoachAppearance = lazyScreens(
  () => import('./CoachThemeAppearanceSection'),
).CoachThemeAppearanceSection;
