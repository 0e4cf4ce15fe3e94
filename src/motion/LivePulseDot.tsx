/*
 * Shows a dot that loops through a prebuilt pulse while active, and a plain, faint one otherwise.
 */
import { View } from 'react-native';
import { Looping } from '@/platform/looping';
import { thereAndBack } from './thereAndBack';

const ROUND_MS = 1400;
/**
 * Built once and shared by all dots. At `way` 0 the opacity is 1 and the scale 1.04; at 1 they are
 * 0.45 and 0.974.
 */
const BEAT = thereAndBack(way => {
  const pulse = 1 - 0.55 * way;
  const scale = 0.92 + 0.12 * pulse;
  return { opacity: pulse, scaleX: scale, scaleY: scale };
});

interface Props {
  active?: boolean;
  size?: number;
  color?: string;
  inactiveColor?: string;
}

/** Pulses beside whatever is live. */
export function LivePulseDot({
  active = false,
  size = 8,
  color = '#FF4D4D',
  inactiveColor = 'rgba(255,255,255,0.35)',
}: Props) {
  const dot = { width: size, height: size, borderRadius: size / 2 };
  return active ? (
    <Looping poses={BEAT} duration={ROUND_MS} style={[dot, { backgroundColor: color }]} />
  ) : (
    <View style={[dot, { backgroundColor: inactiveColor, opacity: 0.35 }]} />
  );
}
