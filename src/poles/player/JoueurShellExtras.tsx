/** The place of a player's floating coach button. It draws nothing yet. */
export const JoueurShellExtras = () => null;
