import {
  competitionFixtureFromFirestore,
  playerCompetitionStatsFromFirestore,
} from '@/core/records/competitionResults';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { storeClub } from './clubs';
import type { Kit } from './kit';

/** The fields that place a record in the stored season. */
export const IN_SEASON = { season_id: 'season', competition_id: 'league' };
export const KICKOFF = new Date('2026-09-05T15:00:00+02:00');

/** The competition "league" and its season "season", with one team of each club, which bears the club's id. */
export function storeSeason(kit: Kit, organizer: string, clubs = ['lyon', 'paris'], over: PlainRecord = {}): void {
  const { records } = kit.backend;
  records.set('competitions/league', { name: 'Ligue', organizer_uids: [organizer], created_by: organizer });
  records.set('competition_seasons/season', {
    competition_id: 'league',
    organizer_uids: [organizer],
    status: 'draft',
    starts_at: KICKOFF,
    ...over,
  });
  for (const club of clubs) {
    storeClub(kit, club);
    records.set(`competition_teams/${club}`, { ...IN_SEASON, club_id: club, display_name: club });
  }
}

const LYON_AGAINST_PARIS = {
  ...IN_SEASON,
  matchday: 3,
  home_team_id: 'lyon',
  away_team_id: 'paris',
  home_name: 'Lyon',
  away_name: 'Paris',
  kickoff_at: KICKOFF,
  status: 'scheduled',
  home_score: null,
  away_score: null,
  team_event_id: null,
  source: 'korvel',
};

/** Lyon hosts Paris; not played yet, unless `over` says otherwise. */
export function storeFixture(kit: Kit, id: string, over: PlainRecord = {}): void {
  kit.backend.records.set(`competition_fixtures/${id}`, { ...LYON_AGAINST_PARIS, ...over });
}

export const scored = (home_score: number | null, away_score: number | null, status = 'validated') => ({
  status,
  home_score,
  away_score,
});

/** The same fixture and a player's totals as records, for rules that need no backend. */
export const fixtureOf = (over: PlainRecord = {}) =>
  competitionFixtureFromFirestore('derby', { ...LYON_AGAINST_PARIS, ...over });

export const totalsOf = (uid: string, over: PlainRecord = {}) =>
  playerCompetitionStatsFromFirestore(`season_${uid}`, { ...IN_SEASON, uid, display_name: uid, ...over });
