/*
 * Draws a player's portrait card in layers: the picture, dark veils over it, the texts, and a thin
 * rim on top. The width drives the rest, from the least height to the size of the name and of the
 * labels under the figures. Missing data is replaced by a text or a dash before the layers are
 * built. The same layers then go into a plain view or, when there is something to press, into a
 * button.
 */
import { Dimensions, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { round } from '@/core/numbers';
import { Icon } from '@/design/Icon';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PictureOr } from '@/design/PictureOr';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { PlayerPicture } from './PlayerPicture';
import { positionShort } from './positionShort';

/**
 * Here missing matches, goals and assists count as 0, while a missing mark or rating shows a dash.
 */
export interface PlayerShieldStats {
  matches?: number;
  /** The average mark out of 10. */
  notes?: number;
  goals?: number;
  assists?: number;
  /** The overall rating divided by ten: 6.7 is shown as 67. */
  rating?: number;
}

export interface PlayerShieldCardProps {
  displayName: string;
  position?: string;
  photoUrl?: string;
  clubName?: string;
  clubLogoUrl?: string;
  stats?: PlayerShieldStats;
  /**
   * In layout points, 280 by default; below 220 the labels of the figures shrink.
   */
  width?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The width that fits the window now; it doesn't follow a later change. */
export const resolvePlayerShieldWidth = (maxWidth = 280): number =>
  round(Math.min(maxWidth, Dimensions.get('window').width - 2 * spacing.lg));

/**
 * The card uses this as a least height, so its real one can be greater. The default width of 280
 * gives 378.
 */
export const shieldHeight = (width: number): number => round(1.35 * width);

/** A long name still fits a small card. */
const nameSizeAt = (width: number) => {
  // At a width of 280 this gives a size of 25 with a line height of 31; the cap of 26 takes over
  // just above that width.
  const fontSize = Math.min(26, round(width / 11));
  return { fontSize, lineHeight: round(1.25 * fontSize) };
};

/** Three figures share the card's width, so their texts grow less than the reader asks. */
const MOST_GROWTH = 1.3;

/** The name, the club and the figures: a face stays clear of them. */
const TEXTS_HEIGHT = 112;

/**
 * The same near-black as the card's background, #0F0F14, so a veil at full opacity merges with the
 * card without a visible edge.
 */
const night = (alpha: number) => `rgba(15,15,20,${alpha})`;

/**
 * Both texts have the same limit on growth, which keeps the value and its label in proportion.
 */
const GlassStat = ({ label, value, isNarrow }: { label: string; value: string | number; isNarrow: boolean }) => (
  <View style={styles.stat}>
    <KorvelText maxFontSizeMultiplier={MOST_GROWTH} style={styles.statValue}>
      {value}
    </KorvelText>
    <KorvelText
      variant="caption"
      maxFontSizeMultiplier={MOST_GROWTH}
      style={[styles.statLabel, isNarrow && styles.narrowLabel]}
    >
      {label}
    </KorvelText>
  </View>
);

/** The tall portrait card at the top of a player's pages. */
export function PlayerShieldCard(props: PlayerShieldCardProps) {
  const { displayName, position, photoUrl, clubName, clubLogoUrl, stats = {}, width = 280, onPress, style } = props;
  const { accent, accentAlt } = usePlayerThemeColors();
  const { matches = 0, notes, goals = 0, assists = 0, rating } = stats;
  // Only a missing rating gives the dash, so 0 is shown as 0. The note further down differs: there
  // 0 gives a dash too.
  const overall = rating === undefined ? '—' : round(10 * rating);
  // Covers both a missing position and one for which no short form is found.
  const short = positionShort(position) ?? 'PRO';
  // An empty club name counts as no club, which is why this isn't a test for undefined alone.
  const club = clubName || 'Agent Libre';
  const isNarrow = width < 220;
  // Shared by the view and the button. The caller's style comes last and can override the size.
  const frame = [styles.card, { width, minHeight: shieldHeight(width) }, style];

  // The order is the stacking order. A photo ends above the texts, and its own veil darkens it to
  // the card's colour at that edge: at the least height of 378 the photo is 378 − 112 = 266 high,
  // and the fade begins about 160 down. The drawing has no such edge and fills the whole card. The
  // two veils after it darken the top, behind the badge and the club, and the bottom, behind the
  // name and the figures.
  const content = (
    <>
      <View style={styles.clip}>
        <View style={photoUrl ? styles.photo : styles.drawing}>
          <PlayerPicture uri={photoUrl} accent={accent} accentBright={accentAlt} />
          {photoUrl && (
            <KorvelGradient {...DOWNWARD} colors={[night(0), night(1)]} locations={[0.6, 1]} style={styles.veil} />
          )}
        </View>
        <KorvelGradient {...DOWNWARD} colors={[night(0.7), night(0)]} locations={[0, 0.3]} style={styles.veil} />
        <KorvelGradient
          {...DOWNWARD}
          colors={[night(0), night(0), night(0.6), night(1)]}
          locations={[0, 0.4, 0.75, 1]}
          style={styles.veil}
        />
      </View>
      <View style={styles.content}>
        <View style={styles.top}>
          <View style={styles.badge}>
            <KorvelText style={styles.rating}>{overall}</KorvelText>
            <View style={styles.badgeRule} />
            <KorvelText variant="caption" style={styles.position}>
              {short}
            </KorvelText>
          </View>
          <View style={styles.club}>
            <PictureOr
              uri={clubLogoUrl}
              resizeMode="contain"
              style={styles.logo}
              fallback={<Icon name="shield" size={16} color="#FFFFFF" />}
            />
          </View>
        </View>
        <View>
          <KorvelText variant="hero" numberOfLines={2} style={[styles.name, nameSizeAt(width)]}>
            {displayName}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={1} style={styles.clubName}>
            {club}
          </KorvelText>
          <View style={styles.glass}>
            <GlassStat isNarrow={isNarrow} label="Matchs" value={matches} />
            <View style={styles.statRule} />
            <GlassStat isNarrow={isNarrow} label="Note" value={notes ? notes.toFixed(1) : '—'} />
            <View style={styles.statRule} />
            <GlassStat isNarrow={isNarrow} label="G+A" value={goals + assists} />
          </View>
        </View>
      </View>
      <View style={[styles.rim, { borderColor: 'rgba(255,255,255,0.1)' }]} />
    </>
  );

  // Without a handler the card isn't announced as a button. With one, the spoken label uses the
  // same replacements as the texts, such as PRO for an unknown position.
  if (!onPress) return <View style={frame}>{content}</View>;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Carte de ${displayName}, note ${overall}, ${short}, ${club}`}
      scaleTo={0.97}
      haptic
      onPress={onPress}
      style={frame}
    >
      {content}
    </PressableSpring>
  );
}

/**
 * For the badge and the club's disc. The panel of figures has the style named glass in the sheet
 * below, with white tints of its own.
 */
const glass = { backgroundColor: 'rgba(0,0,0,0.4)', borderWidth: 1, borderColor: 'rgba(255,255,255,0.15)' };
const white = (alpha: number) => `rgba(255,255,255,${alpha})`;

/**
 * The content is the one layer in the normal flow, so it alone can stretch the card; the others
 * are absolute and follow its size. The clipping sits on an inner layer, which rounds the
 * picture's corners and leaves the card's shadow outside it. Three figures at 30 % take 90 % of
 * the row and leave room for the two rules; with wider texts they wrap.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: '#0F0F14', borderRadius: radius.xxl, boxShadow: '0 16px 24px rgba(0,0,0,0.5)' },
  clip: { position: 'absolute', inset: 0, overflow: 'hidden', borderRadius: radius.xxl },
  drawing: { flex: 1 },
  photo: { position: 'absolute', top: 0, right: 0, bottom: TEXTS_HEIGHT, left: 0 },
  veil: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  // Large text makes the card taller.
  content: { flexGrow: 1, justifyContent: 'space-between', gap: spacing.sm, padding: spacing.lg },
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xs,
  },
  badge: {
    ...glass,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: 6,
    paddingHorizontal: spacing.md,
    borderRadius: 20,
  },
  rating: { fontSize: 18, lineHeight: 22, fontWeight: '800', color: '#FFFFFF' },
  badgeRule: { width: 1, height: 14, backgroundColor: white(0.3) },
  position: { fontSize: 12, letterSpacing: 0.5, color: white(0.8) },
  club: { ...glass, alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: 18 },
  logo: { width: 24, height: 24 },
  name: { fontWeight: '800', letterSpacing: -0.5, color: '#FFFFFF' },
  clubName: { marginBottom: spacing.md, fontSize: 13, color: white(0.72) },
  glass: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: spacing.md,
    backgroundColor: white(0.08),
    borderWidth: 1,
    borderColor: white(0.12),
    borderRadius: 20,
  },
  stat: { flexGrow: 1, minWidth: '30%', alignItems: 'center' },
  statValue: { fontSize: 18, lineHeight: 22, fontWeight: '700', color: '#FFFFFF' },
  statLabel: { fontSize: 11, lineHeight: 15, letterSpacing: 0.5, textTransform: 'uppercase', color: white(0.66) },
  narrowLabel: { fontSize: 10, letterSpacing: 0 },
  statRule: { width: 1, height: 24, backgroundColor: white(0.15) },
  rim: { position: 'absolute', inset: 0, borderWidth: 1, borderRadius: radius.xxl, pointerEvents: 'none' },
});
