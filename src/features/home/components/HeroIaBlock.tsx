/*
 * Draws a recommendation as a raised card with a small label for its kind, a title, a description
 * and one or two buttons. It holds no state: the caller supplies the texts and the actions, and
 * only the label is looked up here.
 */
import { StyleSheet, View } from 'react-native';
import { GlassCard } from '@/design/GlassCard';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import type { HeroState } from '@/services/brain/aiCore';

/**
 * The Record type asks for a label for each HeroState, so a new state won't compile until it has
 * one here.
 */
const KICKERS: Record<HeroState, string> = {
  MATCH_RECOMMENDATION: 'Match',
  TRAINING_RECOMMENDATION: 'Entraînement',
  REST_RECOMMENDATION: 'Repos',
  SOCIAL_RECOMMENDATION: 'Réseau',
};

interface Props {
  /**
   * Picks the label and nothing else. The title, the description and the buttons must already
   * match it when they come in.
   */
  state: HeroState;
  title: string;
  description: string;
  primaryLabel: string;
  onPrimaryPress: () => void;
  /** Shown only with its action. */
  secondaryLabel?: string;
  onSecondaryPress?: () => void;
}

/** The one thing that the application recommends now. */
export function HeroIaBlock(props: Props) {
  const { state, title, description, primaryLabel, onPrimaryPress, secondaryLabel, onSecondaryPress } = props;
  const { accentSoft } = useThemeColors();
  return (
    <GlassCard variant="elevated">
      <View style={styles.content}>
        <View style={[styles.kicker, { backgroundColor: accentSoft }]}>
          <KorvelText variant="caption" accent style={styles.strong}>
            {KICKERS[state]}
          </KorvelText>
        </View>
        <KorvelText variant="title" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText muted>{description}</KorvelText>
        <View style={styles.actions}>
          <KorvelButton label={primaryLabel} onPress={onPrimaryPress} style={styles.primary} />
          {secondaryLabel && onSecondaryPress ? (
            <KorvelButton variant="ghost" label={secondaryLabel} onPress={onSecondaryPress} style={styles.secondary} />
          ) : null}
        </View>
      </View>
    </GlassCard>
  );
}

/**
 * Side by side, the two buttons share the spare width 9 to 1: of 100 spare points the main one
 * gets 90 and the other 10. Once they wrap, each is alone on its row and its flexGrow of at least
 * 1 lets it take all the spare width.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm, padding: spacing.lg },
  kicker: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.pill,
  },
  strong: { fontWeight: '800' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.sm },
  // The main button takes the free width. On a narrow phone, each has a row.
  primary: { flexGrow: 9 },
  secondary: { flexGrow: 1 },
});
