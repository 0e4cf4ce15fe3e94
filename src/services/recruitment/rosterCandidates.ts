/** Reads those of a club's players who could fill a gap. A club may have hundreds, so the backend looks for them. */
import { limit, where } from 'firebase/firestore';
import { cards } from '@/core/accounts/accountRecords';
import { membershipRecords } from '@/core/accounts/membershipRecords';
import type { PublicUser } from '@/core/accounts/publicUser';
import { findForAll } from '@/core/backend/findForAll';
import { UNASSIGNED_TEAM_ID } from '@/core/records/membership';
import { ROSTER_POSITION_LABELS, type RosterNeed } from '@/core/records/rosterBoard';
import { PLAYER_CATEGORIES, PLAYER_CATEGORIES_WOMEN, PLAYER_POSITIONS } from '@/core/spaces/footballCategories';
import { MAX_CANDIDATES, matchesCategory, matchesPosition } from './rosterMatching';

const MOST_READ = 30;
/** What one query may combine: each position with each category. */
const MOST_CATEGORIES = 10;

export interface Candidates {
  players: readonly PublicUser[];
  /** In which team each plays now, by user id. */
  teamOf: ReadonlyMap<string, string>;
}

/** Players of the position first; those of the category fill up the list. */
export async function readCandidates({ club_id, position, category }: RosterNeed): Promise<Candidates> {
  const ofClub = [
    where('profile.club_id', '==', club_id),
    where('role', '==', 'player'),
    where('is_active', '==', true),
  ];
  const positions = [...PLAYER_POSITIONS, ROSTER_POSITION_LABELS[position]].filter(name =>
    matchesPosition(position, name),
  );
  const categories = [category, ...PLAYER_CATEGORIES, ...PLAYER_CATEGORIES_WOMEN].filter(name =>
    matchesCategory(category, name),
  );
  const near = where('profile.category', 'in', [...new Set(categories)].slice(0, MOST_CATEGORIES));
  const fitting = await cards.find(
    ...ofClub,
    near,
    where('profile.position', 'in', [...new Set(positions)]),
    limit(MOST_READ),
  );
  const others = fitting.length < MAX_CANDIDATES ? await cards.find(...ofClub, near, limit(MOST_READ)) : [];
  const players = [...new Map([...fitting, ...others].map(card => [card.uid, card])).values()];
  const memberships = await findForAll(
    players.map(({ uid }) => uid),
    some =>
      membershipRecords.find(
        where('club_id', '==', club_id),
        where('status', '==', 'active'),
        where('player_uid', 'in', some),
      ),
  );
  const placed = memberships.filter(({ team_id }) => team_id && team_id !== UNASSIGNED_TEAM_ID);
  return { players, teamOf: new Map(placed.map(({ player_uid, team_id }) => [player_uid, team_id])) };
}
