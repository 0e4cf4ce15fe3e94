/*
 * Draws the hub's cards from the shared table, one pressable row each with an icon, a title, a
 * text and an arrow. A press hands the card's id to onOpen, so an id doubles as the name of the
 * view that it opens. Order and wording belong to the table; colours come from the theme at render
 * time, and the fixed measures sit in the style sheet.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { TRAIN_HUB_CARDS, type TrainHubView } from '../trainHubCards';

/** The five ways to train. */
export function TrainHubCardList({ onOpen }: { onOpen: (view: TrainHubView) => void }) {
  // These are passed inline beside the static styles, because the style sheet is created once and
  // could not follow a change of theme.
  const { surface, border, brandSoft } = useThemeColors();
  // One ink for the icon and the arrow, so that they match within a row.
  const ink = useAccentInk();
  // The id is also the React key, so no two cards may share one. A screen reader gets the title as
  // the name and the text as the hint.
  return (
    <View style={styles.list}>
      {TRAIN_HUB_CARDS.map(({ id, title, text, icon }) => (
        <PressableSpring
          key={id}
          accessibilityRole="button"
          accessibilityLabel={title}
          accessibilityHint={text}
          haptic
          onPress={() => onOpen(id)}
          style={[styles.card, { backgroundColor: surface, borderColor: border }]}
        >
          <View style={[styles.plate, { backgroundColor: brandSoft }]}>
            <Icon name={icon} size={22} color={ink} />
          </View>
          <View style={styles.texts}>
            <KorvelText variant="section">{title}</KorvelText>
            <KorvelText variant="caption">{text}</KorvelText>
          </View>
          <Icon name="chevron-forward" size={18} color={ink} />
        </PressableSpring>
      ))}
    </View>
  );
}

/**
 * The text column takes the width left between the icon plate and the arrow. Its minWidth of 0
 * lets it shrink, so that a long text wraps instead of pushing the arrow out of the row.
 */
const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  plate: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.md },
  texts: { flex: 1, minWidth: 0 },
});
