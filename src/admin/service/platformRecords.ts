/** The other records of the platform that operators list, close and delete. */

import { limit, serverTimestamp, where } from 'firebase/firestore';
import { adminAuditService } from '@/core/audit/adminAuditService';
import { documentAt } from '@/core/backend/documentAt';
import { requireDb } from '@/core/backend/documents';
import { callFunction } from '@/core/backend/functions';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type PlatformConfigPatch, platformConfigService } from '@/core/config/platformConfigService';
import { clubAnnouncementFromFirestore } from '@/core/records/clubAnnouncement';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { membershipFromFirestore } from '@/core/records/membership';
import {
  applicationFromFirestore,
  type RecruitmentPostStatus,
  recruitmentPostFromFirestore,
} from '@/core/records/recruitment';
import { shopOrderFromFirestore } from '@/core/records/shopOrder';
import { fundingGoalFromFirestore, sponsorOfferFromFirestore } from '@/core/records/sponsoring';
import { type StageOfferStatus, stageApplicationFromFirestore, stageOfferFromFirestore } from '@/core/records/stage';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { statsService } from '@/services/recruitment/statsService';
import {
  betaEntryFromFirestore,
  cameraSummaryFromFirestore,
  teamSummaryFromFirestore,
  tournamentSummaryFromFirestore,
} from './adminRecords';
import { listNewest, listTop } from './listing';

/**
 * Makes a delete operation for one collection, to be exposed below under its own name. It doesn't
 * read the record first, and Firestore accepts the deletion of a missing one, so deleting twice is
 * no error. It writes no audit entry either: a caller who needs one logs it, as the publications
 * do.
 */
const deleteIn =
  (collection: string) =>
  async (id: string): Promise<void> => {
    requireDb();
    // `void` drops what `tx.delete` returns, so the callback resolves to nothing.
    await transact(async (tx, db) => void tx.delete(documentAt(db, collection, id)));
  };

/**
 * The counterpart of `deleteIn` for a change of status. `Status` is named where the operation is
 * made, which limits at compile time what callers may pass. An update touches only these two
 * fields, and Firestore refuses it for a record that doesn't exist, so it can't create a
 * half-filled one.
 */
const setStatusIn =
  <Status extends string>(collection: string) =>
  async (id: string, status: Status): Promise<void> => {
    requireDb();
    await transact(
      async (tx, db) => void tx.update(documentAt(db, collection, id), { status, updated_at: serverTimestamp() }),
    );
  };

/**
 * Teams and cameras are read through a record set with nothing but a limit, so their lists below
 * ask for no particular order, unlike the others.
 */
const teams = new RecordSet('teams', teamSummaryFromFirestore);
const cameras = new RecordSet('club_cameras', cameraSummaryFromFirestore);

/**
 * The waiting list is listed directly, but decisions on it are left to server functions, each
 * called with the entry's id alone. The region has to be the one where these functions are
 * deployed, or the call doesn't reach them.
 */
const askForEntry = (name: string) => (entryId: string) => callFunction(name, { entryId }, 'europe-west1');

export const adminPlatformRecords = {
  // Each list has its own default limit, so a call without `max` is still bounded.
  listAllApplications: (max = 100) => listNewest('recruitment_applications', max, applicationFromFirestore),
  listAllClubAnnouncements: (max = 100) => listNewest('club_announcements', max, clubAnnouncementFromFirestore),
  // Ordered by when the event starts and not by when it was created. `by` names the stored field
  // and `rankOf` gives the same value from the record once read, so the two have to be changed
  // together.
  listAllTeamEvents: (max = 80) =>
    listTop('team_events', max, { read: teamEventFromFirestore, by: 'starts_at', rankOf: event => event.starts_at }),
  listAllFriendlyMatches: (max = 80) =>
    listTop('friendly_matches', max, { read: friendlyMatchFromFirestore, by: 'date', rankOf: match => match.date }),
  listAllRecruitmentPosts: (max = 80) => listNewest('recruitment_posts', max, recruitmentPostFromFirestore),
  listAllSponsorOffers: (max = 80) => listNewest('sponsor_offers', max, sponsorOfferFromFirestore),
  // The goals that have raised the most come first: of 300, 900 and 600 euros, a limit of two
  // keeps 900 and 600.
  listAllFundingGoals: (max = 80) =>
    listTop('club_funding_goals', max, {
      read: fundingGoalFromFirestore,
      by: 'raised_amount_eur',
      rankOf: goal => goal.raised_amount_eur,
    }),
  // Only memberships that still wait for an answer, ranked by the date of the request.
  listPendingMemberships: (max = 100) =>
    listTop('memberships', max, {
      read: membershipFromFirestore,
      by: 'requested_at',
      rankOf: membership => membership.requested_at,
      filter: where('status', '==', 'pending'),
    }),
  listAllStageOffers: (max = 80) => listNewest('stage_offers', max, stageOfferFromFirestore),
  listAllStageApplications: (max = 100) => listNewest('stage_applications', max, stageApplicationFromFirestore),
  listAllTeams: (max = 120) => teams.find(limit(max)),
  listAllTournaments: (max = 80) => listNewest('tournaments', max, tournamentSummaryFromFirestore),
  listAllClubCameras: (max = 120) => cameras.find(limit(max)),
  listShopOrders: (max = 100) => listNewest('shop_orders', max, shopOrderFromFirestore),
  listBetaWaitlist: (max = 100) => listNewest('beta_waitlist', max, betaEntryFromFirestore),

  deleteApplication: deleteIn('recruitment_applications'),
  deleteClubAnnouncement: deleteIn('club_announcements'),
  deleteTeamEvent: deleteIn('team_events'),
  deleteFriendlyMatch: deleteIn('friendly_matches'),
  deleteRecruitmentPost: deleteIn('recruitment_posts'),
  deleteSponsorOffer: deleteIn('sponsor_offers'),
  deleteFundingGoal: deleteIn('club_funding_goals'),
  deleteStageOffer: deleteIn('stage_offers'),
  deleteStageApplication: deleteIn('stage_applications'),
  deleteTeam: deleteIn('teams'),
  deleteTournament: deleteIn('tournaments'),
  updateRecruitmentPost: setStatusIn<RecruitmentPostStatus>('recruitment_posts'),
  updateStageOfferStatus: setStatusIn<StageOfferStatus>('stage_offers'),
  updateShopOrderStatus: setStatusIn('shop_orders'),

  approveBetaWaitlistEntry: askForEntry('adminApproveBetaAccess'),
  rejectBetaWaitlistEntry: askForEntry('adminRejectBetaAccess'),
  resendBetaWelcomeEmail: askForEntry('adminResendBetaWelcomeEmail'),
  deleteBetaWaitlistEntry: askForEntry('adminDeleteBetaWaitlistEntry'),

  getPlatformConfig: platformConfigService.getConfig,
  // Saved first and logged second, so a configuration that couldn't be saved leaves no entry
  // saying that it was. The two are separate writes and not one transaction. The entry tells who
  // changed the configuration, but not which values.
  async updatePlatformConfig(patch: PlatformConfigPatch, actorUid: string, actorEmail?: string): Promise<void> {
    await platformConfigService.saveConfig(patch, actorUid);
    await adminAuditService.log({
      action: 'platform_config_updated',
      actor_uid: actorUid,
      actor_email: actorEmail,
      target_type: 'platform_config',
      target_id: 'main',
      summary: 'Configuration plateforme mise à jour',
    });
  },
  refreshPublicStats: statsService.refreshAndPublishRecruitmentStats,
};
