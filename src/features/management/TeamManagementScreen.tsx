/*
 * Runs the team management screen: it reads the club's events and people, then shows one of four
 * tabs or a sub-screen pushed over them. Two pieces of state steer it, view for the sub-screen and
 * tab for the content of the hub. The loaded values feed the command hooks and the tabs, and
 * changes return through the reload functions of the two reads. A profile without a club starts on
 * the join view, which replaces the whole screen.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { loadError, loadedValue } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useMembersLink } from '@/features/clubs/useMembersLink';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { AttendanceTab } from './AttendanceTab';
import { Buttons, MiniBtn, Row, TabBtn } from './managementParts';
import { managementRightsOf } from './managementRights';
import { type ManagementView, managementSubScreen } from './managementSubScreen';
import { PlanningTab } from './PlanningTab';
import { RosterCards } from './RosterTab';
import { StatsTab } from './StatsTab';
import { useRosterCommands } from './useRosterCommands';
import { useStaffList } from './useStaffList';
import { useClubEvents, useClubPeople } from './useTeamManagement';

/**
 * Declared as const so that the ids form the type of the tab state. The contents record further
 * down is keyed by that type, so a new tab does not compile until it has content.
 */
const TABS = [
  { id: 'planning', label: 'Planning' },
  { id: 'roster', label: 'Effectif' },
  { id: 'attendance', label: 'Présences' },
  { id: 'stats', label: 'Stats' },
] as const;

interface Props {
  profile: User;
  onBack: () => void;
}

/**
 * Inside the coach shell the pane takes its title from the page identity and is given no onBack;
 * elsewhere the page frame carries the title and the way back.
 */
function Frame({ onBack, children }: { onBack: () => void; children: ReactNode }) {
  if (useCoachShellNav()) return <CoachPane title={getCoachPageIdentity('gestion').title}>{children}</CoachPane>;
  return (
    <PageFrame title="Gestion équipe" onBack={onBack}>
      {children}
    </PageFrame>
  );
}

/** From here staff run their club's events and people. */
export function TeamManagementScreen({ profile, onBack }: Props) {
  const { isAdmin } = useAuth();
  const coachShell = useCoachShellNav();
  const rights = managementRightsOf(profile, isAdmin);
  // An id made only of spaces trims to an empty string and becomes undefined, so every later check
  // can simply ask whether clubId is set.
  const clubId = profile.profile.club_id?.trim() || undefined;
  // The starting view is read on the first render only. If a club id arrives later, view stays as
  // it was until something sets it.
  const [view, setView] = useState<ManagementView>(clubId ? { name: 'hub' } : { name: 'join' });
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('planning');

  const events = useClubEvents(profile.uid, clubId);
  const people = useClubPeople(clubId, rights.organizes);
  const { events: own = [], drivers = [] } = loadedValue(events) ?? {};
  // The fallback has the same shape as a loaded club, so the hooks below can run on every render,
  // before the first read has finished or after it failed.
  const club = loadedValue(people) ?? { members: [], pending: [], applicants: new Map(), staff: [] };
  const roster = useRosterCommands(profile, { clubId, ...club, reload: people.reload });
  const staffList = useStaffList({ clubId, ...club, reload: people.reload });

  // Returning to the hub comes with the tab change because a pushed sub-screen would otherwise
  // keep covering the roster. Without a club the view is left alone, as there is no club hub to
  // return to.
  useMembersLink(() => {
    if (clubId) setView({ name: 'hub' });
    setTab('roster');
    void people.reload();
  });

  // Returns a handler and does not navigate by itself: open('hub') is passed as a callback. Each
  // call replaces the whole view, so an eventId from the previous view is not carried over.
  const open = (name: ManagementView['name'], eventId?: string) => () => setView({ name, eventId });
  const subScreen = managementSubScreen({
    view,
    profile,
    rights,
    events: own,
    show: setView,
    reload: () => void Promise.all([events.reload(), people.reload()]),
    showPlanning: () => setTab('planning'),
    leave: clubId ? open('hub') : onBack,
  });
  // Joining without a club stands alone, with no hub beneath it. Leaving it therefore calls
  // onBack, as set in leave above. The hooks all come before this return, which keeps their order
  // the same on every render.
  if (view.name === 'join' && !clubId && subScreen) return subScreen;

  const header = (
    <View style={styles.header}>
      <View role="radiogroup" aria-label="Rubrique" style={styles.tabs}>
        {TABS.map(one => (
          <TabBtn key={one.id} {...one} active={tab} onPress={setTab} />
        ))}
      </View>
      <Buttons>
        {clubId && rights.convokes && <MiniBtn primary label="+ Nouvelle convocation" onPress={open('create')} />}
        {clubId && <MiniBtn label="Annonces club" onPress={open('announcements')} />}
        {clubId && (
          <MiniBtn
            label="Communauté club"
            onPress={coachShell ? () => coachShell.requestNav('com_staff') : open('club')}
          />
        )}
        {!clubId && <MiniBtn primary label="Rejoindre un club" onPress={open('join')} />}
      </Buttons>
    </View>
  );
  // Either read is enough to hold back the tab, since the tabs draw on both.
  const isReading = events.status === 'loading' || people.status === 'loading';
  // All four elements are created on each render, but only the one for the current tab is mounted,
  // so the hooks of the other tabs do not run. Switching tabs unmounts the old one and drops its
  // local state.
  const contents: Record<typeof tab, ReactElement> = {
    planning: (
      <PlanningTab
        events={own}
        onOpenEvent={id => setView({ name: 'event', eventId: id })}
        onCreate={rights.convokes ? open('create') : undefined}
      />
    ),
    roster: (
      <RosterCards people={club} clubId={clubId} organizes={rights.organizes} commands={roster} staffList={staffList} />
    ),
    attendance: (
      <AttendanceTab
        club={{ events: own, drivers }}
        profile={profile}
        isStaff={rights.isStaff}
        reload={events.reload}
      />
    ),
    stats: (
      <StatsTab profile={profile} events={own} members={club.members} isStaff={rights.isStaff} reload={events.reload} />
    ),
  };
  // Together with isReading this hides the tab content, so that the empty fallbacks are not
  // mistaken for a club without events or people.
  const isUnread = events.status === 'failed' || people.status === 'failed';
  // The list frames every tab, but only the roster supplies rows. The others pass an empty array
  // and an empty View, which keeps the "no member" text from appearing under them.
  return (
    <ScreenStack pushed={view.name === 'hub' ? undefined : subScreen} onBack={open('hub')}>
      <Frame onBack={onBack}>
        <List<PublicUser>
          source={{
            loading: isReading,
            error: loadError(events) ?? loadError(people),
            refresh: () => Promise.all([events.reload(), people.reload()]),
          }}
          header={
            <>
              {header}
              {!isReading && !isUnread && contents[tab]}
            </>
          }
          rows={tab === 'roster' ? club.members : []}
          keyOf={({ uid }) => uid}
          renderRow={member => <MemberRow member={member} isOwn={member.uid === profile.uid} />}
          gap={0}
          empty={
            tab === 'roster' ? (
              <KorvelText muted>Aucun membre. Invitez les joueurs à rejoindre le club depuis leur profil.</KorvelText>
            ) : (
              <View />
            )
          }
        />
      </Frame>
    </ScreenStack>
  );
}

/**
 * Parts without a value are filtered out before joining, so no stray separator remains. The
 * viewer's own row is marked on the right.
 */
const MemberRow = ({ member, isOwn }: { member: PublicUser; isOwn: boolean }) => (
  <Row
    title={member.display_name}
    subtitle={[member.role, member.profile.position, member.profile.category].filter(Boolean).join(' · ')}
    right={isOwn ? 'Vous' : undefined}
  />
);

const styles = StyleSheet.create({
  header: { gap: spacing.sm },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
});
