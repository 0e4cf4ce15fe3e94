import type { ReactNode } from 'react';
import type { User } from '@/core/records/user';

/** The holder of a player's session and identity gate. It holds nothing yet. */
export const JoueurSessionProvider = ({ children }: { profile: User | undefined; children: ReactNode }) => children;
