/*
 * Draws one planning event as a card with a pressable summary above a row of actions. The event's
 * kind picks the icon, colour and wording from a shared table, and the event's own state decides
 * which actions appear. Reminders and deletions go through the commands passed in, while calling
 * off is left to a dialog that the card opens. The summary and the hub button lead to the same
 * place, and both depend on the event being ready for its hub.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { TeamEvent } from '@/core/records/teamEvent';
import { readableOn, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { CallOffDialog } from '@/features/events/manage/CallOffDialog';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { TrainingRosterPreview } from '@/kits/coach/squad/TrainingRosterPreview';
import { PressableSpring } from '@/motion/PressableSpring';
import { isCalledOff, isStillOn } from '@/services/events/comingEvents';
import { getPendingInviteeUids, isCoachEventHubReady, resolveEventSessionStatus } from '@/services/events/eventRules';
import { isRemindedToday, REMINDED_TODAY } from '@/services/events/pendingConvocations';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { useCoachRoads } from '../useCoachRoads';
import { CardButton } from './CardButton';
import { PLANNING_KINDS, type PlanningKind } from './planningRules';
import type { PlanningCommands } from './usePlanningCommands';

interface Props {
  event: TeamEvent;
  kind: PlanningKind;
  /**
   * Used only by the roster preview of a training that has not been called off.
   */
  teamMembers: readonly PublicUser[];
  /**
   * Governs only the calling off and deletion buttons. The reminder and the hub are offered
   * without looking at it.
   */
  canManage: boolean;
  commands: PlanningCommands;
}

/**
 * Builds the caption by listing each possible fact and dropping the falsy ones, so a missing city
 * leaves no stray separator. A training of 90 minutes in Lyon reads as the date, "Lyon" and "90
 * min" joined by dots; the same event as a match loses the minutes. A duration or a number of
 * places equal to 0 is dropped too.
 */
function factsOf({ starts_at, city, session_plan, max_participants }: TeamEvent, kind: PlanningKind): string {
  const minutes = kind === 'training' && session_plan?.duration_min;
  return [
    formatCalendarDate(starts_at),
    city,
    minutes && `${minutes} min`,
    kind === 'detection' && max_participants && formatCount(max_participants, 'place'),
  ]
    .filter(Boolean)
    .join(' · ');
}

/**
 * The border and background take the kind's colour, and the text takes the colour of the status,
 * so one badge tells both.
 */
function StatusBadge({ event, color }: { event: TeamEvent; color: string }) {
  const { t } = useTranslation();
  const { surface, foreground, accentInk, muted } = useCoachTokens();
  const looks = {
    scheduled: { text: t('coach.portal.planning.statusScheduled'), ink: foreground },
    in_progress: { text: t('coach.portal.planning.statusInProgress'), ink: accentInk },
    finished: { text: t('coach.portal.planning.statusFinished'), ink: muted },
    calledOff: { text: 'Annulé', ink: foreground },
  };
  // Being called off is tested first because it replaces the session status: such an event reads
  // "Annulé" whatever its times would give. The remaining keys of the table must match what the
  // resolver returns.
  const look = looks[isCalledOff(event) ? 'calledOff' : resolveEventSessionStatus(event)];
  return (
    <View style={[styles.badge, { borderColor: withAlpha(color, 0.55), backgroundColor: withAlpha(color, 0.12) }]}>
      <CoachText variant="caption" style={[styles.status, { color: readableOn(look.ink, surface) }]}>
        {look.text}
      </CoachText>
    </View>
  );
}

/** One event of the planning: what it is, who has answered, and what the staff can do with it. */
export function PlanningEventCard({ event, kind, teamMembers, canManage, commands }: Props) {
  const { t } = useTranslation();
  const { surface, accentInk } = useCoachTokens();
  const { openCreate, openEvent } = useCoachRoads();
  // Trainings and meetings have no colour in the table, so they take the coach's accent from the
  // current theme.
  const { icon, color = accentInk, hubKey, deleteKey } = PLANNING_KINDS[kind];
  // When this is false the summary can't be pressed, a hint explains why, and the hub button gives
  // way to one that opens creation, provided that road exists.
  const isReady = isCoachEventHubReady(event);
  // Only a match names a tab to open on; the other kinds pass undefined.
  const openHub = () => openEvent(event.id, kind === 'match' ? 'apercu' : undefined);
  const isOff = isCalledOff(event);
  // Forced to 0 for a cancelled event, which hides the reminder button: nobody should be chased
  // for an answer to something that won't take place.
  const pending = isOff ? 0 : getPendingInviteeUids(event).length;
  // The organizer's own entry doesn't count. With organizer "a", the list ["a"] gives false and
  // ["a", "x"] gives true. It helps choose between the two destructive buttons: an event still on
  // with someone else invited is called off through the dialog, and in every other case the button
  // deletes.
  const invitesOthers = event.invitee_uids.some(uid => uid !== event.organizer_uid);
  const focus = event.session_plan?.focus;
  // Only opens the dialog. The card has no part in the cancellation itself, and the dialog is
  // rendered outside the pressable summary.
  const [isAsking, setAsking] = useState(false);
  const closeQuestion = () => setAsking(false);
  return (
    <View role="group" aria-label={event.title} style={[styles.card, { borderColor: withAlpha(color, 0.45) }]}>
      <PressableSpring accessibilityRole="button" disabled={!isReady} haptic onPress={openHub} style={styles.facts}>
        <View style={styles.head}>
          <Icon name={icon} size={18} color={readableOn(color, surface)} />
          <CoachText variant="section" numberOfLines={2} style={styles.title}>
            {event.title}
          </CoachText>
          <StatusBadge event={event} color={color} />
        </View>
        <CoachText variant="caption" muted>
          {factsOf(event, kind)}
        </CoachText>
        {isOff && <CoachText>{event.cancellation_reason}</CoachText>}
        {focus ? <CoachText accent>{focus}</CoachText> : null}
        {kind === 'detection' && event.categories.length > 0 && (
          <CoachText variant="caption">{event.categories.join(' · ')}</CoachText>
        )}
        {kind === 'training' && !isOff && <TrainingRosterPreview event={event} teamMembers={teamMembers} />}
        {!isReady && (
          <CoachText variant="caption" muted style={styles.hint}>
            {t('coach.portal.planning.hubIncompleteHint')}
          </CoachText>
        )}
      </PressableSpring>
      <View style={styles.actions}>
        {pending > 0 && (
          <CardButton
            isBusy={commands.isRowBusy(event.id, 'remind')}
            disabled={isRemindedToday(event)}
            label={isRemindedToday(event) ? REMINDED_TODAY : `Relancer (${pending} sans réponse)`}
            onPress={() => void commands.remind(event)}
          />
        )}
        {isReady && <CardButton label={t(hubKey)} onPress={openHub} />}
        {!isReady && openCreate && (
          <CardButton label={t('coach.portal.planning.hubIncompleteCta')} onPress={openCreate} />
        )}
        {canManage &&
          (isStillOn(event) && invitesOthers ? (
            <CardButton destructive label="Annuler" onPress={() => setAsking(true)} />
          ) : (
            <CardButton destructive label={t(deleteKey)} onPress={() => void commands.remove(event, kind)} />
          ))}
      </View>
      <CallOffDialog event={event} visible={isAsking} onClose={closeQuestion} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.md, borderWidth: 1, borderRadius: radius.lg },
  facts: { gap: spacing.xs, borderRadius: radius.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 3, borderWidth: 1, borderRadius: radius.pill },
  status: { fontSize: 11, fontWeight: '700' },
  hint: { fontStyle: 'italic' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
});
