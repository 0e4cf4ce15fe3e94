import { Pane } from '@/kits/panes/Pane';

interface Props {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
}

export const SponsorProfileTabScreen = (_props: Props) => (
  <Pane title="Marque" icon="business" text="Vous présenterez ici votre marque aux clubs." />
);
