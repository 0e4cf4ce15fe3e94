/** The operations that no pane of the console calls yet. */
import { startKit } from '@tests/kit';
import { adminService } from './adminService';

const kit = startKit();
/**
 * Looks at the raw record behind the service, and gives undefined once it is deleted.
 */
const stored = (path: string) => kit.backend.records.get(path);
beforeEach(() => kit.signIn('admin'));

type Row = { id: string };
/**
 * Each row ties a collection to the two operations that must work on it, so a list or a deletion
 * wired to the wrong collection fails under that collection's name. A new pair is covered by
 * adding a row.
 */
const LISTS: [collection: string, list: (max: number) => Promise<Row[]>, remove: (id: string) => Promise<void>][] = [
  ['recruitment_applications', adminService.listAllApplications, adminService.deleteApplication],
  ['recruitment_posts', adminService.listAllRecruitmentPosts, adminService.deleteRecruitmentPost],
  ['club_announcements', adminService.listAllClubAnnouncements, adminService.deleteClubAnnouncement],
  ['team_events', adminService.listAllTeamEvents, adminService.deleteTeamEvent],
  ['friendly_matches', adminService.listAllFriendlyMatches, adminService.deleteFriendlyMatch],
  ['sponsor_offers', adminService.listAllSponsorOffers, adminService.deleteSponsorOffer],
  ['club_funding_goals', adminService.listAllFundingGoals, adminService.deleteFundingGoal],
  ['stage_offers', adminService.listAllStageOffers, adminService.deleteStageOffer],
  ['stage_applications', adminService.listAllStageApplications, adminService.deleteStageApplication],
  ['tournaments', adminService.listAllTournaments, adminService.deleteTournament],
  ['platform_feed', adminService.listPlatformFeedPosts, adminService.deletePlatformFeedPost],
  ['community_reels', adminService.listCommunityReels, id => adminService.deleteCommunityReel(id)],
];

test.each(LISTS)('%s: the two that come first of three, and one is deleted', async (collection, list, remove) => {
  // The records go in as 3, 1, 2, which is neither rising nor falling, so a list that merely keeps
  // the order of insertion can't pass.
  for (const [id, rank] of [
    ['first', 3],
    ['last', 1],
    ['second', 2],
  ] as const) {
    const date = new Date(2026, 0, rank);
    // One record carries every field that some list is ordered by, all with the same rank. The
    // same three records therefore suit the lists by creation, by start, by date and by amount
    // raised.
    kit.backend.records.set(`${collection}/${id}`, {
      created_at: date,
      starts_at: date,
      date,
      raised_amount_eur: rank,
    });
  }
  // Asking for two of three shows that the order is applied before the limit: ranks 3 and 2 stay,
  // rank 1 is cut.
  expect((await list(2)).map(({ id }) => id)).toEqual(['first', 'second']);
  await remove('first');
  // With rank 3 gone, the record that the limit had kept out moves up to second place.
  expect((await list(2)).map(({ id }) => id)).toEqual(['second', 'last']);
});

test('an operator opens the beta programme to somebody who asked', async () => {
  // Stored without a status on purpose: the list must read such an entry as pending.
  kit.backend.records.set('beta_waitlist/b1', { email: 'lea@korvel.test', created_at: new Date() });
  expect(await adminService.listBetaWaitlist()).toMatchObject([{ id: 'b1', status: 'pending' }]);
  await adminService.approveBetaWaitlistEntry('b1');
  expect(await adminService.listBetaWaitlist()).toMatchObject([{ status: 'approved', welcome_email_sent: true }]);
  // The same entry is rejected after its approval, so a decision may be replaced by the opposite
  // one.
  await adminService.rejectBetaWaitlistEntry('b1');
  expect(await adminService.listBetaWaitlist()).toMatchObject([{ status: 'rejected' }]);
  await adminService.deleteBetaWaitlistEntry('b1');
  expect(await adminService.listBetaWaitlist()).toEqual([]);
});

test('news go to everybody unless an audience is named, and an answer of the week can be removed', async () => {
  const news = { author_uid: 'a', author_name: ' Korvel ', title: ' Bonjour ', body: ' À tous ' };
  const id = await adminService.createPlatformFeedNews(news);
  // Neither an audience nor a role was given, so both are defaults here, and the spaces around the
  // title are gone.
  expect(stored(`platform_feed/${id}`)).toMatchObject({ audience: 'all', title: 'Bonjour', author_role: 'club' });

  const answer = 'weekly_questions/2026-W10/responses/lea';
  kit.backend.records.set(answer, { text: 'Non' });
  await adminService.deleteWeeklyQuestionResponse('2026-W10', 'lea', 'admin', undefined, 'Léa');
  expect(stored(answer)).toBeUndefined();
  // The match also requires the array to have one entry, so the deletion is logged once and the
  // news above left nothing in this log.
  expect(kit.storedIn('admin_audit_log')).toMatchObject([{ summary: 'Réponse fil supprimée · Léa' }]);
});

test('conversations are named by their people, and read from the newest messages on', async () => {
  const { records } = kit.backend;
  // The second participant has no stored name, so the label falls back on the first eight
  // characters of the id.
  records.set('message_threads/t1', {
    participant_ids: ['lea', 'zoe-martin-42'],
    participant_names: { lea: 'Léa' },
    updated_at: new Date(),
  });
  for (const minute of [1, 2, 3])
    records.set(`messages/m${minute}`, { thread_id: 't1', created_at: new Date(2026, 0, 1, 0, minute) });
  expect(await adminService.listAllMessageThreads()).toMatchObject([{ label: 'Léa · zoe-mart' }]);
  // The limit keeps the two newest of three, but they come back oldest first, in reading order.
  expect((await adminService.listThreadMessages('t1', 2)).map(({ id }) => id)).toEqual(['m2', 'm3']);
  await adminService.deleteMessageAdmin('m3', 'admin', undefined, 't1');
  expect(stored('messages/m3')).toBeUndefined();
});
