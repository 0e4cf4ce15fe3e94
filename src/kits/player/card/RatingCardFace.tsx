/*
 * Builds the front of a rating card from pieces that can also be used alone: a metal frame, a name
 * plate and a column of figures. The front face turns the card into a rating, code and name
 * through `faceOf`, adds two columns of attributes for players, and takes its colours from the
 * tier theme. It doesn't draw the frame itself; the frame accepts any content as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { Path, Svg } from '@/platform/vector';
import type { RatingCardTierColors } from '../look/ratingCardTheme';
import { type CardStat, faceOf, faceStatsOf } from './cardFace';
import type { KorvelCard } from './korvelCard';
import { PlayerPicture } from './PlayerPicture';

/**
 * The gradient line starts and ends outside the box, so its corners fall at 0.25 and 0.75 of the
 * way. With the stops at 0, 0.4 and 1, the white is about 0.15 opaque in the top left corner, gone
 * at 0.4, and about 0.06 in the bottom right one.
 */
const ACROSS = { start: { x: -0.5, y: -0.5 }, end: { x: 1.5, y: 1.5 } };
/**
 * Pairs by position with the three `locations` in the chrome, so a colour added here needs a
 * location there.
 */
const SHINE = ['rgba(255,255,255,0.4)', 'rgba(255,255,255,0)', 'rgba(255,255,255,0.1)'];

/** The metal frame, the face inside it, and the light that falls across. */
export const RatingCardChrome = ({ theme, children }: { theme: RatingCardTierColors; children: ReactNode }) => (
  <KorvelGradient colors={theme.frame} style={styles.frame}>
    <KorvelGradient colors={theme.face} style={styles.face}>
      <KorvelGradient {...ACROSS} colors={SHINE} locations={[0, 0.4, 1]} style={styles.shine} />
      {children}
    </KorvelGradient>
  </KorvelGradient>
);

/**
 * A long name is cut to one line, which keeps the plate's height constant. The plate has a higher
 * zIndex than the row above it and a negative margin, so it lies over the lower edge of the
 * picture.
 */
export const NamePlate = ({ name, theme }: { name: string; theme: RatingCardTierColors }) => (
  <View style={styles.plate}>
    <KorvelText variant="section" numberOfLines={1} style={[styles.name, { color: theme.ink }]}>
      {name}
    </KorvelText>
    <View style={[styles.nameRule, { backgroundColor: theme.inkMuted }]} />
  </View>
);

/**
 * Shared by the card face and the larger preview.
 */
interface StatGridProps {
  /**
   * Labels become React keys, so a label may occur once per grid. The order given is the order
   * shown, from top to bottom.
   */
  stats: readonly CardStat[];
  ink: string;
  large?: boolean;
}

/**
 * The large styles follow the base styles in the array and therefore win; a false or undefined
 * `large` adds nothing. Font scaling is off so that the system's text size can't push the figures
 * out of the space planned for them.
 */
export const StatGrid = ({ stats, ink, large }: StatGridProps) => (
  <View style={styles.stats}>
    {stats.map(([label, value]) => (
      <View key={label} style={styles.stat}>
        <KorvelText allowFontScaling={false} style={[styles.statValue, large && styles.largeValue, { color: ink }]}>
          {value}
        </KorvelText>
        <KorvelText allowFontScaling={false} style={[styles.statLabel, large && styles.largeLabel, { color: ink }]}>
          {label}
        </KorvelText>
      </View>
    ))}
  </View>
);

/**
 * The top row takes 55% of the height, the plate takes what its text needs, and the figures share
 * the rest. Roles other than player get no flag, crest or figures.
 */
export function RatingCardFrontFace({ card, theme }: { card: KorvelCard; theme: RatingCardTierColors }) {
  const { rating, code, name } = faceOf(card);
  // The role check also narrows the type that `faceStatsOf` requires. For other roles the empty
  // array leaves `left` and `right` undefined, and the bottom row is skipped.
  const [left, right] = card.role === 'player' ? faceStatsOf(card) : [];
  // A missing or empty `photoUrl` dims the picture area to half opacity. The theme's first two
  // frame colours go to the picture as its bright and plain accents.
  return (
    <View style={styles.fill}>
      <View style={styles.top}>
        <View style={styles.ratingColumn}>
          <KorvelText allowFontScaling={false} style={[styles.rating, { color: theme.ink }]}>
            {rating}
          </KorvelText>
          <KorvelText allowFontScaling={false} numberOfLines={1} style={[styles.code, { color: theme.ink }]}>
            {code}
          </KorvelText>
          {card.role === 'player' && (
            <>
              <View style={styles.flag} />
              <Svg width={20} height={24} viewBox="0 0 20 24">
                <Path d="M10 0 20 3V12C20 18 15 22 10 24 5 22 0 18 0 12V3Z" fill="#FFFFFF" fillOpacity={0.2} />
              </Svg>
            </>
          )}
        </View>
        <View style={[styles.photoPlace, !card.photoUrl && styles.noPhoto]}>
          <PlayerPicture
            uri={card.photoUrl}
            bare
            accent={theme.frame[1]}
            accentBright={theme.frame[0]}
            resizeMode="contain"
          />
        </View>
      </View>
      <NamePlate name={name} theme={theme} />
      {left && right && (
        <View style={styles.bottom}>
          <StatGrid stats={left} ink={theme.ink} />
          <View style={[styles.divider, { backgroundColor: theme.inkMuted }]} />
          <StatGrid stats={right} ink={theme.ink} />
        </View>
      )}
    </View>
  );
}

/**
 * The face's corner radii are 3 smaller than the frame's (15 against 18, 33 against 36), so the
 * inner curve follows the outer one. The photo is positioned absolutely: at 75% width it overlaps
 * the 35% rating column, and at 110% height it reaches under the name plate. The shine ignores
 * touches because it covers the whole face.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: {
    flex: 1,
    paddingTop: 14,
    paddingHorizontal: 8,
    paddingBottom: 10,
    overflow: 'hidden',
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    borderBottomLeftRadius: 36,
    borderBottomRightRadius: 36,
  },
  face: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    borderBottomLeftRadius: 33,
    borderBottomRightRadius: 33,
  },
  shine: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  top: { flexDirection: 'row', height: '55%', zIndex: 1 },
  ratingColumn: { alignItems: 'center', gap: 4, width: '35%', paddingTop: 8 },
  rating: { fontSize: 34, lineHeight: 38, fontWeight: '900' },
  code: { fontSize: 13, lineHeight: 16, fontWeight: '500' },
  flag: { width: 24, height: 16, backgroundColor: 'rgba(255,255,255,0.2)', borderRadius: 2 },
  photoPlace: { position: 'absolute', top: 15, right: -10, width: '75%', height: '110%' },
  noPhoto: { opacity: 0.5 },
  plate: { zIndex: 2, alignItems: 'center', marginTop: -8, paddingHorizontal: 8 },
  name: { fontSize: 18, lineHeight: 24, fontWeight: '900', letterSpacing: 0.5, textTransform: 'uppercase' },
  nameRule: { width: '80%', height: 1, marginTop: 2, opacity: 0.4 },
  bottom: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  divider: { width: 1, height: '80%', opacity: 0.3 },
  stats: { alignItems: 'center', gap: 4 },
  stat: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  statValue: { fontSize: 12, lineHeight: 15, fontWeight: '800' },
  statLabel: { fontSize: 10, lineHeight: 15, opacity: 0.85 },
  largeValue: { fontSize: 20, lineHeight: 26 },
  largeLabel: { fontSize: 12, lineHeight: 26 },
});
