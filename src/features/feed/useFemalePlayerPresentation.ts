import { useAppTheme } from '@/core/session/useProductLine';

/** Whether the feed speaks of "joueuses", as it does in the women's line. */
export const useFemalePlayerPresentation = (): boolean => useAppTheme().isWoman;
