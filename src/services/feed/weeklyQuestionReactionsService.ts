import { deleteField, FieldPath, serverTimestamp } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { transact } from '@/core/backend/writes';
import type { WeeklyReaction, WeeklyReactions } from '@/core/records/weeklyQuestion';
import { countReactions } from './weeklyQuestionRules';
import { responsesOf } from './weeklyQuestionService';

type Choose = (before: WeeklyReaction | undefined) => WeeklyReaction | undefined;

/** Changes the viewer's own entry and no other. Returns all reactions, or undefined without the answer. */
async function change(
  questionId: string,
  responseId: string,
  viewerUid: string,
  choose: Choose,
): Promise<WeeklyReactions | undefined> {
  requireDb();
  const responses = responsesOf(questionId);
  // Decided once, so that a retry after a lost response doesn't toggle it back.
  let chosen: { reaction: WeeklyReaction | undefined } | undefined;
  return transact(async tx => {
    const response = await responses.getIn(tx, responseId);
    if (!response) return undefined;
    const { [viewerUid]: before, ...others } = response.reactions;
    chosen ??= { reaction: choose(before) };
    const { reaction } = chosen;
    const entry = new FieldPath('reactions', viewerUid);
    tx.update(responses.at(responseId), entry, reaction ?? deleteField(), 'updated_at', serverTimestamp());
    return reaction ? { ...others, [viewerUid]: reaction } : others;
  });
}

/** Each viewer has at most one reaction to an answer. */
export const weeklyQuestionReactionsService = {
  getCounts: async (questionId: string, responseId: string) =>
    countReactions((await responsesOf(questionId).get(responseId))?.reactions ?? {}),

  getMyReaction: async (questionId: string, responseId: string, viewerUid: string) =>
    (await responsesOf(questionId).get(responseId))?.reactions[viewerUid],

  /** Choosing the same reaction again takes it back. Returns all reactions to the answer. */
  async toggle(
    questionId: string,
    responseId: string,
    viewerUid: string,
    reaction: WeeklyReaction,
  ): Promise<WeeklyReactions> {
    const choose: Choose = before => (before === reaction ? undefined : reaction);
    const reactions = await change(questionId, responseId, viewerUid, choose);
    if (!reactions) throw new Error('Réponse introuvable');
    return reactions;
  },

  clear: async (questionId: string, responseId: string, viewerUid: string): Promise<void> =>
    void (await change(questionId, responseId, viewerUid, () => undefined)),
};
