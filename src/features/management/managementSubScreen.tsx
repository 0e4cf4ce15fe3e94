/*
 * Turns the view that the management currently shows into the element drawn over its hub, or into
 * nothing. It holds no state: the caller owns the view, and the screens change it by calling back
 * through show, or leave the management through showPlanning and leave. The screens come from
 * dynamic imports wrapped by lazyScreens.
 */
import type { ReactElement } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { lazyScreens } from '@/navigation/lazyScreens';
import type { ManagementRights } from './managementRights';

const { JoinClubScreen } = lazyScreens(() => import('@/features/clubs/JoinClubScreen'));
const { ClubAnnouncementsScreen } = lazyScreens(() => import('@/features/clubs/ClubAnnouncementsScreen'));
const { ManagementCommunity } = lazyScreens(() => import('./ManagementCommunity'));
const { CreateTeamEventScreen } = lazyScreens(() => import('@/features/events/create/CreateTeamEventScreen'));
const { TeamEventDetailScreen } = lazyScreens(() => import('@/features/events/TeamEventDetailScreen'));

export interface ManagementView {
  name: 'hub' | 'join' | 'create' | 'announcements' | 'club' | 'event';
  /**
   * Read for the event view only.
   */
  eventId?: string;
}

interface Props {
  view: ManagementView;
  profile: User;
  rights: ManagementRights;
  events: readonly TeamEvent[];
  show: (view: ManagementView) => void;
  reload: () => void;
  showPlanning: () => void;
  /** The way back from joining a club. */
  leave: () => void;
}

/** What is pushed over the team management; undefined for the hub itself. */
export function managementSubScreen(props: Props): ReactElement | undefined {
  const { view, profile, rights, events, show, reload, showPlanning, leave } = props;
  const close = () => show({ name: 'hub' });
  // The hub comes back at once; nothing here waits for the lists to be read again.
  function closeAndReload() {
    close();
    reload();
  }
  switch (view.name) {
    case 'join':
      // Going back uses leave, but a successful join ends on the hub with fresh lists.
      return <JoinClubScreen key="join" profile={profile} onBack={leave} onJoined={closeAndReload} />;
    case 'create':
      return (
        <CreateTeamEventScreen
          key="create"
          onBack={close}
          onCreated={eventId => {
            // The detail of the new event replaces the form directly, without passing through the
            // hub.
            reload();
            show({ name: 'event', eventId });
          }}
        />
      );
    case 'announcements':
      return (
        <ClubAnnouncementsScreen key="announcements" profile={profile} onBack={close} canManage={rights.isStaff} />
      );
    case 'club':
      return (
        <ManagementCommunity key="club" events={events} onBack={close} show={show} onConvocations={showPlanning} />
      );
    case 'event':
      // An event view without an id pushes nothing. Since the key is the id, moving from one event
      // to another mounts a new screen instead of keeping the first one's state.
      return view.eventId ? (
        <TeamEventDetailScreen key={view.eventId} eventId={view.eventId} onBack={closeAndReload} />
      ) : undefined;
    default:
      return undefined;
  }
}
