/*
 * Draws the frame around a game screen: a gradient, a motif and a glow in the background, then a
 * bar and the screen's own content. The density in the page identity picks one entry of a constant
 * table, which settles the wording, the shapes and the pace of the pulsing dot. The sound switch
 * reads the muted flag from a store outside React, so a change made anywhere redraws it. The same
 * switch also runs the ambient music, which therefore lives only as long as the bar is mounted.
 */
import { type ReactNode, useEffect, useMemo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { JoueurDensity, JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CalmLooping } from '@/motion/CalmLooping';
import { PressableSpring } from '@/motion/PressableSpring';
import { thereAndBack } from '@/motion/thereAndBack';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { SoftGlow } from '../components/SoftGlow';
import { JOUEUR_SITE } from '../look/joueurTokens';
import {
  joueurSfxMuted,
  persistJoueurSfxMuted,
  playJoueurSfx,
  startJoueurAmbient,
  stopJoueurAmbient,
} from '../progress/joueurSounds';
import { JoueurMotifField } from './JoueurMotifField';

/**
 * What differs between the densities, apart from the colours, which come from the theme and the
 * page identity.
 */
interface ShellLook {
  live: string;
  /** Each way, from one opacity to the other. */
  pulse: { ms: number; from: number };
  dot: number;
  pillRadius: number;
  pillBorder: number;
  muted: string;
  heard: string;
  glow: { opacity: number; height: number };
}

/**
 * Shared by 'hud' and 'pro', which spread it and add their own fields. The two sound texts name
 * the present state, not what a press would do.
 */
const HUD = { dot: 6, pillBorder: StyleSheet.hairlineWidth, muted: 'SON COUPÉ', heard: 'SON ACTIVÉ' };

/**
 * Kept at module level so that each look is the same object on every render; the memo in LiveDot
 * depends on that.
 */
const LOOKS: Record<JoueurDensity, ShellLook> = {
  playful: {
    live: 'AVENTURE',
    pulse: { ms: 900, from: 1 },
    dot: 8,
    pillRadius: 18,
    pillBorder: 2,
    muted: 'MUTE',
    heard: 'SON',
    glow: { opacity: 0.55, height: 200 },
  },
  hud: {
    ...HUD,
    live: 'CARRIÈRE',
    pulse: { ms: 2800, from: 0.85 },
    pillRadius: 12,
    glow: { opacity: 0.22, height: 160 },
  },
  pro: { ...HUD, live: 'LIVE', pulse: { ms: 1600, from: 1 }, pillRadius: 8, glow: { opacity: 0.35, height: 160 } },
};

/**
 * A dot that dims and brightens without end.
 */
function LiveDot({ density, color }: { density: JoueurDensity; color: string }) {
  const { dot: size, pulse } = LOOKS[density];
  // The opacity runs from pulse.from to 0.45 as way goes from 0 to 1: for 'hud', 0.85 falls to
  // 0.65 at the halfway point and to 0.45 at the end. The table gives the time for one way, so the
  // loop is given twice that, 5600 ms for 'hud'.
  const poses = useMemo(() => thereAndBack(way => ({ opacity: pulse.from + (0.45 - pulse.from) * way })), [pulse]);
  return (
    <CalmLooping
      poses={poses}
      duration={2 * pulse.ms}
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }}
    />
  );
}

/** The music plays only while a game screen is in sight, and never for children. */
function useAmbientMusic(density: JoueurDensity, isMuted: boolean): void {
  // The hook has to stay the first operand: behind one of the other conditions it would be skipped
  // on some renders, which breaks React's rule that hooks run in the same order each time.
  const isWanted = useIsOnScreen() && !isMuted && density !== 'playful';
  // Depends on the single combined flag, so the music starts or stops only when the answer
  // changes, not each time one of its causes does.
  useEffect(() => {
    if (!isWanted) return;
    startJoueurAmbient();
    // Given back as the cleanup, so the music stops when the player mutes, leaves the screen or
    // the button unmounts. Nothing is stopped if nothing was started.
    return stopJoueurAmbient;
  }, [isWanted]);
}

function SoundButton({ density }: { density: JoueurDensity }) {
  // The store, not local state, holds the flag, so several mounted shells show the same position
  // of the switch.
  const isMuted = useSyncExternalStore(joueurSfxMuted.subscribe, joueurSfxMuted.get);
  useAmbientMusic(density, isMuted);
  const { muted, heard } = LOOKS[density];
  // The new value is set before the sound is asked for. That way unmuting is confirmed by an
  // audible tap, while in the other order muting would be the one that clicks. The promise is not
  // awaited, so the press doesn't wait for it.
  const toggle = () => {
    void persistJoueurSfxMuted(!isMuted);
    playJoueurSfx('tap'); // silent if it has just been muted
  };
  return (
    <PressableSpring
      role="switch"
      aria-checked={!isMuted}
      accessibilityLabel="Sons du jeu"
      onPress={toggle}
      style={styles.sound}
    >
      <View style={styles.soundPill}>
        <Icon name={isMuted ? 'volume-mute' : 'volume-high'} size={14} color={JOUEUR_SITE.muted} />
        <KorvelText variant="caption" style={styles.soundText}>
          {isMuted ? muted : heard}
        </KorvelText>
      </View>
    </PressableSpring>
  );
}

interface Props {
  identity: JoueurPageIdentity;
  liveLabel?: string;
  onBack?: () => void;
  children: ReactNode;
}

/** The frame of a game screen: its world in the background, and a bar with the switch for the sounds. */
export function JoueurArcadeShell({ identity, liveLabel, onBack, children }: Props) {
  const { accent, accentBright } = useJoueurTheme();
  // The wash is laid over three fixed stops, at 0, 0.48 and 1, so it needs three colours.
  const { density, wash, shellBg, motif, worldTag } = identity;
  const look = LOOKS[density];
  const isPlayful = density === 'playful';
  // Looked up by density, so a new density without a colour here is a type error.
  const dotColour = { playful: accent, hud: accentBright, pro: JOUEUR_SITE.live }[density];
  return (
    <View style={[styles.shell, { backgroundColor: shellBg }]}>
      <KorvelGradient {...DOWNWARD} colors={wash} locations={[0, 0.48, 1]} style={styles.layer} />
      <JoueurMotifField motif={motif} accent={accent} light={isPlayful} />
      <SoftGlow color={accentBright} style={[styles.glow, look.glow]} />
      <View style={styles.bar}>
        {onBack && <ScreenBackButton onPress={onBack} />}
        <View
          style={[
            styles.live,
            { borderColor: withAlpha(accent, 0.4), borderRadius: look.pillRadius, borderWidth: look.pillBorder },
          ]}
        >
          <LiveDot density={density} color={dotColour} />
          <View style={styles.liveTexts}>
            <KorvelText
              variant="caption"
              numberOfLines={1}
              style={[styles.liveText, isPlayful ? { color: identity.ink } : { color: accentInk(accentBright) }]}
            >
              {liveLabel ?? look.live}
            </KorvelText>
            <KorvelText variant="caption" numberOfLines={1} style={[styles.tag, { color: accentInk(accent) }]}>
              {worldTag}
            </KorvelText>
          </View>
        </View>
        <SoundButton density={density} />
      </View>
      <View style={styles.body}>{children}</View>
    </View>
  );
}

/**
 * The background layers are absolute and let touches through, so they can fill the shell without
 * blocking the content. In the bar, the live pill may shrink and its texts are cut to one line,
 * while the automatic left margin holds the sound button at the far end. That button has the full
 * touch height although the pill drawn inside it is lower.
 */
const styles = StyleSheet.create({
  shell: { flex: 1, overflow: 'hidden' },
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  glow: { position: 'absolute', top: '6%', right: 0, left: 0, pointerEvents: 'none' },
  bar: {
    ...PAGE_COLUMN,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.xs,
  },
  live: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 38,
    paddingHorizontal: spacing.md,
    backgroundColor: 'rgba(7,11,20,0.72)',
  },
  liveTexts: { flexShrink: 1 },
  liveText: {
    fontSize: 11,
    lineHeight: 14,
    fontWeight: '800',
    letterSpacing: 1.2,
    textTransform: 'uppercase',
  },
  tag: { fontSize: 10, lineHeight: 13, fontWeight: '900' },
  sound: { justifyContent: 'center', minHeight: TOUCH_TARGET, marginLeft: 'auto', borderRadius: radius.pill },
  soundPill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 32,
    paddingHorizontal: spacing.md,
    backgroundColor: 'rgba(7,11,20,0.72)',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: JOUEUR_SITE.borderStrong,
    borderRadius: radius.pill,
  },
  soundText: { fontSize: 10, lineHeight: 14, letterSpacing: 0.6, color: JOUEUR_SITE.muted },
  body: { flex: 1, minHeight: 0 },
});
