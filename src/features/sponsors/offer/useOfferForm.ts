/*
 * Holds what a sponsor types for an offer and turns it into one service call. Texts stay raw in
 * the state, while trimmed copies feed the check of required fields and the stored terms.
 * `publish` goes through the account gate, the field check and the write in that order, and calls
 * `onPublished` last.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import type { SponsorOffer, SponsorOfferType } from '@/core/records/sponsoring';
import { toggled } from '@/core/toggled';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { sponsorsService } from '@/services/sponsors/sponsorsService';
import { usePublishingGate } from './usePublishingGate';

const NO_TEXTS = { company_name: '', description: '', value: '', city: '' };

/** The offer that fills the form in, to be corrected or published a second time. */
export interface OfferStart {
  offer: SponsorOffer;
  isCopy: boolean;
}

const REQUIRED = 'Champs requis. Nom et description sont obligatoires.';

/**
 * The sponsor's offer form, and the command that publishes or corrects the offer. A refusal or a failure keeps what was
 * typed.
 */
export function useOfferForm(sponsorUid: string, onPublished: () => void, start?: OfferStart) {
  const passesGate = usePublishingGate();
  const [texts, setTexts] = useState(() => {
    // Picks the four text fields, so the offer's id and its other properties stay out of the typed
    // state.
    const { company_name, description, value, city } = start?.offer ?? NO_TEXTS;
    return { company_name, description, value, city };
  });
  const [offerType, setOfferType] = useState<SponsorOfferType>(start?.offer.offer_type ?? 'equipment');
  const [categories, setCategories] = useState<readonly string[]>(start?.offer.target_categories ?? []);
  const company_name = texts.company_name.trim();
  const description = texts.description.trim();
  const errors = useFieldErrors<keyof typeof NO_TEXTS>({
    company_name: company_name ? undefined : REQUIRED,
    description: description ? undefined : REQUIRED,
  });

  const { run, isBusy: isPublishing } = useCommand();
  // Set for a correction alone. A copy leaves it undefined and goes through `createOffer`, so the
  // offer it was copied from stays as it is.
  const corrected = start?.isCopy ? undefined : start?.offer;
  const publish = () =>
    run(corrected ? 'Modification impossible.' : 'Publication impossible.', async () => {
      // The gate comes before the field check: an account that may not publish learns that first,
      // rather than after filling in the required fields.
      if (!passesGate()) return;
      if (!errors.check()) return;
      // Optional texts left blank get a default: a city of two spaces is trimmed to nothing and
      // sent as 'France'.
      const terms = {
        company_name,
        description,
        value: texts.value.trim() || 'Offre sponsor',
        city: texts.city.trim() || 'France',
        offer_type: offerType,
        target_categories: categories,
      };
      if (corrected) await sponsorsService.updateOffer(corrected.id, terms);
      else {
        await sponsorsService.createOffer({ sponsor_uid: sponsorUid, ...terms });
        showDone('Offre publiée', 'Votre offre est visible sur Korvel.');
      }
      onPublished();
    });

  return {
    field: (name: keyof typeof NO_TEXTS) => ({
      value: texts[name],
      // Builds on the latest state, so changes to two fields before the next render are both kept.
      onChangeText: (text: string) => setTexts(typed => ({ ...typed, [name]: text })),
      ...errors.at(name),
    }),
    offerType,
    setOfferType,
    categories,
    toggleCategory: (category: string) => setCategories(chosen => toggled(chosen, category)),
    publish,
    isPublishing,
  };
}
