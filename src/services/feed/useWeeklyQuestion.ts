import { useCallback, useState } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { canParticipateWeeklyQuestion } from '@/core/lines/weeklyQuestion';
import { createReadings } from '@/core/readings';
import type { User } from '@/core/records/user';
import type { WeeklyQuestion, WeeklyResponse } from '@/core/records/weeklyQuestion';
import { isCheckedStaff } from '@/core/roles';
import { now } from '@/core/time';
import { useOnce } from '@/core/useOnce';
import { useReading } from '@/core/useReading';
import { getIsoWeekKey } from './weeklyQuestionRules';
import { weeklyQuestionService } from './weeklyQuestionService';

interface Week {
  question?: WeeklyQuestion;
  responses: WeeklyResponse[];
  myResponse?: WeeklyResponse;
}

const NO_RESPONSES: WeeklyResponse[] = [];

/** Everybody finds their own answer, even when the list was cut before it. */
const withOwn = (responses: WeeklyResponse[], own: WeeklyResponse | undefined): WeeklyResponse[] =>
  !own || responses.some(({ author_uid }) => author_uid === own.author_uid) ? responses : [own, ...responses];

async function readWeek(uid: string, isMinor: boolean): Promise<Week> {
  const question = await weeklyQuestionService.getActiveQuestion();
  if (!question) return { responses: NO_RESPONSES };
  const [responses, myResponse] = await Promise.all([
    weeklyQuestionService.listResponses(question.id, isMinor),
    weeklyQuestionService.getMyResponse(question.id, uid),
  ]);
  return { question, responses: withOwn(responses, myResponse), myResponse };
}

const weeks = createReadings<Week>();

/**
 * The question on show with its answers, and the command that answers it. The home's card and popup, the feed and the
 * reminder share one reading. Before it has succeeded, `question` is undefined, so nobody is asked twice.
 */
export function useWeeklyQuestion(profile: User | undefined, refreshKey = 0) {
  const canParticipate = canParticipateWeeklyQuestion(profile?.role);
  const reader = canParticipate ? profile : undefined;
  const isMinor = isMinorUser(reader);
  const reading = reader && weeks([reader.uid, isMinor], () => readWeek(reader.uid, isMinor));
  const { value, loading, error, refresh } = useReading(reading, String(refreshKey));
  const [weekKey] = useState(() => getIsoWeekKey());

  // Shown at once, and also when the list can't be read again after the answer was stored.
  const [sent, setSent] = useState<{ questionId: string; response: WeeklyResponse }>();
  const question = value?.question;
  const justSent =
    sent && sent.questionId === question?.id && sent.response.id === reader?.uid ? sent.response : undefined;
  const myResponse = value?.myResponse ?? justSent;

  const send = useCallback(
    async (body: string) => {
      if (!reader || !question) return;
      const { uid, display_name, role } = reader;
      const answer = { author_uid: uid, display_name, author_role: role, body };
      const for_minors = (isMinor && reader.is_verified) || isCheckedStaff(reader);
      await weeklyQuestionService.submitResponse({ ...answer, question_id: question.id, for_minors });
      const response = { ...answer, id: uid, body: body.trim(), created_at: now(), reactions: {} };
      setSent({ questionId: question.id, response });
      await refresh();
    },
    [reader, question, isMinor, refresh],
  );
  const [submitAnswer, submitting] = useOnce(send);

  return {
    canParticipate,
    weekKey,
    question,
    responses: value ? withOwn(value.responses, myResponse) : NO_RESPONSES,
    myResponse,
    loading,
    error,
    submitAnswer,
    submitting,
    refresh,
  };
}
