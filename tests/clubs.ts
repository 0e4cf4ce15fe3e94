import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Kit } from './kit';

/** What makes a person of the kit belong to a club: `kit.signIn('coach', inClub('lyon'))`. */
export const inClub = (club_id: string): PlainRecord => ({ profile: { club_id } });

export function storeClub(kit: Kit, id: string, over: PlainRecord = {}): void {
  kit.backend.records.set(`clubs/${id}`, { name: `FC ${id}`, city: 'Lyon', owner_uid: 'founder', ...over });
}

export function storeTeam(kit: Kit, id: string, club_id: string, over: PlainRecord = {}): void {
  kit.backend.records.set(`teams/${id}`, { club_id, name: id, coach_uids: [], is_default: false, ...over });
}

/** A request that waits, unless `over` says otherwise. */
export function storeMembership(kit: Kit, id: string, club_id: string, player_uid: string, over: PlainRecord = {}) {
  const fields = { club_id, player_uid, player_name: 'Léa', team_id: 'unassigned', status: 'pending', ...over };
  kit.backend.records.set(`memberships/${id}`, fields);
}
