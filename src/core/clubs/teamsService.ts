import {
  arrayRemove,
  arrayUnion,
  type DocumentData,
  type FieldValue,
  limit,
  serverTimestamp,
  type Transaction,
  where,
} from 'firebase/firestore';
import { orEmpty, RecordSet } from '../backend/recordSet';
import { transact } from '../backend/writes';
import { GENERAL_SQUAD, type Team, type TeamGenderScope, teamFromFirestore } from '../records/team';
import { categoryNamedIn } from '../spaces/footballCategories';

export interface NewTeam {
  club_id: string;
  name: string;
  category?: string;
  gender_scope?: TeamGenderScope;
  coach_uids?: string[];
  season_id?: string;
  is_default?: boolean;
}

const MAX_TEAMS = 40;

/** A team without a category has the one that its name tells. */
function readTeam(id: string, data: DocumentData): Team {
  const team = teamFromFirestore(id, data);
  return { ...team, category: team.category || categoryNamedIn(team.name) };
}

const teamRecords = new RecordSet('teams', readTeam);

const teamFields = (team: NewTeam) => ({
  club_id: team.club_id,
  name: team.name.trim(),
  category: team.category?.trim() || null,
  gender_scope: team.gender_scope ?? 'unspecified',
  coach_uids: team.coach_uids ?? [],
  season_id: team.season_id ?? null,
  is_default: team.is_default ?? false,
  created_at: serverTimestamp(),
  updated_at: serverTimestamp(),
});

const getById = (id: string): Promise<Team | undefined> => teamRecords.get(id);

/** Every team. Rejects if the read fails, which must not look like a club without teams. */
export const readTeams = (clubId: string): Promise<Team[]> => teamRecords.find(where('club_id', '==', clubId));

const listByClubId = async (clubId: string): Promise<Team[]> =>
  clubId
    ? orEmpty(teamRecords.find(where('club_id', '==', clubId), limit(MAX_TEAMS)), '[teamsService] listByClubId')
    : [];

/** For commands: rejects if the read fails, which must not look like a club without teams. */
export async function readDefaultTeam(clubId: string): Promise<Team | undefined> {
  if (!clubId) return undefined;
  const ofClub = where('club_id', '==', clubId);
  const [flagged] = await teamRecords.find(ofClub, where('is_default', '==', true), limit(1));
  return flagged ?? (await teamRecords.find(ofClub, limit(1)))[0];
}

const getDefaultTeam = (clubId: string): Promise<Team | undefined> =>
  readDefaultTeam(clubId).catch(failure => {
    console.warn('[teamsService] getDefaultTeam:', failure);
    return undefined;
  });

async function ensureDefaultTeam(clubId: string, clubName?: string): Promise<Team> {
  const found = await readDefaultTeam(clubId);
  if (found) return found;
  const name = clubName ? `${clubName}. ${GENERAL_SQUAD}` : GENERAL_SQUAD;
  // A fixed id, which the access rules reserve for the club, so that two phones that both found no
  // team create only one.
  return teamRecords.add(teamFields({ club_id: clubId, name, is_default: true }), `${clubId}_default`);
}

const create = (team: NewTeam): Promise<Team> => teamRecords.add(teamFields(team));

const changeCoaches = (teamId: string, change: FieldValue): Promise<void> =>
  transact(async tx => {
    if (!(await teamRecords.getIn(tx, teamId))) throw new Error('Équipe introuvable');
    tx.update(teamRecords.at(teamId), { coach_uids: change, updated_at: serverTimestamp() });
  });

/** With the membership that ends. Nothing is read, so that it also works for a coach who was taken off meanwhile. */
export function dropCoachWithin(tx: Transaction, teamId: string, uid: string): void {
  tx.update(teamRecords.at(teamId), { coach_uids: arrayRemove(uid), updated_at: serverTimestamp() });
}

const assignCoach = (teamId: string, uid: string): Promise<void> => changeCoaches(teamId, arrayUnion(uid));
const removeCoach = (teamId: string, uid: string): Promise<void> => changeCoaches(teamId, arrayRemove(uid));

export const teamsService = {
  getById,
  listByClubId,
  getDefaultTeam,
  ensureDefaultTeam,
  create,
  assignCoach,
  removeCoach,
};
