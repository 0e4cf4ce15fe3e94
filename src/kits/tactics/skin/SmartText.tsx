import type { StyleProp, TextStyle } from 'react-native';
import { KorvelText, type KorvelTextProps } from '@/design/KorvelText';
import { TOUCH_TARGET } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { SmartTacticsPressable } from './SmartTacticsPressable';
import { useSmartTacticsCoachSkin, useSmartTacticsTheme } from './smartTacticsTheme';

/** Text in the colours of the current look. */
export function SmartText(text: KorvelTextProps) {
  return useSmartTacticsCoachSkin() ? <CoachText {...text} /> : <KorvelText {...text} />;
}

export function SmartTacticsAccentText({ style, ...text }: KorvelTextProps) {
  const { accent, ink } = useSmartTacticsTheme();
  return <KorvelText {...text} style={[{ color: ink(accent), fontWeight: '800' }, style]} />;
}

interface LinkProps {
  children: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A short text that leads somewhere. */
export const SmartTacticsLink = ({ children, onPress, disabled, style }: LinkProps) => (
  <SmartTacticsPressable onPress={onPress} disabled={disabled} style={LINK}>
    <SmartTacticsAccentText variant="caption" style={style}>
      {children}
    </SmartTacticsAccentText>
  </SmartTacticsPressable>
);

/** The target is taller than its text, and overlaps the space around it. */
const LINK = {
  alignSelf: 'flex-start',
  justifyContent: 'center',
  minHeight: TOUCH_TARGET,
  marginVertical: -8,
} as const;
