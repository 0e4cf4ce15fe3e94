/*
 * Builds the handlers behind a reel's buttons and its menu. Work that can take time goes through
 * run, under a row named after the action and the reel's bookmarkKey. Likes, saves and follows
 * first store the change and then wait for reloadMarks, so the screen shows what was stored and
 * not a guess. Comments, retries and the step after a report go to the callbacks of the feed.
 */
import { useMemo } from 'react';
import { useCommand } from '@/core/useCommand';
import { openWebPage } from '@/features/activity/openStored';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { choose, confirm } from '@/platform/dialog';
import { share } from '@/platform/share';
import { reelAuthorKey, toggleReelFollow, toggleReelLike } from '@/services/reels/reelMarks';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import { reportReel } from '@/services/reels/reelReports';
import { authorProfileUrl } from '@/services/reels/reelSources';
import { toggleReelBookmark } from '@/services/reels/savedReels';
import type { ReelActions } from './slide/reelActions';

interface Feed {
  /**
   * May be missing; the report is then sent without a uid.
   */
  reporterUid?: string;
  /** Reads again what the viewer has liked, saved and followed. */
  reloadMarks: () => Promise<void>;
  onComment: (reel: ReelPlayback) => void;
  onReported: (reel: ReelPlayback) => void;
  onRetry: (id: string) => void;
}

/** Keeps its identity for as long as its inputs do, so that pages aren't rendered again. */
export function useReelActions({ reporterUid, reloadMarks, onComment, onReported, onRetry }: Feed): ReelActions {
  const { t } = useTranslation();
  const { run } = useCommand();

  // The callbacks passed in must be stable: one that is new on each render gives a new object each
  // time, and every memoised page that receives it renders again.
  return useMemo(() => {
    // For a key abc, a like runs under "like abc" and a share under "share abc", so different
    // actions on one reel have different rows. The promise is dropped, since the handlers return
    // nothing.
    const act = (action: string, { bookmarkKey }: { bookmarkKey: string }, work: () => Promise<unknown>) =>
      void run({ row: `${action} ${bookmarkKey}` }, work);

    const openSource = (reel: ReelPlayback) => act('open', reel, () => openWebPage(reel.sourceUrl));

    // An empty caption also falls back to the fixed text, hence || and not ??.
    const shareReel = (reel: ReelPlayback) =>
      act('share', reel, () => share({ message: reel.caption || 'Reel Korvel', url: reel.sourceUrl }));

    // Calls run directly because, unlike the actions that use act, it passes a title of its own.
    const report = (reel: ReelPlayback) =>
      void run({ row: `report ${reel.bookmarkKey}`, title: 'Signalement non envoyé' }, async () => {
        const { bookmarkKey, sourceUrl } = reel;
        const action = t('reels.report.action');
        const question = { title: action, message: t('reels.report.hide'), cancel: t('common.cancel') };
        // On a refusal nothing is sent and the reel stays.
        if (!(await confirm({ ...question, confirm: action, destructive: true }))) return;
        await reportReel({ bookmarkKey, reporterUid, reason: 'Contenu inapproprié', sourceUrl });
        // Reached only once the report has gone through, so a reel whose report fails isn't taken
        // away.
        onReported(reel);
      });

    // Serves both save and unsave. The list of favourites knows only the key, so the other fields
    // are optional here.
    const toggleSaved = (reel: Pick<ReelPlayback, 'bookmarkKey'> & Partial<ReelPlayback>) =>
      act('save', reel, async () => {
        await toggleReelBookmark(reel.bookmarkKey, reel);
        korvelHaptics.confirm();
        await reloadMarks();
      });

    return {
      openSource,
      report,
      share: shareReel,
      // Passes on the state that is wanted, while save and follow name only what to toggle.
      like: (reel, wanted) =>
        act('like', reel, async () => {
          await toggleReelLike(reel.bookmarkKey, wanted);
          await reloadMarks();
        }),
      save: toggleSaved,
      unsave: bookmarkKey => toggleSaved({ bookmarkKey }),
      follow: reel =>
        act('follow', reel, async () => {
          // Following is confirmed with a haptic, unfollowing is not.
          const isFollowed = await toggleReelFollow(reelAuthorKey(reel));
          if (isFollowed) korvelHaptics.confirm();
          await reloadMarks();
        }),
      openComments: onComment,
      // Without a profile address to open, the reel is shared instead.
      openAuthor(reel) {
        const profile = authorProfileUrl(reel);
        if (profile) act('open', reel, () => openWebPage(profile));
        else shareReel(reel);
      },
      openMenu: reel =>
        act('menu', reel, async () => {
          korvelHaptics.tabSwitch();
          const answer = await choose({
            title: reel.authorName,
            cancel: t('common.cancel'),
            choices: [
              { label: t('reels.openSource'), answer: 'source' },
              { label: t('reels.report.action'), answer: 'report', destructive: true },
            ],
          });
          // Each choice starts its own run under its own row, and a report still asks for
          // confirmation. Any other answer does nothing.
          if (answer === 'source') openSource(reel);
          if (answer === 'report') report(reel);
        }),
      retry: ({ id }) => onRetry(id),
    };
  }, [run, t, reporterUid, reloadMarks, onComment, onReported, onRetry]);
}
