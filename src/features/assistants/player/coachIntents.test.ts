/*
 * Checks how French player messages are sorted by plain word matching, one table for each parser
 * and one message in each row. The parsers return undefined for "not asked", so the rows with
 * undefined matter as much as the others: they show how close a message can come without being
 * taken. Most rows sit on a limit, such as a goal that is too short or a delay of exactly 10
 * minutes.
 */
import {
  isHomeTrainingIntent,
  isWeeklySummaryIntent,
  parseLateRsvpIntent,
  parseTrainingParams,
  parseWeeklyGoalIntent,
  resolveNavigationIntent,
} from './coachIntents';
import { askedColours, isPlayerThemeSettingsIntent } from './colourRequest';

// "Ouvre les réglages" has a verb but no place in the table, while "Matchs" has no verb and is
// found as a whole message.
test.each([
  ['Ouvre mes matchs', 'matchs'],
  ['Montre ma carte', 'profil'],
  ['Affiche l’entraînement', 'train_ai'],
  ['Va plus vite', 'plus'],
  ['Ouvre les réglages', undefined],
  ['Matchs', 'matchs'],
  ['Je veux un coach réel', 'train_coach'],
])('« %s » opens %s', (text, target) => expect(resolveNavigationIntent(text)).toBe(target));

// "ok" is under three characters and "Objectif tir" is exactly 12 long, so both are refused; 250
// letters are cut to 200.
test.each([
  ['Mon objectif cette semaine : marquer 2 buts', 'marquer 2 buts'],
  ['💪🏽❤️ Été ! Mon objectif : 3 séances', '3 séances'],
  ['Mon objectif : ok', undefined],
  ['Objectif courir 3 fois', 'courir 3 fois'],
  ['Objectif tir', undefined],
  [`Mon objectif : ${'a'.repeat(250)}`, 'a'.repeat(200)],
])('the goal of « %s »', (text, goal) => expect(parseWeeklyGoalIntent(text)).toBe(goal));

// "10 min" counts as under ten unless "plus" or "minimum" is there too, and 20 minutes are kept as
// an unknown delay.
test.each([
  ['Je serai en retard de 5 min', 'under_10'],
  ['Retard de 10 min ou plus', 'over_10'],
  ['Retard de 10 min', 'under_10'],
  ['20 min de retard', 'unknown'],
  ['Je serai late', undefined],
])('« %s » announces %s', (text, late) => expect(parseLateRsvpIntent(text)).toBe(late));

// The 10 minutes are raised to the minimum of 15, and a bare "Entraînement" still gets an
// objective.
test.each([
  ['Séance pied faible 45 min solo', { duration_min: 45, objective: 'pied_faible', partner: false }],
  ['Séance tirs au but', { objective: 'frappe' }],
  ['10 min de séance', { duration_min: 15, objective: 'technique' }],
  ['Entraînement', { objective: 'technique' }],
  ['Bonjour', undefined],
])('« %s » asks for a training', (text, params) => expect(parseTrainingParams(text)).toEqual(params));

test('home trainings and summaries of the week are told from other messages', () => {
  expect(['Séance de 30 min', 'ENTRAÎNEMENT À LA MAISON', 'Je vais m’entraîner'].map(isHomeTrainingIntent)).toEqual([
    true,
    true,
    false,
  ]);
  expect(['Bilan hebdo', 'Où en suis-je cette semaine ?', 'Cette semaine'].map(isWeeklySummaryIntent)).toEqual([
    true,
    true,
    false,
  ]);
});

// "Paris" alone in a sentence about a match is no request, but beside "couleurs" it is.
test.each([
  ['Ma forme', undefined],
  ['J’ai pris un carton rouge', undefined],
  ['Style de jeu pour mon sport', undefined],
  ['Tout en violet', '#BF5AF2'],
  ['bleu et rouge', '#E53935'],
  ['PSG', '#1F5FBF'],
  ['On joue contre Paris samedi', undefined],
  ['Des couleurs comme Paris', '#1F5FBF'],
  ['Je veux la couleur rouge pour mon sport', '#E53935'],
])('« %s » asks for the accent %s', (text, accent) => expect(askedColours(text)?.prefs.custom?.accent).toBe(accent));

test('where the colours are set is a question of its own', () => {
  expect(['Mes couleurs', 'Je veux changer mes couleurs', 'Tout en rouge'].map(isPlayerThemeSettingsIntent)).toEqual([
    true,
    true,
    false,
  ]);
});
