/*
 * Shows one detection day with its figures, commands, categories, registrations and description.
 * Whether the profile may view the event, and whether the event is ready, is settled before
 * anything of it is drawn. The figures come from the event itself, while the names of those
 * registered are read separately and just for someone who may manage it. Event and names therefore
 * each have their own banner and retry.
 */
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { EventCommands } from '@/features/events/manage/EventCommands';
import { usePlayerNames } from '@/features/events/usePlayerNames';
import { CoachTags } from '@/features/profile/coach/CoachTags';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { canManageTeamEvent, canViewTeamEvent } from '@/services/events/eventAccess';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { countRsvpYes, getPendingInviteeUids, isCoachEventHubReady, userRsvp } from '@/services/events/eventRules';
import { HubFrame, HubHeading, HubIncomplete } from './HubFrame';
import type { EventHubProps } from './hubProps';

/** A detection day: its places, the categories that it is for, and who has registered. */
export function CoachDetectionEventHub({ event, profile, error, onRetry, onBack }: EventHubProps) {
  const { t } = useTranslation();
  const { isAdmin } = useAuth();
  // Both cases end on the same page, so someone without access isn't told that the event exists
  // but is closed to them.
  if (!canViewTeamEvent(event, profile, { isAdmin }) || !isCoachEventHubReady(event))
    return <HubIncomplete onBack={onBack} />;

  // Used twice, as a figure of its own and as the taken part of the places.
  const confirmed = countRsvpYes(event);
  // With 12 who said yes and a maximum of 30, the places read "12/30"; without a maximum the
  // second number is 0.
  const figures = [
    { label: t('coach.portal.eventHub.confirmed'), value: confirmed },
    { label: t('coach.portal.eventHub.pending'), value: getPendingInviteeUids(event).length },
    { label: t('coach.portal.eventHub.places'), value: `${confirmed}/${event.max_participants ?? 0}` },
  ];
  // A failed load is shown as a notice within the frame, so the event at hand stays readable while
  // the coach tries again.
  return (
    <HubFrame
      backLabel={t('coach.portal.eventHub.backPlanning')}
      onBack={onBack}
      heading={<HubHeading event={event} place={event.city} figures={figures} />}
      notice={<ReadFailedBanner error={error} onRetry={onRetry} />}
    >
      <PageScroll>
        <EventCommands event={event} />
        <CoachSectionCard title={t('coach.portal.eventHub.detectionCategories')}>
          <CoachTags texts={event.categories} />
        </CoachSectionCard>
        <CoachSectionCard title={t('coach.portal.eventHub.detectionRegistrations')}>
          <Registrations event={event} isRun={canManageTeamEvent(event, profile, { isAdmin })} />
        </CoachSectionCard>
        {event.description ? (
          <CoachSectionCard title={t('coach.portal.eventHub.description')}>
            <CoachText>{event.description}</CoachText>
          </CoachSectionCard>
        ) : null}
      </PageScroll>
    </HubFrame>
  );
}

/** Many who register are children, and any coach can open a detection day: their names are for those who run it. */
function Registrations({ event, isRun }: Pick<EventHubProps, 'event'> & { isRun: boolean }) {
  const { t } = useTranslation();
  const { border } = useCoachTokens();
  // Hooks must run on every render, so the call isn't skipped for others but gets an empty list,
  // and no names are asked for.
  const { names, error, retry } = usePlayerNames(isRun ? event.invitee_uids : []);
  // Has to stay below the hooks, or their number would change when the first player registers.
  if (event.invitee_uids.length === 0) return <CoachText muted>{t('coach.portal.eventHub.detectionEmpty')}</CoachText>;
  // Where there is no name, be it withheld, still loading or not found, the row shows the first
  // eight characters of the id: "a1b2c3d4e5" becomes "a1b2c3d4…". The dividing line sits on top of
  // each row but the first, so none hangs below the last.
  return (
    <View role="list">
      <ReadFailedBanner error={error} onRetry={retry} />
      {event.invitee_uids.map((uid, index) => (
        <View key={uid} role="listitem" style={[styles.row, index > 0 && [styles.divided, { borderTopColor: border }]]}>
          <CoachText numberOfLines={2} style={styles.name}>
            {names.get(uid) ?? `${uid.slice(0, 8)}…`}
          </CoachText>
          <CoachText variant="caption" muted>
            {RSVP_STATUS_LABELS[userRsvp(event, uid)]}
          </CoachText>
        </View>
      ))}
    </View>
  );
}

/**
 * The name takes the free width, which keeps the answer at the right edge, and the minimum height
 * keeps short rows even.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth },
  name: { flex: 1 },
});
