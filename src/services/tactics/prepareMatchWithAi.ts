/** The server's match preparation. The one made on the device fills its gaps, and stands in when it fails. */
import { callFunction, LONGEST_WRITING } from '@/core/backend/functions';
import { getErrorMessage } from '@/core/errors';
import { isMap, looseFlag, optionalText, textList, toMap } from '@/core/records/read';
import type { MatchPreparation, OpponentAnalysis, SmartPlayerCardData } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessByUid } from '@/core/records/wellness';
import { isValidFormation } from '@/core/tactics/pitchGeometry';
import { labelLocalMatchPrepBriefing } from './localBriefing';
import { buildAiMatchPreparation } from './matchPreparation';
import { previousResultsFromEvents } from './opponentAnalysis';
import { buildSquadCards, type SquadMember } from './playerCards';
import { analyzeSquadForm, type SquadFormReport } from './squadForm';
import { orderUidsByFormationPositions } from './startingEleven';

/**
 * `club_id`, `event_id` and `coach_notes` serve the request alone. The other fields also feed the
 * preparation made on the device, so a change to them shows in both.
 */
export interface PrepareMatchInput {
  club_id: string;
  members: readonly SquadMember[];
  events: readonly TeamEvent[];
  opponent_name?: string;
  preferred_formation?: string;
  wellnessByUid?: WellnessByUid;
  event_id?: string;
  coach_notes?: string;
}

/**
 * Counted after repeated and foreign uids are gone. Seven valid ones aren't topped up: the whole
 * eleven is then taken from the local preparation.
 */
const FEWEST_STARTERS = 8;
/**
 * The form summary takes one of these places, so at most seven suggestions of the answer survive
 * beside it.
 */
const MOST_SUGGESTIONS = 8;

/**
 * Keeps the first five in the order given, which is why the report sorts its lists beforehand. No
 * cards give an empty text, which `digestOf` filters out, so no label stands without names.
 */
function listOf(label: string, cards: readonly SmartPlayerCardData[], scores: (card: SmartPlayerCardData) => string) {
  const names = cards.slice(0, 5).map(card => `${card.display_name}(${scores(card)})`);
  return names.length > 0 ? `${label}: ${names.join(', ')}` : '';
}

/**
 * One line of text for the model. It carries names through `listOf`, so it has to be given a
 * report built from the nameless cards.
 */
const digestOf = ({ summary_fr, lines, in_form, at_risk }: SquadFormReport): string =>
  [
    summary_fr,
    ...lines,
    listOf('En forme', in_form, ({ form }) => `${form}`),
    listOf('À risque', at_risk, ({ form, readiness_pct }) => `${form}/${readiness_pct}%`),
  ]
    .filter(Boolean)
    .join(' | ');

/**
 * Once the answer holds an opponent, its four lists are taken without a fallback to the local
 * ones. Just the two texts fall back one by one, and `data_confidence` stays the local value
 * whatever the server says.
 */
function opponentOf(value: unknown, local: OpponentAnalysis): OpponentAnalysis {
  if (!isMap(value)) return local;
  return {
    strengths: textList(value.strengths),
    weaknesses: textList(value.weaknesses),
    key_players: textList(value.key_players),
    risk_flags: textList(value.risk_flags),
    suggested_approach: optionalText(value.suggested_approach) ?? local.suggested_approach,
    formation_guess: optionalText(value.formation_guess) ?? local.formation_guess,
    data_confidence: local.data_confidence,
  };
}

interface Squad {
  cards: readonly SmartPlayerCardData[];
  formSummary: string;
  local: MatchPreparation;
  hasHistory: boolean;
}

/** An eleven counts only with enough members of the squad, each once, and in a formation that can be played. */
function withAnswer(stored: unknown, { cards, formSummary, local, hasHistory }: Squad): MatchPreparation {
  const answer = toMap(stored);
  // An empty list counts as no answer, so the coach keeps the local alerts and risks.
  const orLocal = (given: unknown, own: string[]) => (textList(given).length > 0 ? textList(given) : own);

  // Without a formation in the answer the local one is tested instead, so an eleven sent alone can
  // still be accepted and is then laid out in the local formation.
  const proposed = optionalText(answer.formation_recommendation) ?? local.formation_recommendation;
  const isPlayable = isValidFormation(proposed);
  const formation = isPlayable ? proposed : local.formation_recommendation;
  const members = new Set(cards.map(({ uid }) => uid));
  // The set removes repetitions before anyone is counted: nine times "p1" and one "p2" make two
  // starters, which is below the minimum.
  const eleven = [...new Set(textList(answer.starting_xi_uids))].filter(uid => members.has(uid));
  // An eleven chosen for a refused formation is refused with it, however many members it names.
  const starters = isPlayable && eleven.length >= FEWEST_STARTERS ? eleven : local.starting_xi_uids;
  // The summary goes in first so that the cut below can't remove it, and the set drops it should
  // the answer repeat it.
  const suggestions = new Set([formSummary, ...orLocal(answer.tactical_suggestions, local.tactical_suggestions)]);
  // Starters are put into the order of the final formation, since the server's order may not
  // follow its lines. `fallback` needs both the server's flag and an absence of earlier results.
  return {
    opponent: opponentOf(answer.opponent, local.opponent),
    formation_recommendation: formation,
    starting_xi_uids: orderUidsByFormationPositions(starters, cards, formation),
    tactical_suggestions: [...suggestions].slice(0, MOST_SUGGESTIONS),
    physical_alerts: orLocal(answer.physical_alerts, local.physical_alerts),
    risk_analysis: orLocal(answer.risk_analysis, local.risk_analysis),
    fallback: looseFlag(answer.fallback) && !hasHistory,
    source: 'mistral',
    briefing_fr: optionalText(answer.briefing_fr) ?? local.briefing_fr,
  };
}

/**
 * An outside model writes the preparation, and children play in these squads: it only learns of "Joueur 7". `restore` puts
 * the names into its answer.
 */
function withoutNames(cards: readonly SmartPlayerCardData[]) {
  // Aliases count from 1, the array from 0. A number beyond the squad, such as "Joueur 12" among
  // nine, stays as written. The replacement is a function because a plain string would have a `$&`
  // in a name expanded.
  const nameIn = (text: string) =>
    text.replace(/Joueur (\d+)/g, (alias, number) => cards[Number(number) - 1]?.display_name ?? alias);
  // The uid stays, since the answer names its starters by it. An alias is the card's place in the
  // list, so `cards` must keep its order until `restore` has run.
  return {
    nameless: cards.map((card, index) => ({ ...card, display_name: `Joueur ${index + 1}` })),
    // The reviver visits the strings at each depth after parsing, so quotes in a name can't break
    // the JSON. Null or undefined becomes an empty object.
    restore: (answer: unknown): unknown =>
      JSON.parse(JSON.stringify(answer ?? {}), (_key, value) => (typeof value === 'string' ? nameIn(value) : value)),
  };
}

/** Never rejects. */
export async function prepareMatchWithAi(input: PrepareMatchInput): Promise<MatchPreparation> {
  const { members, events, opponent_name, preferred_formation, wellnessByUid } = input;
  const cards = buildSquadCards(members, wellnessByUid);
  const { nameless, restore } = withoutNames(cards);
  // Taken from the nameless cards because its digest goes into the request. The summary holds an
  // average and no alias, so it can be shown without `restore`.
  const form = analyzeSquadForm(nameless);
  const previous_results = previousResultsFromEvents(events, opponent_name);
  // Made before the call, with the real names, so that it is at hand both for the gaps in an
  // answer and for a failure.
  const local = buildAiMatchPreparation({ cards, opponent_name, preferred_formation, previous_results });
  try {
    // Gaps are sent as explicit nulls, and `display_name` in the roster is already the alias.
    // `form` is renamed to `score` there to keep it apart from the squad's report above.
    const request = {
      club_id: input.club_id,
      event_id: input.event_id ?? null,
      opponent_name: opponent_name ?? null,
      preferred_formation: preferred_formation ?? null,
      coach_notes: [input.coach_notes, `Analyse forme Korvel: ${digestOf(form)}`].filter(Boolean).join('\n'),
      previous_results,
      roster: nameless.map(({ uid, display_name, position, readiness_pct, form: score, availability }) => ({
        uid,
        name: display_name,
        position: position ?? null,
        readiness: readiness_pct,
        form: score,
        availability,
      })),
    };
    const answer = await callFunction('smartTacticsMatchPrep', request, undefined, LONGEST_WRITING);
    const hasHistory = previous_results.length > 0;
    // Still inside the `try`: an answer that can't be read ends in the local preparation, like a
    // failed call.
    return withAnswer(restore(answer), { cards, formSummary: form.summary_fr, local, hasHistory });
  } catch (failure) {
    const briefing_fr = labelLocalMatchPrepBriefing(local.briefing_fr, getErrorMessage(failure, ''));
    return { ...local, fallback: true, source: 'local', briefing_fr };
  }
}
