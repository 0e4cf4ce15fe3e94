import { callFunction, LONGEST_WRITING } from '@/core/backend/functions';

export interface AssistantTurn {
  role: 'user' | 'assistant';
  content: string;
}

/** Asks one of the assistants on the server. Fails with a French message, or without one if the answer is empty. */
export async function askAssistant<Answer extends { reply: string }>(name: string, request: object): Promise<Answer> {
  const answer = await callFunction<Answer | undefined>(name, request, 'europe-west1', LONGEST_WRITING);
  if (typeof answer?.reply !== 'string' || !answer.reply.trim()) throw new Error('');
  return answer;
}
