/*
 * Overrides, for its children alone, the contexts that carry the product line, the player flag and
 * the tab navigation. The values of the line are worked out from the chosen line and segment.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { isFemalePlayerPresentation } from '@/core/lines/playerSegment';
import { isJoueurPoleProductLine } from '@/core/lines/productLines';
import { ProductLineContext, useProductLine } from '@/core/session/useProductLine';
import { getThemedColorsForLine } from '@/design/themes';
import { IsPlayerContext } from '@/design/useAccent';
import type { MainTabs } from '@/navigation/mainTabs';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import type { GalleryChoice } from './galleryChoice';

const HOME: MainTabs = ['home'];
/**
 * Kept outside the component, so useTabState gets the same object at each render.
 */
const TABS = { visibleTabs: HOME, barTabs: HOME };

/**
 * Provides the contexts that screens expect, in the chosen look, without changing the device's
 * stored line.
 */
export function GalleryLook({ line, segment, children }: PropsWithChildren<GalleryChoice>) {
  const active = useProductLine();
  const { navigation } = useTabState(TABS);
  // The choice can still carry a segment after a switch to another kind of line. Dropping it here
  // keeps the colours and the player flag in step with that line.
  const playerSegment = isJoueurPoleProductLine(line) ? segment : undefined;
  // The active value is spread first, so the fields below replace its own.
  const value = useMemo(
    () => ({
      ...active,
      productLine: line,
      playerSegment,
      colors: getThemedColorsForLine(line, playerSegment),
      isWoman: isFemalePlayerPresentation(playerSegment, line),
      isSponsorAuthChrome: line === 'sponsor',
    }),
    [active, line, playerSegment],
  );
  return (
    <ProductLineContext value={value}>
      <IsPlayerContext value={playerSegment !== undefined}>
        <TabNavigationProvider value={navigation}>{children}</TabNavigationProvider>
      </IsPlayerContext>
    </ProductLineContext>
  );
}
