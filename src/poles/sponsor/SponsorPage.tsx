/*
 * Chooses the page for the shell's current route by a switch on its tab. The overview page is
 * imported directly, while the other screens go through `lazyScreens` with import functions. A
 * chat with a prospect starts from the contacts screen, runs as a command marked with the
 * prospect's id, and gets the shell's `openChat` wrapped by `useWhileOnScreen`.
 */
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { openSponsorProspectChat } from './network/openSponsorProspectChat';
import { SponsorOverviewPage } from './overview/SponsorOverviewPage';
import { useSponsorShell } from './shell/SponsorShellProvider';
import type { SponsorRoute } from './shell/sponsorRoutes';

const { SponsorCampaignsScreen } = lazyScreens(() => import('./campaigns/SponsorCampaignsScreen'));
const { SponsorContactsScreen } = lazyScreens(() => import('./network/SponsorContactsScreen'));
const { SponsorNetworkScreen } = lazyScreens(() => import('./network/SponsorNetworkScreen'));
const { SponsorProfileTabScreen } = lazyScreens(() => import('./brand/SponsorProfileTabScreen'));

interface Props {
  route: SponsorRoute;
  profile: User;
}

/** The page of a route. */
export function SponsorPage({ route, profile }: Props) {
  const openChat = useWhileOnScreen(useSponsorShell().openChat);
  const { run } = useCommand();
  switch (route.tab) {
    // This case and the next return the same component at the same place without a key, so React
    // keeps its state on a move between the two tabs; only `fixedFilter` changes.
    case 'offres':
      return <SponsorCampaignsScreen shellMode fixedFilter="mine" />;
    case 'clubs':
      return <SponsorCampaignsScreen shellMode fixedFilter="clubs" />;
    case 'reseau':
      // Only `contacts` has a screen of its own. Another segment is passed on as the first one to
      // show, and a route without a segment starts on `messages`.
      return route.segment === 'contacts' ? (
        <SponsorContactsScreen
          shellMode
          onOpenChat={prospect => run({ row: prospect.id }, () => openSponsorProspectChat(profile, prospect, openChat))}
        />
      ) : (
        <SponsorNetworkScreen shellMode initialSegment={route.segment ?? 'messages'} />
      );
    case 'marque':
      return <SponsorProfileTabScreen shellMode />;
    case 'pilotage':
      return <SponsorOverviewPage />;
  }
}
