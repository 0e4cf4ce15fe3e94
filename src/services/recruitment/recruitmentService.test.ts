/*
 * Drives the recruitment service against a test backend, from signing in to the stored records.
 * Posts and applications are either created through the service or placed in the backend directly,
 * and then read back through the service or from the raw records. Reviews are also watched at the
 * function call, since what is sent matters there as much as what is stored. The kit is shared by
 * the whole file, while the tests on applying each begin with a post "p" of their own.
 */
import { inClub } from '@tests/clubs';
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { storeApplication, storePost } from '@tests/market';
import { userOf } from '@tests/people';
import { loseNextAnswer, watchCalls } from '@tests/requests';
import { recruitmentService } from './recruitmentService';

const kit = startKit();
// Several tests silence console.warn; without this the spy would stay in place for the tests after
// them.
afterEach(() => jest.restoreAllMocks());

const ALREADY_APPLIED = 'Vous avez déjà postulé à cette annonce.';
/**
 * Longer than the 20 characters that a letter needs, so that tests about other faults don't fail
 * on its length.
 */
const LETTER = 'Gardien depuis dix ans, libre le soir.';
/**
 * The title is padded on purpose: the stored post must hold the trimmed text, not the draft's.
 */
const TEXTS = { title: ' Gardien ', position: 'Gardien', category: 'Seniors', level: 'R2', city: 'Lyon' };
const postBy = (author_uid: string) => ({ ...TEXTS, author_uid, club_id: 'lyon', club_name: 'FC Lyon' });
const applicationBy = (player_uid: string, cover_letter = LETTER, post_author_uid = 'author') => ({
  post_id: 'p',
  post_author_uid,
  player_uid,
  player_name: 'Léa',
  cover_letter,
});
const ids = (rows: { id: string }[]) => rows.map(({ id }) => id);
const storedApplications = () => kit.storedIn('recruitment_applications');

describe('posts', () => {
  test('are stored open, trimmed and without an empty description', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    const draft = { ...postBy(coach.uid), description: '  ', target_space: 'men' as const };
    const id = await recruitmentService.createPost(draft, storedUser(kit, coach));
    // The strict comparison tells an absent field from one that is undefined, so it proves that
    // the blank description was left out altogether.
    expect(kit.backend.records.get(`recruitment_posts/${id}`)).toStrictEqual({
      ...postBy(coach.uid),
      title: 'Gardien',
      target_space: 'men',
      status: 'OPEN',
      created_at: expect.anything(),
    });
  });

  // The title is empty in each row, yet the first two are refused for their author. Without an
  // author that check is skipped, and the title is the first fault.
  test.each([
    [userOf('player'), 'Votre profil ne peut pas publier d’annonces Mercato.'],
    [userOf('club', { is_verified: false }), 'Vérification requise pour publier une annonce.'],
    [undefined, 'Titre requis.'],
  ])('check their author before their texts: %#', async (author, refusal) => {
    await expect(recruitmentService.createPost({ ...postBy('u'), title: '' }, author)).rejects.toThrow(refusal);
  });

  test('are listed for guests, newest first, while they are open', async () => {
    // Stored out of order, so p3 before p2 can only come from sorting, and the limit of 2 drops
    // p1. The closed post is the newest and would lead the list if its status were ignored.
    for (const day of [1, 3, 2]) storePost(kit, `p${day}`, {}, day);
    storePost(kit, 'closed', { status: 'CLOSED' }, 4);
    expect(ids(await recruitmentService.listOpenPosts(2))).toEqual(['p3', 'p2']);
    // Reading by id doesn't look at the status, so a closed post can still be opened.
    expect(await recruitmentService.getPostById('closed')).toMatchObject({ status: 'CLOSED' });

    const log = jest.spyOn(console, 'warn').mockImplementation();
    // The public list turns a refused query into an empty list and a warning, so the caller gets
    // no error.
    kit.refuseQuery('recruitment_posts');
    expect(await recruitmentService.listOpenPosts()).toEqual([]);
    expect(log).toHaveBeenCalledWith('[recruitmentService] listOpenPosts:', expect.anything());
  });
});

test('an author sees all their open posts, and the applications that wait for an answer', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  storePost(kit, 'own', { author_uid: uid });
  storePost(kit, 'closed', { author_uid: uid, status: 'CLOSED' });
  storePost(kit, 'other', {}, 2);
  // Each record's id is its status, so the id "PENDING" below stands for the application that is
  // still waiting.
  for (const status of ['PENDING', 'REJECTED'])
    kit.backend.records.set(`recruitment_applications/${status}`, { post_id: 'own', player_uid: 'léa', status });
  expect(ids(await recruitmentService.listOpenPostsOf(uid))).toEqual(['own']);
  expect(ids(await recruitmentService.listPendingApplications('own'))).toEqual(['PENDING']);
});

describe('applying', () => {
  // Applying reads the post within its transaction and refuses unless it is open, so "p" has to
  // exist first.
  beforeEach(() => storePost(kit, 'p'));

  test('works once, and says so before any other fault', async () => {
    const { uid } = await kit.signIn('player');
    // Both the role and the empty letter are wrong here; the role is reported first.
    await expect(recruitmentService.applyToPost(applicationBy(uid, ''), userOf('coach'))).rejects.toThrow(
      'Seuls les joueurs peuvent postuler.',
    );
    await recruitmentService.applyToPost(applicationBy(uid, ` ${LETTER} `), userOf('player'));
    // The same faulty input as before, but now an application exists, and the lookup for it comes
    // ahead of the role and letter checks. The empty letter differs from the stored one, so this
    // isn't taken for a retry.
    await expect(recruitmentService.applyToPost(applicationBy(uid, ''), userOf('coach'))).rejects.toThrow(
      ALREADY_APPLIED,
    );
    expect(storedApplications()).toMatchObject([
      { ...applicationBy(uid), cv_pdf_url: '', status: 'PENDING', pipeline_stage: 'inbox', priority: 'normal' },
    ]);
  });

  test('finds an earlier application under any id', async () => {
    const { uid } = await kit.signIn('player');
    // This id isn't the one that applying builds from post and player, "p__" and the uid, so only
    // the query by fields can find the record.
    storeApplication(kit, 'earlier', 'p', uid);
    await expect(recruitmentService.applyToPost(applicationBy(uid))).rejects.toThrow(ALREADY_APPLIED);
  });

  test('from two phones at once files one application', async () => {
    const player = await kit.signIn('player');
    const tablet = await kit.phone(player);
    // The letters differ on purpose: with the same letter, the later attempt would pass as a retry
    // and nothing would be rejected. Either phone may win, so only the single refusal is checked,
    // not whose it is.
    const outcomes = await Promise.allSettled([
      recruitmentService.applyToPost(applicationBy(player.uid)),
      tablet.run(() => recruitmentService.applyToPost(applicationBy(player.uid, `${LETTER} Merci.`))),
    ]);
    expect(outcomes.flatMap(each => (each.status === 'rejected' ? each.reason.message : []))).toEqual([
      ALREADY_APPLIED,
    ]);
    expect(storedApplications()).toHaveLength(1);
  });

  test('succeeds when only the answer got lost', async () => {
    const { uid } = await kit.signIn('player');
    jest.spyOn(console, 'warn').mockImplementation();
    const answer = loseNextAnswer();
    await recruitmentService.applyToPost(applicationBy(uid));
    // Makes sure that the loss really took place; otherwise the test would pass without trying the
    // retry. The retry finds its own letter already stored and ends without an error or a second
    // record.
    expect(answer.isLost).toBe(true);
    expect(storedApplications()).toHaveLength(1);
  });
});

test('the player and the club each list their own applications, newest first', async () => {
  const player = await kit.phone('player');
  await kit.signIn('coach', inClub('lyon'));
  storePost(kit, 'p');
  storeApplication(kit, 'old', 'p', player.uid, 1);
  storeApplication(kit, 'rival', 'p', 'rival', 2);
  // The post "gone" is never stored, yet the player still sees this application, because their
  // list goes by player and doesn't read the posts.
  storeApplication(kit, 'elsewhere', 'gone', player.uid, 3);
  expect(ids(await recruitmentService.listApplicationsForPost('p'))).toEqual(['rival', 'old']);
  expect(ids(await player.run(() => recruitmentService.listMyApplications(player.uid)))).toEqual(['elsewhere', 'old']);
});

test('a review reaches the server without absent values, and never with a medical document', async () => {
  await kit.signIn('coach', inClub('lyon'));
  storePost(kit, 'p');
  storeApplication(kit, 'a', 'p', 'player');
  const calls = watchCalls('updateApplicationStatus');
  const day = new Date('2026-03-12T17:00:00.000Z');
  const plan = { id: 'd', label: 'Plan', url: 'https://korvel.test/plan.pdf', uploaded_by: 'coach', created_at: day };

  // One medical document refuses the whole request before the server is called, which is why the
  // watched calls below hold only the two later reviews.
  await expect(
    recruitmentService.updateApplicationDetails('a', { sharedDocuments: [plan, { ...plan, kind: 'medical' }] }),
  ).rejects.toThrow('Les documents médicaux ne peuvent pas être partagés via le Mercato.');
  await recruitmentService.updateApplicationStatus({ id: 'a', status: 'PENDING', pipeline_stage: 'inbox' }, 'VIEWED');
  // No status is given, so the request falls back to "IN_PROGRESS"; nor is the state seen on
  // screen, so this call carries neither seenStatus nor seenStage.
  await recruitmentService.updateApplicationDetails('a', {
    trialDate: day,
    pipelineStage: 'trial',
    sharedDocuments: [plan],
  });

  // A strict comparison again: a key sent as undefined, such as the missing rejection reason,
  // would fail it. Dates travel as ISO strings, and a document without a kind is sent as "other".
  expect(calls).toStrictEqual([
    { applicationId: 'a', status: 'VIEWED', seenStatus: 'PENDING', seenStage: 'inbox' },
    {
      applicationId: 'a',
      status: 'IN_PROGRESS',
      trialDateIso: day.toISOString(),
      pipelineStage: 'trial',
      sharedDocuments: [{ ...plan, kind: 'other', created_at: day.toISOString() }],
    },
  ]);
  // Read back through the service, the trial date is a Date again rather than the string that was
  // sent.
  expect(await recruitmentService.listApplicationsForPost('p')).toMatchObject([
    { pipeline_stage: 'trial', trial_date: day, shared_documents: [plan] },
  ]);
});
