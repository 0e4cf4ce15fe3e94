/*
 * Shows a career plan as a headline, a readiness percentage and a list of steps that can be
 * pressed. The plan is computed by buildCareerPathwayPlan from the player and three optional
 * figures; nothing is stored here. Each step names a tab, and pressing it goes through one
 * function that picks the navigation call for that tab, so the rows themselves know nothing about
 * routes.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { buildCareerPathwayPlan, type CareerPathwayStep } from '@/core/scoring/careerPathway';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';

/**
 * The optional figures are handed on as they are, undefined included, so it is the plan builder
 * that decides what a missing one means.
 */
interface Props {
  player: User;
  pulseScore?: number;
  openTournamentCount?: number;
  pendingApplications?: number;
}

/** The next steps of a player's career, each with the way to where it is taken. */
export function CareerPathwayPanel({ player, pulseScore, openTournamentCount, pendingApplications }: Props) {
  const { openMercato, openMatchs, openProfile, setActiveTab } = useTabNavigationActions();
  // Recomputed when one of the four inputs changes. The player is compared by reference, so a user
  // object changed in place would leave the old plan on screen.
  const plan = useMemo(
    () => buildCareerPathwayPlan({ player, pulseScore, openTournamentCount, pendingApplications }),
    [player, pulseScore, openTournamentCount, pendingApplications],
  );

  // Some tabs need more than being selected, so they are handled before the general case.
  function go({ tab, mercatoView }: CareerPathwayStep) {
    // Both parts are needed: a recrutement step without a view falls through to the last branch
    // and simply opens the tab.
    if (tab === 'recrutement' && mercatoView) openMercato(mercatoView);
    else if (tab === 'matchs') openMatchs({ homeTab: 'tournois' });
    else if (tab === 'profil') openProfile();
    else setActiveTab(tab);
  }

  return (
    <AnimatedEntrance kind="fadeUp">
      <KorvelSurface variant="module" style={styles.panel}>
        <KorvelText variant="eyebrow" accent>
          Assistant carrière
        </KorvelText>
        <KorvelText variant="section" accessibilityRole="header">
          {plan.headline}
        </KorvelText>
        <KorvelText variant="caption">{`${plan.levelLabel} · Préparation Mercato ${plan.readinessScore}%`}</KorvelText>
        <View style={styles.steps}>
          {plan.steps.map(step => (
            <Step key={step.id} step={step} onPress={() => go(step)} />
          ))}
        </View>
      </KorvelSurface>
    </AnimatedEntrance>
  );
}

/**
 * The whole row is the button, and "Go" is only a label in it. The reason is cut after two lines
 * so that a long one can't stretch the list.
 */
function Step({ step, onPress }: { step: CareerPathwayStep; onPress: () => void }) {
  // Read while rendering and set beside the fixed style, because the style sheet is created once
  // and couldn't follow a change of theme.
  const { border } = usePlayerThemeColors();
  return (
    <PressableSpring accessibilityRole="button" onPress={onPress} style={[styles.step, { borderColor: border }]}>
      <View style={styles.texts}>
        <KorvelText style={styles.title}>{step.title}</KorvelText>
        <KorvelText variant="caption" numberOfLines={2}>
          {step.reason}
        </KorvelText>
      </View>
      <KorvelText variant="caption" accent style={styles.go}>
        Go
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * The texts take the free width, which pushes "Go" to the right edge, and minHeight keeps a row
 * with little text large enough to press.
 */
const styles = StyleSheet.create({
  panel: { gap: 2, padding: spacing.lg },
  steps: { gap: spacing.sm, marginTop: spacing.md },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  texts: { flex: 1 },
  title: { fontWeight: '700', color: '#FFFFFF' },
  go: { fontSize: 14, fontWeight: '900' },
});
