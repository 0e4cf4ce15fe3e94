/** How far a player is with the day's quests and the season's objectives. They are claimed in the universe. */
import type { JoueurUniverseProgress } from '@/kits/player/progress/progressRecord';
import type { JoueurQuest } from '@/kits/player/progress/quests';

type Held = Pick<JoueurUniverseProgress, 'streakDays' | 'dailyCompletedIds' | 'completedChallengeIds'>;

const NOTHING: Held = { streakDays: 0, dailyCompletedIds: [], completedChallengeIds: [] };

export interface QuestState {
  progress: number;
  max: number;
  isDone: boolean;
}

/** Opening the application does the login quest, which still has to be claimed. */
export function dailyQuestState({ id }: Pick<JoueurQuest, 'id'>, held: Held = NOTHING): QuestState {
  const isDone = held.dailyCompletedIds.includes(id);
  const isReady = id === 'daily-login' && held.streakDays > 0;
  return { progress: isDone || isReady ? 1 : 0, max: 1, isDone };
}

export function objectiveState({ id }: Pick<JoueurQuest, 'id'>, ovr: number, held: Held = NOTHING): QuestState {
  const goals: Record<string, [reached: number, max: number]> = {
    'season-streak-3': [held.streakDays, 3],
    'season-ovr-70': [ovr, 70],
  };
  const [reached, max] = goals[id] ?? [0, 1];
  const progress = Math.min(reached, max);
  return { progress, max, isDone: held.completedChallengeIds.includes(id) || progress === max };
}

/** The first quest of the day that isn't claimed; once all are, the first. */
export function nextChallengeOf(quests: readonly JoueurQuest[], held: Held = NOTHING) {
  const quest = quests.find(({ id }) => !held.dailyCompletedIds.includes(id)) ?? quests[0];
  if (!quest) return { title: 'Connecte-toi chaque jour', body: undefined, progress: 0, isClaimed: false };
  const { progress, isDone } = dailyQuestState(quest, held);
  return { title: quest.title, body: quest.body, progress, isClaimed: isDone };
}
