import { lazyScreens } from '@/navigation/lazyScreens';

/** A build that is set up never shows it. */
export const LateConfigNotice = lazyScreens(() => import('./KorvelConfigNotice')).KorvelConfigNotice;
