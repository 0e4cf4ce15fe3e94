/*
 * Covers its parent with a layer that lets touches through and holds two things at the foot: a
 * band with the moving pitch under a dark fade, and a fainter haze over both. The haze is 280 high
 * and the band 168, so the darkening begins 112 points above the pitch.
 */
import { StyleSheet, View } from 'react-native';
import { DOWNWARD, KorvelGradient } from '../KorvelGradient';
import { ImmersivePitchScene } from './ImmersivePitchScene';
import type { ImmersiveMood } from './moods';

const night = (alpha: number) => `rgba(6,16,11,${alpha})`;

interface Props {
  mood?: ImmersiveMood;
  /**
   * The scene sits at the top of the band: the default of 156 leaves 12 points of plain fade below
   * it.
   */
  pitchHeight?: number;
}

/** The pitch, faded into the foot of a screen. Put it before the parent's other children, to lie behind them. */
export function ImmersiveAtmosphere({ mood, pitchHeight = 156 }: Props) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.untouchable]}>
      <View style={[styles.foot, styles.band]}>
        <ImmersivePitchScene fill mood={mood} height={pitchHeight} />
        <KorvelGradient
          {...DOWNWARD}
          colors={[night(0), night(0.55), night(0.88)]}
          locations={[0, 0.45, 1]}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <KorvelGradient {...DOWNWARD} colors={['transparent', night(0.12)]} style={[styles.foot, styles.haze]} />
    </View>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  foot: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  band: { height: 168, opacity: 0.72 },
  haze: { height: 280 },
});
