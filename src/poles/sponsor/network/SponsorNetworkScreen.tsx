import { Pane } from '@/kits/panes/Pane';

interface Props {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
  initialSegment?: 'messages' | 'prospects';
}

export const SponsorNetworkScreen = (_props: Props) => (
  <Pane title="Réseau" icon="chat" text="Vous trouverez ici les clubs à soutenir et vos échanges avec eux." />
);
