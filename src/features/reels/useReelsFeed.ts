import { useCallback, useMemo, useState } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { loadError, loadedValue } from '@/core/useLatest';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import { findReelSeed } from '@/services/reels/fetchActorReelSeeds';
import { hiddenMarksOf, isHiddenReel } from '@/services/reels/hiddenReels';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import { rankReelSeeds } from '@/services/reels/reelRanking';
import { polesForUniverse, type ReelPole, type ReelSeed, seedKey } from '@/services/reels/reelSeeds';
import type { ReelThemeChoice } from '@/services/reels/reelThemes';
import type { ReelBookmarkEntry } from '@/services/reels/savedReels';
import { useReelsPlaylist } from './playlist/useReelsPlaylist';
import { useReelMarks } from './useReelMarks';
import { audienceOf, useReelSeeds } from './useReelSeeds';

const NO_SEEDS: readonly ReelSeed[] = [];

/** By value: the records behind these change while somebody watches. */
function useRanking(profile: User | undefined, line: ProductLine, pole: ReelPole) {
  const { loading, ai } = useKorvelBrain(profile, line);
  const healthState = ai.health.state;
  const { reelsUsefulnessMin } = ai.contentFilter;
  const city = profile?.city;
  const { position, club_id: clubId, level } = profile?.profile ?? {};
  const rankSeeds = useCallback(
    (seeds: readonly ReelSeed[]) => {
      const ranked = rankReelSeeds(seeds, { pole, healthState, position, clubId, city, level }, reelsUsefulnessMin);
      return ranked.length > 0 ? ranked : seeds;
    },
    [pole, healthState, position, clubId, city, level, reelsUsefulnessMin],
  );
  // Once it has answered, a later reading of the viewer's records takes no reel away.
  const [isKnown, setKnown] = useState(!loading);
  if (!loading && !isKnown) setKnown(true);
  return { rankSeeds, isKnown };
}

/** The reels that somebody has chosen to see, and the choice itself. */
export function useReelsFeed(profile: User | undefined, line: ProductLine) {
  const poles = polesForUniverse(line);
  const [chosenPole, setPole] = useState<ReelPole>();
  const pole = poles.find(offered => offered === chosenPole) ?? poles[0] ?? 'foot';
  const [theme, setTheme] = useState<ReelThemeChoice>('all');
  /** Where the viewer asked to go on. Before that, the list opens where they stopped last time. */
  const [asked, setAsked] = useState<{ bookmarkKey?: string; reel?: ReelSeed }>();

  const { marks, isLoading: areMarksLoading, reload: reloadMarks } = useReelMarks();
  const [reported, setReported] = useState<readonly string[]>([]);
  const hiddenKeys = useMemo(() => new Set([...marks.hidden, ...reported]), [marks.hidden, reported]);

  const found = useReelSeeds(profile, line, pole, theme);
  const { seeds = NO_SEEDS, resume } = loadedValue(found) ?? {};
  const reopened = asked?.reel;
  const offered = useMemo(() => (reopened ? [reopened, ...seeds] : seeds), [reopened, seeds]);
  const ranking = useRanking(profile, line, pole);
  const isPreparing = found.status === 'loading' || areMarksLoading || !ranking.isKnown;
  const { playlist, pages } = useReelsPlaylist({
    universe: line,
    extraSeeds: isPreparing ? NO_SEEDS : offered,
    hiddenKeys,
    resume: asked ?? resume,
    pole,
    theme,
    rankSeeds: ranking.rankSeeds,
  });

  const hide = useCallback(
    (reel: ReelPlayback) => {
      const shown = playlist.get();
      const next = shown
        .slice(shown.findIndex(({ id }) => id === reel.id))
        .find(({ bookmarkKey }) => bookmarkKey !== reel.bookmarkKey);
      setReported(before => [...before, ...hiddenMarksOf(reel)]);
      setAsked(before => ({ ...before, bookmarkKey: next?.bookmarkKey }));
    },
    [playlist],
  );

  return {
    poles,
    pole,
    theme,
    choosePole(wanted: ReelPole) {
      setPole(wanted);
      setAsked(undefined);
    },
    chooseTheme(wanted: ReelThemeChoice) {
      setTheme(wanted);
      setAsked(undefined);
    },
    /** False when the reel isn't there any more. Rejects when it can't be read. */
    async resumeAt(favourite: ReelBookmarkEntry): Promise<boolean> {
      const reel = isHiddenReel(hiddenKeys, favourite) ? undefined : await findReelSeed(favourite, audienceOf(profile));
      if (!reel) return false;
      setTheme('all');
      setAsked({ bookmarkKey: seedKey(reel), reel });
      return true;
    },
    marks,
    reloadMarks,
    /** Takes a reported reel away, and goes on with the one after it. */
    hide,
    playlist,
    pages,
    isPreparing,
    /** Why the reels can't be read. */
    error: loadError(found),
    reload: found.reload,
  };
}
