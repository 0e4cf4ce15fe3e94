/**
 * The federation's directory and fixtures. This set is a demonstration: nothing is fetched and nothing is imported. The
 * real directory would answer the same three questions.
 */

/** What screens say beside everything that comes from here. */
export const DEMONSTRATION = 'Démonstration : aucun match n’est ajouté à votre planning.';

export interface FederationClub {
  id: string;
  name: string;
  city: string;
  /**
   * The search draws an image only when this is non-empty, and otherwise an empty frame of the
   * same size, so the names stay aligned.
   */
  logoUrl: string;
}

export type FederationCategory = 'Seniors' | 'Jeunes' | 'Féminines';

export interface FederationChampionship {
  id: string;
  clubId: string;
  name: string;
  division: string;
  poule: string;
  categoryTag: FederationCategory;
  /**
   * A single entry lets the drawer start without asking which team; two or more make it ask.
   */
  teamsAvailable: readonly string[];
}

export interface FederationSyncResult {
  importedCount: number;
  nextMatchStr: string;
}

const SEARCH_MS = 500;
const CHAMPIONSHIPS_MS = 400;
const STEP_MS = 400;
/**
 * Not a divisor of 100, so the last step is cut short: 15, 30, 45, 60, 75, 90, then 100. That is
 * seven waits of 400 ms, about 2.8 seconds.
 */
const STEP_PERCENT = 15;

/**
 * The tuple type promises at least one club, which lets callers read the first one without
 * checking for undefined.
 */
export const FEDERATION_CLUBS: readonly [FederationClub, ...FederationClub[]] = [
  { id: 'fed-club-1', name: 'AS VALSERRE', city: 'Valserre', logoUrl: '' },
  { id: 'fed-club-2', name: 'FC MONTREVEL', city: 'Montrevel', logoUrl: '' },
];

/**
 * Every championship row below belongs to this first club, so any other id gets an empty list.
 */
const [{ id: clubId }] = FEDERATION_CLUBS;

// biome-ignore format: a table reads best with one row a line
const CHAMPIONSHIPS: readonly FederationChampionship[] = [
  { id: 'c1', clubId, name: 'Régional 1', division: 'R1', poule: 'Poule A', categoryTag: 'Seniors', teamsAvailable: ['Équipe 1', 'Équipe 2'] },
  { id: 'c2', clubId, name: 'U16', division: 'D1', poule: 'Poule Unique', categoryTag: 'Jeunes', teamsAvailable: ['Équipe 1'] },
  { id: 'c3', clubId, name: 'Féminines R2', division: 'R2', poule: 'Poule B', categoryTag: 'Féminines', teamsAvailable: ['Équipe 1'] },
];

const after = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

export const federationService = {
  /** By name or town. */
  async searchClubs(query: string): Promise<FederationClub[]> {
    // The wait comes before the test for an empty query, so an empty search also takes half a
    // second to answer.
    await after(SEARCH_MS);
    const wanted = query.toLowerCase();
    if (!wanted) return [];
    // Matches any part of either text regardless of case: "val" finds AS VALSERRE, and "trev"
    // finds FC MONTREVEL.
    return FEDERATION_CLUBS.filter(({ name, city }) => [name, city].some(text => text.toLowerCase().includes(wanted)));
  },

  async getClubChampionships(ofClub: string): Promise<FederationChampionship[]> {
    await after(CHAMPIONSHIPS_MS);
    return CHAMPIONSHIPS.filter(championship => championship.clubId === ofClub);
  },

  async triggerSync(
    _clubId: string,
    _championshipId: string,
    _teamLabel: string,
    onProgress: (percent: number) => void,
  ): Promise<FederationSyncResult> {
    // The loop has no update clause because progress moves in the body, after the wait. The
    // callback therefore never receives 0, and its last value is exactly 100, just before the
    // result is returned.
    for (let progress = 0; progress < 100; ) {
      await after(STEP_MS);
      progress = Math.min(100, progress + STEP_PERCENT);
      onProgress(progress);
    }
    return { importedCount: 18, nextMatchStr: 'Dim 12 Nov. • 15h00 vs FC Montrevel' };
  },
};
