import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { canManageConvocations } from '@/core/roles';
import { now } from '@/core/time';
import { radius, spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachTeamSwitcher } from '@/kits/coach/chrome/CoachTeamSwitcher';
import { teamPlayerUids } from '@/kits/coach/coachTeams';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachList } from '@/kits/coach/components/CoachList';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { canManageTeamEvent } from '@/services/events/eventAccess';
import { getPendingConvocationsSummary } from '@/services/events/pendingConvocations';
import { useCoachRoads } from '../useCoachRoads';
import { FederationSyncBanner } from './FederationSyncBanner';
import { PlanningEventCard } from './PlanningEventCard';
import { PLANNING_KINDS, type PlanningKind, planningLists } from './planningRules';
import { type PlanningCommands, usePlanningCommands } from './usePlanningCommands';

const KINDS = Object.keys(PLANNING_KINDS) as PlanningKind[];

/** The coming dates by kind, with the answers that are missing. */
export const CoachPlanningChapter = ({ profile, ...portal }: CoachPortalChapterProps) =>
  profile ? <Planning {...portal} profile={profile} /> : null;

function Planning({ profile, events, calledOff, load, onRefresh }: CoachPortalChapterProps & { profile: User }) {
  const { t } = useTranslation();
  const { teamId } = useCoachTheme();
  const { openCreate } = useCoachRoads();
  const { memberships, teamMembers } = useCoachSquad(profile.profile.club_id);
  const commands = usePlanningCommands(profile, onRefresh);
  const team = { id: teamId, playerUids: teamPlayerUids(memberships, teamId) };
  const lists = planningLists([...events, ...calledOff], team, now());
  const isEmpty = KINDS.every(kind => lists[kind].length === 0);
  const create = t('coach.portal.planning.create');

  const sectionOf = (kind: PlanningKind) => {
    const { sectionKey, emptyKey } = PLANNING_KINDS[kind];
    return {
      key: kind,
      heading: (
        <CoachText variant="title" accessibilityRole="header" style={styles.heading}>
          {t(sectionKey)}
        </CoachText>
      ),
      rows: lists[kind],
      renderRow: (event: TeamEvent) => (
        <PlanningEventCard
          event={event}
          kind={kind}
          teamMembers={teamMembers}
          canManage={canManageConvocations(profile) && canManageTeamEvent(event, profile)}
          commands={commands}
        />
      ),
      empty: emptyKey && <CoachText muted>{t(emptyKey)}</CoachText>,
    };
  };
  const list = {
    source: { ...load, refresh: onRefresh },
    keyOf: ({ id }: TeamEvent) => id,
    renderRow: () => null,
    header: (
      <>
        <CoachTeamSwitcher />
        <FederationSyncBanner />
        <PendingBanner events={events} commands={commands} />
      </>
    ),
  };
  return (
    <CoachPane
      title={getCoachPageIdentity('planning').title}
      actions={openCreate && [{ icon: 'add', accessibilityLabel: create, onPress: openCreate }]}
    >
      {isEmpty ? (
        <CoachList
          {...list}
          rows={[]}
          empty={
            <CoachEmptyState
              title={t('coach.portal.planning.empty')}
              body={t('coach.portal.planning.emptyBody')}
              cta={create}
              onPress={openCreate}
            />
          }
        />
      ) : (
        <CoachList {...list} sections={KINDS.map(sectionOf)} />
      )}
    </CoachPane>
  );
}

const s = (count: number) => (count > 1 ? 's' : '');

/** How many answers are missing, with a reminder to all who owe one. */
function PendingBanner({ events, commands }: { events: TeamEvent[]; commands: PlanningCommands }) {
  const { totalPendingCount: answers, eventsWithPending } = getPendingConvocationsSummary(events);
  if (answers === 0) return null;
  const dates = eventsWithPending.length;
  return (
    <View style={styles.banner}>
      <View style={styles.texts}>
        <CoachText variant="section">{`${answers} convocation${s(answers)} en attente`}</CoachText>
        <CoachText variant="caption" muted>{`${dates} événement${s(dates)} à confirmer`}</CoachText>
      </View>
      <CoachButton
        busy={commands.isRemindingAll}
        label={commands.isRemindingAll ? 'Envoi…' : '⚡ Relance groupée'}
        onPress={() => void commands.remindAll()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: spacing.md },
  banner: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: 'rgba(255, 180, 50, 0.45)',
    borderRadius: radius.lg,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});
