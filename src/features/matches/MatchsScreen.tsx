import { MatchArea } from './MatchArea';

/** The matchs tab of guests, players and organizers. */
export const MatchsScreen = () => <MatchArea />;
