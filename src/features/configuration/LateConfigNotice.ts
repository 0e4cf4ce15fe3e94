import { lazyScreens } from '@/navigation/lazyScreens';

/** Lazy, because a correctly configured build never shows it. */
export const LateConfigNotice = lazyScreens(() => import('./KorvelConfigNotice')).KorvelConfigNotice;
