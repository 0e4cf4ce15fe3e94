/*
 * Draws one tappable place at a given position and scale, either as a circle with a plus sign or
 * as a player with photo, rating and name. The presence of `uid` decides between the two. A tap
 * reports the place number alone, whoever stands there, and leaves its meaning to the caller. The
 * memo compares the props one by one, so an unchanged token is skipped when the pitch renders
 * again, provided `onPress` keeps its identity.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { MemberAvatar } from '@/design/MemberAvatar';
import { radius } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { readinessTone, SMART_PITCH, useSmartTacticsTheme } from '../skin/smartTacticsTheme';
import { shortName } from './boardRules';
import { tokenBox } from './stadiumLayout';

interface Props {
  place: number;
  size: number;
  left: number;
  top: number;
  scale: number;
  zIndex: number;
  /** Undefined for a free place. */
  uid?: string;
  /**
   * Given in full: the spoken label uses it whole, while the token shows it through `shortName`.
   */
  name?: string;
  photoUrl?: string;
  overall: number;
  readiness: number;
  /** A free place that the next player can take. */
  isLit: boolean;
  isSelected: boolean;
  onPress: (place: number) => void;
}

/** One place of the pitch in perspective. Its properties are plain values, so that a tap renders only what changes. */
export const PitchToken = memo((props: Props) => {
  const { place, size, left, top, scale, zIndex, uid, name = '', isSelected, onPress } = props;
  // Multiplies the perspective scale, so a selected token at 0.8 is drawn at 0.856. As a
  // transform, it leaves the layout alone.
  const grown = isSelected ? 1.07 : 1;
  // The label counts places from 1 and `onPress` from 0: a free place 0 is read out as "Place 1 :
  // libre". A player whose name is missing or empty is called "joueur".
  return (
    <View style={[styles.place, { left, top, zIndex, transform: [{ scale: scale * grown }] }]}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`Place ${place + 1} : ${uid ? name || 'joueur' : 'libre'}`}
        accessibilityState={{ selected: isSelected }}
        aria-pressed={isSelected}
        scaleTo={0.94}
        haptic
        onPress={() => onPress(place)}
        style={[styles.token, tokenBox(size)]}
      >
        {uid ? <Player {...props} /> : <FreePlace {...props} />}
      </PressableSpring>
    </View>
  );
});

/**
 * Only free places look at `isLit`, so a lit place that holds a player looks as usual. The icon
 * follows the token: a size of 40 gives 15.
 */
function FreePlace({ size, isLit }: Props) {
  const { ctaText } = useSmartTacticsTheme();
  return (
    <View style={[styles.circle, { width: size, height: size }, isLit ? styles.lit : styles.free]}>
      <Icon name="add" size={Math.round(0.38 * size)} color={isLit ? ctaText : 'rgba(255,255,255,0.92)'} />
    </View>
  );
}

function Player({ size, name = '', photoUrl, overall, readiness, isSelected }: Props) {
  const theme = useSmartTacticsTheme();
  const { accent, ctaText } = theme;
  // The selection colour replaces the readiness tone, so the ring of a selected player no longer
  // tells their readiness.
  const ring = isSelected ? accent : readinessTone(readiness, theme);
  return (
    <>
      <View>
        <MemberAvatar
          name={shortName(name)}
          photoUrl={photoUrl}
          size={size}
          colour="#FFFFFF"
          fontSize={Math.round(0.36 * size)}
          style={[styles.circle, styles.photo, { borderColor: ring }]}
        />
        <View style={[styles.badge, { backgroundColor: accent }]}>
          <KorvelText style={[styles.overall, { color: ctaText }]}>{overall}</KorvelText>
        </View>
      </View>
      <KorvelText numberOfLines={1} style={styles.name}>
        {shortName(name)}
      </KorvelText>
    </>
  );
}

/**
 * `place` is absolute because `left` and `top` come computed from the layout. The badge's negative
 * offsets let it overhang the photo's corner.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute' },
  token: { alignItems: 'center', paddingTop: 4, gap: 2 },
  circle: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: radius.pill },
  free: { borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.75)', backgroundColor: 'rgba(0,0,0,0.28)' },
  lit: { borderColor: SMART_PITCH.warm, backgroundColor: SMART_PITCH.warm },
  photo: { borderWidth: 3, backgroundColor: '#16281D' },
  badge: {
    position: 'absolute',
    top: -4,
    right: -8,
    minWidth: 22,
    paddingHorizontal: 4,
    borderRadius: radius.pill,
  },
  overall: { fontSize: 10, lineHeight: 15, fontWeight: '900', textAlign: 'center' },
  name: {
    maxWidth: '100%',
    paddingHorizontal: 5,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.6)',
    color: '#FFFFFF',
    fontSize: 11,
    lineHeight: 16,
    fontWeight: '800',
  },
});
