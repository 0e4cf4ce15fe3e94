/** The mercato: posts, and the applications to them. Once an application is sent, only the server changes it. */
import { type DocumentData, limit, orderBy, serverTimestamp, startAfter, where } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { callFunction } from '@/core/backend/functions';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { stripUndefinedDeep } from '@/core/backend/stripUndefinedDeep';
import { transact } from '@/core/backend/writes';
import type { GeoPoint } from '@/core/geo';
import type { AppSpace } from '@/core/lines/appSpaces';
import type { ApplicationStatus, ClubApplicationStage } from '@/core/records/applicationPipeline';
import {
  applicationFromFirestore,
  type RecruitmentApplication,
  type RecruitmentPost,
  recruitmentPostFromFirestore,
  type SharedDocument,
} from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import type { RowPage } from '@/core/usePages';
import {
  checkPostAuthor,
  type RecruitmentPostTexts,
  validateCoverLetter,
  validateRecruitmentPostInput,
} from './recruitmentRules';

export interface RecruitmentPostDraft extends RecruitmentPostTexts {
  author_uid: string;
  /** The author's own id when they have no club. */
  club_id: string;
  club_name: string;
  target_space?: AppSpace;
  location?: GeoPoint;
}

export interface ApplicationDraft {
  post_id: string;
  /** The post's club when it has no author. */
  post_author_uid: string;
  player_uid: string;
  player_name: string;
  cover_letter: string;
  cv_pdf_url?: string;
}

export interface ApplicationDetails {
  status?: ApplicationStatus;
  rejectionReason?: string;
  trialDate?: Date;
  trialPlace?: string;
  pipelineStage?: ClubApplicationStage;
  /** Those to add: a colleague's stay. */
  sharedDocuments?: readonly SharedDocument[];
  /** The application as it was on the screen: a decision on an older one is refused. */
  seen?: Pick<RecruitmentApplication, 'status' | 'pipeline_stage'>;
}

const posts = new RecordSet('recruitment_posts', recruitmentPostFromFirestore);
const applications = new RecordSet('recruitment_applications', applicationFromFirestore);

const ALREADY_APPLIED = 'Vous avez déjà postulé à cette annonce.';
const POST_CLOSED = 'Cette annonce n’accepte plus de candidatures.';

const newest = (max: number) => [orderBy('created_at', 'desc'), limit(max)];

/** Fails when they can't be read. */
export const readOpenPosts = (max = 10): Promise<RecruitmentPost[]> =>
  posts.find(where('status', '==', 'OPEN'), ...newest(max));

const listOpenPosts = (max?: number): Promise<RecruitmentPost[]> =>
  orEmpty(readOpenPosts(max), '[recruitmentService] listOpenPosts');

/**
 * The newest of a club and of one of its accounts, whose own posts may name no club. Fails when they can't be read.
 */
async function listOpenPostsOfClub(
  clubId: string | undefined,
  authorUid: string,
  max = 12,
): Promise<RecruitmentPost[]> {
  const by = (field: string, value: string) =>
    posts.find(where(field, '==', value), where('status', '==', 'OPEN'), ...newest(max));
  const found = await Promise.all([by('author_uid', authorUid), clubId ? by('club_id', clubId) : []]);
  const each = new Map(found.flat().map(post => [post.id, post]));
  return [...each.values()].sort((a, b) => b.created_at.getTime() - a.created_at.getTime()).slice(0, max);
}

/** All of them, however many other posts are newer. */
const listOpenPostsOf = (authorUid: string): Promise<RecruitmentPost[]> =>
  posts.find(where('author_uid', '==', authorUid), where('status', '==', 'OPEN'));

/** Returns the new post's id. */
async function createPost(draft: RecruitmentPostDraft, author?: User): Promise<string> {
  requireDb();
  if (author) checkPostAuthor(author);
  const texts = validateRecruitmentPostInput(draft);
  const { id } = await posts.add({ ...draft, ...texts, status: 'OPEN', created_at: serverTimestamp() });
  return id;
}

/**
 * Queries by field, since an application may not be stored under the id that `applyToPost` would
 * give it.
 */
async function findApplication(postId: string, playerUid?: string): Promise<RecruitmentApplication | undefined> {
  if (!playerUid) return undefined;
  const found = applications.find(where('post_id', '==', postId), where('player_uid', '==', playerUid), limit(1));
  return (await found.catch(() => []))[0];
}

const changePost = (postId: string, fields: DocumentData): Promise<void> =>
  transact(async tx => void tx.update(posts.at(postId), { ...fields, updated_at: serverTimestamp() }));

/** Applications stay. */
async function updatePost(postId: string, draft: RecruitmentPostTexts): Promise<void> {
  const { description = '', ...texts } = validateRecruitmentPostInput(draft);
  await changePost(postId, { ...texts, description });
}

/** A closed post takes no more applications and leaves the lists; those that it has are still answered. */
const closePost = (postId: string): Promise<void> => changePost(postId, { status: 'CLOSED' });

const hasPlayerApplied = async (postId: string, playerUid?: string): Promise<boolean> =>
  (await findApplication(postId, playerUid)) !== undefined;

/** Returns the application's id. Whoever sends the same letter again has seen the first try fail, and has applied. */
async function applyToPost(draft: ApplicationDraft, applicant?: User): Promise<string> {
  requireDb();
  const { post_id, player_uid } = draft;
  const known = await findApplication(post_id, player_uid);
  if (known && known.cover_letter === draft.cover_letter.trim()) return known.id;
  if (known) throw new Error(ALREADY_APPLIED);
  if (applicant && applicant.role !== 'player') throw new Error('Seuls les joueurs peuvent postuler.');
  const cover_letter = validateCoverLetter(draft.cover_letter);
  // One id for each post and player: two phones can't both apply.
  const id = `${post_id}__${player_uid}`;
  await transact(async tx => {
    const earlier = await applications.getIn(tx, id);
    if (earlier?.cover_letter === cover_letter) return; // a retry after a lost response
    if (earlier) throw new Error(ALREADY_APPLIED);
    const post = await posts.getIn(tx, post_id);
    if (post?.status !== 'OPEN') throw new Error(POST_CLOSED);
    tx.set(applications.at(id), {
      post_id,
      post_author_uid: draft.post_author_uid,
      club_id: post.club_id,
      player_uid,
      player_name: draft.player_name,
      cover_letter,
      cv_pdf_url: draft.cv_pdf_url ?? '',
      status: 'PENDING',
      pipeline_stage: 'inbox',
      priority: 'normal',
      created_at: serverTimestamp(),
    });
  });
  return id;
}

/** Fails when they can't be read. */
export const readApplicationsForPost = (postId: string, max = 30): Promise<RecruitmentApplication[]> =>
  applications.find(where('post_id', '==', postId), ...newest(max));

const BOARD_PAGE = 40;

/** To all posts of a club, closed ones included, the newest first. Fails when they can't be read. */
export async function readApplicationsOfClub(
  clubId: string,
  after?: RecruitmentApplication,
): Promise<RowPage<RecruitmentApplication>> {
  const rows = await applications.find(
    where('club_id', '==', clubId),
    orderBy('created_at', 'desc'),
    ...(after ? [startAfter(after.created_at)] : []),
    limit(BOARD_PAGE),
  );
  const last = rows.at(-1);
  return { rows, next: last && rows.length === BOARD_PAGE ? () => readApplicationsOfClub(clubId, last) : undefined };
}

const listApplicationsForPost = (postId: string, max?: number): Promise<RecruitmentApplication[]> =>
  orEmpty(readApplicationsForPost(postId, max), '[recruitmentService] listApplicationsForPost');

const listPendingApplications = (postId: string): Promise<RecruitmentApplication[]> =>
  applications.find(where('post_id', '==', postId), where('status', '==', 'PENDING'));

/** Fails when they can't be read. */
export const readApplicationsOf = (playerUid: string, max = 20): Promise<RecruitmentApplication[]> =>
  applications.find(where('player_uid', '==', playerUid), ...newest(max));

async function listMyApplications(playerUid?: string, max = 20): Promise<RecruitmentApplication[]> {
  return playerUid ? orEmpty(readApplicationsOf(playerUid, max), '[recruitmentService] listMyApplications') : [];
}

async function updateApplicationDetails(applicationId: string, details: ApplicationDetails): Promise<void> {
  if (details.sharedDocuments?.some(({ kind }) => kind === 'medical'))
    throw new Error('Les documents médicaux ne peuvent pas être partagés via le Mercato.');
  const request = {
    applicationId,
    status: details.status ?? 'IN_PROGRESS',
    rejectionReason: details.rejectionReason,
    trialDateIso: details.trialDate?.toISOString(),
    trialPlace: details.trialPlace,
    seenStatus: details.seen?.status,
    seenStage: details.seen?.pipeline_stage,
    pipelineStage: details.pipelineStage,
    sharedDocuments: details.sharedDocuments?.map(({ id, label, url, uploaded_by, kind = 'other', created_at }) => ({
      id,
      label,
      url,
      uploaded_by,
      kind,
      created_at: created_at.toISOString(),
    })),
  };
  // The client would send undefined as null, which the server may read as "clear this field".
  await callFunction('updateApplicationStatus', stripUndefinedDeep(request));
}

export const recruitmentService = {
  listOpenPosts,
  listOpenPostsOf,
  listOpenPostsOfClub,
  getPostById: (postId: string): Promise<RecruitmentPost | undefined> => posts.get(postId),
  createPost,
  updatePost,
  closePost,
  hasPlayerApplied,
  applyToPost,
  getApplicationById: (id: string): Promise<RecruitmentApplication | undefined> => applications.get(id),
  listApplicationsForPost,
  listPendingApplications,
  listMyApplications,
  updateApplicationStatus: (
    seen: Pick<RecruitmentApplication, 'id' | 'status' | 'pipeline_stage'>,
    status: ApplicationStatus,
    rejectionReason?: string,
  ) => updateApplicationDetails(seen.id, { status, rejectionReason, seen }),
  updateApplicationDetails,
};
