/** A document of `tournaments`, which holds its teams, pools, matches and tables. */
import {
  anyOf,
  listOf,
  mapOf,
  numericOnly,
  optionalDate,
  optionalText,
  type Stored,
  strictFlag,
  textList,
  toDate,
  toNumber,
  toText,
} from './read';
import { mapTally, type Tally } from './tally';

/** Open for registrations until the pools are drawn. */
export type TournamentStatus = 'open' | 'in_progress';

/**
 * Its id is what pools, fixtures and standing rows refer to, rather than club_id.
 */
export interface TournamentRegistration {
  id: string;
  club_id: string;
  club_name: string;
  captain_uid: string;
  captain_name: string;
  player_uids: string[];
  player_names: string[];
  /**
   * Read on its own from the stored flag: a paid_at or a checkout session doesn't make it true.
   */
  paid: boolean;
  registered_at: Date;
  /** The backend sets this and the time once the entry fee is paid. */
  stripe_checkout_session_id?: string;
  paid_at?: Date;
}

/**
 * Holds only the ids of its registrations; the teams themselves are in the tournament's
 * registrations.
 */
export interface TournamentPool {
  id: string;
  name: string;
  registration_ids: string[];
}

/**
 * Carries both names beside the two registration ids, so a match can be shown without looking up
 * its teams.
 */
export interface TournamentFixture {
  id: string;
  pool_id: string;
  home_registration_id: string;
  away_registration_id: string;
  home_name: string;
  away_name: string;
  /**
   * Null means that no score is stored, which is different from a score of 0.
   */
  home_score: number | null;
  away_score: number | null;
  /**
   * A separate flag, not worked out from the scores: a fixture may hold scores and still not be
   * marked as played.
   */
  played: boolean;
}

/**
 * One team's line in its pool's table: the counts of Tally, with the registration that they belong
 * to.
 */
export interface TournamentStandingRow extends Tally {
  registration_id: string;
  club_name: string;
}

export interface Tournament {
  id: string;
  title: string;
  description?: string;
  city: string;
  starts_at: Date;
  ends_at?: Date;
  /**
   * Falls back to 8 when the document gives no usable number.
   */
  max_teams: number;
  /**
   * In hundredths of a euro or other main unit: 2500 is a fee of 25.00.
   */
  entry_fee_cents: number;
  categories: string[];
  organizer_uid: string;
  organizer_name: string;
  status: TournamentStatus;
  registrations: TournamentRegistration[];
  pools: TournamentPool[];
  fixtures: TournamentFixture[];
  /** By pool id. */
  standings: Record<string, TournamentStandingRow[]>;
  created_at: Date;
  updated_at: Date;
}

/**
 * Takes one entry of the tournament's registrations list, so the id is read from the entry itself
 * and not from a document's name.
 */
const mapTournamentRegistration = (registration: Stored): TournamentRegistration => ({
  id: toText(registration.id),
  club_id: toText(registration.club_id),
  club_name: toText(registration.club_name),
  captain_uid: toText(registration.captain_uid),
  captain_name: toText(registration.captain_name),
  player_uids: textList(registration.player_uids),
  player_names: textList(registration.player_names),
  paid: strictFlag(registration.paid),
  registered_at: toDate(registration.registered_at),
  stripe_checkout_session_id: optionalText(registration.stripe_checkout_session_id),
  paid_at: optionalDate(registration.paid_at),
});

const mapPool = (pool: Stored): TournamentPool => ({
  id: toText(pool.id),
  name: toText(pool.name),
  registration_ids: textList(pool.registration_ids),
});

/**
 * The ?? turns only a missing score into null; a stored 0 stays 0, so a goalless draw reads as 0
 * and 0.
 */
const mapTournamentFixture = (fixture: Stored): TournamentFixture => ({
  id: toText(fixture.id),
  pool_id: toText(fixture.pool_id),
  home_registration_id: toText(fixture.home_registration_id),
  away_registration_id: toText(fixture.away_registration_id),
  home_name: toText(fixture.home_name),
  away_name: toText(fixture.away_name),
  home_score: numericOnly(fixture.home_score) ?? null,
  away_score: numericOnly(fixture.away_score) ?? null,
  played: strictFlag(fixture.played),
});

/**
 * mapTally returns just its seven counts, so other fields stored in the row don't get through.
 * None of its keys is registration_id or club_name, so the spread overwrites neither.
 */
const mapStandingRow = (row: Stored): TournamentStandingRow => ({
  registration_id: toText(row.registration_id),
  club_name: toText(row.club_name),
  ...mapTally(row),
});

/**
 * Everything nested is mapped from this single document, with no further read. Standings take two
 * steps: mapOf goes through the pools, and listOf through the rows of each, so { a: [row1, row2] }
 * gives two mapped rows under "a". The rows keep the order that listOf gives them; nothing is
 * sorted or recounted from the fixtures here.
 */
export const tournamentFromFirestore = (id: string, data: Stored): Tournament => ({
  id,
  title: toText(data.title),
  description: optionalText(data.description),
  city: toText(data.city),
  starts_at: toDate(data.starts_at),
  ends_at: optionalDate(data.ends_at),
  max_teams: toNumber(data.max_teams, 8),
  entry_fee_cents: toNumber(data.entry_fee_cents),
  categories: textList(data.categories),
  organizer_uid: toText(data.organizer_uid),
  organizer_name: toText(data.organizer_name),
  status: anyOf<TournamentStatus>(data.status) ?? 'open',
  registrations: listOf(data.registrations, mapTournamentRegistration),
  pools: listOf(data.pools, mapPool),
  fixtures: listOf(data.fixtures, mapTournamentFixture),
  standings: mapOf(data.standings, rows => listOf(rows, mapStandingRow)),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});
