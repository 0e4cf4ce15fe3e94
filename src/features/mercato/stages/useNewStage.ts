/*
 * Holds the stage form as raw texts, and derives dates, numbers and errors from them on each
 * render. `field` connects an input to its text and its error; `publish` checks the whole form,
 * then creates a stage or updates `offer`. Both paths call `onPublished` after the service has
 * succeeded.
 */
import { useState } from 'react';
import { parseAmount, parseCount, parseDay } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import type { StageOffer } from '@/core/records/stage';
import type { User } from '@/core/records/user';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { startOfDay } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { formatDate } from '@/i18n/format';
import { readPublisher } from '@/services/recruitment/publisher';
import { optionalDescription, problemOf, requiredText } from '@/services/recruitment/recruitmentRules';
import { stagesService } from '@/services/recruitment/stagesService';

/**
 * The order picks the message: with a start of 14/07/2026, an end of 12/07/2026 is reported as
 * before the start, even if it is also past. An end equal to the start is accepted.
 */
function problemOfEnd(start: Date | undefined, end: Date | undefined): string | undefined {
  if (!end) return 'Indiquez une date, par exemple 18/07/2026.';
  if (start && end < start) return 'La date de fin doit être après le début.';
  return end < startOfDay() ? 'Cette date est déjà passée.' : undefined;
}

/** The form that publishes an internship or a camp, or corrects `offer`. `onPublished` is called once it is stored. */
export function useNewStage(profile: User, onPublished: () => void, offer?: StageOffer) {
  const { appSpace } = useAppSpace();
  const { run, isBusy } = useCommand();
  // Filled once, on mounting; a later change of `offer` doesn't overwrite what is typed. A price
  // of 12.5 becomes "12,5", the decimal comma that the form's own example uses.
  const [texts, setTexts] = useState(() => ({
    title: offer?.title ?? '',
    category: offer?.category ?? 'U15',
    city: offer?.city ?? profile.city ?? '',
    start: offer ? formatDate(offer.start_date, 'numeric') : '',
    end: offer ? formatDate(offer.end_date, 'numeric') : '',
    places: String(offer?.spots_total ?? 20),
    price: offer?.price_eur?.toString().replace('.', ',') ?? '',
    description: offer?.description ?? '',
  }));
  type Name = keyof typeof texts;
  const [start_date, end_date] = [parseDay(texts.start), parseDay(texts.end)];
  const spots_total = parseCount(texts.places);
  // Blank means no price and is allowed. A text that `parseAmount` can't read also gives
  // undefined, so the price error below looks at the text too.
  const price_eur = texts.price.trim() ? parseAmount(texts.price) : undefined;

  const errors = useFieldErrors<Name>({
    title: problemOf(() => requiredText('Titre', texts.title)),
    category: problemOf(() => requiredText('Catégorie', texts.category)),
    city: problemOf(() => requiredText('Ville', texts.city)),
    start: start_date ? undefined : 'Indiquez une date, par exemple 14/07/2026.',
    end: problemOfEnd(start_date, end_date),
    places: spots_total ? undefined : 'Indiquez un nombre de places valide.',
    price: texts.price.trim() && price_eur === undefined ? 'Indiquez un prix, par exemple 120 ou 12,50.' : undefined,
    description: problemOf(() => optionalDescription(texts.description)),
  });

  function publish() {
    // The tests after `check` also tell TypeScript that the values are defined. 0 places is falsy
    // and stops here, as it does in the errors.
    if (!errors.check() || !start_date || !end_date || !spots_total) return;
    const { title, category, city, description } = texts;
    const terms = { title, category, city, description, start_date, end_date, price_eur, spots_total };
    if (offer)
      return void run('Modification impossible.', async () => {
        await stagesService.updateOffer(offer.id, terms);
        onPublished();
      });
    void run('Publication impossible.', async () => {
      // The publisher is read before the creation, so a failure there stores nothing. The app
      // space is set at creation only; a correction leaves it out.
      const author = { author_uid: profile.uid, ...(await readPublisher(profile)) };
      await stagesService.createOffer({ ...author, ...terms, target_space: appSpace }, profile);
      showDone('Stage publié', 'Visible dans Stages & camps du Mercato.');
      onPublished();
    });
  }

  const field = (name: Name) => ({
    value: texts[name],
    // Built on the previous texts, so two changes in a row don't undo each other.
    onChangeText: (text: string) => setTexts(before => ({ ...before, [name]: text })),
    ...errors.at(name),
  });
  return { field, publish, isBusy };
}
