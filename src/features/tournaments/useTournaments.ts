import type { Tournament } from '@/core/records/tournament';

interface Tournaments {
  tournaments: readonly Tournament[];
  loading: boolean;
  refresh: () => Promise<void>;
}

const UNREAD: Tournaments = { tournaments: [], loading: false, refresh: async () => {} };

/** The open tournaments. It reads nothing yet, so its empty list doesn't mean that there are none. */
export const useTournaments = (_reloadKey = 0): Tournaments => UNREAD;
