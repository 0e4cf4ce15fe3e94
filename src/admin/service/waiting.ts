/** What waits for an operator: the newest of each kind, and how many there are in all. */
import { and, documentId, or, type QueryFilterConstraint, where } from 'firebase/firestore';
import { accounts } from '@/core/accounts/accountRecords';
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { ROLES_REQUIRING_VERIFICATION } from '@/core/accounts/verification';
import { findForAll } from '@/core/backend/findForAll';
import { RecordSet } from '@/core/backend/recordSet';
import { clubFromFirestore } from '@/core/records/club';
import { membershipFromFirestore } from '@/core/records/membership';
import { type User, userFromFirestore } from '@/core/records/user';
import { communityReelFromFirestore } from '@/services/reels/communityReel';
import { parseReelIdFromBookmark } from '@/services/reels/reelSeeds';
import { paymentRequestFromFirestore, type ReelReport, reelReportFromFirestore } from './adminRecords';
import { countRecords, readPage } from './pages';

const pending = (field = 'status') => where(field, '==', 'pending');

const playerWhose = (...filters: QueryFilterConstraint[]) => and(where('role', '==', 'player'), ...filters);

/** The same accounts as `userNeedsAdminVerificationReview`. */
export const ACCOUNTS_TO_REVIEW = or(
  and(
    where('role', 'in', ['player', ...ROLES_REQUIRING_VERIFICATION]),
    where('verification_status', '==', 'PENDING'),
    where('onboarding_documents_submitted', '==', true),
  ),
  playerWhose(pending('player_verification.identity.status')),
  playerWhose(pending('player_verification.club_license.status')),
  playerWhose(
    pending('player_verification.parental_consent.status'),
    where('verification_status', 'in', ['NOT_REQUIRED', 'PENDING', 'VERIFIED']),
  ),
  and(
    where('role', '==', 'sponsor'),
    where('is_verified', '==', false),
    where('verification_status', 'in', ['NOT_REQUIRED', 'PENDING']),
  ),
);

/** Filing a proof stamps the account, also an old one that has no date of creation. */
export const readAccountsToReview = (size: number, keep: (user: User) => boolean = userNeedsAdminVerificationReview) =>
  readPage('users', {
    read: userFromFirestore,
    by: 'updated_at',
    filter: ACCOUNTS_TO_REVIEW,
    keep,
    size,
  });

/** Exact, however few of them are listed. */
export async function countWaiting() {
  const [verification, reel, report, payment, memberships, invitations] = await Promise.all([
    countRecords('users', ACCOUNTS_TO_REVIEW),
    countRecords('community_reels', and(pending())),
    countRecords('reel_reports'),
    countRecords('team_payment_requests', and(pending())),
    countRecords('memberships', and(pending())),
    countRecords('memberships', and(pending(), where('invited_by_uid', '>', ''))),
  ]);
  return { verification, reel, report, payment, membership: memberships - invitations };
}

const reels = new RecordSet('community_reels', communityReelFromFirestore);
const clubs = new RecordSet('clubs', clubFromFirestore);

/** The videos that reports are about. The address in a report is the reporter's word, so it must be in a profile. */
async function readReported(reports: readonly ReelReport[]) {
  const reelIds = reports.map(({ bookmark_key }) => parseReelIdFromBookmark(bookmark_key) ?? '');
  const addresses = reports.filter((_, place) => !reelIds[place]).map(({ source_url }) => source_url);
  const [reported, authors] = await Promise.all([
    findForAll(reelIds, some => reels.find(where(documentId(), 'in', some))),
    findForAll(addresses, some => accounts.find(where('profile.highlight_video_urls', 'array-contains-any', some))),
  ]);
  return { reported, authors };
}

/** `size` is the most of each kind. */
export async function readWaiting(size: number) {
  const [counts, waitingUsers, pendingReels, reelReports, payments, memberships] = await Promise.all([
    countWaiting(),
    readAccountsToReview(size),
    readPage('community_reels', { read: communityReelFromFirestore, by: 'created_at', filter: and(pending()), size }),
    readPage('reel_reports', { read: reelReportFromFirestore, by: 'created_at', size }),
    readPage('team_payment_requests', {
      read: paymentRequestFromFirestore,
      by: 'created_at',
      filter: and(pending()),
      size,
    }),
    readPage('memberships', {
      read: membershipFromFirestore,
      by: 'requested_at',
      filter: and(pending()),
      // Anybody can found a club and invite somebody else's player, so an invitation waits for the player alone.
      keep: membership => !membership.invited_by_uid,
      size,
    }),
  ]);
  const [{ reported, authors }, joined] = await Promise.all([
    readReported(reelReports.rows),
    findForAll(
      memberships.rows.map(({ club_id }) => club_id),
      some => clubs.find(where(documentId(), 'in', some)),
    ),
  ]);
  const once = <Row>(rows: readonly Row[], idOf: (row: Row) => string) => [
    ...new Map(rows.map(row => [idOf(row), row])).values(),
  ];
  return {
    counts,
    /** Also the authors of reported videos. */
    users: once([...waitingUsers.rows, ...authors], ({ uid }) => uid),
    /** Also those that were reported. */
    communityReels: once([...pendingReels.rows, ...reported], ({ id }) => id),
    reelReports: reelReports.rows,
    payments: payments.rows,
    memberships: memberships.rows,
    clubsById: new Map(joined.map(({ id, name }) => [id, name])),
  };
}
export type Waiting = Awaited<ReturnType<typeof readWaiting>>;
