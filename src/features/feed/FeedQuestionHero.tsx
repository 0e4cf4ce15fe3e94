/*
 * Draws the question of the week as a card: a badge with the week's key, the question as a
 * heading, and a line on where it comes from. It keeps no state; the tribune flag picks the look,
 * the texts and the decoration, which is a glow and a "Live" pill in the tribune and a plain
 * accent strip elsewhere.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { SUPPORTER_SITE } from '@/design/themes';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { FeedBadge } from './FeedBadge';
import { feedCard, useFeedLook } from './feedLook';

interface Props {
  question: string;
  weekKey: string;
  tribune?: boolean;
}

/** The banner of the question at the top of the feed. */
export function FeedQuestionHero({ question, weekKey, tribune = false }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // The look is worked out here from the flag, so the caller has to pass the same flag as for the
  // rest of its page, or the card will differ from what surrounds it.
  const look = useFeedLook(tribune);
  // The glow or the strip comes first because React Native paints later siblings over earlier
  // ones; moved to the end, it would cover the badge and the text.
  return (
    <View style={[feedCard(colors, look), styles.hero]}>
      {tribune ? (
        <KorvelGradient colors={[SUPPORTER_SITE.glow, 'transparent']} {...GLOW} style={styles.glow} />
      ) : (
        <View style={[styles.strip, { backgroundColor: look.accent }]} />
      )}
      <View style={styles.top}>
        <FeedBadge icon="chat" look={look} />
        <View style={styles.names}>
          <KorvelText variant="eyebrow" style={{ color: accentInk(look.accent, colors) }}>
            {t(tribune ? 'supporter.fil.weeklyBadge' : 'feed.weekly.badge')}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {t('feed.weekly.weekLabel', { n: weekKey })}
          </KorvelText>
        </View>
        {tribune && (
          <View style={styles.live}>
            <KorvelText variant="eyebrow" style={{ color: accentInk(SUPPORTER_SITE.live, colors) }}>
              Live
            </KorvelText>
          </View>
        )}
      </View>
      <KorvelText variant="title" accessibilityRole="header">
        {question}
      </KorvelText>
      <KorvelText variant="caption" muted>
        {t(tribune ? 'supporter.fil.weeklyBy' : 'feed.weekly.byAdmin')}
      </KorvelText>
    </View>
  );
}

/**
 * From the top right corner to a point on the bottom edge, 0.3 of the way across. It may stand
 * below the component because it is only read when the component renders, after the module has
 * run.
 */
const GLOW = { start: { x: 1, y: 0 }, end: { x: 0.3, y: 1 } };

/**
 * Clipping on hero keeps the strip and the glow, both placed absolutely, within the card's
 * corners. The glow spans the whole card, so it has to let touches through. The pill uses one
 * colour twice: at 0.08 opacity as fill and in full as border.
 */
const styles = StyleSheet.create({
  hero: { overflow: 'hidden' },
  strip: { position: 'absolute', top: 0, right: 0, left: 0, height: 3 },
  glow: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  names: { flex: 1, gap: 2 },
  live: {
    paddingVertical: spacing.xs,
    paddingHorizontal: spacing.sm,
    backgroundColor: withAlpha(SUPPORTER_SITE.live, 0.08),
    borderColor: SUPPORTER_SITE.live,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.pill,
  },
});
