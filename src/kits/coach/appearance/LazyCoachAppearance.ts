import { lazyScreens } from '@/navigation/lazyScreens';

/** Lazy, because every role loads the profile tab and only coaches need the colour tables. */
export const LazyCoachAppearance = lazyScreens(
  () => import('./CoachThemeAppearanceSection'),
).CoachThemeAppearanceSection;
