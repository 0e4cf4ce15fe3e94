/*
 * Gathers the organizer's view of an event: the summary of answers, the reminder and share
 * buttons, and the match tools. Texts and conditions are worked out from the event on each render;
 * presses go to the commands, or to onOpen with the name of a tool. Two separate flags govern the
 * match part: isReportReadOnly limits the tools, while isStaff shows the button that locks or
 * unlocks the report.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { formatCount, formatDate } from '@/i18n/format';
import { EventBox } from '@/kits/event/EventBox';
import { PressableSpring } from '@/motion/PressableSpring';
import { getPendingInviteeUids, isMatchHubEligible } from '@/services/events/eventRules';
import { isRemindedToday, REMINDED_TODAY } from '@/services/events/pendingConvocations';
import { formatReportValidation, summarizeAnswers } from '../convocationTexts';
import type { EventViewer } from '../eventViewer';
import type { ConvocationCommands } from '../useConvocationCommands';

/**
 * The tools that the two cards can ask the parent to open.
 */
export type EventTool = 'lineup' | 'live';

interface Props {
  event: TeamEvent;
  viewer: EventViewer;
  commands: ConvocationCommands;
  onOpen: (tool: EventTool) => void;
}

/** What the organizer follows and does: answers, reminders, the match's tools and report. */
export function OrganizerBlock({ event, viewer: { isStaff, isReportReadOnly }, commands, onOpen }: Props) {
  // With 3 people yet to answer, the button reads "Relancer (3)". After a reminder today it shows
  // REMINDED_TODAY and is disabled. At 0 it is gone, and the share button takes the full width.
  const pending = getPendingInviteeUids(event).length;
  // Either may be missing, and its caption is then left out. validatedAt also picks the label of
  // the lock button: set, it offers to unlock; unset, to validate and lock.
  const { last_reminder_at: remindedAt, match_report_finalized_at: validatedAt } = event;
  return (
    <View style={styles.column}>
      <EventBox icon="people" title="Réponses">
        {summarizeAnswers(event).map(({ answer, text }) => (
          <KorvelText key={answer}>{text}</KorvelText>
        ))}
      </EventBox>
      <View style={styles.row}>
        {pending > 0 && (
          <KorvelButton
            label={isRemindedToday(event) ? REMINDED_TODAY : `Relancer (${pending})`}
            disabled={commands.isBusy || isRemindedToday(event)}
            onPress={commands.handleReminder}
            style={styles.half}
          />
        )}
        <View style={styles.half}>
          <KorvelButton variant="ghost" icon="share" label="Partager" onPress={commands.shareConvocation} />
        </View>
      </View>
      {remindedAt && (
        <KorvelText variant="caption">{`Dernière relance : ${formatDate(remindedAt, 'dayTime')}`}</KorvelText>
      )}
      {isMatchHubEligible(event) && (
        <View style={[styles.row, isReportReadOnly && styles.dimmed]}>
          <ToolCard icon="shirt" title="Composition" text="Tactique & titulaires" onPress={() => onOpen('lineup')} />
          <ToolCard
            icon="stats-chart"
            title="Live Stats"
            text={
              isReportReadOnly
                ? 'Lecture seule (rapport validé)'
                : formatCount(event.live_actions?.length ?? 0, 'action')
            }
            disabled={isReportReadOnly}
            onPress={() => onOpen('live')}
          />
        </View>
      )}
      {validatedAt && <KorvelText variant="caption">{formatReportValidation(validatedAt)}</KorvelText>}
      {isStaff && (
        <KorvelButton
          variant="ghost"
          icon="lock"
          label={validatedAt ? 'Déverrouiller le rapport' : 'Valider et verrouiller le rapport'}
          loading={commands.isLocking}
          onPress={commands.toggleReportLock}
        />
      )}
    </View>
  );
}

/**
 * The whole card is a single button, so its spoken label joins title and text, including the
 * read-only notice or the count of actions. When the report is read-only, only the live card is
 * disabled; the line-up card can still be opened.
 */
function ToolCard(props: { icon: IconName; title: string; text: string; disabled?: boolean; onPress: () => void }) {
  const { icon, title, text, disabled, onPress } = props;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${title}, ${text}`}
      disabled={disabled}
      haptic
      onPress={onPress}
      style={[styles.half, styles.tool]}
    >
      <EventBox icon={icon} title={title}>
        <KorvelText variant="caption">{text}</KorvelText>
      </EventBox>
    </PressableSpring>
  );
}

/**
 * `half` is a share and not a fixed 50%: two of them split a row evenly, and one alone fills it.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.md },
  row: { flexDirection: 'row', gap: spacing.md },
  half: { flex: 1 },
  tool: { borderRadius: radius.lg },
  dimmed: { opacity: 0.6 },
});
