import type { User } from '@/core/records/user';
import { Pane } from '@/kits/panes/Pane';

export const TeamManagementScreen = (_props: { profile: User; onBack: () => void }) => (
  <Pane
    title="Gestion équipe"
    icon="settings"
    text="Vous accepterez ici les demandes d’adhésion, inviterez des joueurs et tiendrez la liste du staff."
  />
);
