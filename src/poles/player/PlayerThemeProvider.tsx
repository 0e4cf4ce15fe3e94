import type { ReactNode } from 'react';

/** The holder of a player's own colours. It holds none yet: everybody has those of the line. */
export const PlayerThemeProvider = ({ children }: { children: ReactNode }) => children;
