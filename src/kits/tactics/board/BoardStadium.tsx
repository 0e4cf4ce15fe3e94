/*
 * Draws the pitch in perspective from a layout computed for the formation and the width. For each
 * laid-out token it finds the player by place number and the card by uid, then passes plain values
 * to `PitchToken`, whose taps return through `onPress`. Nothing is stored here: the selection, the
 * current stage and the highlighted member come from the props. The children are rendered below
 * the pitch, inside the same gradient.
 */
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { PitchFrame } from '../pitch/PerspectivePitch';
import { useSmartTacticsTheme } from '../skin/smartTacticsTheme';
import type { BoardPitchProps } from './boardPitch';
import { PitchToken } from './PitchToken';
import { layOutStadium, stadiumBand, stadiumHeight, tokenSize } from './stadiumLayout';

/** Of a member without a card. */
const UNRATED = 70;

interface Props extends BoardPitchProps {
  cardOf: (uid: string) => SmartPlayerCardData | undefined;
  highlightUid?: string;
  /** The touch line below the pitch. */
  children: ReactNode;
}

/** The pitch seen from behind the goalkeeper, with the players' photos. */
export function BoardStadium(props: Props) {
  const { formation, places, stage, selection, width, isReadOnly, onPress, cardOf, highlightUid, children } = props;
  const { stadiumGradient, stadiumBorder } = useSmartTacticsTheme();
  // The border takes 1 on each side, so a width of 410 leaves 408 for the pitch. Layout, token
  // size and height all start from this inner width.
  const inner = width - 2;
  const size = tokenSize(formation, inner);
  // Only the formation and the width move the tokens, so another selection or stage reuses the
  // layout.
  const tokens = useMemo(() => layOutStadium(formation, inner), [formation, inner]);
  return (
    <KorvelGradient colors={stadiumGradient} style={[styles.stadium, { borderColor: stadiumBorder }]}>
      <View style={styles.header}>
        <KorvelText variant="eyebrow" style={styles.kicker}>
          Terrain 3D
        </KorvelText>
        <KorvelText variant="caption" style={styles.note}>
          ATT ↑ · GB ↓
        </KorvelText>
      </View>
      <PitchFrame width={inner} height={stadiumHeight(inner)} {...stadiumBand(stage.lineIndex, formation)}>
        <End label="ATT" style={styles.far} />
        <End label="GB" style={styles.near} />
        {tokens.map(({ place, lineIndex, left, top, scale, zIndex }) => {
          const player = places[place];
          // Undefined for a free place and for a member without a card. Rating and readiness then
          // both fall back to `UNRATED`.
          const card = player ? cardOf(player.uid) : undefined;
          // Tokens of the current line gain 5 in `zIndex`: one laid out at 3 is drawn at 8, above
          // its neighbours.
          const isActive = lineIndex === stage.lineIndex;
          // The null check on the player matters for `isSelected`: with nobody selected the list
          // holds undefined, which the missing uid of a free place would match.
          return (
            <PitchToken
              key={place}
              place={place}
              size={size}
              left={left}
              top={top}
              scale={scale}
              zIndex={zIndex + (isActive ? 5 : 0)}
              uid={player?.uid}
              name={player?.display_name}
              photoUrl={card?.photo_url}
              overall={card?.overall ?? UNRATED}
              readiness={card?.readiness_pct ?? UNRATED}
              isLit={!isReadOnly && (isActive || place === selection.place)}
              isSelected={player != null && [selection.uid, highlightUid].includes(player.uid)}
              onPress={onPress}
            />
          );
        })}
      </PitchFrame>
      {children}
    </KorvelGradient>
  );
}

/**
 * Hidden from assistive technology, and transparent to touches so that it can't block a token
 * beneath it.
 */
const End = ({ label, style }: { label: string; style: object }) => (
  <View aria-hidden style={[styles.end, style]}>
    <KorvelText style={styles.endText}>{label}</KorvelText>
  </View>
);

const styles = StyleSheet.create({
  stadium: { borderWidth: 1, borderRadius: radius.lg, paddingBottom: spacing.md },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: spacing.md },
  kicker: { color: 'rgba(255,255,255,0.78)' },
  note: { color: 'rgba(255,255,255,0.72)', fontSize: 11 },
  end: {
    position: 'absolute',
    left: spacing.sm,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.55)',
    pointerEvents: 'none',
  },
  far: { top: spacing.sm },
  near: { bottom: spacing.sm },
  endText: { color: '#FFFFFF', fontSize: 9, lineHeight: 12, fontWeight: '800' },
});
