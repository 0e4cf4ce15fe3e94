import { isMinorUser } from '@/core/accounts/minors';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { useLatest } from '@/core/useLatest';
import { fetchActorReelSeeds, findReelSeed, type ReelAudience } from '@/services/reels/fetchActorReelSeeds';
import { loadReelResume } from '@/services/reels/reelResume';
import { type ReelPole, seedKey } from '@/services/reels/reelSeeds';
import type { ReelThemeChoice } from '@/services/reels/reelThemes';

export function audienceOf(profile: User | undefined): ReelAudience {
  if (!profile) return 'guest';
  return isMinorUser(profile) ? 'minor' : 'member';
}

async function prepare(line: ProductLine, pole: ReelPole, theme: ReelThemeChoice, audience: ReelAudience) {
  const [seeds, resume] = await Promise.all([fetchActorReelSeeds(line, audience), loadReelResume(line, pole, theme)]);
  if (!resume || seeds.some(seed => seedKey(seed) === resume.bookmarkKey)) return { seeds, resume };
  // Without it, the list opens at its top.
  const stoppedAt = await findReelSeed(resume, audience).catch(() => undefined);
  return { seeds: stoppedAt ? [...seeds, stoppedAt] : seeds, resume };
}

/** The reels, and where the viewer stopped. They are read again for each choice, so that new ones appear. */
export const useReelSeeds = (profile: User | undefined, line: ProductLine, pole: ReelPole, theme: ReelThemeChoice) =>
  useLatest(prepare, line, pole, theme, audienceOf(profile));
