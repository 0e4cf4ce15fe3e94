/*
 * Loads the club's events and its squad side by side and derives the post-match analyses from the
 * two. They exist only once both are there; until then the page shows a spinner, or the banner if
 * a read failed. Analysis makes one card of each result, and Points draws the lists inside it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { readableOn } from '@/design/colour';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { listRecentPostMatchAnalyses, type PostMatchAnalysis } from '@/kits/coach/insights/postMatchAnalysis';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { teamEventsService } from '@/services/events/teamEventsService';

const SHOWN = 2;
const TOMATO = '#FF6347';
const GOLD = '#F5C518';
/**
 * Kept outside the component so that useLatest is given the same function on each render.
 */
const loadEvents = (clubId: string | undefined) => teamEventsService.listForClub(clubId);

/** What the club's last matches teach. */
export function CoachAiOpponentAnalysis({ clubId, onBack }: { clubId: string | undefined; onBack: () => void }) {
  const events = useLatest(loadEvents, clubId);
  const squad = useCoachSquad(clubId);
  const { accent } = useCoachTokens();
  const played = loadedValue(events);
  // With a club, undefined holds the analyses back until the squad is read, so that a partial
  // squad isn't analysed as if it were whole. Without a club, the members are taken as they stand.
  const members = squad.isRead || !clubId ? squad.members : undefined;
  // One banner serves both reads, and an error of the events hides one of the squad.
  const error = loadError(events) ?? squad.error;
  // Undefined means that something is still lacking, while an empty list is a finished result: the
  // first shows the spinner unless there is an error, the second the card that says there is no
  // analysis.
  const analyses = played && members && listRecentPostMatchAnalyses(played, members, SHOWN);
  return (
    <CoachPane title="Analyse Tactique" onBack={onBack}>
      <CoachChapterScroll>
        <ReadFailedBanner
          error={error}
          onRetry={() => {
            // Both are read again whichever failed, since the banner doesn't tell them apart.
            void events.reload();
            void squad.refresh();
          }}
        />
        {!analyses && !error && <ActivityIndicator color={accent} />}
        {analyses?.length === 0 && <CoachSectionCard title="Aucune analyse d'après-match disponible." />}
        {analyses?.map(analysis => (
          <Analysis key={analysis.eventId} analysis={analysis} />
        ))}
      </CoachChapterScroll>
    </CoachPane>
  );
}

function Analysis({ analysis }: { analysis: PostMatchAnalysis }) {
  // An empty scoreLabel is filtered out below, so the dot appears only between two parts that are
  // there.
  const { title, date, scoreLabel, positives, improvements, mvp } = analysis;
  return (
    <CoachSectionCard title={title} body={[formatDate(date, 'numeric'), scoreLabel].filter(Boolean).join(' • ')}>
      <Points title="Points positifs" points={positives} />
      <Points title="À améliorer" points={improvements} colour={TOMATO} />
      {mvp && <Points title={`MVP : ${mvp.name}`} points={[mvp.reason]} colour={GOLD} />}
    </CoachSectionCard>
  );
}

interface PointsProps {
  title: string;
  points: readonly string[];
  /** Of the title, in place of the accent. */
  colour?: string;
}

/**
 * A given colour goes through readableOn against the surface before it is used as text. Each point
 * is its own key, so a list must not repeat one.
 */
function Points({ title, points, colour }: PointsProps) {
  // Called before the early return, because hooks must run in the same order on every render.
  const { accentInk, surface } = useCoachTokens();
  // Drops the title along with the empty list, so no heading stands alone.
  if (points.length === 0) return null;
  return (
    <View style={styles.points}>
      <CoachText variant="caption" style={{ color: colour ? readableOn(colour, surface) : accentInk }}>
        {title}
      </CoachText>
      {points.map(point => (
        <CoachText key={point}>{`• ${point}`}</CoachText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ points: { gap: spacing.xs, marginTop: spacing.md } });
