/*
 * Works out a player's look and opens the universe screen that fits their age group. The look is a
 * page identity and a theme, taken from the session where it has an answer and from the profile
 * otherwise. It is joined with the caller's props and the roads from useUniverseRoads, and the
 * screens all receive that same set.
 */
import { useMemo } from 'react';
import type { User } from '@/core/records/user';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { useJoueurSession } from '@/design/joueurSession';
import type { PullToRefresh } from '@/design/list/RefreshableScroll';
import { resolveJoueurExperienceTheme } from '@/kits/player/experience/experienceTheme';
import { resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';
import { resolveJoueurAgeGroup, resolveJoueurGenderVisual } from '@/kits/player/identity/themeHints';
import { AdultUniverseScreen } from './adult/AdultUniverseScreen';
import { TeenUniverseScreen } from './teen/TeenUniverseScreen';
import { useUniverseRoads } from './useUniverseRoads';
import { YouthUniverseScreen } from './youth/YouthUniverseScreen';

/** The player's look; without a session, from the profile alone. */
function useUniverseLook({ profile, display_name: displayName }: User) {
  const session = useJoueurSession();
  // Each field falls back by itself, so a session that lacks just the birth date still supplies
  // the rest. The identity of a session is used whole; one is resolved here only when there is
  // none.
  return useMemo(() => {
    const { age, birth_date: birthDate } = profile;
    const ageGroup: JoueurAgeGroup = session?.ageGroup ?? resolveJoueurAgeGroup({ age, birthDate });
    const gender = session?.gender ?? resolveJoueurGenderVisual(profile.gender);
    return {
      identity: session?.identity ?? resolveJoueurPageIdentity({ ageGroup, gender, displayName }),
      theme: resolveJoueurExperienceTheme({
        age: session?.ageYears ?? age,
        birthDate: session?.birthDate ?? birthDate,
        gender: session?.gate?.gender ?? profile.gender,
        position: profile.position,
      }),
    };
  }, [session, profile, displayName]);
}

export interface AdaptiveHomeProps extends Partial<PullToRefresh> {
  profile: User;
  /** Without it there is no back button. */
  onBack?: () => void;
}

/** The game universe of the player's age. On a birthday it moves on by itself. */
export function JoueurAdaptiveHome(props: AdaptiveHomeProps) {
  const { profile } = props;
  const { theme, identity } = useUniverseLook(profile);
  // Later spreads win: a road replaces a prop of the same name, and theme and identity can't be
  // overridden by the caller.
  const universe = { ...props, ...useUniverseRoads(), theme, identity };
  if (theme.ageGroup === 'youth') return <YouthUniverseScreen {...universe} />;
  if (theme.ageGroup === 'teen') return <TeenUniverseScreen {...universe} />;
  // Any age group other than youth and teen ends up here.
  return <AdultUniverseScreen {...universe} />;
}
