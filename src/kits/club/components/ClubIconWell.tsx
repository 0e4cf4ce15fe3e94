/*
 * A rounded square with an icon in its centre, in the club's soft accent unless the caller gives
 * other colours. The named sizes keep side, corner and glyph in proportion.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { clubRadius } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

/**
 * `small` and `medium` share a glyph size, so they differ just in the well around it.
 */
const SIZES = {
  small: { side: 34, borderRadius: clubRadius.xs, glyph: 18 },
  medium: { side: 38, borderRadius: clubRadius.sm, glyph: 18 },
  roomy: { side: 40, borderRadius: clubRadius.sm, glyph: 20 },
  large: { side: 44, borderRadius: clubRadius.md, glyph: 22 },
};

interface Props {
  icon: IconName;
  size: keyof typeof SIZES;
  /** In place of the accent. */
  color?: string;
  /**
   * Independent of `color`: with one of them given, the other still comes from the theme.
   */
  fill?: string;
}

export function ClubIconWell({ icon, size, color, fill }: Props) {
  const { accentInk, accentSoft } = useClubTokens();
  const { side, borderRadius, glyph } = SIZES[size];
  return (
    <View style={[styles.well, { width: side, height: side, borderRadius, backgroundColor: fill ?? accentSoft }]}>
      <Icon name={icon} size={glyph} color={color ?? accentInk} />
    </View>
  );
}

const styles = StyleSheet.create({ well: { alignItems: 'center', justifyContent: 'center' } });
