/*
 * Answers the last question with one of three fixed texts, chosen by keyword: a report outline, a
 * draft message to members, or the bare figures. The figures come from the request's contextHint
 * and are not checked against stored records.
 */
import type { ServerFunction } from '../server/index.ts';
import { lastQuestion, localAnswer } from './shared/conversation.ts';
import { Input } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';

/** Puts the figures that the panel sends along into a message, a report or a plain answer. */
export const presidentAssistantChat: ServerFunction = (data, context) => {
  signedIn(context);
  const input = new Input(data);
  const question = lastQuestion(input);
  const hint = input.part('contextHint');
  const club = hint.optionalText('clubName', 200) ?? 'Votre club';
  // Both lines are built before the branches because the report and the plain answer share them;
  // the draft message uses only the club name.
  const figures = `${club}. Équipes : ${hint.number('teamsCount')}. Joueurs : ${hint.number('playersCount')}. Entraîneurs : ${hint.number('coachesCount')}.`;
  const pending = `À traiter : ${hint.number('pendingMemberships')} adhésion(s) en attente, ${hint.number('teamsWithoutCoach')} équipe(s) sans entraîneur.`;

  // Tested first, so a question with both "rapport" and "message" gets the report.
  if (/rapport/i.test(question))
    return {
      reply: localAnswer(
        question,
        `Trame de rapport\n1. Effectifs : ${figures}\n2. Sportif : résultats et faits marquants à compléter.\n3. Administratif : ${pending}\n4. Décisions à prendre.`,
      ),
    };
  if (/message/i.test(question))
    return {
      reply: localAnswer(
        question,
        `Brouillon\nChers adhérents, merci pour votre engagement cette semaine. Retrouvez les prochains rendez-vous de votre équipe dans Korvel. À bientôt au bord du terrain.\n${club}`,
      ),
    };
  return { reply: localAnswer(question, `${figures}\n${pending}`) };
};
