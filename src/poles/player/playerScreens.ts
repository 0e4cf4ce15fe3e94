/** A player's own tabs, fetched as one. */
export { AmateurClubScreen } from './AmateurClubScreen';
export { JoueurPlusHubScreen } from './JoueurPlusHubScreen';
export { PlayerFootballHubScreen } from './PlayerFootballHubScreen';
export { PlayerProgressionScreen } from './PlayerProgressionScreen';
export { PlayerSaisonScreen } from './PlayerSaisonScreen';
export { ProPlayerSquadScreen } from './ProPlayerSquadScreen';
