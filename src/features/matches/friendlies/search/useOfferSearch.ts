/*
 * Feeds the search for open friendlies: it reads the board for a level, filters it locally and
 * gives each offer its button. Changing the level asks the service again, whereas the other
 * filters only rework what has been read. An accepted offer reloads the board, and a failed read
 * leaves the earlier offers in place.
 */
import { useMemo, useState } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { useTabCommands } from '@/navigation/tabNavigation';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import { type Action, cardButton } from '../page/ActionBtn';
import { useMatchActions } from '../useMatchActions';
import { contactOrganizer } from './contactOrganizer';
import { suggestFieldSlots } from './fieldSlots';
import { ANY_LEVEL, NO_FILTERS, type OfferFilters, visibleOffers } from './offerFilters';

export function useOfferSearch(onAccepted: () => void) {
  const { profile, promptLogin } = useRequireAuth();
  const openChat = useWhileOnScreen(useTabCommands().openChat);
  const { acceptMatch, canAccept, isRequester } = useMatchActions(profile);
  const command = useCommand();

  const [level, setLevel] = useState(ANY_LEVEL);
  const [filters, setFilters] = useState(NO_FILTERS);
  // The choice 'Tous' is only a label, so the service gets undefined instead of a level to look
  // for.
  const board = useLatest(friendlyMatchesService.listOpenForSearch, level === ANY_LEVEL ? undefined : level);
  // When the search for another level fails, the offers last shown stay.
  const [lastRead, setLastRead] = useState<FriendlyMatch[]>();
  // Sets state while rendering, which React allows under a condition. The comparison is what stops
  // it from rendering forever.
  if (board.status === 'ready' && board.value !== lastRead) setLastRead(board.value);
  // Only a failure brings back the last list, which may then belong to the level chosen before.
  const read = board.status === 'failed' ? lastRead : loadedValue(board);
  const offers = useMemo(() => visibleOffers(read ?? [], filters), [read, filters]);

  // A guest has neither a position nor a town.
  const { location: userLocation, city } = profile ?? {};
  const slots = useMemo(() => suggestFieldSlots({ userLocation, city, limit: 3 }), [userLocation, city]);

  const accept = (match: FriendlyMatch) =>
    acceptMatch(match, () => {
      // Not awaited, so onAccepted doesn't wait for the new board.
      void board.reload();
      onAccepted();
    });

  // A guest is sent to sign in, since a conversation needs a user at both ends.
  async function handleContactOrganizer(match: FriendlyMatch) {
    if (profile) await contactOrganizer(profile, match, openChat);
    else promptLogin('Connectez-vous pour contacter l’organisateur.');
  }

  /** Undefined for the offers of the user's own club. */
  function actionOf(match: FriendlyMatch): Action | undefined {
    // Must come first, or the user's own club would get a button to contact itself.
    if (profile && isRequester(match, clubIdOf(profile))) return undefined;
    // Whoever can't accept, a guest included, falls through to the button below.
    if (profile && canAccept(match))
      return { label: 'Accepter', primary: true, ...cardButton(command, { row: match.id }, () => accept(match)) };
    // The fallback text belongs to opening a conversation, so the acceptance above goes without
    // it.
    const contact = { row: match.id, fallback: 'Impossible d’ouvrir la conversation.' };
    return {
      label: profile ? 'Contacter' : 'Se connecter',
      ...cardButton(command, contact, () => handleContactOrganizer(match)),
    };
  }

  return {
    level,
    setLevel,
    filters,
    // Merges into the latest filters, as the sheet sends one field at a time.
    changeFilters: (changed: Partial<OfferFilters>) => setFilters(before => ({ ...before, ...changed })),
    board,
    offers,
    slots,
    actionOf,
  };
}
