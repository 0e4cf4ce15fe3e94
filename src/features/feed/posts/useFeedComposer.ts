/*
 * Holds the draft of a post and publishes it as news or as a poll. Both ways check the required
 * fields, wait for the service, and only then clear the draft, call `onPublished` and show the
 * notice. A refused or failed publication therefore leaves the draft as it was.
 */
import { useState } from 'react';
import { loadStorageService } from '@/core/files/loadStorageService';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useTypedForm } from '@/core/useTypedForm';
import { korvelHaptics } from '@/motion/haptics';
import { showMessage } from '@/platform/dialog';
import type { PickedFile } from '@/platform/pickers';
import { platformFeedService } from '@/services/feed/platformFeedService';
import { pickFeedImage } from './pickFeedImage';

/** News and polls share the title and the text, which so survive a change of mode. */
const NOTHING_WRITTEN = { title: '', body: '', event: '', option1: '', option2: '', option3: '' };

export type FeedDraft = typeof NOTHING_WRITTEN;

/** What somebody writes for the feed, until it is published. */
export function useFeedComposer({ uid, display_name, role }: User, onPublished: () => void) {
  const { run, isBusy } = useCommand();
  const [draft, setDraft] = useState(NOTHING_WRITTEN);
  const [picture, setPicture] = useState<PickedFile>();
  const { title, body } = draft;
  // Closing the fields keeps what they hold.
  useTypedForm(picture !== undefined || Object.values(draft).some(text => text.trim()));
  const author = { author_uid: uid, author_name: display_name, author_role: role };

  function clear() {
    setDraft(NOTHING_WRITTEN);
    setPicture(undefined);
    onPublished();
  }

  return {
    draft,
    picture,
    isBusy,
    // Merges into the latest draft, so two writes before the next render both count.
    write: (part: Partial<FeedDraft>) => setDraft(before => ({ ...before, ...part })),
    // Without a new picture, the one chosen earlier stays.
    pickPicture: () => run('Photo indisponible.', async () => setPicture((await pickFeedImage()) ?? picture)),

    publishNews: () =>
      run('Publication impossible.', async () => {
        korvelHaptics.confirm();
        if (!title.trim() || !body.trim()) return void showMessage('Champs requis', 'Titre et contenu obligatoires.');
        // The upload comes first because the post stores the address of the image. If it fails, no
        // post is created.
        const image_url = picture && (await (await loadStorageService()).uploadFeedImage(uid, picture));
        await platformFeedService.createNews({ ...author, title, body, image_url });
        clear();
        showDone('Publié', 'Votre actualité est visible sur le fil Korvel.');
      }),

    // Only the title is checked here. The three options go to the service as typed, blank ones
    // included.
    publishPoll: () =>
      run('Création impossible.', async () => {
        korvelHaptics.confirm();
        if (!title.trim()) return void showMessage('Titre requis', 'Donnez un intitulé au sondage.');
        // An event "Réunion" with the text "À 10 h" gives two lines, "[Événement: Réunion]" and "À
        // 10 h". Empty parts are dropped, so neither leaves a stray line break.
        const event = draft.event.trim();
        await platformFeedService.createPoll({
          ...author,
          title,
          body: [event && `[Événement: ${event}]`, body.trim()].filter(Boolean).join('\n'),
          options: [draft.option1, draft.option2, draft.option3],
        });
        clear();
        showDone('Sondage créé', 'Les agents peuvent voter dès maintenant.');
      }),
  };
}
