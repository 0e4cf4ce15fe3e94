/** Rarely shown guard screens, loaded lazily to keep them out of the first script. */
import { lazyScreens } from '@/navigation/lazyScreens';

export const { RetiredRoleScreen } = lazyScreens(() => import('./RetiredRoleScreen'));
export const { FeatureDisabledPanel } = lazyScreens(() => import('@/design/FeatureDisabledPanel'));
