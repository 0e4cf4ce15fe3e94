import type { StyleProp, ViewStyle } from 'react-native';
import { KorvelGradient } from './KorvelGradient';

export const ACCENT_BAR_HEIGHT = 3;

const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

/** The strip along the top edge of a surface or a header. */
export const AccentBar = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <KorvelGradient kind="cta" start={LEFT} end={RIGHT} style={[{ height: ACCENT_BAR_HEIGHT }, style]} />
);
