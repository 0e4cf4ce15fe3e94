/** A document of `player_pulse`: what the leaderboard shows of a player, under the player's user id. */
import { keptText, type Stored, toDate, toNumber, toText } from './read';

export interface PlayerPulseEntry {
  uid: string;
  /** Of a minor, the first name and an initial. */
  display_name: string;
  city?: string;
  level?: string;
  category?: string;
  club_id?: string;
  /** The mean rating of the latest rated matches. */
  pulse_avg: number;
  matches_count: number;
  goals: number;
  assists: number;
  motm_count: number;
  updated_at: Date;
}

export const playerPulseFromFirestore = (uid: string, data: Stored): PlayerPulseEntry => ({
  uid,
  display_name: toText(data.display_name),
  city: keptText(data.city),
  level: keptText(data.level),
  category: keptText(data.category),
  club_id: keptText(data.club_id),
  pulse_avg: toNumber(data.pulse_avg),
  matches_count: toNumber(data.matches_count),
  goals: toNumber(data.goals),
  assists: toNumber(data.assists),
  motm_count: toNumber(data.motm_count),
  updated_at: toDate(data.updated_at),
});
