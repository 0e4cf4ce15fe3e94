/*
 * Draws a section's title and, when a link is given, a pressable word at the far end of the same
 * row. The title takes all the free width, which is what pushes the link to the edge. The spoken
 * label joins both texts, so "Toutes" beside "Mes équipes" is read as "Mes équipes : Toutes" and
 * makes sense to someone who hears the link on its own.
 */
import { StyleSheet, View } from 'react-native';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubText } from '../components/ClubText';
import { clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

interface Props {
  title: string;
  /** Leads to the whole list. */
  link?: { label: string; onPress: () => void };
}

export function ClubHomeHeading({ title, link }: Props) {
  const { accentInk } = useClubTokens();
  return (
    <View style={styles.row}>
      <ClubText variant="h3" accessibilityRole="header" style={styles.title}>
        {title}
      </ClubText>
      {link && (
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={`${title} : ${link.label}`}
          haptic
          onPress={() => link.onPress()}
          style={styles.link}
        >
          <ClubText variant="caption" style={[styles.word, { color: accentInk }]}>
            {link.label}
          </ClubText>
        </PressableSpring>
      )}
    </View>
  );
}

/**
 * The row keeps a touch target's height even without a link, so headings with and without one
 * stand equally tall.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md, minHeight: TOUCH_TARGET },
  title: { flex: 1 },
  link: { alignItems: 'flex-end', justifyContent: 'center', minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET },
  word: { fontWeight: '700' },
});
