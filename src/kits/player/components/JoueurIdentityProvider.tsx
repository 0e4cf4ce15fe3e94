/*
 * Hands one page's identity down the tree through a React context, so that cards and rows can
 * match the page without passing it as a prop.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';

/**
 * Undefined means no provider above, so readers need their own fallback.
 */
const JoueurIdentityContext = createContext<JoueurPageIdentity | undefined>(undefined);

/** The look of the nearest player's page. */
export const useJoueurPageIdentity = (): JoueurPageIdentity | undefined => useContext(JoueurIdentityContext);

export const JoueurIdentityProvider = ({ identity, children }: PropsWithChildren<{ identity: JoueurPageIdentity }>) => (
  <JoueurIdentityContext value={identity}>{children}</JoueurIdentityContext>
);
