/*
 * Loads an event's stored line-up with the players who said yes, and lets the coach rearrange a
 * local draft before saving it. The draft is built by draftOf, changed by movePlayer and turned
 * back into a record by lineupOf. Beside it, the hook remembers the stored version the draft began
 * from, so that a save can take account of a newer one.
 */
import { useEffect, useRef, useState } from 'react';
import { usersService } from '@/core/accounts/usersService';
import { saveUnlessOvertaken } from '@/core/overtaken';
import { showDone } from '@/core/passingNotice';
import type { LineupSlot, TeamEventLineup } from '@/core/records/eventMatch';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { showMessage } from '@/platform/dialog';
import { getPresentInviteeUids } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { draftOf, type LineupList, lineupOf, movePlayer } from './lineupRules';

/**
 * Returns a list of one or none, so that flat() drops players whose account isn't found. The role
 * is provisional: movePlayer sets it when the player is placed.
 */
async function readPlayer(uid: string): Promise<LineupSlot[]> {
  const user = await usersService.getPublicById(uid);
  if (!user) return [];
  return [{ uid, display_name: user.display_name, role: 'starter', position_label: user.profile.position }];
}

export interface StoredLineup {
  lineup?: TeamEventLineup;
  /** Those who said yes. */
  present: LineupSlot[];
}

async function readLineup(eventId: string): Promise<StoredLineup> {
  const event = await teamEventsService.getById(eventId);
  // The reads run together and keep the order of the uids; a single failed read fails the whole
  // load.
  const present = event ? await Promise.all(getPresentInviteeUids(event).map(readPlayer)) : [];
  return { lineup: event?.lineup, present: present.flat() };
}

/** Read once, so that nothing moves while the coach arranges it. */
export const useStoredLineup = (eventId: string) => useLatest(readLineup, eventId);

/** The changes stay on the device until they are saved. */
export function useLineupEditor(eventId: string, { lineup, present }: StoredLineup, onSaved: () => void) {
  const { profile } = useAuth();
  const [seen, setSeen] = useState(lineup);
  // Built on the first render only, so later props don't replace the draft.
  const [draft, setDraft] = useState(() => draftOf(lineup, present));
  const { run, isBusy: isSaving } = useCommand();

  // If the user left during a slow save, don't navigate back a second time.
  const isOpen = useRef(false);
  useEffect(() => {
    // Set in the effect and not just as the initial value, because React's strict mode runs the
    // cleanup and then the effect again in development.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const handleSave = () =>
    run('Enregistrement impossible.', async () => {
      if (!profile) return void showMessage('Connexion requise', 'Connectez-vous pour enregistrer la composition.');
      const isSaved = await saveUnlessOvertaken({
        seen,
        save: known => teamEventsService.saveLineup(eventId, lineupOf(draft), { user: profile }, known),
        // Both states move together: the draft is rebuilt from the newer line-up, dropping unsaved
        // moves, and the next save starts from that version.
        load(newer) {
          setSeen(newer);
          setDraft(draftOf(newer, present));
        },
      });
      if (!isSaved) return;
      showDone('Composition enregistrée', 'Visible par les convoqués présents.');
      // The notice appears even after the user has left; only the navigation is skipped.
      if (isOpen.current) onSaved();
    });

  return {
    draft,
    setFormation: (formation: string) => setDraft(before => ({ ...before, formation })),
    // Works from the latest draft, so two quick moves both count.
    move: (player: LineupSlot, to: LineupList) => setDraft(before => movePlayer(before, player, to)),
    handleSave,
    isSaving,
  };
}
