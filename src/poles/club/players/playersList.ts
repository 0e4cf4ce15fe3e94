/** What the players' pane lists, from the club's records. */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { Membership } from '@/core/records/membership';
import { plural } from '@/i18n/format';

export type ClubPlayersFilter = 'all' | 'active' | 'pending';

/**
 * `player` stays undefined when the person isn't among those read; `name` is filled in any case,
 * so a row can be drawn without the record.
 */
export interface PendingMembershipEntry {
  membership: Membership;
  player?: PublicUser;
  name: string;
}

interface Counts {
  visibleCount: number;
  pendingCount: number;
  activeCount: number;
}

const counted = (count: number, word: string) => `${count} ${plural(count, word)}`;

/**
 * The first case that fits wins: waiting requests, then active players, then visible profiles.
 * Counts of 1, 0 and 12 give "12 actifs · 1 affiché"; with one request waiting, the 12 would not
 * be mentioned.
 */
export function resolveClubPlayersSubtitle({ visibleCount, pendingCount, activeCount }: Counts): string {
  const profiles = counted(visibleCount, 'profil');
  if (pendingCount > 0) return `${profiles} · ${counted(pendingCount, 'adhésion')} en attente`;
  if (activeCount > 0) return `${counted(activeCount, 'actif')} · ${counted(visibleCount, 'affiché')}`;
  return visibleCount > 0 ? profiles : 'Effectif & adhésions';
}

/** Requests and invitations that nobody has settled yet. */
export const listPendingMembershipPlayers = ({
  memberships,
  playersByUid,
}: {
  memberships: readonly Membership[];
  playersByUid: ReadonlyMap<string, PublicUser>;
}): PendingMembershipEntry[] =>
  memberships
    .filter(({ status }) => status === 'pending')
    .map(membership => {
      const player = playersByUid.get(membership.player_uid);
      // `||` and not `??`, so that a name of only spaces, empty once trimmed, also moves on to the
      // next source.
      return { membership, player, name: player?.display_name.trim() || membership.player_name.trim() || 'Joueur' };
    });
