/*
 * Turns an icon name into a drawing, either a FootIcon or a Glyph, in the given size and colour.
 */
import { View } from 'react-native';
import { type GlyphName, ICON_DRAWINGS, ICON_GLYPHS, type IconName, isDrawnIcon, isIconName } from './iconNames';
import { FootIcon } from './icons/FootIcon';
import { Glyph } from './icons/Glyph';
import { useThemeColors } from './useThemedScreen';

export interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  variant?: 'outline' | 'filled';
}

/**
 * Decorative: screen readers announce the control around it. An unknown name renders an empty box.
 */
export function Icon({ name, size = 22, color, variant = 'outline' }: IconProps) {
  const colors = useThemeColors();
  // Without a colour, the icon takes the theme's text colour.
  const look = { size, color: color ?? colors.text };
  const filled = variant === 'filled';

  // Must come before the lookups below: a name missing from the glyph table would make the
  // destructuring throw. The empty box keeps the layout in place.
  if (!isIconName(name)) return <View style={{ width: size, height: size }} />;
  if (isDrawnIcon(name)) return <FootIcon name={ICON_DRAWINGS[name]} filled={filled} {...look} />;
  // An entry with a single glyph uses it for both variants.
  const [outline, solid = outline]: readonly [GlyphName, GlyphName?] = ICON_GLYPHS[name];
  return <Glyph name={filled ? solid : outline} {...look} />;
}
