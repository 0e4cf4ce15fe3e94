import { ClubMatchArea } from './ClubMatchArea';

export const ClubMatchesScreen = () => (
  <ClubMatchArea title="Matchs" subtitle="Calendrier · convocations · invitations" chapter="convocations" />
);
