/** The language in force and its texts, which follow it as fast as the network allows. */
import { latest } from '@/core/latest';
import { createStore, patchStore } from '@/core/store';
import { waitAtMost } from '@/core/timeLimit';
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
  /** How far the catalog of `locale` is. */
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
    if (!isCatalogLoaded(locale)) patchStore(state, { locale, status: 'loading' });
    void showWhenLoaded(locale);
  }

  return {
    state,

    /** Takes up this person's stored language, unless they choose one meanwhile. Gives the function that ends it. */
    follow(uid: string | undefined): () => void {
      const isNewest = startChoice();
      // Nothing is fetched before the answer, or everybody would pay for French.
      void getInitialLocale(uid).then(locale => isNewest() && speak(locale));
      return () => {
        startChoice();
        dropFetch();
      };
    },

    /** In force at once and for this run, whatever becomes of the write. */
    choose(code: string, uid: string | undefined): Promise<void> {
      const locale = resolveSupportedLocale(code);
      startChoice();
      speak(locale);
      const stored = setStoredLocale(locale, uid);
      // Whoever waits still hears of a failure; whoever doesn't is left no unhandled rejection.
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
