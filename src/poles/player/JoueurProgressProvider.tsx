/*
 * Joins the progress holder of one user to React and shares it through a context. The holder keeps
 * the record and carries out the commands, and the provider subscribes to it, refreshes it on
 * mounting and on each return to the foreground, and adds what follows from the points.
 */
import { type ReactNode, useEffect, useMemo, useSyncExternalStore } from 'react';
import { isJoueurPolePlayer } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { type JoueurProgress, JoueurProgressContext } from '@/kits/player/progress/joueurProgress';
import { joueurLevelFromXp, joueurOvrFromProgress } from '@/kits/player/progress/progressRecord';
import { onForegroundChange } from '@/platform/foreground';
import { LevelUpAnnouncer } from './LevelUpAnnouncer';
import { createProgressHolder } from './progressHolder';

/** Provides a player's experience, levels and quests. */
export function JoueurProgressProvider({ profile, children }: { profile: User | undefined; children: ReactNode }) {
  const uid = profile?.uid;
  const isPlayer = isJoueurPolePlayer(profile);

  // One store per user, so the previous user's points never reach the next.
  const { state, ...commands } = useMemo(() => createProgressHolder(uid, isPlayer), [uid, isPlayer]);
  // `commands` is a new object at each render, but its functions belong to the memoized holder, so
  // they can serve as dependencies.
  const { refresh, claimDaily, claimChallenge, grantXp, clearLevelUp } = commands;
  const held = useSyncExternalStore(state.subscribe, state.get);
  useEffect(() => {
    void refresh();
    // A phone keeps the application for days, and each has its own quests.
    return onForegroundChange(inForeground => void (inForeground && refresh()));
  }, [refresh]);

  // Level and rating are worked out from the held record at each change, so they can't disagree
  // with it.
  const value = useMemo<JoueurProgress>(
    () => ({
      ...held,
      level: joueurLevelFromXp(held.progress.xp),
      ovr: joueurOvrFromProgress(held.progress),
      refresh,
      claimDaily,
      claimChallenge,
      grantXp,
      clearLevelUp,
    }),
    [held, refresh, claimDaily, claimChallenge, grantXp, clearLevelUp],
  );
  // The announcer reads this context, so it has to be inside.
  return (
    <JoueurProgressContext value={value}>
      {children}
      <LevelUpAnnouncer />
    </JoueurProgressContext>
  );
}
