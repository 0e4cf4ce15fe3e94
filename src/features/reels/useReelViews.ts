import { useRef } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { recordV3UserAction } from '@/services/brain/recordUserAction';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import { saveReelResume } from '@/services/reels/reelResume';
import type { ReelPole } from '@/services/reels/reelSeeds';
import type { ReelThemeChoice } from '@/services/reels/reelThemes';

interface Choice {
  line: ProductLine;
  pole: ReelPole;
  theme: ReelThemeChoice;
}

/** Remembers each viewed page as the place to resume, and credits the viewer once for it. `list` is its list. */
export function useReelViews(list: object, profile: User | undefined, { line, pole, theme }: Choice) {
  /** Another list counts its pages from the start. */
  const credited = useRef({ list, ids: new Set<string>() });

  return ({ id, bookmarkKey }: ReelPlayback, index: number): void => {
    void saveReelResume(line, pole, theme, { bookmarkKey, activeIndex: index, at: now().toISOString() });
    if (credited.current.list !== list) credited.current = { list, ids: new Set() };
    const { ids } = credited.current;
    if (!profile || ids.has(id)) return;
    ids.add(id);
    recordV3UserAction(profile, 'view_reel');
  };
}
