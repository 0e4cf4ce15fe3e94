/** What somebody has published, for operators who answer a complaint about it. */
import { and, where } from 'firebase/firestore';
import { optionalText, type Stored, toDate } from '@/core/records/read';
import { responsesOf, weeklyQuestionService } from '@/services/feed/weeklyQuestionService';
import { adminModeration } from './moderation';
import { currentOperator, logByOperator } from './operator';
import { readPage } from './pages';
import { adminPlatformRecords } from './platformRecords';

/**
 * Answers are stored under their question, so they are looked up week by week. An answer to an
 * older question isn't listed.
 */
const RECENT_WEEKS = 6;

/**
 * Where one kind of publication is kept and how it is taken down. `author` names the field that
 * holds the publisher's uid, and `by` names the date that both orders the page and is shown as the
 * publication's date.
 */
interface Source {
  kind: string;
  collection: string;
  author: 'author_uid' | 'organizer_uid';
  by: 'created_at' | 'starts_at';
  remove: (id: string) => Promise<void>;
}

/**
 * `as const` keeps the two field names as literals. As plain strings they wouldn't fit `Source`
 * once spread into it.
 */
const byAuthor = { author: 'author_uid', by: 'created_at' } as const;

/**
 * `kind` is more than a label: `removePublication` finds the source by it, so each must stay
 * different from the others.
 */
const SOURCES: readonly Source[] = [
  { kind: 'Vidéo', collection: 'community_reels', ...byAuthor, remove: id => adminModeration.deleteCommunityReel(id) },
  {
    kind: 'Annonce de recrutement',
    collection: 'recruitment_posts',
    ...byAuthor,
    remove: adminPlatformRecords.deleteRecruitmentPost,
  },
  {
    kind: 'Annonce du club',
    collection: 'club_announcements',
    ...byAuthor,
    remove: adminPlatformRecords.deleteClubAnnouncement,
  },
  { kind: 'Fil d’actualité', collection: 'platform_feed', ...byAuthor, remove: adminModeration.deletePlatformFeedPost },
  { kind: 'Offre de stage', collection: 'stage_offers', ...byAuthor, remove: adminPlatformRecords.deleteStageOffer },
  {
    kind: 'Événement',
    collection: 'team_events',
    author: 'organizer_uid',
    by: 'starts_at',
    remove: adminPlatformRecords.deleteTeamEvent,
  },
];

/**
 * For an answer, `id` is the uid of its author, so it is the same in every week. Only together
 * with `weekKey` does it point to one answer.
 */
export interface Publication {
  id: string;
  kind: string;
  title: string;
  text: string;
  date: Date;
  /** Of an answer to the question of the week. */
  weekKey?: string;
}

const WEEKLY_ANSWER = 'Réponse de la semaine';

async function readAnswers(uid: string): Promise<Publication[]> {
  const weeks = await weeklyQuestionService.listRecentQuestions(RECENT_WEEKS);
  // An answer's id is the uid of its author, so one direct read for each week is enough.
  const answers = await Promise.all(weeks.map(({ id }) => responsesOf(id).get(uid)));
  // Weeks without an answer are dropped here and not earlier, since `place` has to match the
  // position in `weeks`.
  return answers.flatMap((answer, place) =>
    answer
      ? {
          id: uid,
          kind: WEEKLY_ANSWER,
          title: weeks[place]?.question ?? '',
          text: answer.body,
          date: answer.created_at,
          weekKey: weeks[place]?.id,
        }
      : [],
  );
}

/** The newest first, `size` of each kind at most. */
async function listPublications(uid: string, size: number): Promise<Publication[]> {
  const lists = await Promise.all([
    readAnswers(uid),
    ...SOURCES.map(async ({ kind, collection, author, by }) => {
      // The collections name their text differently, so the first of body, description and caption
      // that is present is taken.
      const read = (id: string, data: Stored): Publication => ({
        id,
        kind,
        title: optionalText(data.title) ?? '',
        text: optionalText(data.body) ?? optionalText(data.description) ?? optionalText(data.caption) ?? '',
        date: toDate(data[by]),
      });
      return (await readPage(collection, { read, by, filter: and(where(author, '==', uid)), size })).rows.slice(
        0,
        size,
      );
    }),
  ]);
  // Each list has its own order, so the dates are compared again across all of them.
  return lists.flat().sort((a, b) => b.date.getTime() - a.date.getTime());
}

async function removePublication({ id, kind, title, text, weekKey }: Publication): Promise<void> {
  // Answers have no entry in `SOURCES`. Their deletion writes its own audit entry, hence the
  // return before the logging below, which would add a second one.
  if (weekKey) {
    const { uid, email } = currentOperator();
    await adminModeration.deleteWeeklyQuestionResponse(weekKey, id, uid, email, title);
    return;
  }
  const source = SOURCES.find(each => each.kind === kind);
  // An unknown kind stops here, before anything is deleted or logged.
  if (!source) throw new Error('Cette publication ne peut pas être retirée ici.');
  // Logged only after the removal has succeeded. The summary takes the title, or the text if there
  // is none, cut to 80 characters.
  await source.remove(id);
  await logByOperator({
    action: 'content_deleted',
    target_type: source.collection,
    target_id: id,
    summary: `${kind} retirée · ${(title || text).slice(0, 80)}`,
  });
}

export const adminPublications = { listPublications, removePublication };
