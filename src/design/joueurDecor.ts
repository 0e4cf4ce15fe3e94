/**
 * What the players' pole adds to the tab screen shell. The pole provides it by context; without it
 * nothing is rendered.
 */
import { type ComponentType, createContext, type ReactNode } from 'react';
import type { JoueurPageIdentity } from './joueurIdentity';

export interface JoueurDecor {
  JoueurIdentityProvider: ComponentType<{ identity: JoueurPageIdentity; children: ReactNode }>;
  JoueurHudCorners: ComponentType<{ color: string; size: number; thickness: number }>;
  JoueurWorldScene: ComponentType<{
    identity: JoueurPageIdentity;
    compact: boolean;
    height: number;
    showBanner: boolean;
  }>;
}

const Nothing = () => null;

export const JoueurDecorContext = createContext<JoueurDecor>({
  JoueurIdentityProvider: ({ children }) => children,
  JoueurHudCorners: Nothing,
  JoueurWorldScene: Nothing,
});
