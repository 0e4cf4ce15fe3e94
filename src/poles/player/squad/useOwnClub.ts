/*
 * Reads a player's membership, their club and its newest announcements as one value, and reloads
 * it through useReloadOnReturn. The membership decides first which club is meant, then whether
 * announcements may be asked for.
 */
import { readPlayerMemberships } from '@/core/accounts/membershipRecords';
import { isRefusal } from '@/core/backend/failures';
import { currentMembership } from '@/core/clubs/affiliation';
import { clubsService } from '@/core/clubs/clubsService';
import type { Club } from '@/core/records/club';
import type { ClubAnnouncement } from '@/core/records/clubAnnouncement';
import type { Membership } from '@/core/records/membership';
import type { User } from '@/core/records/user';
import { useLatest } from '@/core/useLatest';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { isAmateurPlayerWithoutClub } from '@/kits/player/day/playerDay';
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';

export interface OwnClub {
  /** The active one, or else a request that waits. */
  membership?: Membership;
  club?: Club;
  /** Announcements are for a club's people only. */
  isMember: boolean;
  /** The three newest. */
  announcements: ClubAnnouncement[];
}

const SHOWN = 3;

/** A profile may still name a club that the player has left. */
async function readAnnouncements(clubId: string): Promise<ClubAnnouncement[]> {
  try {
    return await clubAnnouncementsService.listByClub(clubId, SHOWN);
  } catch (failure) {
    // A refusal counts as no announcements, so the club itself still loads. Other failures are
    // thrown on and fail the whole read.
    if (isRefusal(failure)) return [];
    throw failure;
  }
}

async function readOwnClub(uid: string, profileClubId?: string): Promise<OwnClub> {
  const current = currentMembership(await readPlayerMemberships(uid), profileClubId);
  const membership = isAmateurPlayerWithoutClub(undefined, current) ? undefined : current;
  // The membership's club wins over the profile's. With a pending request for B and a profile that
  // names A, B is read, without announcements.
  const clubId = membership?.club_id ?? profileClubId;
  if (!clubId) return { membership, isMember: false, announcements: [] };
  // With no membership left but a club on the profile, the player is taken for a member.
  const isMember = membership ? membership.status === 'active' : true;
  const [club, announcements] = await Promise.all([
    clubsService.getById(clubId),
    isMember ? readAnnouncements(clubId) : [],
  ]);
  return { membership, club, isMember, announcements };
}

export function useOwnClub({ uid, profile }: User) {
  // A null or blank club_id becomes undefined, the one form of "no club" that the reader handles.
  const own = useLatest(readOwnClub, uid, profile.club_id || undefined);
  useReloadOnReturn(own);
  return own;
}
