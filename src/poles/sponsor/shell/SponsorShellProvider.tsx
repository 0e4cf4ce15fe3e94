import { createContext, type PropsWithChildren, useContext } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';
import type { SponsorRoute } from './sponsorRoutes';

/**
 * What a page may ask of the sponsor's shell. A parked request waits for the page that fulfils it: that page acts on it
 * while it is on screen (`useIsOnScreen`), then clears it.
 */
export interface SponsorShellValue {
  navigate: (route: SponsorRoute) => void;
  /** A conversation that the messages page is to open, with the text to propose in its input. */
  pendingChatThreadId?: string;
  pendingChatDraft?: string;
  /** The offers page is to open its form. */
  pendingCreateOffer: boolean;
  openChat: (threadId: string, draft?: string) => void;
  clearPendingChat: () => void;
  requestCreateOffer: () => void;
  clearPendingCreateOffer: () => void;
}

const SponsorShellContext = createContext<SponsorShellValue | undefined>(undefined);

export const SponsorShellProvider = ({ value, children }: PropsWithChildren<{ value: SponsorShellValue }>) => (
  <SponsorShellContext value={value}>{children}</SponsorShellContext>
);

export const useSponsorShell = (): SponsorShellValue =>
  useRequiredContext(SponsorShellContext, 'useSponsorShell must be used within SponsorShellProvider');

/** Undefined outside the sponsor's shell. */
export const useSponsorShellOptional = (): SponsorShellValue | undefined => useContext(SponsorShellContext);
