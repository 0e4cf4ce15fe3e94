import { useWindowDimensions } from 'react-native';
import { clubChrome } from '@/kits/club/look/clubDesignSystem';

/** How many cards of a list fit side by side, beside the sidebar of a wide window. */
export const useCardColumns = (): number => (useWindowDimensions().width >= clubChrome.wideBreakpoint ? 2 : 1);
