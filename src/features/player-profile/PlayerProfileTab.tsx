/*
 * Turns a player's record into a health snapshot and hands both to the hub, with the caller's
 * children below it. The snapshot joins the season's match count, the streak from the progress
 * hook, the pulse score and the completion percentage. One boolean decides whether the colour
 * settings lie over the hub: the hub's callback sets it, and both ways back clear it.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { computeKorvelPulse } from '@/core/accounts/pulse';
import type { User } from '@/core/records/user';
import { computeHealthSnapshot } from '@/core/userState/health';
import { useJoueurSession } from '@/design/joueurSession';
import { Page } from '@/design/page/Page';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { ScreenStack } from '@/motion/ScreenStack';
import { JoueurProfileHub } from './JoueurProfileHub';
import { PlayerThemeSettingsPanel } from './panels/PlayerThemeSettingsPanel';

/** A player's profile tab: the hub, the account's links below it, and the colour settings over it. */
export function PlayerProfileTab({ profile, children }: { profile: User; children: ReactNode }) {
  const [isChoosingColours, setChoosingColours] = useState(false);
  const session = useJoueurSession();
  // Without progress the streak counts as 0, so the snapshot can be computed from the first
  // render.
  const streakDays = useJoueurProgress()?.progress.streakDays ?? 0;
  // Recomputed when the profile object or the streak changes; a profile mutated in place would
  // keep the old snapshot.
  const health = useMemo(
    () =>
      computeHealthSnapshot({
        globalScore: computeKorvelPulse(profile).score,
        upcomingEventsCount: 0,
        pendingConvocations: 0,
        recentMatchCount: profile.profile.season_stats?.matches ?? 0,
        streakDays,
        profileCompletion: getProfileCompletion(profile).percent,
      }),
    [profile, streakDays],
  );
  const close = () => setChoosingColours(false);
  const colours = isChoosingColours ? (
    <Page title="Mes couleurs" onBack={close}>
      <PlayerThemeSettingsPanel />
    </Page>
  ) : undefined;
  // Session values win over those of the profile. As `??` tests for null and undefined, an age of
  // 0 from the session would be kept.
  return (
    <ScreenStack pushed={colours} onBack={close}>
      <JoueurProfileHub
        profile={profile}
        health={health}
        gateAge={session?.ageYears ?? profile.profile.age}
        gateGender={session?.gate?.gender ?? profile.profile.gender}
        gateAgeGroup={session?.ageGroup}
        onOpenThemeSettings={() => setChoosingColours(true)}
      >
        {children}
      </JoueurProfileHub>
    </ScreenStack>
  );
}
