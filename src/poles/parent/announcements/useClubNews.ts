/*
 * Reads a child's pending memberships, club and announcements as one value that loads, fails and
 * reloads together.
 */
import { readMembershipsBy } from '@/core/accounts/membershipRecords';
import { isInvitation } from '@/core/clubs/affiliation';
import { clubsService } from '@/core/clubs/clubsService';
import type { Membership } from '@/core/records/membership';
import { useLatest } from '@/core/useLatest';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';

export interface WaitingMembership {
  id: string;
  isInvited: boolean;
  clubName?: string;
}

/**
 * A club that is not found leaves the name undefined, and the membership is still listed.
 */
const withClubName = async (membership: Membership): Promise<WaitingMembership> => ({
  id: membership.id,
  isInvited: isInvitation(membership),
  clubName: (await clubsService.getById(membership.club_id))?.name,
});

async function readNews(childUid: string, clubId?: string) {
  // The reads run side by side, and one failure fails them all. Without a club id, the club is
  // undefined and the announcements are an empty list, with no request made for either.
  const [waiting, club, announcements] = await Promise.all([
    readMembershipsBy('player_uid', childUid, 'pending').then(found => Promise.all(found.map(withClubName))),
    clubId ? clubsService.getById(clubId) : undefined,
    clubId ? clubAnnouncementsService.listForChild(childUid, clubId) : [],
  ]);
  return { waiting, club, announcements };
}

/** A child's club with its announcements, and the clubs that the child may soon belong to. */
export function useClubNews(childUid: string, clubId?: string) {
  // readNews stands outside the hook, so it is the same function on every render.
  const news = useLatest(readNews, childUid, clubId);
  useReloadOnReturn(news);
  return news;
}
