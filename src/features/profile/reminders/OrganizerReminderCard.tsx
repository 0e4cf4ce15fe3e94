/*
 * Draws the state that `useOrganizerReminders` hands over and keeps none of its own. Loading comes
 * first, then the empty list with or without an error, then the card. The upper part of the card
 * leads to an event through `open`, and each button below sends the reminder of its own event
 * through `remind`.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount } from '@/i18n/format';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { isRemindedToday, REMINDED_TODAY } from '@/services/events/pendingConvocations';
import type { OrganizerReminders } from './useOrganizerReminders';

/**
 * How many events get a button. With five items, the first two can be reminded from here, while
 * the totals still count all five.
 */
const WITH_A_BUTTON = 2;

/** Convocations without an answer, and a reminder in one tap. Nothing when everybody has answered. */
export function OrganizerReminderCard({ reminders }: { reminders: OrganizerReminders }) {
  // `remindingId` is compared with each event, so the spinner turns on the pressed button alone.
  const { items, loading, error, refresh, remindingId, open, remind } = reminders;
  const colors = useThemeColors();
  // For the icon. The pulsing dot and the border take the brand colour as it is.
  const brand = accentInk(colors.brand, colors);
  const frame = [styles.card, { backgroundColor: colors.brandSoft, borderColor: colors.brand }];
  // Tested before the empty list, because `items` is also empty while the first read runs; the
  // other order would claim that no answer is awaited.
  if (loading)
    return (
      <View style={frame}>
        <SkeletonList count={1} variant="row" />
      </View>
    );
  // An empty list has two meanings: a failed read offers a retry, and a read that found nothing
  // says so in a caption. When there are items, the error is not shown.
  if (items.length === 0)
    return error ? (
      <ReadFailedBanner error={error} onRetry={refresh} />
    ) : (
      <KorvelText variant="caption">Aucune réponse en attente.</KorvelText>
    );
  // Counts answers and not people: somebody who owes an answer to two events counts twice. Events
  // with 1 and 3 pending answers give 4 answers over 2 events. Events cut off by the limit of
  // `remindersOf` are in neither number.
  const pending = items.reduce((sum, { pendingCount }) => sum + pendingCount, 0);
  return (
    <View style={frame}>
      <PressableSpring accessibilityRole="button" haptic scaleTo={0.98} onPress={open} style={styles.main}>
        <Icon name="notifications" color={brand} />
        <View style={styles.texts}>
          <View style={styles.title}>
            <LivePulseDot active size={8} color={colors.brand} inactiveColor={colors.brandSoft} />
            <KorvelText variant="section">Convocations en attente</KorvelText>
          </View>
          <KorvelText variant="caption">
            {`${formatCount(pending, 'réponse')} · ${formatCount(items.length, 'événement')}`}
          </KorvelText>
        </View>
        <Icon name="chevron-forward" size={18} color={colors.textMuted} />
      </PressableSpring>
      {items.slice(0, WITH_A_BUTTON).map(({ event, pendingCount }, index) => (
        <StaggerReveal key={event.id} index={index}>
          <KorvelButton
            size="sm"
            label={`${isRemindedToday(event) ? REMINDED_TODAY : 'Relancer'} « ${event.title} » (${pendingCount})`}
            disabled={isRemindedToday(event)}
            loading={remindingId === event.id}
            onPress={() => remind(event.id)}
          />
        </StaggerReveal>
      ))}
    </View>
  );
}

/**
 * `main` keeps the height of a touch target even when its texts are short, and `texts` takes the
 * free width, which pushes the chevron to the edge.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.md, borderWidth: 1, borderRadius: radius.lg },
  main: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  texts: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
