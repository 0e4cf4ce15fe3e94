/*
 * Builds a collective session from the objective's drills and closes it with that objective's game
 * as the opposition. Level, player count and coach's notes change only the tips, not the choice of
 * drills.
 */
import type { ServerFunction } from '../server/index.ts';
import { COLLECTIVE } from './shared/drills.ts';
import { Input, keysOf } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';
import { trainingPlan } from './shared/trainingPlan.ts';

const PACE = {
  beginner: 'Touches libres et espace large.',
  intermediate: 'Trois touches au maximum.',
  advanced: 'Deux touches au maximum, espace réduit.',
};

export const generateTrainingSession: ServerFunction = (data, context) => {
  signedIn(context);
  const input = new Input(data);
  const { title, drills, game } = COLLECTIVE[input.choice('objective', keysOf(COLLECTIVE))];
  const players = input.whole('player_count', 1, 100);
  // Aims at about six players a group: 15 players give 2.5, rounded to 3, while 2 players round to
  // 0 and are lifted to 1.
  const groups = Math.max(1, Math.round(players / 6));
  const notes = input.optionalText('coach_notes', 5000)?.slice(0, 300);
  const tips = [
    PACE[input.choice('level', keysOf(PACE))],
    `${players} joueurs : ${groups === 1 ? 'un seul groupe' : `${groups} groupes`}.`,
    ...(notes ? [`Votre consigne : ${notes}`] : []),
  ];
  return trainingPlan(
    title,
    input.whole('duration_min', 15, 240),
    drills.map((drill, index) => (index === 0 ? { ...drill, tips } : drill)),
    { name: 'Opposition', description: game },
  );
};
