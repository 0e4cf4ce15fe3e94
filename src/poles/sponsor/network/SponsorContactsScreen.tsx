import { Pane } from '@/kits/panes/Pane';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';

interface Props {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
  /** Opens the conversation in the shell's messages. */
  onOpenChat?: (prospect: SponsorProspect) => void;
}

export const SponsorContactsScreen = (_props: Props) => (
  <Pane title="Contacts" icon="handshake" text="Vous trouverez ici les clubs que vous soutenez." />
);
