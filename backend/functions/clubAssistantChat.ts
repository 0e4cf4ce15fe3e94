/*
 * Answers the caller's last question, either with a pair of colours or with three counts taken
 * from the records of their club. Nothing is written. The colour branch comes before the club
 * lookup, so it also serves an account without a club.
 */
import type { ServerFunction } from '../server/index.ts';
import { lastQuestion, localAnswer } from './shared/conversation.ts';
import { Input } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';
import { record, text } from './shared/stored.ts';
import { isStillOn } from './shared/teamEvents.ts';

const PALETTES = [
  ['#1E3A8A', '#F5C518'],
  ['#B91C1C', '#F5F5F5'],
  ['#166534', '#FACC15'],
  ['#111827', '#38BDF8'],
];

/** Answers with the club's own figures, or with two colours when somebody asks for some. */
export const clubAssistantChat: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { records, now } = context.backend;
  const question = lastQuestion(new Input(data));
  if (/couleur|palette/i.test(question)) {
    // The question's length picks the pair, so the same wording gets the same colours: 33
    // characters give 33 % 4 = 1, the red pair. The remainder stays between 0 and 3, so the empty
    // fallback matters to the types alone.
    const [main, second] = PALETTES[question.length % PALETTES.length] ?? [];
    return {
      reply: `PRINCIPALE ${main} · SECONDAIRE ${second} — paire type du serveur local, choisie pour son contraste.`,
    };
  }
  const clubId = text(record(records.get(`users/${uid}`)?.profile).club_id);
  if (!clubId) return { reply: localAnswer(question, 'Rattachez d’abord votre compte à un club.') };
  // As the club's screens count them: without the general squad, and without invitations.
  const teams = records.list('teams', [['club_id', '==', clubId]]).filter(({ data }) => !data.is_default).length;
  const requests = records
    .list('memberships', [
      ['club_id', '==', clubId],
      ['status', '==', 'pending'],
    ])
    .filter(({ data }) => !data.invited_by_uid).length;
  // An event counts while its start lies strictly ahead; one without a proper date is left out.
  const events = records
    .list('team_events', [['club_id', '==', clubId]])
    .filter(({ data }) => data.starts_at instanceof Date && data.starts_at > now() && isStillOn(data)).length;
  return {
    reply: localAnswer(
      question,
      `Votre club en chiffres. Équipes : ${teams}. Adhésions en attente : ${requests}. Événements à venir : ${events}.`,
    ),
  };
};
