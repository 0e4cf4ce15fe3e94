import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';

const TIRED = 60;

/**
 * Reads the squad's freshness and the last scores. Formation, eleven, opponent and risks are left out: the application
 * then keeps its own, which know the players' positions.
 */
export const smartTacticsMatchPrep: ServerFunction = (data, context) => {
  signedIn(context);
  const input = new Input(data);
  const opponent = input.optionalText('opponent_name', 200) ?? 'votre adversaire';
  const scores = (input.optionalList('previous_results', 50) ?? []).map(
    result => `${result.number('goals_for')}-${result.number('goals_against')}`,
  );
  const tired = (input.optionalList('roster', 200) ?? [])
    .map(player => ({ name: player.optionalText('name', 200) ?? 'Joueur', readiness: player.number('readiness') }))
    .filter(({ readiness }) => readiness < TIRED);
  const history = scores.length ? `Derniers scores : ${scores.join(', ')}.` : 'Aucun score précédent n’est enregistré.';
  return {
    briefing_fr: `Préparation locale, sans service d’IA, du match contre ${opponent}. ${history}`,
    tactical_suggestions: ['Donnez une seule consigne par ligne et relisez-les juste avant l’échauffement.'],
    physical_alerts: tired.map(({ name, readiness }) => `${name} : fraîcheur à ${readiness} %, prévoyez un relais.`),
    fallback: true,
  };
};
