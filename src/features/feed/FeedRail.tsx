/*
 * Draws a row of tabs from one fixed table and reports which is pressed. The choice is held by the
 * caller, so a press changes nothing here until a new choice comes back. It takes the tribune's
 * look without asking, as it is made for that page alone.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useFeedLook } from './feedLook';

/**
 * The order here is the order on screen. FeedRailChoice is derived from these ids, so an entry
 * added here widens the type too, and the page that compares against them has to show something
 * for it.
 */
const CHOICES = [
  { id: 'question', label: 'supporter.fil.rail.question' },
  { id: 'reponses', label: 'supporter.fil.rail.responses' },
  { id: 'actus', label: 'supporter.fil.rail.news' },
] as const;
export type FeedRailChoice = (typeof CHOICES)[number]['id'];

/** The three parts of the supporters' feed. */
export function FeedRail({ choice, onChoose }: { choice: FeedRailChoice; onChoose: (choice: FeedRailChoice) => void }) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const look = useFeedLook(true);
  return (
    <View role="tablist" style={styles.rail}>
      {CHOICES.map(({ id, label }) => {
        // Passed on as selected as well as used for the colours, so the chosen tab isn't told by
        // colour alone.
        const isChosen = id === choice;
        return (
          <Chip
            key={id}
            role="tab"
            selected={isChosen}
            onPress={() => onChoose(id)}
            style={styles.choice}
            pillStyle={
              isChosen
                ? { backgroundColor: look.soft, borderColor: look.accent }
                : { backgroundColor: colors.surfaceMuted, borderColor: colors.border }
            }
          >
            <KorvelText variant="caption" style={isChosen && { color: accentInk(look.accent, colors) }}>
              {t(label)}
            </KorvelText>
          </Chip>
        );
      })}
    </View>
  );
}

/**
 * With flex 1 the tabs share the width equally, however long their labels are.
 */
const styles = StyleSheet.create({ rail: { flexDirection: 'row', gap: spacing.sm }, choice: { flex: 1 } });
