/** A document of `teams`. */
import { anyOf, looseFlag, type Stored, textList, textOnly, toDate, toText } from './read';

export type TeamGenderScope = 'men' | 'women' | 'mixed' | 'unspecified';

/** The end of the name of the team that the first approval creates when a club has none. */
export const GENERAL_SQUAD = 'Effectif général';

export interface Team {
  id: string;
  club_id: string;
  name: string;
  category?: string;
  gender_scope: TeamGenderScope;
  coach_uids: string[];
  season_id?: string;
  /** The club's general squad, for players who have no other team. */
  is_default: boolean;
  created_at: Date;
  updated_at: Date;
}

export const teamFromFirestore = (id: string, data: Stored): Team => ({
  id,
  club_id: toText(data.club_id),
  name: toText(data.name),
  category: textOnly(data.category),
  gender_scope: anyOf<TeamGenderScope>(data.gender_scope) ?? 'unspecified',
  coach_uids: textList(data.coach_uids),
  season_id: textOnly(data.season_id),
  is_default: looseFlag(data.is_default),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});

/** Not just the default team, which may be the first one that the club created itself. */
export const isGeneralSquad = ({ is_default, name }: Team): boolean => is_default && name.endsWith(GENERAL_SQUAD);

/** The teams that screens list: the general squad only while there is no other. */
export const shownTeams = (teams: readonly Team[]): Team[] => {
  const own = teams.filter(team => !isGeneralSquad(team));
  return own.length > 0 ? own : [...teams];
};
