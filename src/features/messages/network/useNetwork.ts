/*
 * Gathers what the network page needs: suggestions built from candidates and open friendly
 * matches, less the hidden ones, plus the favourites and the suggestion being looked at. Opening a
 * suggestion sets the state that drives the read of its person, and the permission to write is
 * worked out from that person. Commands that change something go through one useCommand, which is
 * given the error text to use.
 */
import { useCallback, useMemo, useState } from 'react';
import { approvalsOf } from '@/core/accounts/approvedContacts';
import { isMinorUser } from '@/core/accounts/minors';
import { isStaffVerificationPending } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useFriendlyMatches } from '@/services/dashboard/useFriendlyMatches';
import { useFavorites } from '@/services/favorites/useFavorites';
import { readRecipient } from '@/services/messages/contactCheck';
import { permissionToWrite } from '@/services/messages/messagingPermission';
import {
  fetchCandidates,
  fetchKnownPeople,
  networkSuggestionsService,
} from '@/services/network/networkSuggestionsService';
import { buildSuggestions, type NetworkSuggestion } from '@/services/network/suggestionRules';

const OPEN_MATCHES = 5;
/**
 * One shared set, so that the memo on dismissed.ids isn't recomputed at each render while nothing
 * is known to be hidden.
 */
const NOBODY = new Set<string>();

const loadTarget = async (targetUid: string | undefined, uid: string) =>
  targetUid ? readRecipient(targetUid, uid) : undefined;

/** A minor's record changes every minute, so the read depends on the few entries that it needs. */
const loadCandidates = (role: UserRole, _uid: string, approved: string | undefined, clubId?: string) =>
  approved === undefined ? fetchCandidates(role) : fetchKnownPeople(approved, clubId);

/** Those that the user has hidden. The device stores a choice first, so it shows at once. */
function useDismissed(uid: string) {
  const stored = useLatest(networkSuggestionsService.loadDismissedIds, uid);
  const [chosen, setChosen] = useState<ReadonlySet<string>>();
  // A choice made in this session outranks what was loaded, which may be older.
  const ids = chosen ?? loadedValue(stored) ?? NOBODY;
  return {
    ids,
    dismiss: async (id: string) => setChosen(await networkSuggestionsService.dismiss(uid, id, ids)),
    restore: async () => {
      // Resets the store before the state; if that fails, the hidden ones stay hidden on screen
      // too.
      await networkSuggestionsService.reset(uid);
      setChosen(NOBODY);
    },
  };
}

/** Whom the user might get in touch with, and the one they look at. */
export function useNetwork(user: User) {
  const { t } = useTranslation();
  const { uid, role } = user;
  // Undefined means an adult, who gets candidates by role. A minor gets a string such as 'a b',
  // and with no approvals an empty one, which still isn't undefined and so never leads to the open
  // search. A string also compares by content, unlike a new array.
  const approved = isMinorUser(user)
    ? approvalsOf(user)
        .map(contact => contact.uid)
        .join(' ')
    : undefined;
  const candidates = useLatest(loadCandidates, role, uid, approved, user.profile.club_id);
  const friendlies = useFriendlyMatches();
  const favorites = useFavorites(uid);
  const dismissed = useDismissed(uid);
  const { run, isRowBusy } = useCommand();

  const found = loadedValue(candidates);
  const hasFailed = candidates.status === 'failed';
  const all = useMemo(() => {
    // Filters before cutting: with 7 matches of which 2 aren't open, all 5 open ones remain.
    const openMatches = friendlies.matches.filter(({ status }) => status === 'OPEN').slice(0, OPEN_MATCHES);
    // Those that need nobody else, such as an open match, show even when the people can't be read.
    return found || hasFailed ? buildSuggestions({ user, openMatches }, found ?? []) : [];
  }, [found, hasFailed, friendlies.matches, user]);
  const suggestions = useMemo(() => all.filter(({ id }) => !dismissed.ids.has(id)), [all, dismissed.ids]);

  // Holds the suggestion itself, not its id, so the sheet keeps its content when a refresh changes
  // the list.
  const [suggestion, select] = useState<NetworkSuggestion>();
  const target = useLatest(loadTarget, suggestion?.targetUid, uid);
  const recipient = suggestion?.targetUid ? loadedValue(target) : undefined;
  const mustVerify = isStaffVerificationPending(user);
  // Stays undefined until the person is read and while a staff check is pending. Both leave
  // canMessage false, but only the second gives a reason, and that after the read.
  const permission = recipient && !mustVerify ? permissionToWrite(user, recipient) : undefined;
  // An empty message falls back to a general text, so a refusal has a reason to show.
  const blocked = permission?.allowed === false && (permission.message || t('messages.unavailable'));

  const refresh = useCallback(async () => {
    await Promise.all([candidates.reload(), favorites.refresh(), friendlies.refresh()]);
  }, [candidates.reload, favorites.refresh, friendlies.refresh]);

  // The error of the candidates goes before that of the favourites. hiddenCount is a difference of
  // lengths, so a hidden id that is no longer suggested doesn't count.
  return {
    source: { loading: candidates.status === 'loading', error: loadError(candidates) ?? favorites.error, refresh },
    suggestions,
    hiddenCount: all.length - suggestions.length,
    restoreHidden: () => run(t('common.error'), dismissed.restore),
    favorites,
    suggestion,
    open: select,
    close: useCallback(() => select(undefined), []),
    dismiss: (id: string) => run(t('common.error'), () => dismissed.dismiss(id)),
    target: {
      user: recipient?.card,
      isLoading: suggestion?.targetUid !== undefined && target.status === 'loading',
      error: suggestion?.targetUid ? loadError(target) : undefined,
      retry: target.reload,
      canMessage: permission?.allowed ?? false,
      blockedReason: (recipient && mustVerify && t('messages.verifyDiploma')) || blocked || undefined,
    },
    // The row name must match the one given to isRowBusy below, or the button wouldn't show that
    // it is busy.
    toggleFavorite: (targetUid: string, targetRole?: UserRole) =>
      run({ row: 'favorite', fallback: t('messages.favoritesError') }, () => favorites.toggle(targetUid, targetRole)),
    isFavoriteBusy: isRowBusy('favorite'),
  };
}
