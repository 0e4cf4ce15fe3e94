import type { User } from '@/core/records/user';

export interface CareerPathwayProps {
  player: User;
  pulseScore?: number;
  openTournamentCount?: number;
  pendingApplications?: number;
}

/** The next steps of a player's career, each with the tab where it is taken. */
export const CareerPathwayPanel = (_props: CareerPathwayProps) => null;
