/** A placeholder for a player's floating coach button. It renders nothing yet. */
export const JoueurShellExtras = () => null;
