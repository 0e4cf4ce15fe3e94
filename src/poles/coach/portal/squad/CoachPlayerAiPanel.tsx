/*
 * Turns a coach's records on a player into short insights and draws them in one of two forms. The
 * insights come from the input alone, and the load badge from the check-in when there is one. A
 * compact panel shows the badge and a single line, for use in a list; the full one is a card with
 * the badge, the day's figures and all the bullets, or a notice when there is nothing to go on.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn, withAlpha } from '@/design/colour';
import { radius, spacing } from '@/design/tokens';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { buildCoachPlayerAiInsights, type CoachPlayerInput } from '@/kits/coach/insights/coachPlayerInsights';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { loadBadgeOf } from './loadBadge';

interface Props extends CoachPlayerInput {
  /** Two lines for a row of a list. */
  compact?: boolean;
}

/**
 * Marks pain of 5 or more in the full card.
 */
const RED = '#EF4444';

/** What the coach's records say of one player, with the load of the day. */
export function CoachPlayerAiPanel({ compact, ...input }: Props) {
  const insights = buildCoachPlayerAiInsights(input);
  const { wellness } = input;
  // Without a check-in there is no badge, and each form leaves out its load part.
  const badge = wellness && loadBadgeOf(wellness);
  const { surface, accent, foreground } = useCoachTokens();

  // Returns before the check for missing data, so a row never grows into a card: with no bullet it
  // falls back to the hint.
  if (compact)
    return (
      <View style={styles.compact}>
        {badge && (
          <View style={[styles.pill, { borderColor: badge.color }]}>
            <View style={[styles.dot, { backgroundColor: badge.color }]} />
            <CoachText variant="caption" style={styles.small}>
              {badge.label}
              {wellness?.fatigue !== undefined && ` · Fat. ${wellness.fatigue}/10`}
            </CoachText>
          </View>
        )}
        <CoachText variant="caption" muted numberOfLines={2}>
          {insights.bullets[0] ?? insights.emptyHint}
        </CoachText>
      </View>
    );

  // Both must be missing. A check-in alone is enough for the full card, even when the records give
  // no insight.
  if (insights.level === 'none' && !badge)
    return <CoachSectionCard kicker="Analyse IA & Charge" title="Données insuffisantes" body={insights.emptyHint} />;

  // Pain that wasn't reported counts as 0, and 0 is left out of the figures below.
  const { fatigue, recovery, pain = 0 } = wellness ?? {};
  // An absent figure becomes false, and flatMap drops it by turning it into an empty array.
  // Fatigue 6, no recovery and pain 0 leave only "Fatigue 6/10". Fatigue and recovery are compared
  // with undefined, so a reported 0 still shows.
  const figures = [
    fatigue !== undefined && { label: 'Fatigue', value: fatigue, color: foreground },
    recovery !== undefined && { label: 'Récupération', value: recovery, color: foreground },
    pain > 0 && { label: 'Douleur', value: pain, color: pain >= 5 ? RED : foreground },
  ].flatMap(figure => figure || []);
  // Bullets are keyed by their own text, so the insights must not hold the same sentence twice.
  return (
    <CoachSectionCard kicker="Analyse IA & Suivi" title="Synthèse joueur">
      {badge && (
        <View style={styles.load}>
          <CoachText variant="caption" muted accessibilityRole="header">
            Suivi de charge & Disponibilité
          </CoachText>
          <View style={styles.figures}>
            <View style={[styles.pill, { borderColor: badge.color, backgroundColor: withAlpha(badge.color, 0.12) }]}>
              <CoachText variant="caption" style={{ color: readableOn(badge.color, surface) }}>
                {badge.label}
              </CoachText>
            </View>
            {figures.map(({ label, value, color }) => (
              <CoachText key={label} variant="caption" style={{ color: readableOn(color, surface) }}>
                {`${label} ${value}/10`}
              </CoachText>
            ))}
          </View>
        </View>
      )}
      {insights.bullets.map(bullet => (
        <View key={bullet} style={styles.bullet}>
          <View style={[styles.dot, styles.mark, { backgroundColor: accent }]} />
          <CoachText style={styles.text}>{bullet}</CoachText>
        </View>
      ))}
    </CoachSectionCard>
  );
}

const styles = StyleSheet.create({
  compact: { alignItems: 'flex-start', gap: 2 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  small: { fontSize: 11, lineHeight: 16 },
  dot: { width: 7, height: 7, borderRadius: 4 },
  load: { gap: spacing.xs },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  bullet: { flexDirection: 'row', gap: spacing.sm },
  mark: { marginTop: 8 },
  text: { flex: 1 },
});
