/** The current language and its texts, which follow once they have loaded. */
import { latest } from '@/core/latest';
import { createStore, patchStore } from '@/core/store';
import { waitAtMost } from '@/core/timeLimit';
import { showDatesIn } from './format';
import { type LocaleCode, resolveSupportedLocale } from './locales';
import { isCatalogLoaded, loadMessageCatalog, resolveMessageCatalog } from './messageCatalogs';
import { getInitialLocale, setStoredLocale } from './storedLocale';
import type { MessageCatalog } from './translate';

const FETCH_LIMIT_MS = 15_000;
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

export type CatalogStatus = 'loading' | 'failed' | 'ready';

interface LanguageState {
  locale: LocaleCode;
  /** The loading status of the catalog of `locale`. */
  status: CatalogStatus;
  /** The texts shown: those of the language before, until the new ones are there. */
  catalog: MessageCatalog;
  /** False as long as `catalog` holds only what a guest's first screens need. */
  isWhole: boolean;
}

export function createLanguage() {
  const isWhole = isCatalogLoaded('fr');
  const state = createStore<LanguageState>({
    locale: 'fr',
    status: isWhole ? 'ready' : 'loading',
    catalog: resolveMessageCatalog('fr'),
    isWhole,
  });
  showDatesIn('fr');
  const startChoice = latest();
  const startFetch = latest();
  let nextTry: ReturnType<typeof setTimeout> | undefined;

  function dropFetch(): () => boolean {
    clearTimeout(nextTry);
    return startFetch();
  }

  async function showWhenLoaded(locale: LocaleCode, pause = FIRST_PAUSE_MS): Promise<void> {
    const isWanted = dropFetch();
    if (!isCatalogLoaded(locale)) await waitAtMost(FETCH_LIMIT_MS, loadMessageCatalog(locale));
    if (!isWanted()) return;
    if (isCatalogLoaded(locale)) {
      patchStore(state, { locale, status: 'ready', catalog: resolveMessageCatalog(locale), isWhole: true });
    } else {
      nextTry = setTimeout(() => void showWhenLoaded(locale, Math.min(2 * pause, LONGEST_PAUSE_MS)), pause);
      patchStore(state, { status: 'failed' });
    }
  }

  function speak(locale: LocaleCode): void {
    showDatesIn(locale);
    if (!isCatalogLoaded(locale)) patchStore(state, { locale, status: 'loading' });
    void showWhenLoaded(locale);
  }

  return {
    state,

    /**
     * Applies this user's stored language, unless they choose one meanwhile. Returns a function
     * that cancels it.
     */
    follow(uid: string | undefined): () => void {
      const isNewest = startChoice();
      // Fetch nothing until the stored language is known, or everybody would download French.
      void getInitialLocale(uid).then(locale => isNewest() && speak(locale));
      return () => {
        startChoice();
        dropFetch();
      };
    },

    /** Applies at once and for this run, even if storing it fails. */
    choose(code: string, uid: string | undefined): Promise<void> {
      const locale = resolveSupportedLocale(code);
      startChoice();
      speak(locale);
      const stored = setStoredLocale(locale, uid);
      // A caller that awaits still gets the failure; one that doesn't causes no unhandled
      // rejection.
      stored.catch(failure => console.warn('Language not stored:', failure));
      return stored;
    },

    /** After a failure, without waiting for the next try. */
    retry(): void {
      const { locale, status } = state.get();
      if (status === 'failed') speak(locale);
    },
  };
}
