/*
 * Builds the page's navigation functions from two sources, the coach's shell and the application's
 * tabs. Sessions, messages and staff use the shell when there is one and a tab otherwise, while
 * events and invitations go through the matches tab in both cases.
 */
import type { ClubChannelId } from '@/features/clubs/communityChannels';
import {
  type ChannelHandlers,
  navigateClubCommunityChannel,
  useClubCommunityChannelNav,
} from '@/features/clubs/useClubCommunityChannelNav';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { useTabCommands } from '@/navigation/tabNavigation';

/** Where the community page leads: panes of the coach's shell, or tabs in an organizer's application. */
export function useCommunityRoads(openAnnouncements: () => void) {
  const shell = useCoachShellNav();
  const { openMatchs, openMercato, openCarpool, setActiveTab } = useTabCommands();
  const openInShell = useClubCommunityChannelNav({ onGeneral: openAnnouncements });
  // The fallback handlers for channels. The general channel has the same handler here as in the
  // shell, so it opens the announcements either way.
  const outside: ChannelHandlers = {
    onGeneral: openAnnouncements,
    onMercato: () => openMercato(),
    onCovoit: () => openCarpool(),
    onConvocations: () => openMatchs({ homeTab: 'convocations' }),
  };
  return {
    // The shell is tried first; only a falsy answer from it leads to the handlers above.
    openChannel: (id: ClubChannelId) => void (openInShell(id) || navigateClubCommunityChannel(id, outside)),
    openEvent: (eventId: string, hubChapter?: string) => openMatchs({ eventId, hubChapter }),
    openInvitations: (friendlyId?: string) => openMatchs({ homeTab: 'invitations', friendlyId }),
    openSessions: () => (shell ? shell.requestNav('coaching_perso') : setActiveTab('home')),
    openMessages: () => (shell ? shell.requestNav('messages') : setActiveTab('messages')),
    openStaff: () => (shell ? shell.requestNav('com_staff') : setActiveTab('home')),
  };
}
