/*
 * Answers the last question of a conversation by keywords: a request for a session gets the drills
 * and game of one COLLECTIVE theme, and other questions get a hint on what to ask.
 */
import type { ServerFunction } from '../server/index.ts';
import { lastQuestion, localAnswer } from './shared/conversation.ts';
import { COLLECTIVE } from './shared/drills.ts';
import { Input } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';

function answerTo(question: string): string {
  if (!/s[ée]ance|entra[iî]nement/i.test(question))
    return 'Demandez une séance technique, physique, tactique ou de récupération : vous recevrez ses exercices.';
  // NFD splits "é" into "e" and a mark that the pattern removes, so "Récupération" is compared as
  // "recuperation". The first theme name found wins.
  const wanted = question.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');
  const theme = Object.entries(COLLECTIVE).find(([name]) => wanted.includes(name))?.[1] ?? COLLECTIVE.technique;
  const drills = theme.drills.map(({ name, description }) => `• ${name} : ${description}`);
  return [theme.title, ...drills, `• Opposition : ${theme.game}`].join('\n');
}

export const korvelAiChat: ServerFunction = (data, context) => {
  signedIn(context);
  const question = lastQuestion(new Input(data));
  return { reply: localAnswer(question, answerTo(question)), agents_used: ['local'], model: 'local' };
};
