/*
 * Puts the reels screen together: it sizes the stage, chooses what fills it and opens the sheets
 * around it. The feed hook supplies the playlist, its pages and the viewer's marks, and the pager
 * draws each page through `renderPage`. Reaching a page goes back to the playlist, which can then
 * add pages and look ahead, while likes, reports and retries go through `actions`. Two pieces of
 * state decide which sheet is open, and publishing is offered to certain roles only.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useFaces } from '@/core/accounts/useFaces';
import type { ProductLine } from '@/core/lines/productLines';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { boxShadow } from '@/design/boxShadow';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelScreenCanvas } from '@/design/KorvelScreenCanvas';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useTranslation } from '@/i18n/LocaleProvider';
import { OnScreenWhen } from '@/motion/OnScreenWhen';
import { showMessage } from '@/platform/dialog';
import { reelAuthorKey } from '@/services/reels/reelMarks';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import { REEL_THEME_CHIPS } from '@/services/reels/reelThemes';
import { ReelUploadSheet } from './publishing/ReelUploadSheet';
import { useReelPublication } from './publishing/useReelPublication';
import { ReelPager } from './ReelPager';
import { ReelsEmptyState } from './ReelsEmptyState';
import { ReelsTopBar } from './ReelsTopBar';
import { REEL_STAGE_ATMOSPHERE, REEL_STAGE_GLOW, reelsTheme } from './reelsTheme';
import { ReelCollectionSheet } from './sheets/ReelCollectionSheet';
import { ReelCommentsSheet } from './sheets/ReelCommentsSheet';
import { ReelFavoritesSheet } from './sheets/ReelFavoritesSheet';
import { ReelSlide } from './slide/ReelSlide';
import { pageIn, type Size } from './stage';
import { useReelActions } from './useReelActions';
import { useReelsFeed } from './useReelsFeed';
import { useReelViews } from './useReelViews';

/**
 * Typed with `undefined` so that `includes` accepts the role of a missing profile. A guest has
 * none and so can't publish.
 */
const PUBLISHERS: readonly (string | undefined)[] = ['player', 'club', 'coach'];

/** Short videos, one to a page. */
export function ReelsFeed({ productLine }: { productLine: ProductLine }) {
  const { t } = useTranslation();
  const { run } = useCommand();
  const { profile } = useAuth();
  const feed = useReelsFeed(profile, productLine);
  const { marks, reloadMarks, playlist, pages, pole, theme } = feed;
  const publication = useReelPublication();
  const canPublish = PUBLISHERS.includes(profile?.role);

  // One value for three sheets, so that opening one closes the other two. Undefined means that all
  // three are closed.
  const [sheet, setSheet] = useState<'selection' | 'favourites' | 'publishing'>();
  // The comments sheet follows this state instead, as it has to know which reel it is about. The
  // reel stays set until the sheet closes.
  const [discussed, setDiscussed] = useState<ReelPlayback>();
  const closeSheet = () => setSheet(undefined);
  const publish = () => setSheet('publishing');

  const onView = useReelViews(playlist, profile, { line: productLine, pole, theme });
  const actions = useReelActions({
    reporterUid: profile?.uid,
    reloadMarks,
    onComment: setDiscussed,
    onReported: feed.hide,
    onRetry: playlist.retryReel,
  });

  // The window's size stands in for the first render; after that the measured room counts, and a
  // later change of the window acts through the layout event alone.
  const [room, setRoom] = useState<Size>(useWindowDimensions());
  // Measured on the outer room, which fills the canvas whatever the stage's size. Measuring the
  // stage would feed its own result back into `pageIn`.
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    // Handing back the same object when nothing changed lets React skip the render that a new but
    // equal one would cause.
    setRoom(before => (before.width === width && before.height === height ? before : { width, height }));
  };
  const { isFramed, width, height } = pageIn(room);

  // Guests read no cards.
  const faces = useFaces(profile ? pages.flatMap(({ authorUid = [] }) => authorUid) : []);
  // Keeps its identity until the size, the faces, the marks or the actions change. Any value newly
  // used in the slide must join the dependencies, or pages go on showing the old one.
  const renderPage = useCallback(
    (reel: ReelPlayback, isInView: boolean) => (
      <ReelSlide
        reel={reel}
        photoUrl={faces.get(reel.authorUid ?? '')}
        isInView={isInView}
        width={width}
        height={height}
        liked={marks.liked.has(reel.bookmarkKey)}
        bookmarked={marks.saved.has(reel.bookmarkKey)}
        following={marks.followed.has(reelAuthorKey(reel))}
        commentCount={marks.commentCounts.get(reel.bookmarkKey) ?? 0}
        actions={actions}
      />
    ),
    [width, height, faces, marks, actions],
  );

  // The order of the cases matters. Pages at hand win over an error, so a failed reload doesn't
  // take away reels that can be watched; the empty stage comes last, once there are neither pages
  // nor an error to show.
  function shown(): ReactNode {
    // The pager's key is the playlist's, so another list mounts a new pager instead of keeping the
    // place reached in the old one. The publishing sheet alone marks the pager as off screen; the
    // other sheets leave it as it is.
    if (pages.length > 0)
      return (
        <OnScreenWhen shown={sheet !== 'publishing'}>
          <ReelPager
            key={playlist.key}
            pages={pages}
            size={{ width, height }}
            onView={index => {
              // Read from the pages of this render, and an index past their end records no view.
              const page = pages[index];
              if (page) onView(page, index);
              // May lengthen the list, but only at its end, so the index just reported still
              // points to the same page.
              playlist.view(index);
            }}
            renderPage={renderPage}
          />
        </OnScreenWhen>
      );
    // While a new attempt is being prepared the old error steps aside, and the empty stage shows
    // its spinner instead.
    if (feed.error && !feed.isPreparing)
      return (
        <View style={styles.failure}>
          <ReadFailedBanner error={feed.error} onRetry={feed.reload} />
        </View>
      );
    const { isPreparing } = feed;
    return (
      <ReelsEmptyState size={{ width, height }} loading={isPreparing} canPublish={canPublish} onPublish={publish} />
    );
  }

  // The top bar follows the page inside the stage and so lies over it in every case, empty or
  // failed included. The sheets stay mounted outside the room and are opened by `visible`.
  return (
    <KorvelScreenCanvas immersive>
      <View style={styles.room} onLayout={onLayout}>
        {isFramed && (
          <>
            <KorvelGradient {...DOWNWARD} colors={REEL_STAGE_ATMOSPHERE} style={StyleSheet.absoluteFill} />
            <KorvelGradient {...DOWNWARD} colors={REEL_STAGE_GLOW} locations={[0, 0.6]} style={styles.glow} />
          </>
        )}
        <View style={[styles.stage, { width, height }, isFramed && styles.framed]}>
          {shown()}
          <ReelsTopBar
            width={width}
            onSelect={() => setSheet('selection')}
            onPublish={canPublish ? publish : undefined}
          />
        </View>
      </View>

      <ReelCommentsSheet
        visible={discussed !== undefined}
        bookmarkKey={discussed?.bookmarkKey}
        authorName={discussed?.authorName}
        currentUserName={profile?.display_name}
        currentUserUid={profile?.uid}
        onClose={() => setDiscussed(undefined)}
        onCountChange={() => void reloadMarks()}
      />
      <ReelCollectionSheet
        visible={sheet === 'selection'}
        onClose={closeSheet}
        poleOptions={feed.poles.map(id => ({ id, label: t(`reels.pole.${id}`) }))}
        pole={pole}
        onPoleChange={feed.choosePole}
        themeOptions={REEL_THEME_CHIPS}
        theme={theme}
        onThemeChange={feed.chooseTheme}
        favoritesCount={marks.favourites.length}
        onOpenFavorites={() => setSheet('favourites')}
        canPublish={canPublish}
        onPublish={publish}
      />
      <ReelFavoritesSheet
        visible={sheet === 'favourites'}
        entries={marks.favourites}
        onClose={closeSheet}
        onResume={favourite =>
          void run(t('reels.error.unavailable'), async () => {
            // A favourite that can't be resumed may end in a plain false, without an error thrown,
            // as with a reel refused since it was saved. That case needs its own message here.
            if (!(await feed.resumeAt(favourite))) void showMessage(t('reels.error.unavailable'));
          })
        }
        onRemove={actions.unsave}
      />
      <ReelUploadSheet {...publication} visible={sheet === 'publishing'} onClose={closeSheet} />
    </KorvelScreenCanvas>
  );
}

/**
 * The glow takes the upper 55% of the room and reaches its last colour at 60% of that: in a room
 * 800 high it is 440 high and done at 264. The stage clips what overflows it, which keeps pages
 * inside the rounded frame.
 */
const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: '55%' },
  stage: { overflow: 'hidden', backgroundColor: reelsTheme.color.stage },
  framed: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: reelsTheme.color.hairline,
    borderRadius: 20,
    ...boxShadow({
      shadowColor: '#000000',
      shadowOffset: { width: 0, height: 24 },
      shadowOpacity: 0.5,
      shadowRadius: 48,
    }),
  },
  failure: { flex: 1, justifyContent: 'center', padding: reelsTheme.space.lg },
});
