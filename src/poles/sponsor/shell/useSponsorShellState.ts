import { useMemo, useState } from 'react';
import type { SponsorShellValue } from './SponsorShellProvider';
import { type SponsorRoute, sponsorTabRoute } from './sponsorRoutes';

interface ParkedRequests {
  pendingChatThreadId?: string;
  pendingChatDraft?: string;
  pendingCreateOffer: boolean;
}

/** The shell's page, and what one page asks of another. It starts at the overview each time. */
export function useSponsorShellState(): { route: SponsorRoute; shell: SponsorShellValue } {
  const [route, navigate] = useState<SponsorRoute>(() => sponsorTabRoute('pilotage'));
  const [parked, setParked] = useState<ParkedRequests>({ pendingCreateOffer: false });

  // Their identity never changes, so a page that watches the shell acts once for each request.
  const commands = useMemo(() => {
    const park = (change: Partial<ParkedRequests>) => setParked(before => ({ ...before, ...change }));
    return {
      navigate,
      openChat(threadId: string, draft?: string) {
        park({ pendingChatThreadId: threadId, pendingChatDraft: draft });
        navigate(sponsorTabRoute('reseau', 'messages'));
      },
      clearPendingChat: () => park({ pendingChatThreadId: undefined, pendingChatDraft: undefined }),
      requestCreateOffer() {
        park({ pendingCreateOffer: true });
        navigate(sponsorTabRoute('offres'));
      },
      clearPendingCreateOffer: () => park({ pendingCreateOffer: false }),
    };
  }, []);

  const shell = useMemo(() => ({ ...parked, ...commands }), [parked, commands]);
  return { route, shell };
}
