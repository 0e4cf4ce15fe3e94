/*
 * Stores one question for each week and, beneath it, one answer for each author. The ids carry
 * these rules: a question is kept under its week key and an answer under its author's uid, so
 * writing again replaces instead of adding. `getActiveQuestion` tries this week's id first and
 * then falls back on the recent questions. The texts are checked and trimmed before a transaction
 * writes them.
 */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import {
  mapWeeklyQuestion,
  mapWeeklyResponse,
  type WeeklyQuestion,
  type WeeklyResponse,
} from '@/core/records/weeklyQuestion';
import type { UserRole } from '@/core/roles';
import { getIsoWeekKey, validateWeeklyResponseBody } from './weeklyQuestionRules';

/**
 * Also how far back `getActiveQuestion` looks: an active question older than the 12 newest isn't
 * found.
 */
const RECENT = 12;
const NEWEST_RESPONSES = 80;

const questions = new RecordSet('weekly_questions', mapWeeklyQuestion);
/**
 * Exported because the reactions are kept inside the answers, and their service changes the same
 * records.
 */
export const responsesOf = (questionId: string) =>
  new RecordSet(`weekly_questions/${questionId}/responses`, mapWeeklyResponse);

interface NewResponse {
  question_id: string;
  author_uid: string;
  display_name: string;
  author_role: UserRole;
  body: string;
  /** Whether minors may read it: only what checked minors and staff write. The access rules verify it. */
  for_minors: boolean;
}

interface NewQuestion {
  question: string;
  /** This week without it. */
  week_key?: string;
  author_uid: string;
  author_name: string;
}

/**
 * An inactive question gives undefined, just like a missing one, so callers can't tell them apart.
 * The default week is worked out at each call.
 */
async function getQuestionForWeek(weekKey = getIsoWeekKey()): Promise<WeeklyQuestion | undefined> {
  const question = await questions.get(weekKey);
  return question?.active ? question : undefined;
}

const listRecentQuestions = (max = RECENT): Promise<WeeklyQuestion[]> =>
  questions.find(orderBy('created_at', 'desc'), limit(max));

export const weeklyQuestionService = {
  getCurrentWeekKey: getIsoWeekKey,
  getQuestionForWeek,
  listRecentQuestions,

  /** This week's question; without one, the last that is still active. */
  async getActiveQuestion(): Promise<WeeklyQuestion | undefined> {
    // Taken once, so that both lookups mean the same week even if a new one begins between them.
    const weekKey = getIsoWeekKey();
    const ofThisWeek = await getQuestionForWeek(weekKey);
    if (ofThisWeek) return ofThisWeek;
    const active = (await listRecentQuestions()).filter(question => question.active);
    // The first part finds a question that names this week but is stored under another id.
    // Otherwise the list's order decides: it is newest first, so `active[0]` is the latest.
    return active.find(question => question.week_key === weekKey) ?? active[0];
  },

  /** The newest first. A minor may only ask for the answers `forMinors`. */
  listResponses: (questionId: string, forMinors: boolean, max = NEWEST_RESPONSES): Promise<WeeklyResponse[]> =>
    responsesOf(questionId).find(
      ...(forMinors ? [where('for_minors', '==', true)] : []),
      orderBy('created_at', 'desc'),
      limit(max),
    ),

  getMyResponse: (questionId: string, uid: string): Promise<WeeklyResponse | undefined> =>
    responsesOf(questionId).get(uid),

  /** Replaces the author's earlier answer, with the reactions to it. */
  async submitResponse({ question_id, ...answer }: NewResponse): Promise<void> {
    // The same rule that gives a form its message is applied here again, so a caller that skipped
    // it can't store a blank or overlong answer.
    const refusal = validateWeeklyResponseBody(answer.body);
    if (refusal) throw new Error(refusal);
    requireDb();
    await transact(async tx => {
      // A full `set`, not an update: fields that aren't listed here, such as `reactions`,
      // disappear with the earlier answer. The new `created_at` also moves the answer to the top
      // of the list. `question_id` is left out of the record, as the path already holds it.
      tx.set(responsesOf(question_id).at(answer.author_uid), {
        ...answer,
        display_name: answer.display_name.trim(),
        body: answer.body.trim(),
        created_at: serverTimestamp(),
      });
    });
  },

  /** For operators. Returns the key of the question's week. */
  async createQuestion({ question, week_key, author_uid, author_name }: NewQuestion): Promise<string> {
    const text = question.trim();
    if (!text) throw new Error('La question est requise.');
    requireDb();
    // With `||`, a key of blanks counts as missing too and gives the current week.
    const weekKey = week_key?.trim() || getIsoWeekKey();
    await transact(async tx => {
      // A second question for the same week replaces the first and is active, even if the first
      // had been switched off.
      tx.set(questions.at(weekKey), {
        week_key: weekKey,
        question: text,
        active: true,
        author_uid,
        author_name: author_name.trim() || 'Korvel Admin',
        created_at: serverTimestamp(),
      });
    });
    return weekKey;
  },

  /** For operators. */
  async setQuestionActive(questionId: string, active: boolean): Promise<void> {
    requireDb();
    // An update, so the question's text, author and date stay as they are.
    await transact(async tx => void tx.update(questions.at(questionId), { active }));
  },
};
