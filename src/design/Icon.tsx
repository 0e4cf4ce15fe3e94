import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { iconFont, loadIconFont } from '@/platform/iconFont';
import { ICON_GLYPHS, type IconName } from './iconNames';
import { useThemeColors } from './useThemedScreen';

interface Props {
  name: IconName;
  size?: number;
  color?: string;
  variant?: 'outline' | 'filled';
}

/** Takes its room at once, so that nothing moves when the font arrives. Screen readers hear the control around it. */
export function Icon({ name, size = 22, color, variant = 'outline' }: Props) {
  const colors = useThemeColors();
  const font = useSyncExternalStore(iconFont.subscribe, iconFont.get);
  useEffect(() => void loadIconFont(), []);

  // A name can come from a stored record, and be none of ours.
  const [outline, filled = outline] = Object.hasOwn(ICON_GLYPHS, name) ? ICON_GLYPHS[name] : [];
  const glyph = variant === 'filled' ? filled : outline;
  return (
    <View aria-hidden style={[styles.box, { width: size, height: size }]}>
      {font && glyph ? (
        <Text
          allowFontScaling={false}
          style={[styles.glyph, { fontFamily: font.family, fontSize: size, color: color ?? colors.text }]}
        >
          {String.fromCodePoint(Number(font.glyphs[glyph]))}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  glyph: { includeFontPadding: false, userSelect: 'none' },
});
