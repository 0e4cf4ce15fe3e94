import type { StyleProp, TextStyle } from 'react-native';
import { KorvelText, type KorvelTextProps } from '@/design/KorvelText';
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

const LINK = { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 } as const;
