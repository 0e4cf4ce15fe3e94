/*
 * Builds the supporter's home as one scrolling page: a hero, the weekly question, the wall of
 * encouragements, then a row of figures that are constants and carry an example tag. The screen
 * itself holds no state and takes no props. The hero reads the window's height class and the
 * question reads the session's profile, so each re-renders by itself without the page around it.
 */
import { StyleSheet, View } from 'react-native';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { BareFrame } from '@/design/page/BareFrame';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { PageScroll } from '@/design/page/PageScroll';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { colors, radius, spacing } from '@/design/tokens';
import { LateWeeklyQuestionCard } from '@/features/feed/LateWeeklyQuestion';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { useTabCommands } from '@/navigation/tabNavigation';
import { ExampleTag } from './ExampleTag';
import { SupporterEncouragementFeed } from './SupporterEncouragementFeed';

/**
 * A label does three jobs: it is the tile's text, its React key, so no two may be equal, and the
 * source of its minimum width. At 8 points a letter, "Encouragements" with 14 letters asks for 112
 * and "Poule A" with 7 for 56. The figures are strings because "N3" stands beside the numbers.
 */
const FIGURES = [
  { icon: 'heart', ink: colors.brand, figure: '142', label: 'Encouragements' },
  { icon: 'football', ink: colors.tone4, figure: '3', label: 'Matchs suivis' },
  { icon: 'trophy', ink: colors.bookmark, figure: 'N3', label: 'Poule A' },
] as const;

/** The tiles are equal, unless a narrow window would cut the longest label. */
const LETTER_WIDTH = 8;

/**
 * Without a profile there is no card, and the page simply closes up. In the supporters' shell,
 * "community" covers the tabs with the feed instead of switching to one of them.
 */
function WeeklyQuestion() {
  const profile = useSessionProfile();
  const { openDashboard } = useTabCommands();
  return profile ? <LateWeeklyQuestionCard profile={profile} onOpenFeed={() => openDashboard('community')} /> : null;
}

/**
 * A low window drops the symbol and the subtitle, so the title stays and the content below starts
 * higher.
 */
function Hero() {
  const isLow = useIsLowWindow();
  return (
    <AnimatedEntrance kind="fadeUp" index={0} style={styles.hero}>
      {!isLow && <KorvelSymbol size={44} />}
      <KorvelText variant="eyebrow" style={{ color: colors.brand }}>
        Pôle Supporter
      </KorvelText>
      <KorvelText variant="hero" accessibilityRole="header">
        12e Homme
      </KorvelText>
      {!isLow && (
        <KorvelText muted style={styles.subtitle}>
          Vibrez avec vos clubs favoris et encouragez les joueurs.
        </KorvelText>
      )}
    </AnimatedEntrance>
  );
}

/** In the master gold, whatever the line's accent. */
export const SupporterHomeScreen = () => (
  <BareFrame>
    <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <Hero />
      <WeeklyQuestion />
      <SupporterEncouragementFeed />
      <AnimatedEntrance kind="fadeUp" index={1} style={styles.figures}>
        <View style={styles.tiles}>
          {FIGURES.map(({ icon, ink, figure, label }) => (
            <View key={label} accessible style={[styles.tile, { minWidth: LETTER_WIDTH * label.length }]}>
              <Icon name={icon} size={20} color={ink} />
              <KorvelText variant="title">{figure}</KorvelText>
              <KorvelText variant="eyebrow" style={styles.label}>
                {label}
              </KorvelText>
            </View>
          ))}
        </View>
        <ExampleTag label="Chiffres d’exemple" />
      </AnimatedEntrance>
    </PageScroll>
  </BareFrame>
);

/**
 * The page's bottom padding adds the tab bar's inset, or the last row would end up behind the bar.
 * In a tile, flex: 1 shares the row equally until a minimum width claims more.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingTop: spacing.md, paddingBottom: TAB_BAR_CONTENT_INSET + spacing.xl },
  hero: { alignItems: 'center', gap: spacing.sm },
  subtitle: { maxWidth: 320, textAlign: 'center' },
  figures: { gap: spacing.sm },
  tiles: { flexDirection: 'row', gap: spacing.sm },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  label: { letterSpacing: 0.4, textAlign: 'center' },
});
