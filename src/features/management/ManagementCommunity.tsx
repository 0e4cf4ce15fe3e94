/*
 * Connects the community screen to its surroundings: it holds no state and turns each channel or
 * press into a call to its parent or to the tab navigation. Announcements and events open as
 * management views through show, while the transfer market, carpooling and chats go through the
 * tab commands.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { ClubCommunityScreen } from '@/features/clubs/ClubCommunityScreen';
import { navigateClubCommunityChannel } from '@/features/clubs/useClubCommunityChannelNav';
import { useTabCommands } from '@/navigation/tabNavigation';
import type { ManagementView } from './managementSubScreen';

interface Props {
  events: readonly TeamEvent[];
  onBack: () => void;
  show: (view: ManagementView) => void;
  onConvocations: () => void;
}

/** The club's community, with its channels leading to the team management's own views and to the main tabs. */
export function ManagementCommunity({ events, onBack, show, onConvocations }: Props) {
  const { openChat, setActiveTab } = useTabCommands();
  return (
    <ClubCommunityScreen
      events={events}
      onBack={onBack}
      onChannel={channelId =>
        navigateClubCommunityChannel(channelId, {
          onGeneral: () => show({ name: 'announcements' }),
          onMercato: () => setActiveTab('recrutement'),
          onCovoit: () => setActiveTab('covoiturage'),
          // The one channel that needs two steps. The parent is told about the convocations first,
          // then this screen is left through the same callback as the back button. Without the
          // second call, nothing here would close the community.
          onConvocations: () => {
            onConvocations();
            onBack();
          },
        })
      }
      onOpenEvent={eventId => show({ name: 'event', eventId })}
      onOpenTeamChat={threadId => openChat(threadId)}
    />
  );
}
