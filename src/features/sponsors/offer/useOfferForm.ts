import { useState } from 'react';
import type { SponsorOfferType } from '@/core/records/sponsoring';
import { toggled } from '@/core/toggled';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { showMessage } from '@/platform/dialog';
import { sponsorsService } from '@/services/sponsors/sponsorsService';
import { usePublishingGate } from './usePublishingGate';

const NO_TEXTS = { company_name: '', description: '', value: '', city: '' };
const REQUIRED = 'Champs requis. Nom et description sont obligatoires.';

/**
 * The sponsor's offer form and its publish command. A refusal or a failure keeps what was typed.
 */
export function useOfferForm(sponsorUid: string, onPublished: () => void) {
  const passesGate = usePublishingGate();
  const [texts, setTexts] = useState(NO_TEXTS);
  const [offerType, setOfferType] = useState<SponsorOfferType>('equipment');
  const [categories, setCategories] = useState<readonly string[]>([]);
  const company_name = texts.company_name.trim();
  const description = texts.description.trim();
  const errors = useFieldErrors<keyof typeof NO_TEXTS>({
    company_name: company_name ? undefined : REQUIRED,
    description: description ? undefined : REQUIRED,
  });

  const { run, isBusy: isPublishing } = useCommand();
  const publish = () =>
    run('Publication impossible.', async () => {
      if (!passesGate()) return;
      if (!errors.check()) return;
      await sponsorsService.createOffer({
        sponsor_uid: sponsorUid,
        company_name,
        description,
        value: texts.value.trim() || 'Offre sponsor',
        city: texts.city.trim() || 'France',
        offer_type: offerType,
        target_categories: categories,
      });
      void showMessage('Offre publiée', 'Votre offre est visible sur Korvel.');
      onPublished();
    });

  return {
    field: (name: keyof typeof NO_TEXTS) => ({
      value: texts[name],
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
