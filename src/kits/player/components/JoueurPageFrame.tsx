/*
 * Builds a player's page from stacked layers: a colour wash, a pulsing glow, thin lines on pages
 * that are not playful, then the hero plate, the children and two edge bars. The identity sets
 * texts, backgrounds and density, while the accents come from the player's theme. The whole page
 * sits inside the identity provider, so the children can read the same identity through the
 * context.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { CalmLooping } from '@/motion/CalmLooping';
import { thereAndBack } from '@/motion/thereAndBack';
import { AT_REST } from '@/platform/looping.shared';
import { JOUEUR_SITE } from '../look/joueurTokens';
import { JoueurHudCorners } from './JoueurHudCorners';
import { JoueurIdentityProvider } from './JoueurIdentityProvider';
import { SoftGlow } from './SoftGlow';

/**
 * The opacity follows `way`: 0 gives 0.35, 0.5 gives 0.525 and 1 gives 0.7. The still pose holds
 * 0.5, about midway, so the glow keeps a similar strength without movement.
 */
const GLOW = {
  duration: 3600,
  poses: thereAndBack(way => ({ opacity: 0.35 + 0.35 * way })),
  still: { ...AT_REST, opacity: 0.5 },
};
/**
 * Evenly spaced tops in percent, so the lines spread over a page of any height: index 0 gives 0%,
 * index 6 gives 25% and the last about 95.8%. Each value is distinct and so also serves as the
 * React key.
 */
const LINES = Array.from({ length: 24 }, (_, index) => `${(100 * index) / 24}%` as const);

/**
 * The title plate at the top of the page. A playful page gets a raised background, a thicker
 * border and a larger title; others get the site's panel and a hairline. The radius is at least
 * 16, so an identity with 8 gets 16 and one with 22 keeps 22.
 */
function HeroPlate({ identity, accent }: { identity: JoueurPageIdentity; accent: string }) {
  const isPlayful = identity.density === 'playful';
  return (
    <View
      style={[
        styles.hero,
        {
          backgroundColor: isPlayful ? identity.elevated : JOUEUR_SITE.panel,
          borderColor: accent,
          borderWidth: isPlayful ? 2 : StyleSheet.hairlineWidth,
          borderRadius: Math.max(identity.radius, 16),
        },
      ]}
    >
      <JoueurHudCorners color={accent} size={10} />
      <KorvelText
        variant="caption"
        style={[styles.eyebrow, { letterSpacing: isPlayful ? 1.8 : 2.8, color: accentInk(accent) }]}
      >
        {`${identity.hudLabel} · ${identity.eyebrow}`}
      </KorvelText>
      <KorvelText
        variant="title"
        accessibilityRole="header"
        style={[styles.title, isPlayful && styles.playfulTitle, { color: identity.ink }]}
      >
        {identity.title}
      </KorvelText>
      <KorvelText variant="caption" style={{ color: identity.inkMuted }}>
        {identity.support}
      </KorvelText>
    </View>
  );
}

interface Props {
  identity: JoueurPageIdentity;
  /**
   * Pass false to drop the plate; the children then start at the top of the frame.
   */
  showHero?: boolean;
  children: ReactNode;
}

/** A player's full page, in the look of their age. */
export function JoueurPageFrame({ identity, showHero = true, children }: Props) {
  const { accent, accentBright } = useJoueurTheme();
  const isPlayful = identity.density === 'playful';
  // Siblings are painted in order, so the decoration must stay before the hero and body to lie
  // behind them. The edge bars come last and lie over the content, and they ignore touches so that
  // what is beneath can still be pressed.
  return (
    <JoueurIdentityProvider identity={identity}>
      <View style={[styles.frame, { backgroundColor: identity.shellBg }]}>
        <KorvelGradient {...DOWNWARD} colors={identity.wash} locations={[0, 0.45, 1]} style={styles.layer} />
        <CalmLooping {...GLOW} style={[styles.glow, { height: isPlayful ? 180 : 130 }]}>
          <SoftGlow color={accentBright} style={styles.light} />
        </CalmLooping>
        {!isPlayful && (
          <View style={[styles.layer, styles.lines]}>
            {LINES.map(top => (
              <View key={top} style={[styles.line, { top }]} />
            ))}
          </View>
        )}
        {showHero && <HeroPlate identity={identity} accent={accent} />}
        <View style={styles.body}>{children}</View>
        <View style={[styles.leftBar, { width: isPlayful ? 5 : 3, backgroundColor: accent }]} />
        <View style={[styles.rightBar, { backgroundColor: accentBright }]} />
      </View>
    </JoueurIdentityProvider>
  );
}

/**
 * `minHeight: 0` on the frame and the body lets them shrink below the height of their content,
 * which a scrolling child needs to get a bounded height.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, minHeight: 0 },
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  glow: { position: 'absolute', top: '8%', right: '5%', left: '5%', pointerEvents: 'none' },
  light: { flex: 1 },
  lines: { opacity: 0.55 },
  line: {
    position: 'absolute',
    right: 0,
    left: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: JOUEUR_SITE.scanline,
  },
  hero: { gap: spacing.xs, margin: spacing.lg, marginBottom: spacing.sm, padding: spacing.lg },
  eyebrow: { fontSize: 10, lineHeight: 13, textTransform: 'uppercase' },
  title: { fontSize: 24, lineHeight: 30, fontWeight: '900', letterSpacing: -0.4 },
  playfulTitle: { fontSize: 28, lineHeight: 34, letterSpacing: 0.4 },
  body: { flex: 1, minHeight: 0 },
  leftBar: { position: 'absolute', top: 0, bottom: 0, left: 0, opacity: 0.95, pointerEvents: 'none' },
  rightBar: {
    position: 'absolute',
    top: '20%',
    right: 0,
    bottom: '20%',
    width: 2,
    opacity: 0.35,
    pointerEvents: 'none',
  },
});
