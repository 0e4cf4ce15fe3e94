/*
 * Reads the evaluations of one player, adds each coach's name and lists them with date, summary
 * and notes. The reading goes through a hook whose value and error choose between spinner, failure
 * banner, empty text and list.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { usersService } from '@/core/accounts/usersService';
import { formatCoachRatingsSummary } from '@/core/records/coachRatings';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { coachEvaluationsService } from '@/services/evaluations/coachEvaluationsService';

/** The coaches' names are those of their cards. */
async function readMarks(playerUid: string) {
  // The marks come first because they hold the coach ids that the next reads need.
  const marks = await coachEvaluationsService.readOfPlayer(playerUid);
  // A set keeps one id per coach: five marks by two coaches lead to two card reads.
  const coaches = new Set(marks.map(({ coach_uid }) => coach_uid));
  // The cards are read in parallel, and one rejected read rejects the whole reading, marks
  // included.
  const cards = await Promise.all([...coaches].map(uid => usersService.getPublicById(uid)));
  // Coaches without a card are dropped here, and their marks get the general name below.
  const names = new Map(cards.flatMap(card => (card ? [[card.uid, card.display_name]] : [])));
  return marks.map(mark => ({ ...mark, coach: names.get(mark.coach_uid) ?? 'Ton coach' }));
}

/** What coaches have marked as visible to the player. */
export function CoachMarks({ playerUid, accent }: { playerUid: string; accent: string }) {
  const reading = useLatest(readMarks, playerUid);
  const marks = loadedValue(reading);
  const error = loadError(reading);
  // Notes stand in for a missing summary. They get a line of their own only beside a summary, so
  // they are not shown twice.
  return (
    <>
      <ReadFailedBanner error={error} onRetry={reading.reload} />
      {!marks && !error && <ActivityIndicator aria-label="Chargement" color={accent} />}
      {marks?.length === 0 && (
        <KorvelText variant="caption" style={styles.muted}>
          Pas encore d’évaluation. Celles que ton coach partage avec toi apparaîtront ici.
        </KorvelText>
      )}
      {marks?.map(({ id, coach, created_at, ratings, notes }) => (
        <View key={id} accessible style={styles.mark}>
          <KorvelText variant="caption" style={styles.muted}>
            {`${coach} · ${formatDate(created_at, 'day')}`}
          </KorvelText>
          <KorvelText style={styles.text}>{formatCoachRatingsSummary(ratings) ?? notes}</KorvelText>
          {formatCoachRatingsSummary(ratings) && notes && <KorvelText style={styles.text}>{notes}</KorvelText>}
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  mark: { gap: 2, paddingVertical: spacing.xs },
  text: { fontSize: 14, lineHeight: 19, color: JOUEUR_SITE.foreground },
  muted: { color: JOUEUR_SITE.muted },
});
