/*
 * Hands every prop on unchanged to Expo's gradient.
 */
import { LinearGradient as DeviceGradient } from 'expo-linear-gradient';
import type { GradientProps } from './gradient.shared';

export const LinearGradient = (props: GradientProps) => <DeviceGradient {...props} />;
