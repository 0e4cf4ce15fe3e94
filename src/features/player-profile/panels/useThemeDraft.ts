/*
 * Keeps an unsaved copy of the theme preferences beside the stored ones. Editing touches only that
 * copy, while save, reset and an understood request go through store, which also writes to the
 * theme. An edit clears the saved flag, so an earlier confirmation does not linger over new
 * colours.
 */
import { useState } from 'react';
import {
  DEFAULT_PLAYER_THEME_PREFS,
  type PlayerThemePrefs,
  sanitizePlayerThemePrefs,
} from '@/core/records/playerThemePrefs';
import { useCommand } from '@/core/useCommand';
import { usePlayerTheme } from '@/design/playerTheme';
import { parsePlayerThemeAiIntent } from '@/features/assistants/playerThemeIntent';

/** The colours that a player tries out, and the commands that store them. */
export function useThemeDraft() {
  const theme = usePlayerTheme();
  const { run, isRowBusy } = useCommand();
  // The stored preferences only seed the draft on the first render; later changes to them do not
  // replace it.
  const [draft, setDraft] = useState(theme.prefs);
  const [isSaved, setSaved] = useState(false);
  const [reply, setReply] = useState<string>();

  const store = (row: 'save' | 'assistant', prefs: PlayerThemePrefs) =>
    run({ row, fallback: 'Enregistrement impossible.' }, async () => {
      // The flag is set again only after the write has resolved, so a rejected write leaves it
      // false while the draft keeps the new colours.
      setSaved(false);
      setDraft(prefs);
      await theme.setPrefs(prefs);
      setSaved(true);
    });

  return {
    theme,
    draft,
    isSaved,
    reply,
    isSaving: isRowBusy('save'),
    isApplying: isRowBusy('assistant'),
    /** Only shown here, until it is saved. */
    change(prefs: PlayerThemePrefs) {
      setSaved(false);
      setDraft(prefs);
    },
    save: () => store('save', sanitizePlayerThemePrefs(draft)),
    reset() {
      setReply(undefined);
      return store('save', DEFAULT_PLAYER_THEME_PREFS);
    },
    /** What is understood is stored at once. */
    async ask(text: string) {
      if (!text.trim()) return;
      setSaved(false);
      const answer = parsePlayerThemeAiIntent(text);
      setReply(answer.ok ? answer.label : answer.message);
      if (answer.ok) await store('assistant', sanitizePlayerThemePrefs(answer.prefs));
    },
  };
}
