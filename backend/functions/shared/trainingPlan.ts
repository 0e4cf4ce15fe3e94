/** Sessions in the shape that the training screens read. */

export interface Exercise {
  name: string;
  description: string;
  sets?: number;
  reps?: number;
  rest_sec?: number;
  tips?: string[];
  equipment?: string[];
}
type PhaseName = 'warmup' | 'exercises' | 'game' | 'cooldown';

const WARM_UP: Exercise = {
  name: 'Mise en route',
  description: 'Trot léger, montées de genoux, talons-fesses, puis trois accélérations progressives.',
  tips: ['Séance type du serveur local : aucun service d’IA n’a été consulté.'],
};
const COOL_DOWN: Exercise = {
  name: 'Retour au calme',
  description: 'Marche, respiration lente et étirements doux.',
};

function phase(name: PhaseName, duration_min: number, exercises: Exercise[]) {
  const share = Math.floor(duration_min / exercises.length);
  const first = duration_min - share * (exercises.length - 1);
  return {
    name,
    duration_min,
    exercises: exercises.map((exercise, index) => ({ ...exercise, duration_min: index === 0 ? first : share })),
  };
}

/** The main part, and a game where there are enough players, between a warm-up and a calm end. The minutes add up. */
export function trainingPlan(objective: string, duration_min: number, exercises: Exercise[], game?: Exercise) {
  const warmUp = Math.round(duration_min * 0.2);
  const coolDown = Math.round(duration_min * 0.1);
  const play = game ? Math.round(duration_min * 0.3) : 0;
  return {
    objective,
    duration_min,
    phases: [
      phase('warmup', warmUp, [WARM_UP]),
      phase('exercises', duration_min - warmUp - play - coolDown, exercises),
      ...(game ? [phase('game', play, [game])] : []),
      phase('cooldown', coolDown, [COOL_DOWN]),
    ],
  };
}
