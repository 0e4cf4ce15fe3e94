import type { ReactNode } from 'react';

/** The gate at which a player gives age and gender. It stops nobody yet. */
export const JoueurGateGuard = ({ children }: { children: ReactNode }) => children;

export const useJoueurGateBlocksTabs = (): boolean => false;
