/*
 * Shows a pane with one button that leads to the form for a new sponsor offer. A press asks the
 * publishing gate, and its answer becomes the flag that decides whether the form lies over the
 * pane. The form's back callback and the stack's are the same function, which clears that flag.
 */
import { useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { KorvelButton } from '@/design/KorvelButton';
import { CreateSponsorOfferScreen } from '@/features/sponsors/offer/CreateSponsorOfferScreen';
import { usePublishingGate } from '@/features/sponsors/offer/usePublishingGate';
import { Pane } from '@/kits/panes/Pane';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';
import { ScreenStack } from '@/motion/ScreenStack';

const PURPOSE =
  'Proposez aux clubs de l’équipement, de la visibilité ou un financement. Vos offres publiées ne s’affichent pas encore ici.';

export interface SponsorCampaignsProps {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
  /** The sponsor's own offers, or the clubs' funding goals. */
  fixedFilter?: 'mine' | 'clubs';
}

export function SponsorCampaignsScreen(_props: SponsorCampaignsProps) {
  const profile = useSessionProfile();
  const passesGate = usePublishingGate();
  const [isCreating, setCreating] = useState(false);
  usePendingTargetOf('matchs');
  const closeForm = () => setCreating(false);

  // This return has to stay below the hooks: React needs them called in the same order on renders
  // with and without a profile. Past it, `profile.uid` can be read without a check.
  if (!profile) return null;
  return (
    <ScreenStack
      pushed={isCreating ? <CreateSponsorOfferScreen sponsorUid={profile.uid} onBack={closeForm} /> : undefined}
      onBack={closeForm}
    >
      <Pane title="Campagnes" icon="briefcase" text={PURPOSE}>
        <KorvelButton icon="add" label="Nouvelle offre sponsor" onPress={() => setCreating(passesGate())} />
      </Pane>
    </ScreenStack>
  );
}
