/** Sessions for a whole squad, by fixed tables: the days before a match, or what the last one showed. */

import { sum } from '@/core/numbers';
import { storedOpponentOf } from '@/core/records/matchFacts';
import type {
  CollectiveTrainingSession,
  OpponentAnalysis,
  TrainingBlock,
  TrainingBlockKind,
  TrainingIntensity,
} from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import { tacticsId } from './tacticsId';

const block = (
  kind: TrainingBlockKind,
  title: string,
  duration_min: number,
  focus: string,
  intensity: TrainingIntensity,
): TrainingBlock => ({ kind, title, duration_min, focus, intensity });

/**
 * The lists without an opponent are built once and handed out as they are, not copied. Changing a
 * returned list or block would change every later session that uses it.
 */
const LAST_DAY = [
  block('warmup', 'Activation légère', 12, 'Mobilité et passes courtes — pas de fatigue', 'low'),
  block('technical', 'Rondo dynamique', 10, 'Prise de confiance collective', 'low'),
  block('finishing', 'Finitions courtes', 10, '2–3 séries rapides vers le but', 'balanced'),
  block('tactical', 'Brief final', 12, 'Consignes avant vestiaire — plan A et rôles clés', 'low'),
];
const SET_PIECES = [
  block('warmup', 'Activation', 10, 'Passes et centres à faible intensité', 'low'),
  block('tactical', 'Corners offensifs', 12, 'Trajectoires, écrans, 2e ballon', 'balanced'),
  block('tactical', 'Coups francs', 12, 'Frappes directes et combinaisons', 'balanced'),
  block('tactical', 'CPA défensifs', 12, 'Marquage zone / individuel', 'balanced'),
  block('tactical', 'Revue consignes CPA', 8, 'Responsables et déclencheurs', 'low'),
];
/**
 * A function because the opponent's name goes into a title; it builds new blocks on each call.
 */
const againstOpponent = (opponent: string) => [
  block('warmup', 'Activation', 10, 'Montée progressive en intensité', 'low'),
  block('tactical', `Analyse ${opponent}`, 12, 'Forces, faiblesses et déclencheurs', 'balanced'),
  block('tactical', 'Situations ciblées', 18, 'Scénarios liés au profil adverse', 'high'),
  block('tactical', 'Consignes pressing', 10, 'Où presser, quand reculer', 'balanced'),
  block('tactical', 'Brief final', 8, 'Plan A / plan B', 'low'),
];
const GENERAL = [
  block('warmup', 'Activation', 10, 'Échauffement court sans fatigue', 'low'),
  block('tactical', 'Causerie tactique', 15, 'Schéma, rôles et déclencheurs', 'balanced'),
  block('tactical', 'Situations clés', 15, 'Pressing, relance, couvertures', 'balanced'),
  block('tactical', 'Consignes individuelles', 10, 'Marquage et consignes par poste', 'low'),
  block('tactical', 'Mental & focus', 8, 'Objectifs du match', 'low'),
];

/**
 * Stands in when no match date is known. Being above 24, it keeps the last-day list from being
 * chosen.
 */
const USUAL_HOURS = 48;

interface PrepBlocksInput {
  opponent_name?: string;
  hours_until_match?: number;
  emphasize_set_pieces?: boolean;
}

/**
 * The first rule that fits wins: a match within 24 hours, then set pieces, then a known opponent.
 * With 20 hours left, even a request for set pieces gets the light last-day list, which has no
 * block of high intensity. A match that has already started has negative hours and gets that list
 * too.
 */
export function generateMatchPrepBlocks(input: PrepBlocksInput): TrainingBlock[] {
  const { opponent_name, hours_until_match = USUAL_HOURS, emphasize_set_pieces } = input;
  if (hours_until_match <= 24) return LAST_DAY;
  if (emphasize_set_pieces) return SET_PIECES;
  // A name made of spaces becomes empty and leads to the general list.
  const opponent = opponent_name?.trim();
  return opponent ? againstOpponent(opponent) : GENERAL;
}

/**
 * The total is added up from the blocks, so it can't drift from them when a table changes: the
 * general list gives 10 + 15 + 15 + 10 + 8 = 58 minutes.
 */
const sessionOf = (
  title: string,
  blocks: TrainingBlock[],
  based_on: string[],
  objectives: string[],
): CollectiveTrainingSession => ({
  id: tacticsId('st'),
  title,
  total_duration_min: sum(blocks.map(({ duration_min }) => duration_min)),
  blocks,
  based_on,
  objectives,
  created_at: now(),
});

interface PrepSessionInput {
  event?: TeamEvent;
  opponent_name?: string;
  emphasize_set_pieces?: boolean;
}

export function generateMatchPrepSession(input: PrepSessionInput): CollectiveTrainingSession {
  const { event, opponent_name, emphasize_set_pieces } = input;
  // A name given by the caller wins, then the opponent stored with the event, then the event's
  // title. If all are missing or blank, the session is headed without a name.
  const opponent = opponent_name?.trim() || (event && (storedOpponentOf(event) ?? event.title.trim()));
  // Stays undefined without an event, which lets generateMatchPrepBlocks fall back on its usual
  // hours.
  const hours_until_match = event && (event.starts_at.getTime() - now().getTime()) / HOUR_MS;
  return sessionOf(
    opponent ? `Préparation match · ${opponent}` : 'Préparation match',
    generateMatchPrepBlocks({ opponent_name: opponent, hours_until_match, emphasize_set_pieces }),
    ['Calendrier match', opponent ? `Adversaire · ${opponent}` : 'Briefing collectif'],
    ['Briefing clair', 'Activation sans surcharge'],
  );
}

export interface CollectiveTrainingInput {
  /** "match" prepares `target_event`; otherwise the session follows from `previous_match` and the rest. */
  mode?: 'match' | 'training';
  /**
   * Read in "match" mode alone, like opponent_name; in that mode the previous match, the
   * opponent's profile and the season's objectives are ignored.
   */
  target_event?: TeamEvent;
  opponent_name?: string;
  previous_match?: TeamEvent;
  opponent_profile?: OpponentAnalysis;
  /**
   * Used in both modes: for a match they decide whether set pieces come first, and for training
   * they shape the tactical block and the objectives.
   */
  team_weaknesses?: readonly string[];
  season_objectives?: readonly string[];
}

/**
 * Counted from the start of the previous match, not from its end.
 */
const RECENT_HOURS = 72;
/**
 * Matches anywhere in the text and in either case, so "Corners défensifs" counts. The accent in
 * "arrêt" is required.
 */
const ABOUT_SET_PIECES = /cpa|corner|arrêt/i;

export function generateCollectiveTraining(input: CollectiveTrainingInput): CollectiveTrainingSession {
  const { previous_match, opponent_profile, team_weaknesses, season_objectives = [] } = input;
  if (input.mode === 'match')
    return generateMatchPrepSession({
      event: input.target_event,
      opponent_name: input.opponent_name,
      emphasize_set_pieces: team_weaknesses?.some(weakness => ABOUT_SET_PIECES.test(weakness)),
    });

  // An empty list counts as no weaknesses, so it neither targets the session nor appears among its
  // sources.
  const hasWeaknesses = Boolean(team_weaknesses?.length);
  const isTargeted = Boolean(opponent_profile) || hasWeaknesses;
  // Decides the closing block. A match that began 48 hours ago leads to 10 minutes of recovery and
  // 97 in total; one from 80 hours ago leads to 14 minutes of physical work and 101 in total.
  const isRecent = previous_match && now().getTime() - previous_match.starts_at.getTime() < RECENT_HOURS * HOUR_MS;
  // A source that is absent leaves undefined or false in its place, and the filter removes these.
  // If nothing remains, the session says that it is generic.
  const based_on = [
    previous_match && `Match précédent · ${previous_match.title}`,
    opponent_profile && 'Profil adversaire',
    hasWeaknesses && 'Faiblesses collectives',
    season_objectives.length > 0 && 'Objectifs de saison',
  ].filter(text => typeof text === 'string');
  // Six blocks stay in place whatever the input; the tactical one changes its title and focus, and
  // the last block depends on isRecent. At most two season objectives and two weaknesses are
  // carried into the objectives, the earliest in each list first.
  return sessionOf(
    'Séance collective Tactique IA',
    [
      block('warmup', 'Activation dynamique', 12, 'Mobilité + activation neuromusculaire', 'low'),
      block('technical', 'Circuits techniques', 15, 'Contrôle orientation + passes sous pression', 'balanced'),
      block(
        'tactical',
        isTargeted ? 'Bloc vs profil adverse' : 'Principes collectifs',
        20,
        opponent_profile?.suggested_approach ?? 'Compacité et relances',
        'high',
      ),
      block('possession', 'Rondo progressif', 12, 'Conservation + third man', 'balanced'),
      block('finishing', 'Finitions situationnelles', 12, 'Centres + finitions 1er/2e ballon', 'high'),
      block('small_sided', 'Jeux réduits 5v5', 16, 'Transitions et duels', 'high'),
      isRecent
        ? block('recovery', 'Récupération active', 10, 'Étirements + mobilité', 'low')
        : block('physical', 'Puissance aérobie', 14, 'Intermittent court', 'high'),
    ],
    based_on.length > 0 ? based_on : ['Plan générique (données limitées)'],
    [...season_objectives.slice(0, 2), ...(team_weaknesses?.slice(0, 2) ?? ['Maintenir l’intensité collective'])],
  );
}
