/*
 * Answers a player's last question with fixed advice picked by keywords, plus suggestions and
 * actions. Questions about being late take a separate path: lateness looks up the player's next
 * event and returns an action to report the delay for it. The reply only offers that action;
 * nothing is written to the records here.
 */
import type { PlainRecord, Records } from '../server/documents/records.ts';
import type { ServerFunction } from '../server/index.ts';
import { LOCAL_ANSWER, lastQuestion } from './shared/conversation.ts';
import { Input } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';
import { text } from './shared/stored.ts';
import { isStillOn } from './shared/teamEvents.ts';

interface Topic {
  asked: RegExp;
  advice: string;
  actions?: { type: string; tab?: string }[];
}
/**
 * Order matters, because the first matching topic wins: "fatigué après le match" gets the advice
 * on form, not the one on matches.
 */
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

/** For the next event to which the player is invited. */
function lateness(question: string, { uid, records, at }: { uid: string; records: Records; at: Date }) {
  // A missing or past start becomes infinity, which the filter below removes. The sort therefore
  // subtracts only finite times and never meets Infinity - Infinity, which is NaN.
  const startOf = ({ data: { starts_at } }: { data: PlainRecord }) =>
    starts_at instanceof Date && starts_at > at ? starts_at.getTime() : Number.POSITIVE_INFINITY;
  const next = records
    .list('team_events', [['invitee_uids', 'array-contains', uid]])
    .filter(event => Number.isFinite(startOf(event)) && isStillOn(event.data))
    .sort((a, b) => startOf(a) - startOf(b))[0];
  if (!next) return { reply: `${LOCAL_ANSWER} Aucun rendez-vous ne t’attend : il n’y a pas de retard à signaler.` };
  // "15 min" gives 15 and so over_10, while exactly 10 counts as under_10. Without a number before
  // "min", undefined becomes NaN and the delay is unknown.
  const minutes = Number(/(\d+) *min/i.exec(question)?.[1]);
  const delay = Number.isNaN(minutes) ? 'unknown' : minutes > 10 ? 'over_10' : 'under_10';
  return {
    reply: `${LOCAL_ANSWER} Tu peux signaler ton retard pour « ${text(next.data.title)} » avec le bouton ci-dessous.`,
    actions: [{ type: 'report_late', eventId: next.id, delay }],
  };
}

export const playerCoachAiChat: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { records, now } = context.backend;
  const question = lastQuestion(new Input(data));
  // Tested before the topics, since "en retard au match" would otherwise get the advice on
  // matches.
  if (/retard/i.test(question)) return lateness(question, { uid, records, at: now() });
  const { advice, actions = [] } = TOPICS.find(({ asked }) => asked.test(question)) ?? ANYTHING;
  return {
    reply: `${LOCAL_ANSWER} ${advice}`,
    suggestions: ['Mon tir', 'Pied faible', 'Ma forme', 'Créer séance'],
    actions,
  };
};
