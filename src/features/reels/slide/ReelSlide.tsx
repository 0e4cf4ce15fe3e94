/*
 * Lays out one page of the reels as a stack: poster, player, scrim, tap surface, status overlays,
 * creator bar and action rail, where later layers lie on top of earlier ones. useReelPlayer picks
 * the file's player, the embedded one or none, and its isPlaying and hasFailed choose between
 * poster, spinner and failure. Likes, saves and follows leave through actions and come back as
 * props, so the page never changes them itself. Only mute, pause and the running burst are its own
 * state.
 */
import { memo, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Animated, Image, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { useTranslation } from '@/i18n/LocaleProvider';
import { between } from '@/motion/between';
import { korvelHaptics } from '@/motion/haptics';
import { korvelMotion } from '@/motion/tokens';
import { useActiveProgress } from '@/motion/useActiveProgress';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { DeviceVideo } from '@/platform/video';
import { DeviceWebView } from '@/platform/webView';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import { REEL_SOURCE_LABEL } from '@/services/reels/reelSources';
import { REEL_BOTTOM_SCRIM, reelsTheme } from '../reelsTheme';
import { menuTraits } from './menuTraits';
import { ReelActionRail } from './ReelActionRail';
import { ReelCreatorBar } from './ReelCreatorBar';
import { ReelFailure } from './ReelFailure';
import { ReelLikeBurst } from './ReelLikeBurst';
import type { ReelActions } from './reelActions';
import { useReelPlayer } from './useReelPlayer';
import { useSurfaceTaps } from './useSurfaceTaps';

const { color, space } = reelsTheme;
/**
 * A press held this long opens the menu, and Pressable then leaves out onPress, so a long press
 * isn't taken for a tap as well.
 */
const LONG_PRESS_MS = 320;
const REVEAL = { ms: 360, easing: korvelMotion.easing.out };
const PAUSE = { ms: 160, easing: korvelMotion.easing.out };

interface Props {
  reel: ReelPlayback;
  /** The author's. */
  photoUrl?: string;
  /** Only this page holds a player, and none does behind another tab. */
  isInView: boolean;
  /**
   * The page takes exactly this size and clips what goes beyond it. The width also decides on the
   * compact layout.
   */
  width: number;
  height: number;
  liked: boolean;
  bookmarked: boolean;
  following: boolean;
  commentCount: number;
  actions: ReelActions;
}

function Slide(props: Props) {
  const { reel, photoUrl, isInView, width, height, liked, bookmarked, following, commentCount, actions } = props;
  // Both must hold. As soon as one fails, useReelPlayer gives neither a source nor an embed
  // address, so the player is unmounted and has to get ready again on return.
  const isActive = useIsOnScreen() && isInView;
  const { t } = useTranslation();
  // Mute and pause last as long as the page is mounted. A retry replaces the player but resets
  // neither of them.
  const [isMuted, setMuted] = useState(false);
  const [isPaused, setPaused] = useState(false);
  const player = useReelPlayer(reel, isActive);
  // isPlaying says that a player is up, not that it is running: it stays true while the viewer has
  // paused.
  const { isPlaying, hasFailed } = player;

  const [isBursting, setBursting] = useState(false);
  // The value of liked at the last run of the effect. A reel that mounts already liked starts with
  // true here, so it doesn't burst; only a change from false to true does.
  const wasLiked = useRef(liked);
  // An effect event reads the current isActive without being a dependency. Otherwise the effect
  // would have to run again each time the page is entered or left.
  const celebrate = useEffectEvent(() => {
    if (!isActive) return; // the same reel on another page
    setBursting(true);
    korvelHaptics.like();
  });
  useEffect(() => {
    if (liked && !wasLiked.current) celebrate();
    // Also follows an unlike, so that liking the reel again celebrates again.
    wasLiked.current = liked;
  }, [liked]);

  // A single tap acts only while isPlaying, so it does nothing during loading or after a failure.
  // It arrives after the double tap delay, hence the update from the previous value instead of one
  // captured earlier. A double tap only ever likes: on a liked reel it sends nothing, whereas the
  // heart in the rail also takes the like back.
  const onTap = useSurfaceTaps(
    () => isPlaying && setPaused(before => !before),
    () => liked || actions.like(reel, true),
  );

  // A width of exactly 400 still counts as compact. The bar then ends 92 from the right edge
  // instead of 82, which leaves more room for the rail.
  const isCompact = width <= 400;
  const reveal = useActiveProgress(isActive, REVEAL);
  // Needs isPlaying too, so that the play badge doesn't lie over the spinner or the failure when a
  // paused reel loses its player.
  const pause = useActiveProgress(isPaused && isPlaying, PAUSE);
  // The rail slides in from 22 to the right and the bar from 14 below. Both start dimmed rather
  // than invisible, so a page that is only partly scrolled in already shows its controls.
  const rail = { opacity: between(reveal, 0.35, 1), transform: [{ translateX: between(reveal, 22, 0) }] };
  const bar = { opacity: between(reveal, 0.25, 1), transform: [{ translateY: between(reveal, 14, 0) }] };
  const badge = { opacity: pause, transform: [{ scale: between(pause, 0.85, 1) }] };

  return (
    <View style={[styles.page, { width, height }]}>
      {reel.posterUrl && !isPlaying && <Image source={{ uri: reel.posterUrl }} style={StyleSheet.absoluteFill} />}
      {player.embedUrl && <DeviceWebView url={player.embedUrl} label={reel.authorName} onError={player.onError} />}
      {player.source && (
        <DeviceVideo
          key={`${player.attempt} ${player.source.uri}`}
          source={player.source}
          playing={!isPaused}
          muted={isMuted}
          loop
          onReady={player.onReady}
          onError={player.onError}
        />
      )}
      <KorvelGradient {...DOWNWARD} colors={REEL_BOTTOM_SCRIM} locations={[0, 0.45, 1]} style={styles.scrim} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${reel.authorName}. ${reel.caption}`}
        delayLongPress={LONG_PRESS_MS}
        onPress={onTap}
        {...menuTraits(`${t('reels.openSource')}, ${t('reels.report.action')}`, () => actions.openMenu(reel))}
        style={StyleSheet.absoluteFill}
      />
      {isActive && !isPlaying && !hasFailed && (
        <View style={styles.centre}>
          <ActivityIndicator size="large" color={color.amber} />
        </View>
      )}
      {isActive && hasFailed && (
        <ReelFailure
          onRetry={() => {
            // Puts the hook back on the file and raises the attempt. As the attempt is part of the
            // video's key, a new player is mounted even when the address stays the same.
            player.restart();
            // The restart above concerns only this page's player; this passes the retry on to the
            // owner of the reels.
            actions.retry(reel);
          }}
          onOpenSource={() => actions.openSource(reel)}
        />
      )}
      <View style={styles.centre}>
        <Animated.View style={[styles.badge, badge]}>
          <Icon name="play" size={26} color={color.text} variant="filled" />
        </Animated.View>
      </View>
      {isBursting && <ReelLikeBurst onDone={() => setBursting(false)} />}
      <Animated.View style={[styles.bar, { right: isCompact ? 92 : 82 }, bar]}>
        <ReelCreatorBar
          name={reel.authorName}
          photoUrl={photoUrl}
          handle={reel.authorHandle}
          sourceLabel={REEL_SOURCE_LABEL[reel.source]}
          caption={reel.caption.trim()}
          following={following}
          labels={{ follow: t('reels.follow'), following: t('reels.following') }}
          onOpenProfile={() => actions.openAuthor(reel)}
          onToggleFollow={() => actions.follow(reel)}
          compact={isCompact}
        />
      </Animated.View>
      <Animated.View style={[styles.rail, rail]}>
        <ReelActionRail
          liked={liked}
          saved={bookmarked}
          muted={isMuted}
          commentCount={commentCount}
          labels={{
            like: t('reels.like'),
            comment: t('reels.comments.title'),
            share: t('reels.share'),
            save: t('reels.save'),
            soundOn: t('reels.sound.on'),
            soundOff: t('reels.sound.off'),
            report: t('reels.report.action'),
          }}
          onLike={() => actions.like(reel, !liked)}
          onComment={() => actions.openComments(reel)}
          onShare={() => actions.share(reel)}
          onSave={() => actions.save(reel)}
          onToggleMute={() => setMuted(!isMuted)}
          onReport={() => actions.report(reel)}
        />
      </Animated.View>
    </View>
  );
}

/** One page of the reels. Memoised: a list renders all its mounted rows again whenever it scrolls. */
export const ReelSlide = memo(Slide);

/**
 * Touches must reach the surface that covers the page. Scrim and centred overlays therefore ignore
 * them, while bar and rail use box-none: their buttons react, and the gaps between them let a tap
 * through.
 */
const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: color.stage },
  scrim: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%', pointerEvents: 'none' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 72,
    paddingLeft: 3,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: color.hairlineStrong,
    borderRadius: 36,
    backgroundColor: color.backdrop,
  },
  bar: { position: 'absolute', left: space.md, bottom: space.md, pointerEvents: 'box-none' },
  rail: { position: 'absolute', right: space.md, bottom: space.md + 4, pointerEvents: 'box-none' },
});
