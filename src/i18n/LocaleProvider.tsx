import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { nameCancelButton } from '@/platform/dialog.shared';
import { setPageLanguage } from '@/platform/pageTraits';
import { type CatalogStatus, createLanguage } from './language';
import { getLanguageLabel, type LocaleCode } from './locales';
import { translateFromCatalog } from './messageCatalogs';
import type { Translate } from './translate';

export interface LocaleState {
  locale: LocaleCode;
  /**
   * True once a full catalog has loaded. Until then, `t` knows only the texts of a guest's first
   * screens.
   */
  localeReady: boolean;
  /** True while the texts of `locale` are being fetched; those of the language before are shown meanwhile. */
  catalogLoading: boolean;
  languageLabel: string;
  /** Fails when the choice could not be stored, though the language has changed. */
  setLocale: (code: string) => Promise<void>;
  t: Translate;
}

interface FirstCatalog {
  status: CatalogStatus;
  retry: () => void;
}

const LocaleContext = createContext<LocaleState | undefined>(undefined);
const FirstCatalogContext = createContext<FirstCatalog>({ status: 'ready', retry: () => undefined });

interface Props {
  /** Whose stored language applies; the device's own while nobody is signed in. */
  userId?: string;
  children: ReactNode;
}

export function LocaleProvider({ userId, children }: Props) {
  const [language] = useState(createLanguage);
  const { locale, status, catalog, isWhole } = useSyncExternalStore(language.state.subscribe, language.state.get);
  useEffect(() => language.follow(userId), [language, userId]);
  useEffect(() => setPageLanguage(locale), [locale]);

  const setLocale = useCallback((code: string) => language.choose(code, userId), [language, userId]);
  const t = useCallback<Translate>(
    (key, params) => {
      const text = translateFromCatalog(catalog, locale, key, params);
      // A text that is still loading is blank, never its key.
      return text === key && !isWhole ? '' : text;
    },
    [catalog, locale, isWhole],
  );

  useEffect(() => nameCancelButton(t('common.cancel')), [t]);

  const catalogLoading = status === 'loading';
  const value = useMemo(
    () => ({ locale, localeReady: isWhole, catalogLoading, languageLabel: getLanguageLabel(locale), setLocale, t }),
    [locale, isWhole, catalogLoading, setLocale, t],
  );
  const firstStatus = isWhole ? 'ready' : status;
  const firstCatalog = useMemo(() => ({ status: firstStatus, retry: language.retry }), [firstStatus, language]);

  return (
    <LocaleContext.Provider value={value}>
      <FirstCatalogContext.Provider value={firstCatalog}>{children}</FirstCatalogContext.Provider>
    </LocaleContext.Provider>
  );
}

export function useLocale(): LocaleState {
  const state = useContext(LocaleContext);
  if (!state) throw new Error('useLocale doit être utilisé dans LocaleProvider');
  return state;
}

export const useTranslation = useLocale;

/**
 * The state of the first catalog's load, for components that wait for it. Outside the provider it
 * is always ready.
 */
export const useFirstCatalog = (): FirstCatalog => useContext(FirstCatalogContext);
