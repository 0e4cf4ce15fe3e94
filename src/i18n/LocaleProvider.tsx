import { createContext, type ReactNode, useContext } from 'react';
import { fr } from './catalogs/fr';
import { type Translate, translatorOf } from './translate';

export type LocaleCode = 'fr' | 'en' | 'es' | 'de' | 'ko';

export interface LocaleState {
  locale: LocaleCode;
  /** False while the catalog of the language is on its way. */
  localeReady: boolean;
  t: Translate;
}

const FRENCH: LocaleState = { locale: 'fr', localeReady: true, t: translatorOf(fr) };

const LocaleContext = createContext<LocaleState | undefined>(undefined);

interface Props {
  /** Whose choice of language applies. With French as the only language, it changes nothing. */
  userId?: string;
  children: ReactNode;
}

export const LocaleProvider = ({ children }: Props) => (
  <LocaleContext.Provider value={FRENCH}>{children}</LocaleContext.Provider>
);

export function useTranslation(): LocaleState {
  const state = useContext(LocaleContext);
  if (!state) throw new Error('useLocale doit être utilisé dans LocaleProvider');
  return state;
}
