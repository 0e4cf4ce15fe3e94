import type { PublicUser } from '@/core/accounts/publicUser';
import type { ScoreByUid } from '@/core/scoring/talentRadar';

/** A Pulse and its recent gain as the season's totals suggest them: the directory doesn't read the stored ratings. */
export function pulseProxies(players: readonly PublicUser[]): { pulseByUid: ScoreByUid; pulseDeltaByUid: ScoreByUid } {
  const proxies = players.map(({ uid, profile }) => {
    const { matches = 0, goals = 0, assists = 0 } = profile.season_stats ?? {};
    const pulse = Math.min(90, 40 + 2 * matches + 3 * goals + 2 * assists);
    return { uid, pulse, delta: Math.min(20, goals + assists + 4) };
  });
  return {
    pulseByUid: Object.fromEntries(proxies.map(({ uid, pulse }) => [uid, pulse])),
    pulseDeltaByUid: Object.fromEntries(proxies.map(({ uid, delta }) => [uid, delta])),
  };
}
