import type { ServerFunction } from '../server/index.ts';
import { LOCAL_ANSWER, lastQuestion } from './shared/conversation.ts';
import { Input } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';

interface Topic {
  asked: RegExp;
  advice: string;
  actions?: { type: string; tab?: string }[];
}
const TOPICS: Topic[] = [
  {
    asked: /pied faible/i,
    advice: 'Dix minutes par jour suffisent : conduite, puis passes contre un mur, uniquement de ce pied.',
  },
  {
    asked: /\btirs?\b|frappe/i,
    advice: 'Place ton pied d’appui à côté du ballon, garde la cheville ferme et vise un coin avant la puissance.',
  },
  {
    asked: /forme|fatigu/i,
    advice:
      'Dors, bois, et garde un jour calme après un match. Si tu as mal, arrête-toi et parle-en à un adulte ou à un médecin.',
  },
  {
    asked: /match/i,
    advice: 'Choisis un seul objectif pour ton prochain match et dis-le à ton entraîneur.',
    actions: [{ type: 'navigate', tab: 'matchs' }],
  },
  {
    asked: /séance|seance|entra[iî]n/i,
    advice: 'Le générateur te prépare une séance selon ton temps et ton matériel.',
    actions: [{ type: 'generate_training' }],
  },
];
const ANYTHING: Topic = { asked: /./, advice: 'Choisis un sujet ci-dessous, je te donne un conseil simple.' };

export const playerCoachAiChat: ServerFunction = (data, context) => {
  signedIn(context);
  const question = lastQuestion(new Input(data));
  const { advice, actions = [] } = TOPICS.find(({ asked }) => asked.test(question)) ?? ANYTHING;
  return {
    reply: `${LOCAL_ANSWER} ${advice}`,
    suggestions: ['Mon tir', 'Pied faible', 'Ma forme', 'Créer séance'],
    actions,
  };
};
