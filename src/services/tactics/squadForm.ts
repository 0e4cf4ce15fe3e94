/** How a squad stands before a match, as a whole and by position. */
import { round, sum } from '@/core/numbers';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import type { JoueurPositionGroup } from '@/core/tactics/positionGroup';
import { groupOf } from './startingEleven';

/**
 * Both averages are 0 for an empty group, so `count` has to be read first to tell nobody from a
 * very poor form.
 */
interface GroupForm {
  count: number;
  avg_form: number;
  avg_ready: number;
}

/**
 * The two lists aren't opposites. A card with form 80 and readiness 50 is in both, and one with 65
 * and 70 is in neither.
 */
export interface SquadFormReport {
  avg_form: number;
  avg_readiness: number;
  /** Best form first. */
  in_form: SmartPlayerCardData[];
  /** Worst form first. */
  at_risk: SmartPlayerCardData[];
  by_position: Record<JoueurPositionGroup, GroupForm>;
  lines: string[];
  summary_fr: string;
}

/**
 * Sets the order of `lines`. Members of unknown position count in the averages but have no entry
 * here, so the counts in the lines may add up to less than the squad.
 */
const SHORT_NAMES = [
  ['goalkeeper', 'gb'],
  ['defender', 'def'],
  ['midfielder', 'mid'],
  ['forward', 'att'],
] as const;

/**
 * Inclusive, as is the next one: 75 is good, 74 and 60 are fair, 59 is neither.
 */
const GOOD_FORM = 75;
const FAIR_FORM = 60;
/**
 * Exclusive: a score of exactly 55 raises no risk.
 */
const POOR = 55;

/** 0 for an empty list. */
export const meanOf = (cards: readonly SmartPlayerCardData[], score: 'form' | 'readiness_pct'): number =>
  cards.length === 0 ? 0 : round(sum(cards.map(card => card[score])) / cards.length);

/** The first text for a squad in good form, the second for a fair one, the third otherwise. */
export const byForm = <Text>(form: number, good: Text, fair: Text, poor: Text): Text => {
  // The higher bound has to be tested first, since a good form also passes the lower one.
  if (form >= GOOD_FORM) return good;
  return form >= FAIR_FORM ? fair : poor;
};

/**
 * One reason is enough. A doubtful member is listed even with high scores.
 */
const isAtRisk = ({ form, readiness_pct, availability }: SmartPlayerCardData) =>
  form < POOR || readiness_pct < POOR || availability === 'doubtful';

/** Members who are out or suspended don't count. */
export function analyzeSquadForm(cards: readonly SmartPlayerCardData[]): SquadFormReport {
  // Everything below reads this list, so an injured member's low score can't pull an average down
  // or fill the risk list.
  const playing = cards.filter(({ availability }) => availability !== 'out' && availability !== 'suspended');
  const formOf = (group: JoueurPositionGroup): GroupForm => {
    const members = playing.filter(card => groupOf(card) === group);
    return {
      count: members.length,
      avg_form: meanOf(members, 'form'),
      avg_ready: meanOf(members, 'readiness_pct'),
    };
  };
  const by_position = {
    goalkeeper: formOf('goalkeeper'),
    defender: formOf('defender'),
    midfielder: formOf('midfielder'),
    forward: formOf('forward'),
    unknown: formOf('unknown'),
  };
  // With nobody able to play this is 0, which selects the third summary.
  const avg_form = meanOf(playing, 'form');
  // `filter` returns new arrays, so sorting them leaves the caller's cards in their order. Equal
  // forms at risk are settled by the lower readiness.
  return {
    avg_form,
    avg_readiness: meanOf(playing, 'readiness_pct'),
    in_form: playing.filter(({ form }) => form >= GOOD_FORM).sort((a, b) => b.form - a.form),
    at_risk: playing.filter(isAtRisk).sort((a, b) => a.form - b.form || a.readiness_pct - b.readiness_pct),
    by_position,
    lines: SHORT_NAMES.flatMap(([group, name]) => {
      const { count, avg_form: form, avg_ready } = by_position[group];
      return count > 0 ? [`${count} ${name} · forme ${form} · prêts à ${avg_ready}%`] : [];
    }),
    summary_fr: byForm(
      avg_form,
      `L’effectif est chaud (moy. ${avg_form}) — vous pouvez viser un XI offensif.`,
      `Forme correcte (moy. ${avg_form}) — équilibrez les postes.`,
      `Forme en baisse (moy. ${avg_form}) — pensez à faire tourner l’effectif.`,
    ),
  };
}
