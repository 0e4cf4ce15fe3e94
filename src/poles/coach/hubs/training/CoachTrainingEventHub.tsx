/*
 * Lays out one training for a coach, from its figures and roster to the plan, the checklist and
 * the button that ends it. After the access guard, a single `canManage` value runs through the
 * page: it makes the plan fields editable, is handed to the roster and the checklist, and decides
 * whether the generator and the end button appear. PlanCard and SessionGenerator work on the same
 * useSessionPlan result, so they share one state. The roster reads the club's squad by itself, so
 * its loading or failure leaves the rest of the page in place.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { canManageConvocations } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { FamilyCall } from '@/features/emergency/FamilyCall';
import { EventCommands } from '@/features/events/manage/EventCommands';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachLightPanel, CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { CoachTrainingTeamRoster } from '@/kits/coach/squad/CoachTrainingTeamRoster';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { useMinute } from '@/motion/useMinute';
import { confirm } from '@/platform/dialog';
import { canManageTeamEvent, canViewTeamEvent } from '@/services/events/eventAccess';
import { getPresentInviteeUids, isCoachEventHubReady, resolveEventSessionStatus } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { HubFrame, HubHeading, HubIncomplete } from '../HubFrame';
import type { EventHubProps } from '../hubProps';
import { EventChecklist } from './EventChecklist';
import { SessionGenerator } from './SessionGenerator';
import { type SessionPlanFields, useSessionPlan } from './useSessionPlan';

/** One training: who comes, what is planned, what is left to prepare, and a session written on request. */
export function CoachTrainingEventHub({ event, profile, error, onRetry, onBack, onOpenCarpool }: EventHubProps) {
  const { t } = useTranslation();
  const { isAdmin } = useAuth();
  // Called ahead of the guard below, because React needs the same hooks in the same order at each
  // render. After an early return it would be skipped on some renders and break as soon as the
  // access or the event changes.
  const plan = useSessionPlan(event, profile);
  // A training the user may not view and one that isn't ready end on the same screen, with the way
  // back as what it is given.
  if (!canViewTeamEvent(event, profile, { isAdmin }) || !isCoachEventHubReady(event))
    return <HubIncomplete onBack={onBack} />;

  // Both have to hold: the role that manages convocations, and the right over this very event. A
  // viewer with only one of them still gets the roster, the plan and the checklist, with
  // `canManage` false.
  const canManage = canManageConvocations(profile) && canManageTeamEvent(event, profile, { isAdmin });
  // Taken from the event and not from the text in PlanCard: while the event holds 90, typing 75
  // below leaves '90 min' in the heading. A missing or zero duration shows as a dash.
  const duration = event.session_plan?.duration_min;
  const figures = [
    { label: t('coach.portal.eventHub.confirmed'), value: getPresentInviteeUids(event).length },
    { label: t('coach.portal.eventHub.invited'), value: event.invitee_uids.length },
    { label: t('coach.portal.planning.duration'), value: duration ? `${duration} min` : '—' },
  ];
  return (
    <HubFrame
      backLabel={t('coach.portal.eventHub.backPlanning')}
      onBack={onBack}
      heading={<HubHeading event={event} place="" figures={figures} />}
      notice={<ReadFailedBanner error={error} onRetry={onRetry} />}
    >
      <PageScroll>
        <EventCommands event={event} />
        <Roster event={event} profile={profile} canManage={canManage} />
        <PlanCard plan={plan} canManage={canManage} />
        {canManage && <SessionGenerator plan={plan} profile={profile} />}
        <CoachSectionCard title={t('coach.portal.planning.prep')}>
          <EventChecklist event={event} profile={profile} canManage={canManage} />
          {onOpenCarpool && <CoachButton secondary label="Covoiturage" onPress={onOpenCarpool} style={styles.action} />}
        </CoachSectionCard>
        {canManage && <EndSession event={event} profile={profile} />}
      </PageScroll>
    </HubFrame>
  );
}

type PartProps = Pick<EventHubProps, 'event' | 'profile'>;

function Roster({ event, profile, canManage }: PartProps & { canManage: boolean }) {
  const { t } = useTranslation();
  const { teamName, tokens } = useCoachTheme();
  const { teamMembers, loading, error, refresh } = useCoachSquad(profile.profile.club_id);
  // Members already read stay on screen during a reload or next to an error. With none, loading
  // shows the spinner, an error shows the banner without a roster, and an empty roster appears
  // only when the read has ended without an error. Otherwise a failed read would look like a club
  // without players.
  return (
    <CoachLightPanel>
      <ReadFailedBanner error={error} onRetry={refresh} />
      {teamMembers.length === 0 && loading && <ActivityIndicator color={tokens.accent} />}
      {(teamMembers.length > 0 || !(loading || error)) && (
        <CoachTrainingTeamRoster
          event={event}
          profile={profile}
          teamMembers={teamMembers}
          teamName={teamName || t('coach.portal.team.switchLabel')}
          canManage={canManage}
          Beside={FamilyCall}
          // The event is followed, so that each change shows by itself.
          onUpdated={() => {}}
        />
      )}
    </CoachLightPanel>
  );
}

function PlanCard({ plan, canManage }: { plan: SessionPlanFields; canManage: boolean }) {
  const { t } = useTranslation();
  // The duration is text like the other fields while it is typed, and what is wrong with it
  // arrives from the hook as props for its field. Without the right to manage, the texts can be
  // read but not changed, and there is no button to save them.
  const { texts, write } = plan;
  return (
    <CoachLightPanel>
      <CoachFormField
        label={t('coach.portal.planning.focus')}
        placeholder={t('coach.portal.planning.focusPlaceholder')}
        editable={canManage}
        value={texts.focus}
        onChangeText={focus => write({ focus })}
      />
      <CoachFormField
        label={t('coach.portal.planning.duration')}
        kind="count"
        editable={canManage}
        value={texts.duration}
        onChangeText={duration => write({ duration })}
        {...plan.durationError}
      />
      <CoachFormField
        multiline
        label={t('coach.portal.planning.notes')}
        placeholder={t('coach.portal.planning.notesPlaceholder')}
        editable={canManage}
        value={texts.notes}
        onChangeText={notes => write({ notes })}
      />
      {canManage && (
        <CoachButton label={t('coach.portal.planning.savePlan')} busy={plan.isSaving} onPress={plan.save} />
      )}
    </CoachLightPanel>
  );
}

/** Offered while the training runs. */
function EndSession({ event, profile }: PartProps) {
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();
  const time = useMinute();
  // The status depends on the time as well as on the event, so the button can appear or go while
  // the event stays the same. The hooks stand above this return, since it isn't taken at each
  // render.
  if (resolveEventSessionStatus(event, new Date(time)) !== 'in_progress') return null;

  const end = () =>
    run(t('common.error'), async () => {
      // The question is asked inside the command, so it is part of the same run as the write. A
      // refusal ends that run with nothing written.
      const isSure = await confirm({
        title: t('coach.portal.planning.confirmEndTitle'),
        message: t('coach.portal.planning.confirmEndTraining'),
        cancel: t('coach.portal.planning.cancel'),
        confirm: t('coach.portal.planning.end'),
      });
      if (isSure) await teamEventsService.endSession(event.id, { user: profile });
    });
  return <CoachButton label={t('coach.portal.planning.endTraining')} busy={isBusy} onPress={end} />;
}

const styles = StyleSheet.create({ action: { alignSelf: 'flex-start', marginTop: spacing.xs } });
