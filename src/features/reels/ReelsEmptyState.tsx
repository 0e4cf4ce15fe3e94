/*
 * Draws the stage when no reel can be shown: a backdrop, then either a spinner or an invitation to
 * publish. The parent decides which through `loading`, and while that is true neither the headline
 * nor the button is drawn. `canPublish` picks between two pairs of texts and decides whether there
 * is a button, whose press goes straight back to the parent. No state is kept here, so each change
 * of look comes from new props or another language.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ReelBackdrop } from './ReelBackdrop';
import { ReelText } from './ReelText';
import { reelsTheme } from './reelsTheme';
import type { Size } from './stage';

const { color, radius, space } = reelsTheme;
/**
 * Inclusive: a page exactly 402 wide still gets the compact look.
 */
const COMPACT_WIDTH = 402;

interface Props {
  /**
   * The page's size rather than the window's. The backdrop takes both sides of it, while the
   * layout below depends on the width alone.
   */
  size: Size;
  loading: boolean;
  /**
   * False for guests too, who then read the `reels.guest` texts instead of the `reels.empty` ones.
   */
  canPublish: boolean;
  onPublish: () => void;
}

/** Fills the stage while there is nothing to play. */
export function ReelsEmptyState({ size, loading, canPublish, onPublish }: Props) {
  const { t } = useTranslation();
  // Sets the widest the text may run and how far it stands above the bottom. A page 400 wide gives
  // at most 360 and a margin of 72 (400 × 0.18); one 500 wide gives at most 440 and a margin of
  // 110 (500 × 0.22).
  const isCompact = size.width <= COMPACT_WIDTH;
  return (
    <View style={styles.overlay}>
      <ReelBackdrop {...size} accent={color.amber} />
      {loading ? (
        <View style={styles.loading}>
          <ActivityIndicator size="small" color={color.amber} />
          <KorvelText variant="caption" style={styles.muted}>
            {t('reels.empty.loading')}
          </KorvelText>
        </View>
      ) : (
        <AnimatedEntrance
          kind="fadeDown"
          style={[
            styles.content,
            { maxWidth: isCompact ? 360 : 440, marginBottom: size.width * (isCompact ? 0.18 : 0.22) },
          ]}
        >
          <View style={styles.kickerRow}>
            <ReelText type="kicker" style={styles.kicker}>
              KORVEL · REELS
            </ReelText>
            <View style={styles.rule} />
          </View>
          <ReelText
            type="display"
            accessibilityRole="header"
            numberOfLines={3}
            adjustsFontSizeToFit
            minimumFontScale={0.78}
            style={isCompact && styles.compactHeadline}
          >
            {t(canPublish ? 'reels.empty.title' : 'reels.guest.headline')}
          </ReelText>
          <ReelText type="caption" style={[styles.support, isCompact && styles.compactSupport]}>
            {t(canPublish ? 'reels.empty.subtitle' : 'reels.guest.body')}
          </ReelText>
          {canPublish && (
            <PressableSpring
              testID="reels-empty-publish"
              accessibilityRole="button"
              scaleTo={0.97}
              haptic
              onPress={() => onPublish()}
              style={styles.publish}
            >
              <ReelText type="kicker" style={styles.publishLabel}>
                {t('reels.empty.cta')}
              </ReelText>
            </PressableSpring>
          )}
        </AnimatedEntrance>
      )}
    </View>
  );
}

/**
 * The overlay packs its content against the bottom edge, so the margin computed above is what
 * lifts the text. `box-none` keeps the overlay itself from taking touches while the publish button
 * still gets its own. The spinner is positioned absolutely and so ignores that packing.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: space.xxl,
    paddingHorizontal: space.lg,
    backgroundColor: '#000000',
    pointerEvents: 'box-none',
  },
  loading: { position: 'absolute', top: '46%', alignItems: 'center', gap: 12, pointerEvents: 'none' },
  muted: { color: color.textDim },
  content: { width: '100%', gap: space.md },
  kickerRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  kicker: { color: color.amber },
  rule: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: color.hairlineStrong },
  compactHeadline: { fontSize: 28, lineHeight: 32, letterSpacing: -0.4 },
  support: { maxWidth: 380, color: color.textDim, lineHeight: 23 },
  compactSupport: { maxWidth: 320, fontSize: 14, lineHeight: 20 },
  publish: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: space.lg,
    borderRadius: radius.md,
    backgroundColor: color.amber,
  },
  publishLabel: { color: color.onAmber, fontSize: 12, letterSpacing: 1.4, textTransform: 'uppercase' },
});
