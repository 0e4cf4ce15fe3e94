/**
 * The commands on a player's game record. Each reads, changes and writes the whole record, so those of one player run
 * one after the other. A record that can't be read is never written over.
 */
import { parsedJson } from '@/core/text';
import { DAY_MS, now, utcDayKey } from '@/core/time';
import { turns } from '@/core/turns';
import { readStored, setStored } from '@/platform/deviceStore';
import { type JoueurUniverseProgress, joueurLevelFromXp, progressFromStored } from './progressRecord';

export interface JoueurAwardResult {
  progress: JoueurUniverseProgress;
  leveledUp: boolean;
  previousLevel: number;
  nextLevel: number;
  xpGained: number;
  /** The quest or the challenge had been recorded before, and gave nothing now. */
  alreadyDone: boolean;
}

const keyOf = (uid: string) => `korvel_joueur_universe_progress_v1:${uid}`;

/** Rejects when the device can't read it. A damaged record is beyond repair: the player starts again. */
export const readJoueurUniverseProgress = async (uid: string): Promise<JoueurUniverseProgress> =>
  progressFromStored(parsedJson(await readStored(keyOf(uid))));

export async function writeJoueurUniverseProgress(
  uid: string,
  progress: JoueurUniverseProgress,
): Promise<JoueurUniverseProgress> {
  const written = { ...progress, updatedAt: now().toISOString() };
  await setStored({ [keyOf(uid)]: JSON.stringify(written, (_, value) => value ?? null) });
  return written;
}

const yesterdayKey = (today: string) => utcDayKey(new Date(Date.parse(`${today}T12:00:00Z`) - DAY_MS));

function withStreak(progress: JoueurUniverseProgress, today: string): JoueurUniverseProgress {
  const { lastPlayDate, streakDays } = progress;
  if (lastPlayDate === today) return progress;
  const goesOn = lastPlayDate === yesterdayKey(today);
  return { ...progress, lastPlayDate: today, streakDays: goesOn ? Math.max(1, streakDays) + 1 : 1 };
}

/** The day's quests start afresh, and the day counts for the streak. */
function playedOn(progress: JoueurUniverseProgress, today = utcDayKey()): JoueurUniverseProgress {
  const fresh = progress.dailyDate === today ? progress : { ...progress, dailyDate: today, dailyCompletedIds: [] };
  return withStreak(fresh, today);
}

const queues = new Map<string, ReturnType<typeof turns>>();

function inTurn<Result>(uid: string, work: () => Promise<Result>): Promise<Result> {
  const queue = queues.get(uid) ?? turns();
  queues.set(uid, queue);
  return queue(work);
}

interface Gain {
  xp: number;
  stars: number;
  /** Gives the gain only once. */
  once?: { list: 'completedChallengeIds' | 'dailyCompletedIds'; id: string };
}

const award = (uid: string, { xp, stars, once }: Gain): Promise<JoueurAwardResult> =>
  inTurn(uid, async () => {
    const progress = playedOn(await readJoueurUniverseProgress(uid));
    const previousLevel = joueurLevelFromXp(progress.xp).level;
    const done = once ? progress[once.list] : [];
    if (once && done.includes(once.id))
      return { progress, leveledUp: false, previousLevel, nextLevel: previousLevel, xpGained: 0, alreadyDone: true };

    const written = await writeJoueurUniverseProgress(uid, {
      ...progress,
      xp: progress.xp + xp,
      stars: progress.stars + stars,
      ...(once && { [once.list]: [...done, once.id] }),
    });
    const nextLevel = joueurLevelFromXp(written.xp).level;
    const leveledUp = nextLevel > previousLevel;
    return { progress: written, leveledUp, previousLevel, nextLevel, xpGained: xp, alreadyDone: false };
  });

const notNegative = (amount: number) => Math.max(0, amount);

/** Every call adds. */
export const awardJoueurXp = (uid: string, xp: number, { starsGain = 0 } = {}): Promise<JoueurAwardResult> =>
  award(uid, { xp: notNegative(Math.trunc(xp)), stars: notNegative(Math.trunc(starsGain)) });

/** Once for good, with ten points for each star. */
export const completeJoueurChallenge = (uid: string, id: string, stars = 1): Promise<JoueurAwardResult> =>
  award(uid, { xp: 10 * notNegative(stars), stars: notNegative(stars), once: { list: 'completedChallengeIds', id } });

/** Once a day. */
export const claimJoueurDailyQuest = (uid: string, id: string, xp: number, stars = 0): Promise<JoueurAwardResult> =>
  award(uid, { xp: notNegative(xp), stars: notNegative(stars), once: { list: 'dailyCompletedIds', id } });

const change = (uid: string, changesOf: (progress: JoueurUniverseProgress) => Partial<JoueurUniverseProgress>) =>
  inTurn(uid, async () => {
    const progress = playedOn(await readJoueurUniverseProgress(uid));
    return writeJoueurUniverseProgress(uid, { ...progress, ...changesOf(progress) });
  });

/** On to the next of the universe's weekly missions; after the last comes the first. */
export const advanceJoueurWeekBeat = (uid: string, beatCount: number, xp = 25): Promise<JoueurUniverseProgress> =>
  change(uid, progress => ({
    weekBeatIndex: beatCount > 0 ? (progress.weekBeatIndex + 1) % beatCount : 0,
    xp: progress.xp + xp,
  }));

export const touchJoueurPlayDay = (uid: string): Promise<JoueurUniverseProgress> => change(uid, () => ({}));
