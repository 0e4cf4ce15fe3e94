/*
 * Offers one or two buttons that open a panel for reporting lateness, and replaces them with a
 * status line once the lateness is known. The open panel, the message and the sending live in
 * useLateReport; this component decides from the props and that state what to draw. An arrival is
 * known through currentRsvp, given by the caller, whereas a pickup is known through the hook's own
 * result. Picking a delay sends the report at once, so the message has to be typed first.
 */
import { StyleSheet, View } from 'react-native';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import { rsvpStatusIn } from '@/services/events/eventLabels';
import { isLateRsvp, type LateIntent } from '@/services/events/eventRules';
import type { LateKind } from '@/services/events/lateTexts';
import { EventChip } from './components/EventChip';
import { type LateReporter, useLateReport } from './useLateReport';

/**
 * The order here is the order on screen. The intent also serves as the React key, so it has to
 * stay unique.
 */
const CHOICES: readonly { intent: LateIntent; label: MessageKey }[] = [
  { intent: 'under_10', label: 'late.under10' },
  { intent: 'over_10', label: 'late.over10' },
  { intent: 'unknown', label: 'late.unknown' },
];

/**
 * Typed by LateKind, so a new kind doesn't compile until it has a hint and an example.
 */
const PANELS: Record<LateKind, { hint: MessageKey; example: MessageKey }> = {
  arrival: {
    hint: 'late.arrivalHint',
    example: 'late.arrivalExample',
  },
  pickup: {
    hint: 'late.pickupHint',
    example: 'late.pickupExample',
  },
};

export interface LateReportControlProps extends LateReporter {
  currentRsvp?: RsvpAnswer;
  /** A parent can report a late pickup unless this is false. */
  enablePickupLate?: boolean;
  /** Without the hint line. */
  compact?: boolean;
}

/** Tells the staff that a player will arrive late, or that a parent will be late to collect them. */
export function LateReportControl(props: LateReportControlProps) {
  // "coach prévenu" must not stay when the screen turns to another child or event.
  return <Control key={`${props.eventId}/${props.playerUid}`} {...props} />;
}

/**
 * What isn't used for display is gathered in reporter and handed to the hook unchanged.
 */
function Control({ currentRsvp, enablePickupLate = true, compact, ...reporter }: LateReportControlProps) {
  const { t } = useTranslation();
  // The hook's pickup is renamed because the element built from it below takes that name.
  const { openPanel, toggle, message, setMessage, pickup: reported, submit, isBusy } = useLateReport(reporter);
  const { reportedByParent } = reporter;
  // A missing answer counts as not late, which leaves the arrival button available.
  const isLate = currentRsvp !== undefined && isLateRsvp(currentRsvp);

  // Both buttons share one openPanel, so at most one panel is open, and the button that opened it
  // turns into its close button.
  const opener = (kind: LateKind, label: MessageKey) => (
    <EventChip label={openPanel === kind ? t('common.close') : t(label)} onPress={() => toggle(kind)} />
  );
  // A stored pickup report replaces its button. The text depends on isStaffTold, so it claims that
  // the coach knows only when the hook says the message got through.
  const pickup = reported ? (
    <Reported text={t(reported.isStaffTold ? 'late.pickupTold' : 'late.pickupNoted')} />
  ) : (
    opener('pickup', 'late.pickup')
  );
  // For a parent whose child has answered late_under_10, this gives the status line and the pickup
  // button, without the arrival button. The delay is submitted together with openPanel, which
  // tells the two kinds of report apart. While it is being sent, the choices and the message are
  // locked.
  return (
    <View style={styles.column}>
      {isLate && <Reported text={`${t('parentNav.child')} · ${rsvpStatusIn(t, currentRsvp)}`} />}
      {/* Somebody else may report the lateness while the panel is open; it can still be closed then. */}
      {(!isLate || openPanel === 'arrival') && opener('arrival', reportedByParent ? 'late.child' : 'late.self')}
      {reportedByParent && enablePickupLate && pickup}
      {openPanel && (
        <>
          {!compact && <KorvelText variant="caption">{t(PANELS[openPanel].hint)}</KorvelText>}
          <View style={styles.choices}>
            {CHOICES.map(({ intent, label }) => (
              <EventChip
                key={intent}
                label={t(label)}
                busy={isBusy}
                disabled={isBusy}
                onPress={() => submit(intent, openPanel)}
                style={styles.choice}
              />
            ))}
          </View>
          <Field
            label={t('late.note')}
            placeholder={t(PANELS[openPanel].example)}
            value={message}
            onChangeText={setMessage}
            editable={!isBusy}
          />
        </>
      )}
    </View>
  );
}

/**
 * The status role marks the line as information for assistive technology, since it takes the place
 * of a button.
 */
function Reported({ text }: { text: string }) {
  const colors = useThemeColors();
  return (
    <View role="status" style={[styles.pill, { backgroundColor: colors.warningBg, borderColor: colors.warning }]}>
      <Icon name="time" size={16} color={colors.warningText} />
      <KorvelText variant="caption" style={[styles.pillText, { color: colors.warningText }]}>
        {text}
      </KorvelText>
    </View>
  );
}

/**
 * The choices share the row equally. flexShrink lets a long status wrap inside its pill instead of
 * running past the edge.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.sm },
  choices: { flexDirection: 'row', gap: spacing.sm },
  choice: { flex: 1, paddingHorizontal: spacing.xs },
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  pillText: { flexShrink: 1, fontWeight: '700' },
});
