/*
 * Holds the texts of the simple event form and turns them into a stored event. Problems are worked
 * out from the texts on each render, and saving passes through the name check, the field check and
 * then the command.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { showMessage } from '@/platform/dialog';
import { teamEventsService } from '@/services/events/teamEventsService';
import { type EventFieldName, eventDraftOf, NO_TEXTS, problemsOf, type SimpleEventKind } from './eventKinds';

interface Organizer {
  clubId: string;
  userId: string;
  organizerName: string;
}

/** The texts stay when another kind is chosen. */
export function useEventForm(organizer: Organizer, onCreated: () => void) {
  const [texts, setTexts] = useState(NO_TEXTS);
  const errors = useFieldErrors(problemsOf(texts));
  const { run, isBusy } = useCommand();

  async function saveSimpleEvent(kind: SimpleEventKind): Promise<void> {
    if (!texts.name.trim()) return showMessage('Nom requis', 'Indiquez le nom de l’événement.');
    if (!errors.check()) return;
    await run('Création impossible', async () => {
      await teamEventsService.create(eventDraftOf(kind, texts, organizer));
      // Comes after the awaited creation, so a failure leaves the typed texts in place for another
      // try.
      setTexts(NO_TEXTS);
      onCreated();
      showDone('Événement créé', 'Votre événement est prêt. Les détails sont enregistrés.');
    });
  }

  return {
    texts,
    errors,
    isBusy,
    saveSimpleEvent,
    // Builds on the previous state, so two changes before the next render don't overwrite each
    // other.
    setText: (name: EventFieldName, text: string) => setTexts(before => ({ ...before, [name]: text })),
    clear: () => setTexts(NO_TEXTS),
  };
}
