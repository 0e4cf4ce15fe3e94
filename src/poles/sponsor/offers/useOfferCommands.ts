import type { SponsorOffer } from '@/core/records/sponsoring';
import { useCommand } from '@/core/useCommand';
import { usePublishingGate } from '@/features/sponsors/offer/usePublishingGate';
import { sponsorsService } from '@/services/sponsors/sponsorsService';

/**
 * What a sponsor does with their own offers. Resuming and duplicating publish, so they pass the same gate as a new
 * offer. `onDone` runs once the change is stored.
 */
export function useOfferCommands() {
  const passesGate = usePublishingGate();
  const { run, isRowBusy } = useCommand();

  const handleToggleOffer = ({ id, active }: SponsorOffer, onDone: () => void) =>
    run({ row: id, action: 'toggle', fallback: 'Action impossible.' }, async () => {
      if (!active && !passesGate()) return;
      await sponsorsService.toggleOfferActive(id, !active);
      onDone();
    });

  const handleDuplicateOffer = (offer: SponsorOffer, onDone: () => void) =>
    run({ row: offer.id, action: 'duplicate', fallback: 'Duplication impossible.' }, async () => {
      if (!passesGate()) return;
      await sponsorsService.duplicateOffer(offer);
      onDone();
    });

  return { handleToggleOffer, handleDuplicateOffer, isRowBusy };
}
