import { useWindowDimensions } from 'react-native';
import { clubChrome } from '@/kits/club/look/clubDesignSystem';
import { useHasRoomBeside, useIsInHalf } from '@/navigation/screens/ListBesideDetail';

/** How many cards fit side by side, beside the sidebar of a wide window. */
export function useCardColumns(): number {
  const isInHalf = useIsInHalf();
  return useWindowDimensions().width >= clubChrome.wideBreakpoint && !isInHalf ? 2 : 1;
}

/** The same for a list that gives half of the pane to its detail where there is room. */
export function useListColumns(): number {
  const isHalved = useHasRoomBeside();
  const columns = useCardColumns();
  return isHalved ? 1 : columns;
}
