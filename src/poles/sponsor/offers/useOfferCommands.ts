import type { SponsorOffer } from '@/core/records/sponsoring';
import { useCommand } from '@/core/useCommand';
import type { OfferStart } from '@/features/sponsors/offer/useOfferForm';
import { usePublishingGate } from '@/features/sponsors/offer/usePublishingGate';
import { sponsorsService } from '@/services/sponsors/sponsorsService';

/**
 * What a sponsor does with their own offers. Resuming, correcting and duplicating publish, so they pass the same gate as a
 * new offer. `onDone` runs once the change is stored, and `openForm` shows the form, filled in.
 */
export function useOfferCommands(openForm: (start: OfferStart) => void) {
  const passesGate = usePublishingGate();
  const { run, isRowBusy } = useCommand();

  const handleToggleOffer = ({ id, active }: SponsorOffer, onDone: () => void) =>
    run({ row: id, action: 'toggle', fallback: 'Action impossible.' }, async () => {
      if (!active && !passesGate()) return;
      await sponsorsService.toggleOfferActive(id, !active);
      onDone();
    });

  const fillForm = (start: OfferStart) => {
    if (passesGate()) openForm(start);
  };

  return {
    handleToggleOffer,
    handleEditOffer: (offer: SponsorOffer) => fillForm({ offer, isCopy: false }),
    handleDuplicateOffer: (offer: SponsorOffer) => fillForm({ offer, isCopy: true }),
    isRowBusy,
  };
}
