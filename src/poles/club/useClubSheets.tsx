/*
 * Keeps which sheet of the shell is open and loads the code of the sheets apart from the shell.
 * openCreate and openHelp both end in show, which sets the sheet at once and takes it back if its
 * code can't be fetched. The sheets element stays undefined until the component has arrived.
 */
import { startTransition, useCallback, useEffect, useState } from 'react';
import { openClubHelpChatbot, registerClubCopilotOpener } from '@/features/assistants/clubHelpOpener';
import { CLUB_CREATE_ACTIONS, type ClubCreateActionId, type ClubNavId } from '@/kits/club/clubNav';
import { findItem } from '@/kits/shell/navCatalog';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';
import type { ClubSheet } from './ClubSheets';

const lateSheets = lateComponent(async () => (await import('./ClubSheets')).ClubSheets);

/** The sheets of the club's shell, one at a time, and the commands that open them. */
export function useClubSheets(select: (id: ClubNavId) => void) {
  const { Component: ClubSheets } = lateSheets.useArrival(true);
  const [open, setOpen] = useState<ClubSheet>();

  // Closes the sheet it is given, and just if that one is still shown. A failed fetch for
  // 'copilot' thus can't close a 'create' opened meanwhile.
  const close = useCallback((sheet?: ClubSheet) => setOpen(shown => (shown === sheet ? undefined : shown)), []);
  const show = useCallback(
    async (sheet: ClubSheet) => {
      startTransition(() => setOpen(sheet)); // a transition: one long render would drop frames on a slow phone
      if (!(await fetchOrTell(lateSheets))) close(sheet);
    },
    [close],
  );

  const openCreate = useCallback(
    (actionId?: ClubCreateActionId) => {
      // A known action first selects its pane, then opens its own sheet. Without an id, or with an
      // unknown one, the general 'create' sheet opens.
      const action = actionId && findItem(CLUB_CREATE_ACTIONS, actionId);
      if (action) select(action.nav);
      void show(action?.id ?? 'create');
    },
    [select, show],
  );

  // What the registration returns is handed to React as the effect's cleanup.
  useEffect(() => registerClubCopilotOpener(() => void show('copilot')), [show]);
  const openHelp = useCallback(() => {
    if (!openClubHelpChatbot()) void show('copilot');
  }, [show]);

  return {
    openCreate,
    openHelp,
    sheets: ClubSheets && <ClubSheets open={open} onCreate={openCreate} onClose={close} />,
  };
}
