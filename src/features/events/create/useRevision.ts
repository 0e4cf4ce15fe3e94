/*
 * Edits a stored event by keeping only the typed fields and laying them over the texts of the
 * current `event`. On saving, `revisionOf` turns just these fields into a revision, and `onSaved`
 * is called once everything before it has succeeded.
 */
import { useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { toggled } from '@/core/toggled';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import { EVENT_FIELDS, type EventTexts, problemsOf, revisionOf, textsOf } from './eventForm';

/**
 * The form of an event that exists. `event` is followed: what nobody has typed here shows a colleague's changes at once,
 * and a typed text stays.
 */
export function useRevision(event: TeamEvent, onSaved: () => void) {
  const { profile, isAdmin } = useAuth();
  // Never updated, so that a colleague's change can be told from one's own: opened as A, stored as
  // B meanwhile and typed as C, a field puts B into `overtaken`.
  const [opened] = useState(() => textsOf(event));
  const [typed, setTyped] = useState<Partial<EventTexts>>({});
  const [picked, setPicked] = useState<string[]>();
  const stored = textsOf(event);
  const texts = { ...stored, ...typed };
  const categories = picked ?? event.categories;
  const errors = useFieldErrors(problemsOf(texts, event.event_type, event.starts_at));
  const { run, isBusy } = useCommand();

  const save = () =>
    run('Modification impossible.', async () => {
      if (!profile || !errors.check()) return;
      // `picked` is undefined until a category is tapped, and the categories then go out as
      // untouched, like a field that nobody typed in.
      const revision = { ...revisionOf(typed, texts), categories: picked };
      const moved = await teamEventsService.revise(event.id, revision, { user: profile, isAdmin });
      // Told only after the revision is stored, and only if `revise` returns something.
      if (moved) await friendlyMatchesService.tellOfMove(moved);
      onSaved();
    });

  return {
    isMatch: isCoachMatchEvent(event),
    texts,
    // A cleared field is kept as an empty text and still covers the stored one. Only a missing key
    // lets the stored text through.
    setText: (name: keyof EventTexts, text: string) => setTyped(before => ({ ...before, [name]: text })),
    categories,
    toggleCategory: (category: string) => setPicked(toggled(categories, category)),
    errors,
    /** What a colleague has stored meanwhile in fields that were typed here. */
    overtaken: EVENT_FIELDS.filter(name => stored[name] !== texts[name] && stored[name] !== opened[name]).map(
      name => stored[name],
    ),
    isBusy,
    save,
  };
}
