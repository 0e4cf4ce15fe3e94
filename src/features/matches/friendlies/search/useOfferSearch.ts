import { useMemo, useState } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { useLatest } from '@/core/useLatest';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { useTabCommands } from '@/navigation/tabNavigation';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import type { Action } from '../page/ActionBtn';
import { useCardCommand } from '../page/useCardCommand';
import { useMatchActions } from '../useMatchActions';
import { contactOrganizer } from './contactOrganizer';
import { suggestFieldSlots } from './fieldSlots';
import { ANY_LEVEL, NO_FILTERS, type OfferFilters, visibleOffers } from './offerFilters';

export function useOfferSearch(onAccepted: () => void) {
  const { profile, promptLogin } = useRequireAuth();
  const { openChat } = useTabCommands();
  const { acceptMatch, canAccept, isRequester } = useMatchActions(profile);
  const command = useCardCommand();

  const [level, setLevel] = useState(ANY_LEVEL);
  const [filters, setFilters] = useState(NO_FILTERS);
  const board = useLatest(friendlyMatchesService.listOpenForSearch, level === ANY_LEVEL ? undefined : level);
  const read = board.status === 'ready' ? board.value : undefined;
  const offers = useMemo(() => visibleOffers(read ?? [], filters), [read, filters]);

  const { location: userLocation, city } = profile ?? {};
  const slots = useMemo(() => suggestFieldSlots({ userLocation, city, limit: 3 }), [userLocation, city]);

  const accept = (match: FriendlyMatch) =>
    acceptMatch(match, () => {
      void board.reload();
      onAccepted();
    });

  async function handleContactOrganizer(match: FriendlyMatch) {
    if (profile) await contactOrganizer(profile, match, openChat);
    else promptLogin('Connectez-vous pour contacter l’organisateur.');
  }

  /** Nothing on the offers of one's own club. */
  function actionOf(match: FriendlyMatch): Action | undefined {
    if (profile && isRequester(match, clubIdOf(profile))) return undefined;
    if (profile && canAccept(match))
      return { label: 'Accepter', primary: true, ...command(match.id, () => accept(match)) };
    return { label: profile ? 'Contacter' : 'Se connecter', ...command(match.id, () => handleContactOrganizer(match)) };
  }

  return {
    level,
    setLevel,
    filters,
    changeFilters: (changed: Partial<OfferFilters>) => setFilters(before => ({ ...before, ...changed })),
    board,
    offers,
    slots,
    actionOf,
  };
}
