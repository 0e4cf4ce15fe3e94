/** What the face of a rating card shows, by role. */
import { clamp, round } from '@/core/numbers';
import type { KorvelCard, PlayerKorvelCard } from './korvelCard';
import { positionShort } from './positionShort';

/**
 * The label comes first and doubles as the React key in a grid.
 */
export type CardStat = readonly [label: string, value: number];

/**
 * Rounds before it limits, so the result is a whole number from 40 to 99. An overall of 45 would
 * give a defending value of 35, which becomes 40.
 */
export const clampStat = (value: number): number => clamp(round(value), 40, 99);

/** For the card and for every radar. They follow from the rating, and are no measurements. */
export const attributesOfCard = ({ overall, goals, assists }: PlayerKorvelCard) => ({
  pace: clampStat(overall - 2),
  shooting: clampStat(overall - 6 + goals),
  passing: clampStat(overall - 4 + assists),
  dribbling: clampStat(overall - 1),
  defending: clampStat(overall - 10),
  physical: clampStat(overall - 3),
});

/** Three for each column. */
export function faceStatsOf(card: PlayerKorvelCard): [left: CardStat[], right: CardStat[]] {
  // With an overall of 60, 5 goals and 3 assists, shooting is 60 - 6 + 5 = 59 and passing is 60 -
  // 4 + 3 = 59.
  const { pace, shooting, passing, dribbling, defending, physical } = attributesOfCard(card);
  return [
    [
      ['PAC', pace],
      ['SHO', shooting],
      ['PAS', passing],
    ],
    [
      ['DRI', dribbling],
      ['DEF', defending],
      ['PHY', physical],
    ],
  ];
}

/**
 * The order matters, as the preview cuts the list after the third entry. "PAS" means assists here,
 * but passing on the card's face.
 */
export const seasonStatsOf = (card: PlayerKorvelCard): CardStat[] => [
  ['MAT', card.matches],
  ['BUT', card.goals],
  ['PAS', card.assists],
  ['NOT', card.overall],
  ['POT', card.potential],
  ['MIN', card.minutesPlayed],
];

export interface CardFace {
  rating: number;
  /** A player's position, abbreviated, or the code of another role. */
  code: string;
  name: string;
}

/**
 * Each role takes its rating from a different field, so ratings of different roles can't be
 * compared.
 */
export function faceOf(card: KorvelCard): CardFace {
  switch (card.role) {
    case 'player':
      return { rating: card.overall, code: positionShort(card.primaryPosition) ?? '—', name: card.lastName };
    case 'coach':
      // Takes the last word, so "Nicolas Ferrand" becomes "Ferrand".
      return { rating: card.reputation, code: 'COA', name: card.displayName.split(' ').at(-1) ?? '' };
    case 'supporter':
      // Thirty points make one step: 1000 points give 33, and 2970 or more give 99.
      return { rating: Math.min(99, round(card.points / 30)), code: 'FAN', name: card.displayName };
    case 'sponsor':
      return { rating: 99, code: 'SPN', name: card.company };
    case 'team':
      // The limit of 99 is reached with 39 players.
      return { rating: Math.min(99, 60 + card.playersCount), code: 'EQ', name: card.category };
    case 'club':
      // "3e place" gives 3; a missing label, or one without digits, gives 80.
      return { rating: Number(/\d+/.exec(card.standingLabel ?? '')?.[0] ?? 80), code: 'CLB', name: card.displayName };
  }
}
