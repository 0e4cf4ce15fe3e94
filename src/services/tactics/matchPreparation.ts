/** A match prepared on the device, from the squad and the results so far. It needs no network and never fails. */
import type { MatchPreparation, OpponentAnalysis, SmartPlayerCardData } from '@/core/records/tactics';
import { buildOpponentAnalysis, type PreviousResult } from './opponentAnalysis';
import { analyzeSquadForm, byForm, meanOf, type SquadFormReport } from './squadForm';
import { selectStartingXiByPosition, sortByFitness } from './startingEleven';

/**
 * With fewer cards than this marked 'available', the preparation is flagged as a fallback, however
 * much is known of the opponent.
 */
const FEWEST_AVAILABLE = 8;

const capitalizeFr = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

interface Briefing {
  formation: string;
  opponent: OpponentAnalysis;
  opponentName?: string;
  form: SquadFormReport;
  pivot?: SmartPlayerCardData;
  alerts: readonly string[];
}

/**
 * Builds the opening sentences: the formation with the squad's average form, then what is known of
 * the opponent. The parts are joined with '. ' and closed with a full stop, so none of them should
 * end with one.
 */
function headlineOf({ formation, opponent, opponentName, form: { avg_form } }: Briefing): string {
  const shape = byForm(
    avg_form,
    `l’effectif est chaud (moy. ${avg_form})`,
    `forme correcte côté groupe (moy. ${avg_form})`,
    `la forme collective traîne un peu (moy. ${avg_form}), privilégiez les joueurs prêts`,
  );
  // At low confidence the opponent's texts are only generic, so a hint to observe takes their
  // place. Otherwise the first strength and the first weakness are used, and the Set drops one if
  // both read the same.
  const known =
    opponent.data_confidence === 'low'
      ? [`On n’a pas grand-chose sur ${opponentName?.trim() || 'l’adversaire'} — observez les 15 premières minutes`]
      : [...new Set([...opponent.strengths.slice(0, 1), ...opponent.weaknesses.slice(0, 1)])].map(capitalizeFr);
  return `${[`Vous pouvez partir en ${formation} — ${shape}`, ...known].join('. ')}.`;
}

/**
 * Relies on the ' — ' that buildAiMatchPreparation puts after the name in each alert; change both
 * together. An alert with nothing before the dash is used whole.
 */
const nameInAlert = (alert: string): string => alert.split(' — ')[0]?.trim() || alert;

/**
 * Collects the advice in the order in which it is read: approach, pivot, players in form, physical
 * alerts. A part with nothing to say is left out, and at most two names are given for form and two
 * for alerts.
 */
function advicesOf({ opponent, form, pivot, alerts }: Briefing): string[] {
  const advices = [opponent.suggested_approach];
  if (pivot) {
    const details = [pivot.position, `forme ${pivot.form}`].filter(Boolean).join(', ');
    advices.push(`${pivot.display_name} peut être votre pivot (${details})`);
  }
  const confident = form.in_form.slice(0, 2).map(({ display_name }) => display_name);
  if (confident.length > 0)
    advices.push(`${confident.join(' et ')} ${confident.length > 1 ? 'sont' : 'est'} en confiance`);
  if (alerts.length > 0)
    advices.push(`Gardez un œil sur ${alerts.slice(0, 2).map(nameInAlert).join(', ')} côté physique`);
  return advices.filter(Boolean);
}

/**
 * Each advice is capitalised because it becomes a sentence of its own in the second paragraph.
 */
function buildPrepBriefingFr(briefing: Briefing): string {
  const advices = advicesOf(briefing).map(capitalizeFr);
  const headline = headlineOf(briefing);
  return advices.length > 0 ? `${headline}\n\n${advices.join('. ')}.` : headline;
}

interface PreparationInput {
  cards: readonly SmartPlayerCardData[];
  opponent_name?: string;
  preferred_formation?: string;
  previous_results?: readonly PreviousResult[];
}

/**
 * The opponent's name only reaches the briefing's text. It doesn't filter previous_results, so the
 * caller must pass results that already concern that opponent.
 */
export function buildAiMatchPreparation(input: PreparationInput): MatchPreparation {
  const { cards, opponent_name, preferred_formation, previous_results } = input;
  const opponent = buildOpponentAnalysis({ previous_results });
  // `||` lets an empty preference fall back to the guess as well. The formation has to be settled
  // first, since the eleven is selected for it.
  const formation = preferred_formation || opponent.formation_guess;
  const starting_xi_uids = selectStartingXiByPosition(cards, formation).map(({ uid }) => uid);
  // Filtering the cards keeps the squad's order, not the order of the selection. The pivot is
  // therefore taken from a separate sort by fitness, and is undefined when the eleven is empty.
  const eleven = cards.filter(({ uid }) => starting_xi_uids.includes(uid));
  const [pivot] = sortByFitness(eleven);
  const form = analyzeSquadForm(cards);
  // At most four alerts, written as 'name — details', the shape that nameInAlert takes apart
  // again.
  const physical_alerts = form.at_risk
    .slice(0, 4)
    .map(card => `${card.display_name} — forme ${card.form}, prêt à ${card.readiness_pct}%`);

  // Stays undefined without a pivot, and the suggestions then advise sharing out the roles
  // instead.
  const anchor = pivot && `${pivot.display_name} en point d’ancrage${pivot.position ? ` (${pivot.position})` : ''}`;
  // The order of tactical_suggestions matters: generateMatchReport takes the first as the summary
  // before a match and the first three as adjustments.
  return {
    opponent,
    formation_recommendation: formation,
    starting_xi_uids,
    tactical_suggestions: [
      form.summary_fr,
      opponent.suggested_approach,
      `Partir en ${formation} avec les meilleurs par poste (forme XI ~${meanOf(eleven, 'form')})`,
      anchor ?? 'Répartir les rôles sans pivot unique',
      ...opponent.weaknesses.slice(0, 1),
      ...form.lines.slice(0, 2),
    ],
    physical_alerts,
    risk_analysis: [
      ...opponent.risk_flags,
      ...form.at_risk.slice(0, 3).map(({ display_name }) => `${display_name} en forme fragile`),
      ...(physical_alerts.length > 0 ? ['Surveillez la charge physique de l’effectif'] : []),
    ],
    fallback:
      opponent.data_confidence === 'low' ||
      cards.filter(({ availability }) => availability === 'available').length < FEWEST_AVAILABLE,
    source: 'local',
    briefing_fr: buildPrepBriefingFr({
      formation,
      opponent,
      opponentName: opponent_name,
      form,
      pivot,
      alerts: physical_alerts,
    }),
  };
}
