/** What a row of any table counts, in a tournament's pool as in a league. */
import { type Stored, toNumber } from './read';

export interface Tally {
  played: number;
  won: number;
  drawn: number;
  lost: number;
  goals_for: number;
  goals_against: number;
  points: number;
}

export const mapTally = (row: Stored): Tally => ({
  played: toNumber(row.played),
  won: toNumber(row.won),
  drawn: toNumber(row.drawn),
  lost: toNumber(row.lost),
  goals_for: toNumber(row.goals_for),
  goals_against: toNumber(row.goals_against),
  points: toNumber(row.points),
});
