/*
 * Shows the planning of the active team as one section for each kind of date, below a banner on
 * missing answers. Events and called-off dates come in as props, planningLists sorts them into
 * kinds, and each card acts through the shared commands object. The same lists fill the month view
 * beside the list. With no date of any kind, a single empty state replaces the sections.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { canManageConvocations } from '@/core/roles';
import { now } from '@/core/time';
import { EventMonth } from '@/design/month/EventMonth';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachTeamSwitcher } from '@/kits/coach/chrome/CoachTeamSwitcher';
import { eventBelongsToTeam, teamPlayerUids } from '@/kits/coach/coachTeams';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachList } from '@/kits/coach/components/CoachList';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { byStart, isCalledOff } from '@/services/events/comingEvents';
import { canManageTeamEvent } from '@/services/events/eventAccess';
import { getPendingConvocationsSummary, REMINDED_TODAY, remindersDue } from '@/services/events/pendingConvocations';
import { useCoachRoads } from '../useCoachRoads';
import { FederationSyncBanner } from './FederationSyncBanner';
import { PlanningEventCard } from './PlanningEventCard';
import { PLANNING_KINDS, type PlanningKind, planningLists } from './planningRules';
import { type PlanningCommands, usePlanningCommands } from './usePlanningCommands';

/**
 * The order of PLANNING_KINDS is the order of the sections on the page.
 */
const KINDS = Object.keys(PLANNING_KINDS) as PlanningKind[];

/** The coming dates by kind, with the answers that are missing. */
export const CoachPlanningChapter = ({ profile, ...portal }: CoachPortalChapterProps) =>
  profile ? <Planning {...portal} profile={profile} /> : null;

/**
 * A component of its own, so that its hooks can count on a profile; the chapter shows nothing
 * until there is one.
 */
function Planning({ profile, events, calledOff, load, onRefresh }: CoachPortalChapterProps & { profile: User }) {
  const { t } = useTranslation();
  const { teamId } = useCoachTheme();
  const { openCreate, openEvent } = useCoachRoads();
  const { memberships, teamMembers } = useCoachSquad(profile.profile.club_id);
  const commands = usePlanningCommands(profile, onRefresh);
  const playerUids = teamPlayerUids(memberships, teamId);
  // Called-off dates are added here so that they keep a card. The present is read at each render,
  // so a date changes lists at the next render and not by itself on the hour.
  const lists = planningLists([...events, ...calledOff], { id: teamId, playerUids }, now());
  // For the banner only. Called-off dates are left out, since nobody has to answer them, and so is
  // what this coach may not manage, since the button reminds for the whole list at once.
  const own = events.filter(
    event => canManageTeamEvent(event, profile) && eventBelongsToTeam(event, teamId, playerUids),
  );
  const isEmpty = KINDS.every(kind => lists[kind].length === 0);
  const create = t('coach.portal.planning.create');

  // Every section gets a heading even when it has no rows; what stands in their place depends on
  // whether its kind has an emptyKey.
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
      // Managing takes both rights: to handle convocations at all, and to manage this very event.
      // A coach can thus see a card without being able to act on it.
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
  // What the empty and the filled list have in common. The switcher has to be in both: a team
  // without dates would otherwise leave no way to change to another.
  const list = {
    source: { ...load, refresh: onRefresh },
    keyOf: ({ id }: TeamEvent) => id,
    // Never draws a date: the filled list takes renderRow from its sections, and the empty one has
    // no rows.
    renderRow: () => null,
    header: (
      <>
        <CoachTeamSwitcher />
        <FederationSyncBanner />
        <PendingBanner events={own} commands={commands} />
      </>
    ),
  };
  // Without openCreate there is no add action in the title bar. The month takes the dates of all
  // kinds in one array, sorted again by start because they are joined kind by kind; flatMap makes
  // a new array, so the lists of the sections keep their order.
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
        // An event's hub covers both.
        <ListBesideDetail
          detail={undefined}
          onBack={() => undefined}
          empty={
            <EventMonth
              items={KINDS.flatMap(kind => lists[kind]).sort(byStart)}
              isOff={isCalledOff}
              onOpen={({ id }) => openEvent(id)}
            />
          }
        >
          <CoachList {...list} sections={KINDS.map(sectionOf)} />
        </ListBesideDetail>
      )}
    </CoachPane>
  );
}

/** How many people owe an answer for the active team's dates, with one reminder a day to each. */
function PendingBanner({ events, commands }: { events: TeamEvent[]; commands: PlanningCommands }) {
  // Counts whoever hasn't answered, reminded or not. The banner therefore stays after a reminder
  // and goes once the last answer is in.
  const { eventsWithPending } = getPendingConvocationsSummary(events);
  if (eventsWithPending.length === 0) return null;
  // A map from each person who can still be reminded to the dates concerned, so its size is a
  // number of people.
  const due = remindersDue(events);
  const isDone = due.size === 0;
  // Someone may owe answers for several dates, hence the sets. If Léa owes two, due has one entry
  // with two dates: one person to remind, two events. Once she has been reminded due is empty, and
  // the same figures come from the pending answers instead.
  const people = isDone ? new Set(eventsWithPending.flatMap(({ pendingUids }) => pendingUids)).size : due.size;
  const dates = isDone ? eventsWithPending.length : new Set([...due.values()].flat()).size;
  // The command gets all the events and not what is due, so choosing whom to remind is left to
  // remindAll.
  return (
    <View style={styles.banner}>
      <View style={styles.texts}>
        <CoachText variant="section">
          {`${formatCount(people, 'personne')} ${isDone ? 'sans réponse' : 'à relancer'}`}
        </CoachText>
        <CoachText variant="caption" muted>{`${formatCount(dates, 'événement')} à confirmer`}</CoachText>
      </View>
      <CoachButton
        busy={commands.isRemindingAll}
        disabled={isDone}
        label={commands.isRemindingAll ? 'Envoi…' : isDone ? REMINDED_TODAY : '⚡ Relance groupée'}
        onPress={() => void commands.remindAll(events)}
      />
    </View>
  );
}

/**
 * The texts start from a width of 160 and take the space that is left; where the button no longer
 * fits beside them, it wraps below.
 */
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
