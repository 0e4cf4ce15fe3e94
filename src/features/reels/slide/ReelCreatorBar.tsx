/*
 * Draws the card that names the maker of a reel, with a picture, a handle and source line, a
 * follow button and the caption. The picture and the texts form one press area that opens the
 * profile; the follow button stands beside it, so pressing it does not open the profile too.
 * Whether the maker is followed is decided by the parent, and the button shows what it is told.
 * The compact flag reaches both parts and lays smaller sizes over the normal ones.
 */
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { PictureOr } from '@/design/PictureOr';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { ReelText, textShadow } from '../ReelText';
import { reelsTheme } from '../reelsTheme';
import { usePop } from './usePop';

const { color, radius, space } = reelsTheme;

interface Props {
  name: string;
  /**
   * When there is no picture to show, a gradient of the same size with the initial takes its
   * place.
   */
  photoUrl?: string;
  /**
   * Given without the @, which is added when it is drawn.
   */
  handle: string;
  sourceLabel: string;
  /**
   * An empty string leaves the caption out altogether, along with the gap above it.
   */
  caption: string;
  following: boolean;
  labels: Record<'follow' | 'following', string>;
  /**
   * Called without arguments: the press event is not passed on.
   */
  onOpenProfile: () => void;
  onToggleFollow: () => void;
  /** On a narrow page. */
  compact?: boolean;
}

/**
 * The bar spreads all its props into this button, which reads just the four it needs.
 */
function FollowButton({ following, labels, onToggleFollow, compact }: Omit<Props, 'name' | 'caption'>) {
  // The two states have different targets, slightly larger when following and slightly smaller
  // when not, so that following and unfollowing each get a movement of their own.
  const scale = usePop(following ? 1.05 : 0.95);
  // The same words are drawn and spoken, and the selected state is announced beside them.
  const label = following ? labels.following : labels.follow;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected: following }}
      haptic
      hitSlop={(TOUCH_TARGET - FOLLOW_HEIGHT) / 2}
      onPress={onToggleFollow}
      style={styles.followArea}
    >
      <Animated.View
        style={[
          styles.follow,
          compact && styles.compactFollow,
          following && styles.followed,
          { transform: [{ scale }] },
        ]}
      >
        {following && <Icon name="checkmark-circle" size={14} color={color.text} />}
        <ReelText
          type="kicker"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          style={[styles.followLabel, compact && styles.compactFollowLabel, following && styles.followedLabel]}
        >
          {label}
        </ReelText>
      </Animated.View>
    </PressableSpring>
  );
}

/** Who made the reel, and what it shows. */
export function ReelCreatorBar(props: Props) {
  // The props are also kept whole, to be handed to the follow button further down.
  const { name, photoUrl, handle, sourceLabel, caption, onOpenProfile, compact } = props;
  // Trimming comes first, so " léa" gives L. A blank name falls back to K, so the circle is never
  // left empty.
  const initial = (name.trim() || 'Korvel').charAt(0).toUpperCase();
  return (
    <View style={[styles.card, compact && styles.compactCard]}>
      <View style={styles.identity}>
        <Pressable accessibilityRole="button" onPress={() => onOpenProfile()} style={styles.author}>
          <PictureOr
            uri={photoUrl}
            style={styles.avatar}
            fallback={
              <KorvelGradient colors={[PLAYER_DARK.surfaceRaised, PLAYER_DARK.bg]} style={styles.avatar}>
                <ReelText type="name" style={styles.initial}>
                  {initial}
                </ReelText>
              </KorvelGradient>
            }
          />
          <View style={styles.texts}>
            <View style={styles.nameLine}>
              <ReelText
                type="name"
                numberOfLines={2}
                adjustsFontSizeToFit
                minimumFontScale={0.82}
                style={[styles.name, compact && styles.compactName]}
              >
                {name}
              </ReelText>
              <View style={styles.diamond} />
            </View>
            <ReelText
              type="kicker"
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.8}
              style={[styles.meta, compact && styles.compactMeta]}
            >
              {`@${handle} · ${sourceLabel}`}
            </ReelText>
          </View>
        </Pressable>
        <FollowButton {...props} />
      </View>
      {caption !== '' && (
        <ReelText type="caption" numberOfLines={2} style={[styles.caption, compact && styles.compactCaption]}>
          {caption}
        </ReelText>
      )}
    </View>
  );
}

/**
 * Sets the drawn height and enters into the press area, which is extended by half the difference
 * to TOUCH_TARGET on each side. A change here keeps both in step, whereas a height written
 * directly into the style would not.
 */
const FOLLOW_HEIGHT = 34;

/**
 * The compact styles come after the normal ones in each style array, so they win where both set a
 * property and leave the rest alone. The author's basis of 150 decides when the follow button
 * wraps: with the gap of 12 and a button 110 wide, the row needs 272, and anything narrower sends
 * the button to a second line. The name may also shrink to 0.82 of its size, from 15 to about
 * 12.3, before it is cut after two lines.
 */
const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: space.md,
    borderWidth: 1,
    borderColor: color.hairline,
    borderRadius: radius.lg,
    backgroundColor: color.backdrop,
  },
  compactCard: { padding: 14 },
  identity: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  // On the narrowest phones the button goes below, so that the name can be read.
  author: {
    flexBasis: 150,
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: radius.avatar,
  },
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: color.hairlineStrong,
    borderRadius: radius.avatar,
  },
  initial: { fontSize: 18 },
  texts: { flexShrink: 1, gap: 4 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // The face is wide, and most names have to fit beside the button in two lines.
  name: { flexShrink: 1, minWidth: 0, fontSize: 15, lineHeight: 18, ...textShadow(4, 0.5) },
  compactName: { fontSize: 13, lineHeight: 16, letterSpacing: -0.25 },
  diamond: {
    width: 7,
    height: 7,
    borderRadius: 2,
    backgroundColor: color.amber,
    transform: [{ rotate: '45deg' }],
  },
  meta: { color: color.textDim, textTransform: 'uppercase' },
  compactMeta: { fontSize: 10, letterSpacing: 1.2 },
  followArea: { borderRadius: radius.sm },
  follow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    height: FOLLOW_HEIGHT,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: color.hairlineStrong,
    borderRadius: radius.sm,
    backgroundColor: color.surfaceRaised,
  },
  compactFollow: { paddingHorizontal: 12 },
  followed: { backgroundColor: 'rgba(245,240,230,0.10)' },
  followLabel: { color: color.amber, letterSpacing: 1.6, textTransform: 'uppercase' },
  compactFollowLabel: { fontSize: 10, letterSpacing: 1.15 },
  followedLabel: { color: color.text },
  caption: textShadow(5, 0.55),
  compactCaption: { fontSize: 14, lineHeight: 20 },
});
