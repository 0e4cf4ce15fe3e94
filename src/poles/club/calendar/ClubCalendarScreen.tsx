import { ClubMatchArea } from '../matches/ClubMatchArea';

export const ClubCalendarScreen = () => (
  <ClubMatchArea title="Calendrier" subtitle="Les rendez-vous de la saison" chapter="calendrier" />
);
