/*
 * Draws the framed introduction at the top of a page: an icon plate beside a title, with an
 * optional line above it and two below. It only lays out what it is given; an absent or empty text
 * takes up no room.
 */
import { StyleSheet, View } from 'react-native';
import { IconPlate } from '@/design/IconPlate';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  icon: IconName;
  eyebrow?: string;
  title: string;
  text?: string;
  /** Set apart below the text. */
  note?: string;
}

/** What the page below is about. */
export function SponsorsHero({ icon, eyebrow, title, text, note }: Props) {
  const { brand } = useThemeColors();
  // `useIsLowWindow` is a hook, so it has to stay the first operand, where it runs on each render.
  // Placed after another condition it could be skipped, which breaks React's order of hooks. In a
  // low window the plate is dropped to leave room for the text.
  return (
    <KorvelSurface variant="elevated" style={[styles.hero, { borderColor: brand }]}>
      {!useIsLowWindow() && <IconPlate name={icon} />}
      <View style={styles.texts}>
        {eyebrow ? (
          <KorvelText variant="eyebrow" accent>
            {eyebrow}
          </KorvelText>
        ) : null}
        <KorvelText variant="title">{title}</KorvelText>
        {text ? <KorvelText>{text}</KorvelText> : null}
        {note ? <KorvelText variant="caption">{note}</KorvelText> : null}
      </View>
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  hero: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.lg, padding: spacing.lg },
  texts: { flex: 1, gap: spacing.xs },
});
