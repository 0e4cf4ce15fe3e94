/*
 * Shows a player their form score with its band, weekly trend, goal and points to improve. The
 * health snapshot and today's check-in go through playerFormFromHealthSnapshot, and the resulting
 * band picks the label, the score's colour and the goal. The age group picks the wording, and the
 * accent colours the decoration and buttons. Score and bars have different sources: the score
 * comes from the computed form, the three bars straight from the snapshot.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { clamp, round } from '@/core/numbers';
import type { HealthSnapshot } from '@/core/userState/health';
import { accentInk, withAlpha } from '@/design/colour';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { useJoueurSession, useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { JoueurHudCorners } from '@/kits/player/components/JoueurHudCorners';
import { useJoueurPageIdentity } from '@/kits/player/components/JoueurIdentityProvider';
import { JoueurXpBar } from '@/kits/player/components/JoueurXpBar';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { FORM_BAND_LABELS, type FormBand, formatFormScore, playerFormFromHealthSnapshot } from './playerForm';
import { useTodaysCheckin } from './useTodaysCheckin';

/**
 * Its shape is also the type of the table below, so another age group has to supply the same six
 * texts.
 */
const ADULT = {
  kicker: 'DISPONIBILITÉ',
  title: 'Ma forme',
  goal: 'Objectif de la semaine',
  improvement: 'Axes d’amélioration',
  explain: 'Pourquoi ce score ?',
  training: 'Séance adaptée',
};
const TEXTS: Record<JoueurAgeGroup, typeof ADULT> = {
  youth: {
    kicker: 'JAUGE ÉNERGIE',
    title: 'Ma forme',
    goal: 'Objectif semaine',
    improvement: 'Pour gagner plus',
    explain: 'Pourquoi ce score ?',
    training: 'Séance adaptée',
  },
  teen: {
    kicker: 'HUD FORME',
    title: 'Analyse de forme',
    goal: 'Objectif semaine',
    improvement: 'Leviers',
    explain: 'Détail du score',
    training: 'Session adaptée',
  },
  adult: ADULT,
};

/**
 * Applied to the large score only; the bars keep their own colours whatever the band.
 */
const BAND_COLOURS: Record<FormBand, string> = {
  optimal: JOUEUR_SITE.ok,
  watch: JOUEUR_SITE.warn,
  low: JOUEUR_SITE.live,
  unknown: JOUEUR_SITE.muted,
};

/**
 * Shared by the optimal band and the unknown one, where there is no score to base a more precise
 * goal on.
 */
const KEEP_GOING = 'Maintenir la dynamique et viser la régularité.';
const GOALS: Record<FormBand, string> = {
  low: 'Consolider la récupération et limiter la charge.',
  watch: 'Stabiliser la forme : qualité avant volume.',
  optimal: KEEP_GOING,
  unknown: KEEP_GOING,
};

const MAX_IMPROVEMENTS = 3;

/** ↑ +7% */
const trendText = (percent: number) => (percent >= 0 ? ` · ↑ +${percent}%` : ` · ↓ ${percent}%`);

/**
 * Derived from fatigue alone, not from a count of sessions attended. Fatigue 0 gives 100, held to
 * 98; 50 gives 85; 100 gives 70. The floor of 40 would need a fatigue of 200.
 */
const attendanceOf = ({ fatigueScore }: HealthSnapshot) => round(clamp(100 - 0.3 * fatigueScore, 40, 98));

/**
 * Each line is its own key, so two identical lines in one box would clash.
 */
function Box({ title, lines }: { title: string; lines: readonly string[] }) {
  return (
    <View style={styles.box}>
      <KorvelText variant="eyebrow" style={styles.muted}>
        {title}
      </KorvelText>
      {lines.map(line => (
        <KorvelText key={line} variant="caption" style={styles.line}>
          {line}
        </KorvelText>
      ))}
    </View>
  );
}

/**
 * The border uses the accent as it is, at 53% opacity, while the label passes it through accentInk
 * first.
 */
function Action({ label, accent, onPress }: { label: string; accent: string; onPress: () => void }) {
  return (
    <PressableSpring
      accessibilityRole="button"
      scaleTo={0.97}
      onPress={() => onPress()}
      style={[styles.action, { borderColor: withAlpha(accent, 0.53) }]}
    >
      <KorvelText variant="caption" style={[styles.actionLabel, { color: accentInk(accent) }]}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

export interface PlayerMaFormeCardProps {
  uid: string;
  displayName: string;
  health: HealthSnapshot;
  /** Like the accent, the page's by default, else the signed-in player's. */
  ageGroup?: JoueurAgeGroup;
  /**
   * Used as given, ahead of the page's accent and the player's own.
   */
  accent?: string;
  /**
   * With neither this nor onOpenTraining, the whole row of actions is left out, so no empty gap
   * remains at the bottom.
   */
  onExplainPress?: () => void;
  onOpenTraining?: () => void;
}

/** A player's own form, from the estimate of their load. */
export function PlayerMaFormeCard({ uid, displayName, health, ...props }: PlayerMaFormeCardProps) {
  const identity = useJoueurPageIdentity();
  const session = useJoueurSession();
  const { accent: ownAccent } = useJoueurTheme();
  // Tried from the most specific to the least: prop, page, signed-in player, fixed blue. The theme
  // hook is called even when its accent isn't used, because hooks must run on each render; its
  // value counts only with a session.
  const accent = props.accent ?? identity?.accent ?? (session ? ownAccent : '#2F7BFF');
  // Same order as the accent, ending with the adult texts when nobody is signed in.
  const texts = TEXTS[props.ageGroup ?? identity?.ageGroup ?? session?.ageGroup ?? 'adult'];
  const checkin = useTodaysCheckin(uid);
  // The check-in is a dependency, so the score follows as soon as today's answers load or change.
  const form = useMemo(
    () => playerFormFromHealthSnapshot(uid, displayName, health, checkin),
    [uid, displayName, health, checkin],
  );
  const { band, formScore, trendWeekPct, watchPoints, trainingHints } = form;
  // One list or the other, never a mix: training hints appear only when there is nothing to watch.
  // Three lines at most are then shown, in the order the analysis gave them.
  const improvements = watchPoints.length > 0 ? watchPoints : trainingHints;
  // The bars need hasData but the score doesn't: a check-in alone can give a score, and the card
  // then shows it without bars. A null trend adds nothing to the band's label, whereas a trend of
  // 0 reads "↑ +0%".
  return (
    <View style={styles.panel}>
      <View style={styles.corners}>
        <JoueurHudCorners color={accent} />
      </View>
      <View style={styles.header}>
        <View style={styles.titles}>
          <KorvelText variant="eyebrow" style={{ color: accentInk(accent) }}>
            {texts.kicker}
          </KorvelText>
          <KorvelText variant="section" accessibilityRole="header" style={styles.title}>
            {texts.title}
          </KorvelText>
          <KorvelText variant="caption" style={styles.muted}>
            {FORM_BAND_LABELS[band] + (trendWeekPct === null ? '' : trendText(trendWeekPct))}
          </KorvelText>
        </View>
        <KorvelText variant="hero" style={[styles.score, { color: BAND_COLOURS[band] }]}>
          {formatFormScore(formScore)}
        </KorvelText>
      </View>
      {health.hasData && (
        <>
          <JoueurXpBar label="RÉCUPÉRATION" value={round(health.recoveryScore)} color={accent} />
          <JoueurXpBar label="CHARGE" value={Math.max(0, round(health.trainingLoad))} color={JOUEUR_SITE.warn} />
          <JoueurXpBar label="ASSIDUITÉ" value={attendanceOf(health)} color={JOUEUR_SITE.ok} />
        </>
      )}
      <Box title={texts.goal} lines={[GOALS[band]]} />
      <Box title={texts.improvement} lines={improvements.slice(0, MAX_IMPROVEMENTS).map(line => `▸ ${line}`)} />
      <KorvelText variant="caption" style={styles.muted}>
        Indicateurs de charge déclarée — pas un diagnostic médical.
      </KorvelText>
      {(props.onExplainPress || props.onOpenTraining) && (
        <View style={styles.actions}>
          {props.onExplainPress ? (
            <Action label={texts.explain} accent={accent} onPress={props.onExplainPress} />
          ) : null}
          {props.onOpenTraining ? (
            <Action label={`▶ ${texts.training}`} accent={accent} onPress={props.onOpenTraining} />
          ) : null}
        </View>
      )}
    </View>
  );
}

/**
 * The corners lie over the whole panel and ignore pointer events, so they don't take presses meant
 * for the buttons beneath. Colours that depend on the accent or the band are added at render, as
 * these styles are built once.
 */
const styles = StyleSheet.create({
  panel: {
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: JOUEUR_SITE.panel,
    borderWidth: 1,
    borderColor: JOUEUR_SITE.border,
    borderRadius: radius.md,
  },
  // Inside the panel's round corners, which would cut them.
  corners: { position: 'absolute', top: 6, right: 6, bottom: 6, left: 6, pointerEvents: 'none' },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  titles: { flex: 1, gap: 2 },
  title: { fontSize: 20, fontWeight: '900', textTransform: 'uppercase', color: JOUEUR_SITE.foreground },
  score: { fontSize: 38, lineHeight: 44, fontWeight: '900' },
  muted: { color: JOUEUR_SITE.muted },
  box: {
    gap: spacing.xs,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: JOUEUR_SITE.borderStrong,
    borderRadius: radius.sm,
  },
  line: { fontSize: 13, color: JOUEUR_SITE.foreground },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  action: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.sm,
  },
  actionLabel: { fontWeight: '800', letterSpacing: 0.6, textTransform: 'uppercase' },
});
