import { createContext, useContext } from 'react';

export const OnScreenContext = createContext(true);

/** False inside a tab or a pane that is kept mounted behind the active one. */
export const useIsOnScreen = (): boolean => useContext(OnScreenContext);
