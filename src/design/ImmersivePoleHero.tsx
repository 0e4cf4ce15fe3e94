/*
 * Draws a dark card with a kicker, a title, an optional line of support and up to two buttons over
 * a decorated background. The mood picks the gradient and the pitch scene, and the accent colours
 * the glow, the kicker and the main button. Because callers may pass any accent, the inks on it
 * and the strength of the glow are worked out from contrast at each render.
 */
import {
  Image,
  type ImageRequireSource,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { blendHex, contrastRatio, READABLE_CONTRAST, readableInk, readableOn } from './colour';
import { DOWNWARD, KorvelGradient } from './KorvelGradient';
import { KorvelText } from './KorvelText';
import { ImmersivePitchScene } from './pitch/ImmersivePitchScene';
import { DEFAULT_MOOD, type ImmersiveMood } from './pitch/moods';
import { radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

const INK = '#F7FBF8';
/**
 * The ink that glowOpacity measures against the top ground colour mixed with the accent. It tries
 * 0.28, then 0.22, and otherwise settles for 0.16 without measuring again. Changing this ink can
 * therefore change the glow too.
 */
const SUPPORT_INK = 'rgba(247,251,248,0.78)';

/**
 * Top and bottom of the gradient. The top colour also serves as the background against which the
 * glow and the kicker's ink are judged, so a lighter one affects both. The Record type makes the
 * compiler ask for a pair whenever a mood is added.
 */
const GROUNDS: Record<ImmersiveMood, readonly [top: string, bottom: string]> = {
  warm_playful: ['#1A3D2A', '#0D2418'],
  dynamic_competitive: ['#0E2A1C', '#071810'],
  precise_performance: ['#071510', '#020806'],
  club: ['#0C2418', '#06140D'],
  coach: ['#0A1F16', '#050F0B'],
};

/** Text runs across the glow, so a very light accent gets a fainter one. */
const glowOpacity = (accent: string, ground: string) =>
  [0.28, 0.22].find(opacity => contrastRatio(SUPPORT_INK, blendHex(ground, accent, opacity)) >= READABLE_CONTRAST) ??
  0.16;

interface Props {
  kicker: string;
  title: string;
  support?: string;
  primaryLabel?: string;
  /**
   * The main button needs both its label and this handler; with either one missing, the whole row
   * of buttons is left out, the secondary one included.
   */
  onPrimaryPress?: () => void;
  /** The secondary button is shown only beside a main one. */
  secondaryLabel?: string;
  onSecondaryPress?: () => void;
  mood?: ImmersiveMood;
  /** The colour of the glow, the kicker and the main button; the line's brand colour by default. */
  accentHex?: string;
  /**
   * Matters only without a `picture`, which takes the place of the pitch. Setting it to false
   * removes the scene but keeps the gradient and the glow.
   */
  showPitch?: boolean;
  /** In place of the pitch, under its own tint. */
  picture?: { source: ImageRequireSource; tint: string };
  /** For a card that doesn't scroll away: smaller words, and no room for the pitch below them. */
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface CallProps {
  label: string;
  onPress: () => void;
  haptic?: boolean;
  style: ViewStyle;
  labelStyle: TextStyle;
}

/**
 * The caller's style follows the shared one, so each button brings its own fill. The handler is
 * called through a wrapper, which keeps the press event from reaching it as an argument.
 */
const Call = ({ label, onPress, haptic, style, labelStyle }: CallProps) => (
  <PressableSpring
    accessibilityRole="button"
    haptic={haptic}
    scaleTo={0.97}
    onPress={() => onPress()}
    style={[styles.call, style]}
  >
    <KorvelText variant="caption" style={labelStyle}>
      {label}
    </KorvelText>
  </PressableSpring>
);

/** The card with which a pole's home opens. */
export function ImmersivePoleHero(props: Props) {
  const { kicker, title, support, primaryLabel, onPrimaryPress, secondaryLabel, onSecondaryPress } = props;
  const { brand } = useThemeColors();
  // Taken out in a second step because the accent's default is the theme's brand colour, which
  // must be read first.
  const { mood = DEFAULT_MOOD, accentHex: accent = brand, showPitch = true, picture, compact, style } = props;
  const ground = GROUNDS[mood];
  // Later siblings are painted over earlier ones, so the order here is the order of the layers:
  // gradient, then picture and tint or pitch, then glow, then words. The tint covers the whole
  // picture, so an opaque one would hide it. `compact` changes only sizes and spacing; it doesn't
  // remove the pitch by itself.
  return (
    <AnimatedEntrance kind="fadeUp" style={[styles.card, compact && styles.compactCard, style]}>
      <KorvelGradient {...DOWNWARD} colors={ground} style={StyleSheet.absoluteFill} />
      {picture ? (
        <>
          <Image aria-hidden source={picture.source} resizeMode="cover" style={styles.picture} />
          <View style={[StyleSheet.absoluteFill, { backgroundColor: picture.tint }]} />
        </>
      ) : (
        showPitch && <ImmersivePitchScene mood={mood} height={128} />
      )}
      {!picture && <View style={[styles.glow, { backgroundColor: accent, opacity: glowOpacity(accent, ground[0]) }]} />}
      <View style={[styles.content, compact && styles.compactContent]}>
        <KorvelText variant="eyebrow" style={[styles.kicker, { color: readableOn(accent, ground[0]) }]}>
          {kicker}
        </KorvelText>
        <KorvelText variant="hero" accessibilityRole="header" style={[styles.title, compact && styles.compactTitle]}>
          {title}
        </KorvelText>
        {support ? <KorvelText style={[styles.support, compact && styles.compactSupport]}>{support}</KorvelText> : null}
        {primaryLabel && onPrimaryPress ? (
          <View style={styles.calls}>
            <Call
              label={primaryLabel}
              onPress={onPrimaryPress}
              haptic
              style={{ backgroundColor: accent }}
              labelStyle={{ fontWeight: '800', color: readableInk(accent) }}
            />
            {secondaryLabel && onSecondaryPress ? (
              <Call
                label={secondaryLabel}
                onPress={onSecondaryPress}
                style={styles.secondCall}
                labelStyle={styles.secondLabel}
              />
            ) : null}
          </View>
        ) : null}
      </View>
    </AnimatedEntrance>
  );
}

/**
 * The card clips what hangs over its edge: of the glow's 180 square, 50 is cut at the top and 30
 * at the right, which leaves a corner about 150 wide and 130 high. The extra 56 below the content
 * keeps the words off the bottom of the scene. The compact styles must stay after the regular ones
 * in the style arrays, or their smaller values would lose.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 220,
    marginBottom: spacing.md,
    overflow: 'hidden',
    borderColor: 'rgba(255,255,255,0.12)',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.xl,
  },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  glow: { position: 'absolute', top: -50, right: -30, width: 180, height: 180, borderRadius: 90 },
  content: { gap: spacing.sm, padding: spacing.lg, paddingBottom: spacing.lg + 56 },
  compactCard: { minHeight: 0 },
  compactContent: { gap: 2, paddingTop: spacing.md, paddingBottom: spacing.md },
  compactTitle: { fontSize: 20, lineHeight: 24 },
  compactSupport: { fontSize: 13, lineHeight: 18 },
  kicker: { fontWeight: '800', letterSpacing: 1.5 },
  title: { maxWidth: '94%', fontSize: 28, lineHeight: 32, color: INK },
  support: { maxWidth: '95%', lineHeight: 20, color: SUPPORT_INK },
  calls: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  call: {
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.md,
  },
  secondCall: {
    backgroundColor: 'rgba(0,0,0,0.25)',
    borderColor: 'rgba(255,255,255,0.35)',
    borderWidth: StyleSheet.hairlineWidth,
  },
  secondLabel: { fontWeight: '700', color: INK },
});
