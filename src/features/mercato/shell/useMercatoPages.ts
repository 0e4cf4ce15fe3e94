/*
 * Keeps the stack of pages over the home and decides whether a request may add to it. Requests
 * come from taps, through the returned commands, and from links left pending by other parts of the
 * app, through an effect. Changes to the stack use state updaters, so they build on the latest
 * pages and the basic callbacks need no dependencies.
 */
import { useCallback, useEffect, useState } from 'react';
import { guardStaffVerification, isStaffVerificationPending } from '@/core/accounts/verification';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import type { User } from '@/core/records/user';
import { canPublishRecruitmentPost, canPublishStages } from '@/core/roles';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { type MercatoView, usePendingLinks } from '@/navigation/tabNavigation';
import { showMessage } from '@/platform/dialog';
import type { MercatoTileId } from '../mercatoExperience';
import { type MercatoPage, type MercatoPages, openPages, pageOfLink, refreshBelow } from './mercatoPages';

const MEMBERS_ONLY = 'Connectez-vous pour consulter l’annuaire.';

/** The pages over the home, and who may open which. */
export function useMercatoPages(profile: User | undefined) {
  const { t } = useTranslation();
  const { requireAuth } = useRequireAuth();
  const { isEnabled } = usePlatformFeatureFlags();
  const [pages, setPages] = useState<MercatoPages>([]);
  const hasStages = isEnabled('stages');

  const open = useCallback((page: MercatoPage) => setPages(before => [...before, page]), []);
  // With [players, profile A] open, openAt(1, profile B) gives [players, profile B]; anything
  // deeper than the given depth is dropped too.
  const openAt = useCallback(
    (depth: number, page: MercatoPage) => setPages(before => [...before.slice(0, depth), page]),
    [],
  );
  // The depth is the number of pages that stay: 1 keeps the bottom page, 0 returns to the home.
  const closeAt = useCallback((depth: number) => setPages(before => before.slice(0, depth)), []);

  const { pendingMercatoView, clearPendingMercato } = usePendingLinks();
  const isOnScreen = useIsOnScreen();
  const follow = useCallback(
    (link: MercatoView) => {
      // With stages off, the link leaves the open pages as they are, unlike a 'home' link, which
      // empties the stack.
      if (link === 'stages' && !hasStages) return;
      const mustVerify = link === 'create_post' && isStaffVerificationPending(profile);
      if (mustVerify)
        void showMessage(t('mercato.alert.verificationRequired.title'), t('mercato.alert.verificationRequired.body'));
      // A member whose verification is pending gets the message and lands on the home, because no
      // page means an empty stack.
      const page = mustVerify ? undefined : pageOfLink(link);
      setPages(page ? [page] : []);
    },
    [hasStages, profile, t],
  );
  useEffect(() => {
    if (!pendingMercatoView || !isOnScreen) return;
    // Cleared before following, since `follow` changes with the profile, the flag or the language
    // and would otherwise run the effect again for the same link.
    clearPendingMercato();
    follow(pendingMercatoView);
  }, [pendingMercatoView, clearPendingMercato, isOnScreen, follow]);

  /** Cards of people are for members. */
  const searchPlayers = (query = '') => {
    if (requireAuth(MEMBERS_ONLY)) open({ view: 'players', query: query.trim() });
  };
  // Returns a handler, so the check happens on the press and not during render. Roles that may not
  // publish get undefined instead of a handler, which is how the staff home knows to leave out its
  // button.
  const openWhenVerified = (page: MercatoPage) => () => {
    if (guardStaffVerification(profile)) open(page);
  };
  // The filter runs on each render, so pages for members disappear as soon as the profile is
  // undefined.
  return {
    pages: openPages(pages, profile !== undefined),
    open,
    /** In place of what is open at this depth: beside its list, a profile gives way to the next one. */
    openAt,
    closeAt,
    refreshBelow: () => setPages(refreshBelow),
    searchPlayers,
    openTile(id: MercatoTileId) {
      if (id === 'players') searchPlayers();
      else if (id !== 'stages' || hasStages) open({ view: id });
    },
    openFavorites() {
      if (requireAuth(t('mercato.auth.favorites'))) open({ view: 'favorites' });
    },
    openStaff() {
      if (requireAuth(MEMBERS_ONLY)) open({ view: 'staff' });
    },
    createPost: canPublishRecruitmentPost(profile?.role) ? openWhenVerified({ view: 'create_post' }) : undefined,
    createStage: canPublishStages(profile?.role) ? openWhenVerified({ view: 'create_stage' }) : undefined,
  };
}
