/*
 * Draws the child's map as layers: a playful pitch at the back, a sky that fades into it, then
 * pills, a bouncing mascot, a greeting and a level bar. The colours, the mascot and the fallback
 * words come from the YouthWorld, while the player's figures come in as props. Nothing is stored
 * or fetched here, and apart from the mascot's bounce the card changes only with its props and the
 * theme's accent.
 */
import { StyleSheet, View } from 'react-native';
import { clamp, round } from '@/core/numbers';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { FootballDrawing } from '@/kits/player/components/FootballDrawing';
import type { JoueurLevelInfo } from '@/kits/player/progress/progressRecord';
import { JoueurWorldScene } from '@/kits/player/scene/JoueurWorldScene';
import { CalmLooping } from '@/motion/CalmLooping';
import { thereAndBack } from '@/motion/thereAndBack';
import type { YouthWorld } from './youthWorld';

/**
 * Serves as the height of the scene and the least height of the card, so that the pitch fills the
 * card at its usual size. With taller content the card grows and the scene stays at the bottom.
 */
const MAP_HEIGHT = 336;
/**
 * The offset follows way: 0 leaves the mascot in place and 1 gives y -8, eight points up, as y
 * grows downward. It sits outside the component, so renders share one object.
 */
const BOUNCE = { duration: 1400, poses: thereAndBack(way => ({ y: -8 * way })) };

interface Props {
  world: YouthWorld;
  identity: JoueurPageIdentity;
  /**
   * Without it, the greeting calls the child by the champion of the world.
   */
  firstName: string | undefined;
  stars: number;
  streakDays: number;
  level: JoueurLevelInfo;
}

/**
 * The icon and the short text are grouped into one element that is spoken as label, because '5 j'
 * says little when read aloud. The border and the icon take the accent; shade is the background,
 * given by the world.
 */
function Pill({ icon, text, shade, label }: { icon: IconName; text: string; shade: string; label: string }) {
  const { accent } = useJoueurTheme();
  return (
    <View
      accessible
      aria-label={label}
      style={[styles.pill, { backgroundColor: shade, borderColor: withAlpha(accent, 0.33) }]}
    >
      <Icon name={icon} size={16} variant="filled" color={accentInk(accent)} />
      <KorvelText variant="caption" style={styles.pillText}>
        {text}
      </KorvelText>
    </View>
  );
}

/** The child's world, with a greeting, the stars, the days in a row and the level. */
export function YouthMapCard({ world, identity, firstName, stars, streakDays, level }: Props) {
  const { accent } = useJoueurTheme();
  // The order counts, as the gradient runs downward: dawn is opaque at the top, dusk lets some of
  // the scene through at 0.72, and day ends at 0, so the sky has no visible lower edge.
  const [dawn, dusk, day] = world.sky;
  // Kept in a variable because the heading compares identity.title with it. When the two are the
  // same text, down to the space before the '!', the heading shows world.live instead, so the
  // greeting isn't written twice.
  const hello = `${world.hello} ${firstName ?? world.champion} !`;
  // The filled part of the level bar, from 0 to 1: 30 XP out of 120 gives 0.25, drawn as a width
  // of 25%. A level that needs 0 XP is divided by 1 instead, which avoids NaN, and the clamp keeps
  // the bar within its track when the XP exceeds what the level needs.
  const share = clamp(level.xpIntoLevel / Math.max(1, level.xpForNext), 0, 1);
  return (
    <View style={[styles.card, { borderColor: accent }]}>
      <JoueurWorldScene bare identity={identity} kind="pitch_playful" height={MAP_HEIGHT} style={styles.scene} />
      <KorvelGradient {...DOWNWARD} colors={[dawn, withAlpha(dusk, 0.72), withAlpha(day, 0)]} style={styles.sky} />
      <View style={styles.row}>
        <Pill icon="star" text={`${stars}`} shade={world.shade} label={formatCount(stars, 'étoile')} />
        <Pill
          icon="time"
          text={`${streakDays} j`}
          shade={world.shade}
          label={`${formatCount(streakDays, 'jour')} de suite`}
        />
      </View>
      <CalmLooping {...BOUNCE} style={styles.orb}>
        {world.mascot === 'football' ? (
          <FootballDrawing size={58} />
        ) : (
          <Icon name={world.mascot} size={48} variant="filled" color={accent} />
        )}
      </CalmLooping>
      <View style={[styles.bubble, { backgroundColor: world.shade, borderColor: accent }]}>
        <KorvelText variant="caption" style={[styles.hello, { color: accentInk(accent) }]}>
          {hello}
        </KorvelText>
        <KorvelText variant="section" accessibilityRole="header" style={[styles.title, { color: identity.ink }]}>
          {identity.title === hello ? world.live : identity.title}
        </KorvelText>
      </View>
      <View style={[styles.level, { backgroundColor: world.shade }]}>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${round(100 * share)}%`, backgroundColor: accent }]} />
        </View>
        <KorvelText variant="caption" style={[styles.levelText, { color: identity.ink }]}>
          {`Niveau ${level.level} · ${level.xpIntoLevel}/${level.xpForNext} XP`}
        </KorvelText>
      </View>
    </View>
  );
}

/**
 * The scene and the sky are absolute, so they take no room and the other children are spread over
 * the height by space-between. They come first in the card, which puts them behind the rest, and
 * overflow 'hidden' cuts them to the rounded corners. The track does the same for its fill.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: MAP_HEIGHT,
    padding: spacing.lg,
    overflow: 'hidden',
    borderWidth: 3,
    borderRadius: radius.xxl,
  },
  scene: { position: 'absolute', right: 0, bottom: 0, left: 0, width: 'auto' },
  sky: { position: 'absolute', top: 0, right: 0, left: 0, height: '78%' },
  row: { flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 34,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  pillText: { fontSize: 14, fontWeight: '900', color: '#FFFFFF' },
  orb: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 96,
    backgroundColor: 'rgba(10,10,15,0.82)',
    borderWidth: 3,
    borderColor: 'rgba(255,255,255,0.85)',
    borderRadius: 48,
  },
  bubble: {
    alignItems: 'center',
    maxWidth: '92%',
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.xl,
    borderWidth: 2.5,
    borderRadius: radius.xl,
  },
  hello: { fontSize: 14, fontWeight: '800' },
  title: { fontSize: 20, lineHeight: 26, fontWeight: '900', textAlign: 'center' },
  level: { gap: 6, width: '100%', padding: spacing.sm, borderRadius: radius.lg },
  track: { height: 14, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.3)', borderRadius: radius.pill },
  fill: { height: '100%', borderRadius: radius.pill },
  levelText: { fontWeight: '800', textAlign: 'center' },
});
