/*
 * Draws a decorative football scene, with a drawn world at the back, looping lights and a flying
 * ball over it, and optional labels on top. The kind of scene and the page identity give a look,
 * which supplies the default height, the tag and the path of the ball. The width is first
 * estimated from the window and then corrected by the measured layout, and both the drawing and
 * the ball's crossing follow it.
 */
import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { CalmLooping } from '@/motion/CalmLooping';
import { FootballDrawing } from '../components/FootballDrawing';
import { JoueurHudCorners } from '../components/JoueurHudCorners';
import { JOUEUR_SITE } from '../look/joueurTokens';
import {
  bobOf,
  crossingOf,
  IMPACT_RING,
  type JoueurSceneKind,
  ORB_PULSE,
  SPIN,
  sceneKindOf,
  sceneLookOf,
} from './sceneKinds';
import { WorldDrawing } from './WorldDrawing';

/**
 * The least width assumed before the scene has been measured; a measured width may be smaller.
 */
const NARROWEST = 320;
/**
 * Used for the drawing and for the round box around it, so that the glow fits the ball.
 */
const BALL = 26;

interface Props {
  identity: JoueurPageIdentity;
  /** That of the player's age by default. */
  kind?: JoueurSceneKind;
  height?: number;
  compact?: boolean;
  showBanner?: boolean;
  bannerLabel?: string;
  /** Without its frame and its tag, behind other things. */
  bare?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Decoration: a little football world with a ball that flies across. */
export function JoueurWorldScene(props: Props) {
  // By default the kind follows from the identity; a kind given by the caller wins.
  const { identity, kind = sceneKindOf(identity), compact = false, showBanner = false, bare, style } = props;
  const { accent, accentBright } = useJoueurTheme();
  const windowWidth = useWindowDimensions().width;
  // In a column, the scene is narrower than the window.
  const [room, setRoom] = useState<number>();
  // The estimate serves the first render, before any layout is known: a compact scene in a window
  // of 390 starts at 366. A measured width of 0 is ignored by the layout handler, so the last good
  // one stays.
  const width = room ?? Math.max(NARROWEST, windowWidth - (compact ? 24 : 0));

  const look = sceneLookOf(kind, identity);
  // A height from the caller goes first, then 140 for a compact scene, then that of the look. The
  // ball's top follows it, at 0.34 of the height, which is 47.6 for a compact scene.
  const height = props.height ?? (compact ? 140 : look.height);
  // Worked out again only when the width or the look changes, so a render for another reason
  // doesn't hand the loop a new path.
  const crossing = useMemo(() => crossingOf(width, look), [width, look]);
  const bob = useMemo(() => bobOf(look), [look]);

  // The ball sits in three nested loops, with the crossing outside, the bob within it and the spin
  // innermost. If the spin were outside, it would turn the directions of the other two as well. A
  // bare scene drops the border, the corners and the tag, but still shows a banner if asked.
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setRoom(known => nativeEvent.layout.width || known)}
      style={[styles.scene, { height, borderColor: accent }, bare && styles.bare, style]}
    >
      <View style={{ width, height }}>
        <WorldDrawing
          kind={kind}
          width={width}
          height={height}
          sky={identity.wash[0]}
          pitch={look.pitch}
          dark={look.dark}
          accent={accent}
          accentBright={accentBright}
        />
      </View>
      <CalmLooping {...ORB_PULSE} style={[styles.orb, { backgroundColor: withAlpha(accentBright, 0.16) }]} />
      <CalmLooping {...IMPACT_RING} style={[styles.ring, { borderColor: accentBright }]} />
      <CalmLooping {...crossing} style={[styles.ballPlace, { top: 0.34 * height }]}>
        <CalmLooping {...bob}>
          <CalmLooping {...SPIN} style={styles.ball}>
            <FootballDrawing size={BALL} />
          </CalmLooping>
        </CalmLooping>
      </CalmLooping>
      {!bare && <JoueurHudCorners color={accent} size={14} />}
      {showBanner && (
        <View style={[styles.label, styles.banner, { borderColor: accent }]}>
          <KorvelText variant="caption" style={[styles.labelText, { letterSpacing: 2, color: accentInk(accent) }]}>
            {`▶ ${props.bannerLabel ?? identity.hudLabel}`}
          </KorvelText>
        </View>
      )}
      {!bare && (
        <View style={[styles.label, styles.tag, { borderColor: accentBright }]}>
          <KorvelText variant="caption" style={[styles.labelText, { color: accentInk(accentBright) }]}>
            {look.tag}
          </KorvelText>
        </View>
      )}
    </View>
  );
}

/** The short form, in the world of the player's age. */
export const JoueurUniverseWorld = (props: Pick<Props, 'identity' | 'compact' | 'showBanner'>) => (
  <JoueurWorldScene {...props} />
);

/**
 * The scene clips what goes past its edges, such as the orb, which starts 30 above the top, and it
 * takes no touches. The caller's style is applied last and can override any of this.
 */
const styles = StyleSheet.create({
  scene: {
    width: '100%',
    overflow: 'hidden',
    backgroundColor: JOUEUR_SITE.bg,
    borderWidth: 1.5,
    pointerEvents: 'none',
  },
  bare: { borderWidth: 0 },
  orb: { position: 'absolute', top: -30, right: 10, width: 180, height: 180, borderRadius: 90 },
  ring: { position: 'absolute', top: '38%', left: '42%', width: 56, height: 56, borderWidth: 2, borderRadius: 28 },
  ballPlace: { position: 'absolute', left: 0 },
  ball: { width: BALL, height: BALL, borderRadius: BALL / 2, boxShadow: '0 0 10px rgba(255,255,255,0.55)' },
  label: { position: 'absolute', paddingVertical: 3, paddingHorizontal: 8, borderWidth: 1, borderRadius: 6 },
  banner: { top: 10, left: 10, backgroundColor: JOUEUR_SITE.panel },
  tag: { right: 10, bottom: 10, backgroundColor: 'rgba(0,0,0,0.62)' },
  labelText: { fontSize: 10, lineHeight: 13, fontWeight: '900', textTransform: 'uppercase' },
});
