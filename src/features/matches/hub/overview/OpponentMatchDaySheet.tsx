/*
 * Presents what the staff know of the opponent, using a sheet that `useOpponentSheet` prepares, so
 * this component only decides what to show. The head-to-head line is always there, while the
 * confidence, formation, strengths and advice appear only with an analysis, which is undefined for
 * an opponent the club never met. Coach notes come after it and don't depend on it; without any, a
 * hint tells where to add them.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useOpponentSheet } from './useOpponentSheet';

interface Props {
  event: TeamEvent;
  /**
   * Passed on to the hook, which then decides whether the sheet carries notes.
   */
  showCoachNotes?: boolean;
}

/** What the staff know of the opponent on the day of the match. */
export function OpponentMatchDaySheet({ event, showCoachNotes = true }: Props) {
  const sheet = useOpponentSheet(event, showCoachNotes);
  // Both can be missing, independently of each other, so each is tested on its own below. Empty
  // strengths or weaknesses still show their title with a dash, but empty risks hide the whole
  // block.
  const { analysis, coachNotes } = sheet;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="eyebrow" accent style={styles.kicker}>
        Fiche adversaire · jour J
      </KorvelText>
      <KorvelText variant="section" accessibilityRole="header">
        {`${sheet.homeLabel} vs ${sheet.opponentName}`}
      </KorvelText>
      {sheet.metaLine ? (
        <KorvelText variant="caption" muted numberOfLines={2}>
          {sheet.metaLine}
        </KorvelText>
      ) : null}
      <KorvelText style={styles.strong}>{sheet.h2hLabel}</KorvelText>
      {analysis && (
        <>
          <KorvelText variant="caption">{sheet.confidenceLabel}</KorvelText>
          <KorvelText variant="caption">{`Formation estimée · ${analysis.formation_guess}`}</KorvelText>
          <Points title="Forces" points={analysis.strengths} />
          <Points title="Faiblesses" points={analysis.weaknesses} />
          <Points title="Approche" points={[analysis.suggested_approach]} />
          {analysis.risk_flags.length > 0 && <Points title="Risques" points={analysis.risk_flags} />}
        </>
      )}
      {coachNotes ? (
        <Points title="Notes coach" points={[coachNotes]} />
      ) : (
        <KorvelText variant="caption" muted>
          Notes adversaire : ajoutez-les dans la causerie match.
        </KorvelText>
      )}
    </KorvelSurface>
  );
}

/**
 * Takes a list even for single texts, so the approach and the notes are wrapped in an array. One
 * point is shown bare, and two or more each get a '· ' in front. The text serves as the React key,
 * so the points of one list must differ from each other.
 */
const Points = ({ title, points }: { title: string; points: readonly string[] }) => (
  <View>
    <KorvelText variant="caption" style={styles.strong}>
      {title}
    </KorvelText>
    {points.length === 0 && <KorvelText>—</KorvelText>}
    {points.map(point => (
      <KorvelText key={point}>{points.length > 1 ? `· ${point}` : point}</KorvelText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  kicker: { textTransform: 'uppercase' },
  strong: { fontWeight: '800' },
});
