/*
 * Gathers what several parts of the sponsor shell need and shares it through one context. The
 * session profile gives the uid and the company name, these drive the dashboard, and the unread
 * count is read beside it. Consumers call `useSponsorData` below the provider, and one `refresh`
 * reloads both sources.
 */
import { createContext, type PropsWithChildren, useCallback, useMemo, useState } from 'react';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useRequiredContext } from '@/core/useRequiredContext';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';
import { type SponsorDashboard, useSponsorDashboard } from './useSponsorDashboard';

export interface SponsorDataValue {
  /**
   * Follows the dashboard alone; the unread count has no part in it.
   */
  loading: boolean;
  /** While `refresh` runs. */
  refreshing: boolean;
  /** Conversations, not messages. */
  unreadMessages: number;
  refresh: () => Promise<void>;
  dashboard: SponsorDashboard;
  companyName: string;
}

const SponsorDataContext = createContext<SponsorDataValue | undefined>(undefined);

/** Sign-up stores a sponsor's company name as its job title. */
export const sponsorCompanyName = (profile: User | undefined): string =>
  profile?.profile?.job_title || profile?.display_name || 'Sponsor';

/** What the drawer's badges, the page scaffold and the overview show. */
export function SponsorDataProvider({ children }: PropsWithChildren) {
  const profile = useSessionProfile();
  const companyName = sponsorCompanyName(profile);
  // Without a profile the uid is undefined, and the dashboard then holds empty lists and zeros.
  const dashboard = useSponsorDashboard(profile?.uid, companyName);
  const { count: unreadMessages, refresh: refreshUnread } = useUnreadMessageCount();
  const [refreshing, setRefreshing] = useState(false);

  // Taken out of `dashboard` because that object is new at each render; depending on the function
  // alone keeps `refresh` from being tied to it.
  const { loading, refresh: refreshDashboard } = dashboard;
  const refresh = useCallback(async () => {
    setRefreshing(true);
    // The two reloads run side by side, so the indicator stays on until the slower one is done.
    await Promise.all([refreshDashboard(), refreshUnread()]);
    setRefreshing(false);
  }, [refreshDashboard, refreshUnread]);

  const value = useMemo(
    () => ({ loading, refreshing, unreadMessages, refresh, dashboard, companyName }),
    [loading, refreshing, unreadMessages, refresh, dashboard, companyName],
  );
  return <SponsorDataContext value={value}>{children}</SponsorDataContext>;
}

/**
 * The context's default is undefined, which lets a missing provider be told apart from one whose
 * data is still empty.
 */
export const useSponsorData = (): SponsorDataValue =>
  useRequiredContext(SponsorDataContext, 'useSponsorData must be used within SponsorDataProvider');
