import type { ReactNode } from 'react';
import type { User } from '@/core/records/user';

/** The provider of a player's experience and levels. It provides nothing yet. */
export const JoueurProgressProvider = ({ children }: { profile: User | undefined; children: ReactNode }) => children;
