import { FunctionError } from '../../server/index.ts';
import type { Input } from './input.ts';

/** What the person asked last; the chats send the whole conversation, oldest turn first. */
export function lastQuestion(input: Input): string {
  const questions = input.list('messages', 500).filter(turn => turn.choice('role', ['user', 'assistant']) === 'user');
  const last = questions.at(-1);
  if (!last) throw new FunctionError('INVALID_ARGUMENT', 'Posez une question.');
  return last.text('content', 10_000);
}

/** Every written answer of this server opens with this, so that nobody takes it for an assistant's. */
export const LOCAL_ANSWER = 'Réponse locale, sans service d’IA.';

const quoted = (question: string) => (question.length > 120 ? `${question.slice(0, 120)}…` : question);

export const localAnswer = (question: string, answer: string): string =>
  `${LOCAL_ANSWER} Votre demande : « ${quoted(question)} »\n\n${answer}`;
