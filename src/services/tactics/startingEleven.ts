/** Who starts, chosen line by line from the members' positions and fitness. */
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { formationLinePositionGroup, parseFormationLines } from '@/core/tactics/pitchGeometry';
import { type JoueurPositionGroup, resolveJoueurPositionGroup } from '@/core/tactics/positionGroup';

type Rated = Pick<SmartPlayerCardData, 'uid' | 'position' | 'readiness_pct' | 'form' | 'availability'>;

/**
 * Readiness outweighs form: 90 and 50 give 54 + 20 = 74, while 50 and 90 give 30 + 36 = 66.
 */
export const scoreCard = ({ readiness_pct, form }: Pick<Rated, 'readiness_pct' | 'form'>): number =>
  readiness_pct * 0.6 + form * 0.4;

/**
 * Sorts a copy, fittest first. Equal scores keep the order they came in.
 */
export const sortByFitness = <Card extends Rated>(cards: readonly Card[]): Card[] =>
  [...cards].sort((a, b) => scoreCard(b) - scoreCard(a));

export const groupOf = ({ position }: Pick<Rated, 'position'>): JoueurPositionGroup =>
  resolveJoueurPositionGroup(position);

const GROUP_LABELS: Record<JoueurPositionGroup, string> = {
  goalkeeper: 'Gardien',
  defender: 'Défenseur',
  midfielder: 'Milieu',
  forward: 'Attaquant',
  unknown: 'Milieu',
};

export const defaultLabelForGroup = (group: JoueurPositionGroup): string => GROUP_LABELS[group];

/** Who else may play in a line, in order of preference. */
const STAND_INS: Record<JoueurPositionGroup, readonly JoueurPositionGroup[]> = {
  goalkeeper: ['unknown', 'defender'],
  defender: ['unknown', 'midfielder'],
  midfielder: ['unknown', 'defender', 'forward'],
  forward: ['unknown', 'midfielder'],
  unknown: [],
};

/** The group of each place of the formation, the goalkeeper's first. */
export const groupsByPlace = (formation: string): JoueurPositionGroup[] =>
  parseFormationLines(formation).flatMap((count, line, lines) =>
    Array.from({ length: count }, () => formationLinePositionGroup(line, lines.length)),
  );

export interface ChosenStarter {
  uid: string;
  position_label: string;
}

/** Fewer than the formation has places when too few members can play. */
export function selectStartingXiByPosition(cards: readonly Rated[], formation: string): ChosenStarter[] {
  // Doubtful members may start. They lose no rank for it beyond what their scores already say.
  const eligible = cards.filter(({ availability }) => availability === 'available' || availability === 'doubtful');
  const fittest = sortByFitness(eligible).map(card => ({ card, group: groupOf(card) }));
  // Holds the card objects themselves and is shared by all places, so a member chosen for one line
  // is gone for the next.
  const left = new Set(eligible);
  const firstOf = (wanted: JoueurPositionGroup) =>
    fittest.find(({ card, group }) => group === wanted && left.has(card))?.card;
  return groupsByPlace(formation).flatMap(group => {
    const wanted = [group, ...STAND_INS[group]];
    const chosen = wanted.map(firstOf).find(Boolean) ?? eligible.find(card => left.has(card));
    if (!chosen) return [];
    left.delete(chosen);
    // The label is the member's own position, even in another line. A defender standing in for the
    // goalkeeper stays "Défenseur".
    return [{ uid: chosen.uid, position_label: chosen.position?.trim() || defaultLabelForGroup(group) }];
  });
}

/** The same members, each line's own first. Ids without a card are dropped, and nobody is added. */
export function orderUidsByFormationPositions(
  uids: readonly string[],
  cards: readonly Rated[],
  formation: string,
): string[] {
  const cardOf = new Map(cards.map(card => [card.uid, card]));
  // Repeated uids are merged and unknown ones vanish here, so the result can be shorter than the
  // input.
  let left = [...new Set(uids)].flatMap(uid => cardOf.get(uid) ?? []);
  const placed = parseFormationLines(formation).flatMap((count, line, lines) => {
    const group = formationLinePositionGroup(line, lines.length);
    const fittest = sortByFitness(left);
    const isOwn = (card: Rated) => groupOf(card) === group;
    // Own players first, then the others by fitness, without the ranking of `STAND_INS`. If no
    // goalkeeper is listed, the fittest member takes the first place.
    const chosen = [...fittest.filter(isOwn), ...fittest.filter(card => !isOwn(card))].slice(0, count);
    // Has to happen before the next line is filled, or the same member would be placed twice.
    left = left.filter(card => !chosen.includes(card));
    return chosen;
  });
  // Those beyond the formation's places follow at the end in their given order, so nobody with a
  // card is lost.
  return [...placed, ...left].map(({ uid }) => uid);
}
