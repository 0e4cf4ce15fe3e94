/*
 * Draws a wrapping grid of icons with their names as captions. The names come from the two icon
 * tables, so a new entry that passes isIconName appears without an edit here. One last cell
 * gathers the foot icon and the glyphs of OTHER_GLYPHS, which are drawn through their own
 * components instead of Icon.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { ICON_DRAWINGS, ICON_GLYPHS, isIconName, OTHER_GLYPHS } from '@/design/iconNames';
import { FootIcon } from '@/design/icons/FootIcon';
import { Glyph } from '@/design/icons/Glyph';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * Merging the tables as objects first means a name present in both is listed once, which also
 * keeps the React keys below unique.
 */
const NAMES = Object.keys({ ...ICON_DRAWINGS, ...ICON_GLYPHS }).filter(isIconName);

/** Each name in outline, then filled in the line's accent. */
export function IconsSection() {
  const colors = useThemeColors();
  return (
    <View style={styles.grid}>
      {NAMES.map(name => (
        <View key={name} style={styles.cell}>
          <View style={styles.pair}>
            <Icon name={name} />
            <Icon name={name} variant="filled" color={colors.accent} />
          </View>
          <KorvelText variant="caption">{name}</KorvelText>
        </View>
      ))}
      <View style={styles.cell}>
        <View style={styles.pair}>
          <FootIcon name="briefcase" color={colors.text} />
          {OTHER_GLYPHS.map(name => (
            <Glyph key={name} name={name} size={22} color={colors.text} />
          ))}
        </View>
        <KorvelText variant="caption">Hors vocabulaire</KorvelText>
      </View>
    </View>
  );
}

/**
 * The fixed cell width lines the icons up in columns whatever the length of the caption, and
 * `flexWrap` starts a new line when the next 112 no longer fits.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.lg },
  cell: { width: 112, alignItems: 'center', gap: spacing.xs },
  pair: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
