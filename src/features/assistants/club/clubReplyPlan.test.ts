/*
 * Checks which plan a question gets from a fixed workspace, and that data not read yet leads to no
 * action.
 */
import { eventOf, inMinutes } from '../../../../tests/events';
import { planClubAiReply } from './clubReplyPlan';

/**
 * The one event that may be reminded of. The meeting comes sooner, in 10 minutes, but isn't a
 * training; one session began 10 minutes ago; the season's end is far later.
 */
const soon = eventOf({ id: 'soon', title: 'Séance du soir', starts_at: inMinutes(30) });
const workspace = {
  isRead: true,
  briefingHeadline: 'AS Valserre · vue du jour',
  briefingSummary: '2 équipes',
  statusLabel: 'Tout est à jour',
  teamsWithoutCoach: 2,
  // The latest first, as the club's records are read.
  events: [
    eventOf({ title: 'Fin de saison', starts_at: inMinutes(90_000) }),
    eventOf({ title: 'Réunion', event_type: 'other', starts_at: inMinutes(10) }),
    soon,
    eventOf({ title: 'Séance commencée', starts_at: inMinutes(-10) }),
  ],
};

// Several rows hold words of two intents and so pin the order of the rules: "coach du match" must
// reach the coaches, "match d’entraînement" the matches. toMatchObject ignores whatever fields a
// row leaves out.
test.each([
  ['Déplacer un joueur en équipe B', { sensitive: { nav: 'recruitment' } }],
  ['Résumé des convocations', { reply: 'AS Valserre · vue du jour — 2 équipes Statut : Tout est à jour.' }],
  ['alerte pour le coach', { safeNav: 'notifications' }],
  ['rappel au coach', { sensitive: { remindsOf: soon.id, body: expect.stringContaining('« Séance du soir »') } }],
  ['coach du match', { reply: expect.stringMatching(/^2 équipe/), sensitive: { nav: 'coaches' } }],
  ['match d’entraînement', { safeNav: 'matches' }],
  ['Qui est l’entraîneur ?', { safeNav: 'trainings' }],
  ['deplacer', { isGeneral: true }],
  ['', { isGeneral: true }],
])('« %s »', (text, plan) => expect(planClubAiReply(text, workspace)).toMatchObject(plan));

test('without a training to come it offers the trainings, and says nothing of a club that isn’t read yet', () => {
  expect(planClubAiReply('rappels', { ...workspace, events: [] }).sensitive).toMatchObject({ nav: 'trainings' });
  for (const text of ['rappels', 'briefing', 'coach'])
    expect(planClubAiReply(text, { ...workspace, isRead: false }).sensitive).toBeUndefined();
});
